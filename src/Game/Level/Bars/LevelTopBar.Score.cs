namespace orvel.game;

/// <content>Score and progress of the attempt. They are kept whether or not the bar shows them.</content>
public sealed partial class LevelTopBar
{
    private const int ProgressMax = 2;
    private const float ProgressEffectTime = 2.2f;

    private int[] _stars = new int[3];

    public int Score { get; private set; }

    /// <summary>Where a bar that shows the score ends.</summary>
    public int ScoreUpperBound { get; private set; }

    /// <summary>The highest step of <see cref="GetProgress"/> so far.</summary>
    public int CurProgress { get; private set; }

    /// <summary>The place of the picture that shows how far the level is.</summary>
    public SceneObject? progressTrans { get; set; }

    public SkeletonRenderer? progressIcon { get; private set; }

    public void AddScore(int addNum) => Score += addNum;

    /// <summary>Takes the scores that earn one, two and three stars. None of them is earned for nothing.</summary>
    public void SetStar(int[] stars)
    {
        ScoreUpperBound = (int)(stars[^1] * 1.2f);
        _stars = [.. stars.Select((score, i) => score == 0 ? i + 1 : score)];
    }

    public int getStar() => Array.FindLastIndex(_stars, needed => Score >= needed) + 1;

    public int GetStarScore(int index) => _stars.ElementAtOrDefault(index);

    /// <summary>0 in the first half of all targets, 1 in the second, 2 when they are met.</summary>
    public static int GetProgress() => Level?.targets.Sum(target => target.numReq) is > 0 and var needed
        ? Math.Min(ProgressMax * Level.targets.Sum(target => target.numElim) / needed, ProgressMax)
        : 0;

    public void InitProgressIcon(int levelId)
    {
        CurProgress = 0;
        var kind = (LevelProgressIconType)LevelSupplyConfig.Current.GetProgressID(levelId);
        var icon = AssetUtility.InstantiatePrefab("LevelProgress/" + kind);
        icon?.SetParent(progressTrans ?? Object, false);
        progressIcon = icon?.GetComponent<SkeletonRenderer>();
    }

    /// <summary>The picture goes on from this step to the next.</summary>
    public void OnFlyArrived(int progress)
    {
        if (progressIcon is not { } icon) return;
        ShowArrival("Effects/Particle/progressUI/progress_hua", icon.Object.Position, ProgressEffectTime);
        icon.Play($"change_{progress}_{progress + 1}");
    }

    private void OnTargetsChangedInstantly(object? value) => CurProgress = Math.Max(CurProgress, GetProgress());
}
