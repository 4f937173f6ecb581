namespace orvel.game;

/// <summary>Plays a tutorial, and holds the scene until it, or the last of its chain, is over.</summary>
public sealed class TutorialEvent : PausingItem
{
    public TutorialEvent() => skippable = false;

    public string tutorialID { get; set; } = "";

    /// <summary>Empty for the same.</summary>
    public string finishTutorialID { get; set; } = "";

    protected override bool CanTrigger() => Timeline.IsWatched;

    protected override void StartAction()
    {
        if (finishTutorialID.Length == 0) finishTutorialID = tutorialID;
        if (TutorialManager.Current?.Play(tutorialID) == null) End();
    }

    /// <summary>A skipped scene must not leave its tutorial standing.</summary>
    protected override void EndAction()
    {
        if (!Timeline.IsWatched && GameManager.GameIsActive) TutorialManager.Current?.Tutorial?.Stop();
    }

    protected override void OnCreated() => Subscriptions.Of(this).On<string>(TutorialManager.TutorialFinishEvent, name =>
    {
        if (name == finishTutorialID) End();
    });
}
