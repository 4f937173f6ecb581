namespace orvel.game;

/// <summary>The sound effects of one place, by name.</summary>
public sealed class AudioClipsHolder : Component
{
    private readonly Dictionary<string, AudioClip> _audioPool = [];

    public IReadOnlyList<AudioClip?> soundList { get; set; } = [];

    /// <summary>The clip of this name. None before the holder's first frame.</summary>
    public AudioClip? Find(string name) => _audioPool.GetValueOrDefault(name);

    protected override void OnCreated() => World.Audio.Prepare([.. soundList.OfType<AudioClip>()]);

    protected override void OnFirstFrame()
    {
        foreach (var clip in soundList.OfType<AudioClip>()) _audioPool[clip.Name] = clip;
    }
}
