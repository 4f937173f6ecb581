/*
 * Tests SoundManager through an audio output that records each voice it is asked to start, with
 * its clip, pitch, volume and state. The constructor loads the real sound assets, then points the
 * world to a temporary folder with a tiny configuration, and starts the manager last. Tests call
 * cues, run the world so that delays, fades and loading take their course, and compare the
 * recorded voices. Two tests work on the code itself: one calls the public cues by reflection, the
 * other searches the sources for sound names and looks for their built files.
 */
using System.Reflection;
using System.Text.RegularExpressions;

namespace Game.Tests.Startup;

public sealed class SoundTests : IDisposable
{
    private const string Odd = "Quillaby Kestrand Gameplay Loopable Ver 2 Mastered";
    private const string Even = "Quillaby_BGM_3_Ver_4";

    /// <summary>
    /// Public methods that Every_cue_is_heard must leave out, since they take the name of a clip,
    /// steer the music or only look something up. A public method that isn't listed here is tested
    /// without further ado.
    /// </summary>
    private static readonly string[] NoCues =
    [
        nameof(SoundManager.PlaySound), nameof(SoundManager.PlaySoundBundle), nameof(SoundManager.PlayAnimStateSoundEffect),
        nameof(SoundManager.PlayBGMusic), nameof(SoundManager.StopBGMusic), nameof(SoundManager.ResumeBGMusic),
        nameof(SoundManager.SetBGVol), nameof(SoundManager.GetBGVol), nameof(SoundManager.OnSceneSwitched),
        nameof(SoundManager.GetCatchedAudioClip),
    ];

    /// <summary>
    /// The only animation row there is. "wave" is missing on purpose, for the test of an animation
    /// without a sound.
    /// </summary>
    private static readonly Dictionary<string, string> Rows =
        new() { ["AnimSoundConfig"] = """{"sheet": {"nod": {"audioClipName": "UI_Popup_Open"}}}""" };

    private readonly string _content = Directory.CreateTempSubdirectory().FullName;
    private readonly World _world = new();
    private readonly RecordingAudio _heard;
    private readonly SoundManager _manager;

    public SoundTests()
    {
        _world.Log.Rethrows = true;
        _world.Audio = _heard = new(_world);
        AssetStore.Use(FileAssetStore.Find());
        TemplateBook.RegisterAll(_world);
        AssetBundleManager.Instance.Init("big", "big", "", "", null);
        // Gives the bundles time to load before the content folder changes, since the temporary
        // folder holds nothing but configuration packs.
        _world.Run(0.1);
        _world.Folders.Content = _content;
        // All three packs have to exist before LoadNow. Only the first has rows, the others are
        // empty.
        for (var group = 0; group < 3; group++)
            File.WriteAllBytes(Path.Combine(_content, $"Data{group}.dat"), ConfigPack.Write(group > 0 ? [] : Rows));
        GameConfig.Instance.LoadNow();
        GameManager.Instance.User = UserModel.Create(true);
        SoundManager.InitInstance();
        _manager = SoundManager.Instance!;
        _world.Run(0.2);
    }

    /// <summary>
    /// The music started last. Voices stay in the list after they stop, so this may be one that is
    /// already silent, and it throws if no music has been started yet.
    /// </summary>
    private RecordingAudio.Voice Music =>
        _heard.Voices.Last(voice => voice.Clip.Path.StartsWith("music/", StringComparison.Ordinal));

    private UserModel User => GameManager.Instance.User!;

    public void Dispose()
    {
        // The world goes first, so that nothing in it still uses the folder when that is deleted.
        _world.Dispose();
        Directory.Delete(_content, true);
    }

    /// <summary>All cues that aren't silent on purpose, with everything they can be asked for.</summary>
    public static TheoryData<string, object?> Cues
    {
        get
        {
            var cues = new TheoryData<string, object?>();
            foreach (var cue in typeof(SoundManager).GetMethods(
                BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly))
            {
                // Skips property accessors, the listed methods and those with an empty body. An
                // empty body compiles to a lone return, or to a no-op and a return in a debug
                // build, hence at most two bytes.
                if (cue.IsSpecialName || NoCues.Contains(cue.Name) || cue.GetMethodBody()!.GetILAsByteArray()!.Length <= 2)
                    continue;
                foreach (var value in Values(cue)) cues.Add(cue.Name, value);
            }

            return cues;
        }
    }

    [Theory]
    [MemberData(nameof(Cues))]
    public void Every_cue_is_heard(string name, object? value)
    {
        // The effects of a level are loaded on entering its scene, and the cues need them.
        _manager.OnSceneSwitched(SceneType.PlayScene);
        _world.Run(0.2);
        // Finds the cue by its name alone, so an overload among the public methods would make this
        // throw.
        var cue = typeof(SoundManager).GetMethod(name)!;
        // Only the first parameter gets the value. The others must have defaults, or the call
        // fails. For a cue without parameters the value is ignored.
        cue.Invoke(_manager, [.. cue.GetParameters().Select((parameter, i) => i == 0 ? value : parameter.DefaultValue)]);
        // Long enough for cues that start their sound with a delay.
        _world.Run(1.6);
        Assert.NotEmpty(_heard.Names);
    }

    [Fact]
    public void Every_sound_that_code_names_is_there()
    {
        // Climbs from the folder of the test binaries to the first one that contains "src".
        var root = new DirectoryInfo(AppContext.BaseDirectory);
        while (!Directory.Exists(Path.Combine(root.FullName, "src"))) root = root.Parent!;
        var code = Directory.GetFiles(Path.Combine(root.FullName, "src"), "*.cs", SearchOption.AllDirectories);
        // Finds only plain literals directly after one of these calls or assignments. A name that
        // is put together at run time isn't checked.
        var named = code.SelectMany(file => Regex.Matches(
                File.ReadAllText(file),
                """\b(?:(?:PlaySound|PlayBGMusic|PlayAnimStateSoundEffect)\(|Sound = |sfxName = )"([^"]+)"""))
            .Select(match => match.Groups[1].Value).ToList();
        // Guards the expression: if it matched nothing, the last assertion would pass without
        // checking a single name.
        Assert.Contains("Obstacle_Teacup_Clear", named);
        var built =
            Directory.GetFiles(Path.Combine(root.FullName, "artifacts", "content"), "*", SearchOption.AllDirectories)
            .Where(file => Path.GetExtension(file) == OggReader.Ending).Select(Path.GetFileNameWithoutExtension);
        // Endings are cut off on both sides, so a name written with ".wav" still matches its built
        // file.
        Assert.Empty(named.Select(Path.GetFileNameWithoutExtension).Except(built));
    }

    // A cue whose arguments differ would compile, and fall back on the interface's silence.
    [Fact]
    public void The_manager_answers_every_cue_of_the_board() => Assert.Empty(
        typeof(SoundManager).GetInterfaceMap(typeof(IBoardSounds)).TargetMethods.Where(cue => cue.DeclaringType!.IsInterface)
            .Select(cue => cue.Name));

    [Fact]
    public void One_clip_starts_once_in_a_tenth_of_a_second()
    {
        _manager.ButtonOn();
        _manager.WindowOpen();
        _world.Run(0.05);
        // Comes 0.05 seconds after the same clip began and is swallowed. The popup above is
        // another clip, so it wasn't held back. The last click comes at 0.15 seconds and is heard.
        _manager.ButtonOff();
        _world.Run(0.1);
        _manager.ButtonOn();
        Assert.Equal(["UI_Button_Regular", "UI_Popup_Open", "UI_Button_Regular"], _heard.Names);
    }

    [Fact]
    public void A_clip_that_comes_again_soon_climbs_the_scale_and_softens()
    {
        for (var i = 0; i < 8; i++)
        {
            _manager.GainCoins();
            // Coins 0.2 seconds apart count as a series. The pause of 0.5 after the seventh ends
            // it, so the eighth starts again at the plain pitch and full volume.
            _world.Run(i == 6 ? 0.5 : 0.2);
        }

        // Turns pitch factors into semitones: a factor of 2 gives 12. After reaching the octave
        // the series steps back to 9 instead of climbing further.
        Assert.Equal([0, 2, 4, 7, 9, 12, 9, 0], _heard.Voices.Select(voice => (int)Math.Round(12 * Math.Log2(voice.Pitch))));
        // Turns volumes into decibels: a volume of 0.5 gives about -6, which is where the
        // softening stops.
        Assert.Equal(
            [0, -2, -4, -6, -6, -6, -6, 0],
            _heard.Voices.Select(voice => (int)Math.Round(20 * Math.Log10(voice.Volume))));
    }

    [Fact]
    public void Quick_clicks_stay_as_they_are()
    {
        for (var i = 0; i < 6; i++)
        {
            _manager.ButtonOn();
            // Closer together than the coins that climb, yet far enough apart for each click to be
            // heard.
            _world.Run(0.15);
        }

        Assert.Equal(Enumerable.Repeat((1f, 1f), 6), _heard.Voices.Select(voice => (voice.Pitch, voice.Volume)));
    }

    [Fact]
    public void New_things_in_the_home_climb_at_leisure()
    {
        _manager.OnSceneSwitched(SceneType.AreaScene);
        _world.Run(0.1);
        for (var i = 0; i < 4; i++)
        {
            _manager.PlaySound("House_Change");
            // A pause of 0.6 seconds would end a series of coins, but this clip goes on climbing,
            // and by other steps.
            _world.Run(0.6);
        }

        Assert.Equal([0, 2, 7, 9], _heard.Voices.Select(voice => (int)Math.Round(12 * Math.Log2(voice.Pitch))));
    }

    [Fact]
    public void A_delayed_effect_asks_for_the_switch_when_its_time_comes()
    {
        var thing = new SceneObject("thing");
        var sequence = new TweenSequence();
        new Action_PlaySound { clip_ = "UI_Popup_Open", delayTime_ = 0.3f, volumeScale_ = 0.5f }.GetAndLinkTween(thing, sequence);
        sequence.Play(thing);
        _world.Run(0.25);
        Assert.Empty(_heard.Names);
        // 0.45 seconds have passed now, beyond the delay of 0.3.
        _world.Run(0.2);
        Assert.Equal(0.5f, Assert.Single(_heard.Voices).Volume);

        _manager.PlaySound("UI_Popup_Close", 0.3f);
        // Switched off after the request but before its time comes. The switch counts at the
        // moment of playing, so no second voice appears.
        User.SoundEnabled = false;
        _world.Run(1);
        Assert.Single(_heard.Voices);
    }

    [Fact]
    public void Each_place_brings_its_own_effects()
    {
        Assert.Null(_manager.GetCatchedAudioClip("Match_Settle"));
        _manager.OnSceneSwitched(SceneType.PlayScene);
        _world.Run(0.1);
        Assert.NotNull(_manager.GetCatchedAudioClip("Match_Settle"));
        _manager.OnSceneSwitched(SceneType.Orvel_LevelSelect);
        _world.Run(0.1);
        // Choosing a level keeps the effects of the board loaded, while the home scene below drops
        // them.
        Assert.NotNull(_manager.GetCatchedAudioClip("Match_Settle"));
        _manager.OnSceneSwitched(SceneType.AreaScene);
        _world.Run(0.1);
        Assert.Null(_manager.GetCatchedAudioClip("Match_Settle"));
    }

    [Fact]
    public void An_animation_has_the_sound_of_its_row()
    {
        AnimSoundConfig.Instance.PlayAnimSound("wave");
        AnimSoundConfig.Instance.PlayAnimSound("nod");
        Assert.Equal(["UI_Popup_Open"], _heard.Names);
    }

    [Fact]
    public void A_movement_is_heard_once_each_time_it_plays()
    {
        var emblem = new SceneObject("emblem").AddComponent<SkeletonRenderer>();
        emblem.Skeleton = "startup/emblem";
        emblem.Object.AddComponent(new AnimStateCheck { animationName = "in", sfxTime = 0.2f, sfxName = "UI_Popup_Open" });
        // Each number is the total heard so far, not the sounds of that one movement.
        foreach (var (movement, sounds) in (((string, int)[])[("out", 0), ("in", 1), ("in", 2)]))
        {
            emblem.Play(movement, true);
            _world.Run(0.15);
            // The sound is due 0.2 seconds into the movement, so at 0.15 only those of earlier
            // plays are counted. For "out" the total less one would be -1, hence the lower limit
            // of 0.
            Assert.Equal(Math.Max(0, sounds - 1), _heard.Names.Count());
            _world.Run(1);
            Assert.Equal(sounds, _heard.Names.Count());
        }
    }

    [Theory]
    [InlineData(7, Odd)]
    [InlineData(8, Even)]
    public void A_level_begins_with_a_melody_and_goes_on_with_its_music(int level, string music)
    {
        GameManager.Instance.CurrLevelStatus = new LevelStatus(User, level, LevelGroupType.Other);
        _manager.PlayLevelStartMelody();
        // The voice exists at once, but silent. It reaches full volume within the next 0.1
        // seconds.
        Assert.Equal((0f, false), (Music.Volume, Music.Loops));
        _world.Run(0.1);
        Assert.Equal("VictoryLoopBeginVer1", Music.Clip.Name);
        Assert.Equal(1, Music.Volume);

        _world.Run(Music.Clip.Length);
        Assert.Equal((music, true), (Music.Clip.Name, Music.Loops));
        var count = _heard.Voices.Count;
        // Asking for the piece that is already playing starts no new voice, even if its name
        // carries an ending.
        _manager.PlayBGMusic(level == 8 ? Even + ".wav" : music);
        Assert.Equal(count, _heard.Voices.Count);
    }

    [Fact]
    public void On_a_slow_machine_the_next_piece_comes_as_soon_as_the_last_is_over()
    {
        _world.Clock.LongestFrame = 0.1;
        _manager.PlayLevelStartMelody();
        // Steps half a second at a time until at least 0.5 and less than 1 second past the end: a
        // clip of 2 seconds takes five steps, or 2.5 seconds. With frames capped at 0.1, a wait
        // counted in game time would need about five times as many steps.
        for (var left = Music.Clip.Length; left > -0.5; left -= 0.5) _world.Step(0.5);
        Assert.Equal(Odd, Music.Clip.Name);
    }

    [Fact]
    public void Music_follows_the_players_switch()
    {
        User.MusicEnabled = false;
        _manager.PlayLevelContinue();
        _world.Run(0.5);
        Assert.Empty(_heard.Names);

        // The piece asked for while music was off isn't forgotten: it starts once the switch is
        // on.
        User.MusicEnabled = true;
        _world.Run(0.1);
        Assert.Equal(("Extra Moves Ver 1", false), (Music.Clip.Name, Music.Loops));
        _world.Run(Music.Clip.Length + 1);
        // This piece doesn't loop, and nothing follows it.
        Assert.Single(_heard.Voices);

        _manager.PlayMapBGM(MapType.House);
        _world.Run(0.1);
        User.MusicEnabled = false;
        _world.Run(0.1);
        Assert.True(Music.IsStopped);
        User.MusicEnabled = true;
        // No frame runs before this check, so the music must be back as soon as the switch is set.
        Assert.Equal(("BGM_map", true, false), (Music.Clip.Name, Music.Loops, Music.IsStopped));
    }

    [Fact]
    public void Fades_take_their_time_and_can_turn_back()
    {
        _manager.fadeInOutTimeMax = 1;
        _manager.PlayMapBGM(MapType.House);
        _world.Run(0.5);
        Assert.Equal(0.5f, Music.Volume, 0.05f);
        _world.Run(1);
        _manager.StopBGMusic();
        _world.Run(0.25);
        // A quarter of the one-second fade has passed, so three quarters of the volume are left.
        Assert.Equal(0.75f, Music.Volume, 0.05f);
        _manager.PlayMapBGM(MapType.House);
        // Asking for the same piece during its fade-out starts a new voice and stops the fading
        // one at once.
        Assert.Equal(2, _heard.Voices.Count);
        Assert.True(_heard.Voices[0].IsStopped);
        _world.Run(2);
        _manager.StopBGMusic();
        _world.Run(2);
        Assert.True(Music.IsStopped);
    }

    private static Type? FirstTypeOf(MethodInfo cue) => cue.GetParameters().FirstOrDefault()?.ParameterType;

    /// <summary>
    /// Lists the values with which a cue is tried. The arms that name a cue must stand before those
    /// for whole types, since the first match wins. A cue whose first parameter has a type not
    /// listed here throws, so whoever adds one has to decide on its values.
    /// </summary>
    private static IEnumerable<object?> Values(MethodInfo cue) => (cue.Name, FirstTypeOf(cue)) switch
    {
        (_, null) => [null],
        (nameof(SoundManager.Combo), _) => ["big_1", "big_2", "middle_1", "middle_2", "middle_3", "middle_4", "small_1",
            "small_2", "small_3", "small_4", "small_5"],
        (nameof(SoundManager.RainbowBombBoomStep), _) => ["Combine", "StartTrail", "StartEliminate"],
        (nameof(SoundManager.PlayTapOnElementSound), _) => [ElementType.PopcornBucket, ElementType.EndlessWell],
        (nameof(SoundManager.ElimElement), _) => Enumerable.Range(1, 9).Cast<object?>(),
        (_, { IsEnum: true } type) => Enum.GetValues(type).Cast<object?>(),
        (_, var type) when type == typeof(int) => [0, 1],
        (_, var type) when type == typeof(bool) => [true],
        var other => throw new NotSupportedException($"What may {other.Name} be called with?"),
    };
}
