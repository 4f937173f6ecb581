namespace orvel.game;

/// <content>The music.</content>
public sealed partial class SoundManager
{
    private const string IslandMusic = "Other/Addon/environment/Default/IslandDefault/Music/Tropical_BGM_Ver_6_Loopable.wav";

    private static readonly string[] _levelBgMusics =
        ["Quillaby Kestrand Gameplay Loopable Ver 2 Mastered", "Quillaby_BGM_3_Ver_4.wav"];

    private string? _bgMusicName;
    private Routine? _orderBgm;
    private string _currLevelBgMusic = "";
    private bool _fadeInning;
    private bool _fadeOuting;
    private float _fadeInOutTime;

    /// <summary>Seconds that music takes to come and to go.</summary>
    public float fadeInOutTimeMax { get; set; }

    /// <summary>The music of the current level: odd and even ones take turns.</summary>
    public string CurLevelBgMusic
    {
        get
        {
            var level = GameManager.IsInstantiated ? GameManager.Instance.currLevel : 0;
            var track = _levelBgMusics[level > 0 ? (level + 1) % 2 : 0];
            var isThere = AssetBundleManager.IsInstantiated && !AssetBundleManager.Instance.HasMissingAssets(false, [track]);
            return isThere ? track : _levelBgMusics[0];
        }
    }

    /// <summary>Plays music by name. What plays already goes on, unless it is dying away.</summary>
    /// <param name="name">The name of a file in the music folder, or a path that ends in it.</param>
    /// <param name="loop">Begins anew at its end.</param>
    /// <param name="overrideMode">Ends a running list of pieces.</param>
    public void PlayBGMusic(string name, bool loop = true, bool overrideMode = true)
    {
        if (overrideMode) EndPlaylist();
        var mustRestart = !bgMusic.IsPlaying;
        if (name != _bgMusicName)
        {
            bgMusic.Clip = LoadMusicClip(name);
            mustRestart = true;
        }

        if (_fadeOuting)
        {
            _fadeOuting = false;
            _fadeInOutTime = 0;
            mustRestart = true;
        }

        _bgMusicName = name;
        bgMusic.Loops = loop;
        if (!mustRestart || User is not { MusicEnabled: true }) return;
        bgMusic.Volume = 0;
        bgMusic.Play();
        _fadeInning = true;
        _fadeInOutTime = 0;
    }

    public void StopBGMusic()
    {
        if (_fadeOuting || !bgMusic.IsPlaying) return;
        _fadeOuting = true;
        _fadeInOutTime = 0;
        bgMusic.Volume = 1;
    }

    /// <summary>Plays the last music again.</summary>
    public void ResumeBGMusic()
    {
        if (_bgMusicName != null) PlayBGMusic(_bgMusicName, bgMusic.Loops);
    }

    public void SetBGVol(float vol) => bgMusic.Volume = vol;

    public float GetBGVol() => bgMusic.OrNull()?.Volume ?? 0;

    public void PlayMapBGM(MapType mapType)
    {
        if (mapType == MapType.BeachParty) PlaySocialBGM();
        else PlayBGMusic(mapType == MapType.Island ? IslandMusic : "BGM_map");
    }

    public void PlaySocialBGM() => PlayBGMusic("Quillaby_Kestrand_Social_Loop");

    public void PlayLevelStartMelody()
    {
        _currLevelBgMusic = CurLevelBgMusic;
        PlayOrderedBgm("VictoryLoopBeginVer1", _currLevelBgMusic);
    }

    /// <summary>A short tune for the player who goes on, then the level's music again.</summary>
    public void PlayLevelContinue() => PlayOrderedBgm("Extra Moves Ver 1", _currLevelBgMusic);

    public void PlayOpeningMelody() => PlayOrderedBgm("Opening Melody Ver 1", "Nature_Ambience");

    public void PlayPurchaseCoins() => PlayOrderedBgm("Purchase_Coins", "BGM_map");

    public void PlayPurchaseCoinsInLevel() => PlayOrderedBgm("Purchase_Coins", _currLevelBgMusic);

    /// <summary>Starts the music of the bonus phase.</summary>
    public void PlayJammingTimeBGM() => PlayBGMusic("VictoryLoopVer1", false);

    public void PlayLevelWinBGM() => PlayBGMusic("VictoryLoopEndVer1", false);

    public void PlayLevelFailBGM() => PlayBGMusic("Defeat", false);

    public void PlayAdd5MovesBGM() => PlayBGMusic("Out_Of_Moves", false);

    private static AudioClip? LoadMusicClip(string name)
    {
        const string Ending = ".wav";
        if (name.EndsWith(Ending, StringComparison.Ordinal)) name = name[(name.LastIndexOf('/') + 1)..^Ending.Length];
        return AssetStore.Current.FindClip(MusicFolder + name);
    }

    /// <summary>Plays each piece once and the last one on and on.</summary>
    private void PlayOrderedBgm(params string[] names)
    {
        EndPlaylist();
        _orderBgm = StartRoutine(PlaylistSteps(names));
    }

    private IEnumerator<Wait?> PlaylistSteps(string[] names)
    {
        foreach (var name in names[..^1])
        {
            PlayBGMusic(name, false, false);
            if (bgMusic.Clip == null) yield break;
            yield return Wait.RealSeconds(bgMusic.Clip.Length);
        }

        PlayBGMusic(names[^1], true, false);
    }

    private void EndPlaylist()
    {
        _orderBgm?.Stop();
        _orderBgm = null;
    }

    private void StepFades(float delta)
    {
        if (_fadeOuting)
        {
            _fadeInning = false;
            _fadeInOutTime += delta;
            if (_fadeInOutTime < fadeInOutTimeMax)
            {
                bgMusic.Volume = 1 - (_fadeInOutTime / fadeInOutTimeMax);
                return;
            }

            _fadeOuting = false;
            bgMusic.Stop();
            bgMusic.Volume = 0;
        }
        else if (_fadeInning)
        {
            _fadeInOutTime += delta;
            _fadeInning = _fadeInOutTime < fadeInOutTimeMax;
            bgMusic.Volume = _fadeInning ? _fadeInOutTime / fadeInOutTimeMax : 1;
        }
    }

    private void OnMusicSwitched(object? isOn)
    {
        if (isOn is true) ResumeBGMusic();
        else StopBGMusic();
    }
}
