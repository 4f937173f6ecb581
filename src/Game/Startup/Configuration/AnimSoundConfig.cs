/*
 * Looks up an animation's name in the rows that Init loads and plays the clip named there; without
 * a row no sound is played.
 */
namespace orvel.game;

/// <summary>Which sound goes with an animation.</summary>
public sealed class AnimSoundConfig
{
    private JSONMap _rows = [];

    public static AnimSoundConfig Instance => World.Current.Single<AnimSoundConfig>();

    /// <summary>
    /// A failed read keeps the rows held before.
    /// </summary>
    public void Init() => _rows = ConfigSheet.Read("AnimSoundConfig", "AnimSoundConfig::Init: Config") ?? _rows;

    public void PlayAnimSound(string animName)
    {
        GameDebug.LogError("animName = " + animName);
        if (_rows.TryGetValue(animName, out var row) && row != null)
            SoundManager.Instance?.PlaySound(row.GetString("audioClipName", ""));
    }
}
