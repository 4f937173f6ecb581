namespace orvel.game;

/// <summary>Something that happens in the home, and to what.</summary>
public readonly record struct TutorialManagerEventInfo(TutorialManagerTiggerEventType eventType, string stringParam = "")
{
    public string Key => $"{eventType}_{stringParam}";
}
