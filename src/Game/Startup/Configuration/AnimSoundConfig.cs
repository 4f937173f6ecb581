namespace orvel.game;

/// <summary>Which sound goes with an animation.</summary>
public sealed class AnimSoundConfig
{
    private JSONMap rows = [];

    public static AnimSoundConfig Instance => World.Current.Single<AnimSoundConfig>();

    public void Init() => rows = ConfigSheet.Read("AnimSoundConfig", "AnimSoundConfig::Init: Config") ?? rows;

    /// <summary>The name of the sound clip, or null.</summary>
    public string? ClipOf(string animName) => rows.GetValueOrDefault(animName)?.GetString("audioClipName", "");
}
