namespace orvel.game;

/// <summary>What the characters say when they are touched.</summary>
public sealed class ClickFeedbackConfig() : RowTables("ClickFeedbackConfig")
{
    public static ClickFeedbackConfig Current => World.Current.Single<ClickFeedbackConfig>();
}
