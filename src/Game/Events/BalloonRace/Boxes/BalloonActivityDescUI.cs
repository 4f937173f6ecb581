/*
 * Fills the rules page from the saved race and the configured goal, and plays its small
 * animations. The race's box calls Show before it sinks in and OnShown once it has landed, so the
 * guide strikes only when it can be seen. Show must come first, as OnShown looks at which half it
 * made active.
 */
namespace orvel.game;

/// <summary>The page of the race's box that tells the rules.</summary>
public sealed class BalloonActivityDescUI : Component
{
    public required SkeletonRenderer caidaiSkeleton { get; init; }

    /// <summary>The rules until the first chest.</summary>
    public required SceneObject ruleDescContent { get; init; }

    /// <summary>Those after it.</summary>
    public required SceneObject rankDescContent { get; init; }

    public required SkeletonRenderer ruleDescCharacterSkeleton { get; init; }

    public required SkeletonRenderer ruleDescBombsSkeleton { get; init; }

    public required UITextLanguage rules { get; init; }

    /// <summary>The way to the first chest.</summary>
    public required ProgressBar progress { get; init; }

    public required Label progressText { get; init; }

    public void Show(BalloonActivityUserModel race, bool isFirstShow)
    {
        var isCollecting = race.period == BalloonActivityUserModel.Collecting;
        ruleDescContent.SetActive(isCollecting);
        rankDescContent.SetActive(!isCollecting);
        var goal = BalloonActivityConfig.Current.baseAwawrdBombCount;
        rules.arg = $"{goal}";
        // At least 1, so that a goal of 0 leaves no empty range. The bar stops at the goal while
        // the text goes on: 12 of 10 fills it and reads 12/10.
        progress.MaxValue = Math.Max(1, goal);
        progress.SetValueImmedia(Math.Min(race.bombCount, goal));
        progressText.Text = $"{race.bombCount}/{goal}";
        if (isCollecting) Strike(ruleDescBombsSkeleton);
        if (isFirstShow) Strike(caidaiSkeleton);
    }

    public void OnShown()
    {
        if (ruleDescContent.ActiveSelf) Strike(ruleDescCharacterSkeleton);
    }

    private static void Strike(SkeletonRenderer skeleton)
    {
        skeleton.Play("strike");
        skeleton.Queue("still", true);
    }
}
