namespace orvel.game;

/// <summary>What can start a tutorial of the home, or count as having taught something.</summary>
public enum TutorialManagerTiggerEventType
{
    None,
    BrumeEnvControllerInitFinish,

    /// <summary>Comes with the name of the box.</summary>
    UIViewShowDone,

    /// <summary>Comes with the name of the tutorial.</summary>
    TutorialFinishd,

    /// <summary>Comes with the name of the scene.</summary>
    CutsceneFinished,
    TutorialStart,

    /// <summary>Comes with the name of the new mode.</summary>
    BrumeEvnControllerUpdated,
    UIViewShowStart,

    /// <summary>Comes with the name of the map.</summary>
    MapChangeFinished,
}
