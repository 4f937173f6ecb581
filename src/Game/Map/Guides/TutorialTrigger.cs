namespace orvel.game;

/// <summary>Starts a scene, a tutorial or both when something happens, if the conditions beside it hold.</summary>
public sealed class TutorialTrigger : ConditionListener
{
    public TutorialManagerEventInfo triggerEventInfo { get; init; }

    public string triggerCutsceneId { get; init; } = "";

    public string triggerTutorialName { get; init; } = "";

    public bool TryTrigger()
    {
        if (GameManager.Instance.User is not { } user || !IsSatisfy(user)) return false;
        GameDebug.Log("TutorialTrigger trigger");
        CutsceneManager.Current?.Play(triggerCutsceneId, CutsceneStartType.Tutor, true);
        if (triggerTutorialName.Length > 0) TutorialManager.Current?.Play(triggerTutorialName);
        return true;
    }
}
