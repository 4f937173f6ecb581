namespace orvel.game;

/// <summary>Holds while a scene is running, or while it is not.</summary>
public sealed class CutsceneConditionPlay : CutsceneCondition
{
    public string cutsceneId { get; init; } = "";

    public bool play { get; init; } = true;

    public override bool IsSatisfy() => CutsceneManager.Current?.Has(cutsceneId) == play;
}
