namespace orvel.game;

/// <summary>The castle of one period. It has a stage for each of the period's levels; at stage 0 it is a heap.</summary>
public sealed class Sandcastle : Component
{
    public required int Period { get; init; }

    public required SkeletonRenderer Skeleton { get; init; }

    public required VariableLevelCollider TapArea { get; init; }

    public int Stage { get; private set; }

    public bool IsFinished => Stage == Stages;

    private int Stages => BeachActivityConfig.Current.GetLevels(Period).Count;

    /// <summary>How many stages each castle has been drawn with.</summary>
    public static int StagesOf(int period) => period switch { 0 => 3, 1 => 5, _ => 8 };

    public static char LetterOf(int period) => (char)('A' + period);

    /// <param name="wins">Since its period began: none or fewer before that, and more than it has stages afterwards.</param>
    public void Stand(int wins)
    {
        SetStage(wins);
        Skeleton.Play(Stage == 0 ? $"broken{LetterOf(Period)}" : $"still{LetterOf(Period)}{Stage}", true);
    }

    /// <summary>Looks as it did before the last win, until it rises.</summary>
    public void AwaitRise()
    {
        if (Stage > 0) Skeleton.Play(Stage == 1 ? $"broken{LetterOf(Period)}" : $"still{LetterOf(Period)}{Stage - 1}", true);
    }

    public void Rise()
    {
        if (Stage == 0) return;
        Skeleton.Play($"rise{LetterOf(Period)}{Stage}");
        Skeleton.Queue($"still{LetterOf(Period)}{Stage}", true);
    }

    /// <summary>One that is finished stays.</summary>
    public void Collapse()
    {
        if (Stage == 0 || IsFinished) return;
        Skeleton.Play($"broke{LetterOf(Period)}{Stage}");
        Skeleton.Queue($"broken{LetterOf(Period)}", true);
        SetStage(0);
    }

    protected override void OnCreated() => Skeleton.Happened += (_, _) =>
        new SceneObject("Dust", Object) { LocalPosition = new(0, 0.6f, 0) }
            .AddComponent(new ParticleSystem { Effect = "events/sand", Order = 1 });

    private void SetStage(int wins)
    {
        Stage = Math.Clamp(wins, 0, Stages);
        TapArea.ExectFixCollider(Stage - 1);
    }
}
