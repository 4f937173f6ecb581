namespace orvel.game;

/// <summary>What the characters say about what just happened.</summary>
public sealed class FeedbackConfig() : RowTables("FeedbackLimit", "CutsceneFinishFeedbackConfig", "LevelWinFeedbackConfig",
    "LevelFailedFeedbackConfig", "EnterMapFeedbackConfig")
{
    public static FeedbackConfig Current => World.Current.Single<FeedbackConfig>();
}
