namespace orvel.game;

/// <summary>Plays a sound, unless the scene is passed over.</summary>
public sealed class SoundManagerPlaySound : TimelineItem
{
    private AudioSource? _aSource;

    public string name { get; set; } = "";

    /// <summary>The path of a clip that is the scene's own, and so ends with it.</summary>
    public string clip { get; set; } = "";

    public override void Trigger()
    {
        if (!Timeline.IsWatched) return;
        if (clip.Length == 0)
        {
            SoundManager.Instance?.PlaySound(name);
        }
        else if (GameManager.Instance.User is { SoundEnabled: true })
        {
            _aSource = Object.GetOrAddComponent<AudioSource>();
            _aSource.Clip = AssetStore.Current.FindClip(clip);
            _aSource.Play();
        }
    }

    public override void Stop() => _aSource.OrNull()?.Stop();
}
