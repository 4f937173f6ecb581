namespace orvel.game;

/// <summary>
/// Plays the music and every sound effect of the game, through all scenes. Most code calls one of its cues, which know the
/// clip; the player's switches are respected here and nowhere else.
/// </summary>
public sealed partial class SoundManager : Component, IBoardSounds
{
    /// <summary>Seconds that lie at least between two starts of one clip.</summary>
    public const float MIN_INTERVAL = 0.1f;

    private const string MusicFolder = "music/";
    private const string ButtonClick = "UI_Button_Regular";

    /// <summary>Decibels by which the clips of a run become softer at most.</summary>
    private const float RunSoftensAtMost = 6;

    /// <summary>
    /// A clip that comes again within so many seconds is so many decibels softer than the one before, and sounds so many
    /// semitones above its own pitch: up from c to c, and down again.
    /// </summary>
    private static readonly (double Seconds, float Softens, int[] Scale) _usualRun = (0.4, 2, [0, 2, 4, 7, 9, 12, 9, 7, 4, 2]);

    /// <summary>The home takes its time, and what is new there wants to be heard. The fifth above e isn't in its key.</summary>
    private static readonly (double Seconds, float Softens, int[] Scale) _runAtHome = (0.65, 1, [0, 2, 7, 9, 12, 9, 7, 2]);

    private readonly Dictionary<AudioClip, (double Time, int Step)> _starts = [];
    private AudioClipsHolder? _common;
    private AudioClipsHolder? _sceneBased;

    /// <summary>The sound manager; none before the game's start has made it.</summary>
    public static SoundManager? Instance =>
        World.CurrentOrNull is { } world && world.TryGetSingle<SoundManager>(out var manager) ? manager : null;

    /// <summary>Plays the music.</summary>
    public AudioSource bgMusic { get; set; } = null!;

    /// <summary>Plays the effects.</summary>
    public AudioSource sound { get; set; } = null!;

    private static UserModel? User => GameManager.IsInstantiated ? GameManager.Instance.User : null;

    /// <summary>Makes the manager, unless it is there.</summary>
    public static void InitInstance()
    {
        if (Instance == null) AssetUtility.InstantiatePrefab(nameof(SoundManager));
    }

    /// <summary>Fetches the effects of the map or of levels; other scenes keep those of the last one.</summary>
    public void OnSceneSwitched(SceneType type)
    {
        var wanted = type switch
        {
            SceneType.AreaScene => "Map_Sounds",
            SceneType.PlayScene => "Level_Sounds",
            _ => null,
        };
        if (wanted == null || (_sceneBased.Exists() && _sceneBased.Object.Name == wanted)) return;
        _sceneBased.OrNull()?.Object.Destroy();
        _sceneBased = LoadAudioHolder(wanted);
    }

    /// <summary>The effect of this name, if this place has it.</summary>
    public AudioClip? GetCatchedAudioClip(string name) => _common.OrNull()?.Find(name) ?? _sceneBased.OrNull()?.Find(name);

    /// <summary>Plays an effect once, if this place has it.</summary>
    public void PlaySound(string name, float delay = 0, float volumeScale = 1) =>
        PlaySound(GetCatchedAudioClip(name), delay, volumeScale);

    public void PlaySound(AudioClip? clip, float delay = 0, float volumeScale = 1)
    {
        if (clip == null || User is not { SoundEnabled: true }) return;
        if (delay > 0)
        {
            this.RunActions(new KDelayTime(delay), new VaxoCallFunc(() => PlaySound(clip, 0, volumeScale)));
            return;
        }

        if (!MayStart(clip, out var step)) return;
        var run = RunOf(clip);
        var decibels = -Math.Min(run.Softens * step, RunSoftensAtMost);
        sound.PlayOnce(clip, volumeScale * MathF.Pow(10, decibels / 20), MathF.Pow(2, run.Scale[step % run.Scale.Length] / 12f));
    }

    /// <summary>Plays an effect that belongs to an event and not to a place, by the path of its file.</summary>
    public void PlaySoundBundle(string path, float delay = 0, float volumeScale = 1) =>
        PlaySound(AssetBundleManager.Instance.LoadAsset<AudioClip>(path), delay, volumeScale);

    protected override void OnCreated()
    {
        World.SetSingle(this);
        World.Scenes.KeepAlways(Object);
        _common = LoadAudioHolder("Common_Sounds");
        World.Pointers.ControlClicked += OnControlClicked;
        WalletLedger.Current.Heard += OnWalletCue;
    }

    protected override void OnFirstFrame() => ModelBinder.BindProp(nameof(ModelPropKey.UserMusic), OnMusicSwitched);

    protected override void OnUpdate(float delta) => StepFades(delta);

    protected override void OnDestroyed()
    {
        World.Pointers.ControlClicked -= OnControlClicked;
        WalletLedger.Current.Heard -= OnWalletCue;
        if (ModelBinder.IsInstantiated) ModelBinder.UnbindProp(nameof(ModelPropKey.UserMusic), OnMusicSwitched);
        if (Instance != this) return;
        World.RemoveSingle<SoundManager>();
    }

    private static (double Seconds, float Softens, int[] Scale) RunOf(AudioClip clip) =>
        clip.Path.StartsWith("sounds/map/", StringComparison.Ordinal) ? _runAtHome : _usualRun;

    /// <summary>Remembers when the clip began, unless it began only just now.</summary>
    /// <param name="clip">What wants to sound.</param>
    /// <param name="step">How far a run of the same clip has climbed: many coins are a tune, and no rattle.</param>
    private bool MayStart(AudioClip clip, out int step)
    {
        var now = World.Clock.Now;
        var last = _starts.GetValueOrDefault(clip);
        var since = now - last.Time;

        // Quick clicks are no tune: each button answers like the first.
        var isRun = since < RunOf(clip).Seconds && _starts.ContainsKey(clip) && clip.Name != ButtonClick;
        step = isRun ? last.Step + 1 : 0;
        if (since <= MIN_INTERVAL) return false;
        _starts[clip] = (now, step);
        return true;
    }

    private AudioClipsHolder? LoadAudioHolder(string name)
    {
        if (AssetUtility.InstantiatePrefab("SoundsBrume/" + name) is not { } made) return null;
        made.Name = name;
        made.SetParent(Object);
        return made.GetComponent<AudioClipsHolder>();
    }

    private void OnControlClicked(Control control)
    {
        if (control.Sound.Length == 0) ButtonOn();
        else PlaySound(control.Sound);
    }

    private void OnWalletCue(WalletCue cue)
    {
        switch (cue)
        {
            case WalletCue.GainLife: GainLife(); break;
            case WalletCue.SpendCoins: SpendCoins(); break;
            case WalletCue.SpendStars: SpendStar(); break;
        }
    }
}
