namespace orvel.game;

/// <summary>Which curtain the player sees between scenes, and how often it was changed.</summary>
public sealed class LoadingTipsSkinStatus : SavedSection
{
    /// <summary>-1 before the first one was chosen.</summary>
    public int SkinIndex { get; set; } = -1;

    public int SkinChangedTimes { get; set; }

    protected override void KeepFields(SavedFields saved)
    {
        SkinIndex = saved.KeepOrLeave("loadingSkinIndex", SkinIndex);
        SkinChangedTimes = saved.KeepOrLeave("loadingSkinIndexChangedTimes", SkinChangedTimes);
    }

    public override void Reset()
    {
        SkinIndex = -1;
        SkinChangedTimes = 0;
    }
}
