namespace orvel.game;

/// <summary>
/// Shows what is left to chance: a piece without a colour runs through the colours, a hidden thing that may be missing blinks.
/// </summary>
public sealed class EditorBeat : Component
{
    private const int Beat = 30;

    public required SkeletonRenderer Art { get; init; }

    /// <summary>Stands before the number of a colour in the names of the skins; empty for blinking.</summary>
    public string SkinPrefix { get; init; } = "";

    protected override void OnUpdate(float delta)
    {
        var timer = LevelEditorManager.Instance.GetTimer();
        if (timer % Beat != 0) return;
        if (SkinPrefix == "") Art.Enabled = timer % (2 * Beat) == 0;
        else Art.Skin = SkinPrefix + World.Single<ParticleChance>().Numbers.Int(1, 7);
    }
}
