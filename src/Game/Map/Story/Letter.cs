/*
 * Plays a letter through once. Show(anim) starts the animations of paper and photograph, the
 * letter's music and, a little later, the subtitles. The end of the paper's animation calls Hide,
 * which destroys the letter and brings back the map's music and the black bars. OnFirstFrame fits
 * the stage to the window.
 */
namespace orvel.game;

/// <summary>
/// A letter that fills the screen and is read out in subtitles, to music of its own. It is shown once, and then gone.
/// </summary>
public sealed class Letter : ContentUIBase<Letter>
{
    private const string Animation = "animation";
    private const float BeforeSubtitles = 2.3f;
    private const float MinScale = 1, MaxScale = 1.2f, MinRatio = 16 / 9f, MaxRatio = 4 / 3f;

    public required SubtitlePlayer _subtitlePlayer { get; init; }

    public required string _subtitleKey { get; init; }

    /// <summary>Grows in a narrow window.</summary>
    public required SceneObject _spineAnchoredObj { get; init; }

    public required SceneObject _spineParent { get; init; }

    /// <summary>An old photograph that comes with it.</summary>
    public required SkeletonRenderer _animBlackAndWhite { get; init; }

    public required SceneObject[] nodes { get; init; }

    public void Show(SkeletonRenderer anim)
    {
        foreach (var node in nodes) node.SetActive(true);
        World.Scenes.FindComponent<FullScreenFadeIn>()?.Object.Destroy();
        anim.Object.SetParent(_spineParent, false);
        anim.Play(Animation).Completed += _ => Hide();
        _animBlackAndWhite.Object.SetActive(true);
        _animBlackAndWhite.Play(Animation);
        _subtitlePlayer.Subtitle = LangConfig.Current.GetLangByKey(_subtitleKey);
        SoundManager.Instance?.PlayBGMusic(nameof(Letter), false);
        BlackBar.Current?.Hide();
        SkipButton.Current?.Show();
        After(BeforeSubtitles, _subtitlePlayer.Play);
    }

    public override void Hide()
    {
        // A second call must not destroy the letter or start the map's music again.
        if (!IsShow) return;
        base.Hide();
        _subtitlePlayer.Stop();
        Object.Destroy();
        // The lines below count on a User, so this check comes first.
        if (!GameManager.GameIsActive) return;
        SoundManager.Instance?.PlayMapBGM(GameManager.Instance.User!.CurrentMap);
        BlackBar.Current?.Show();
    }

    protected override void OnFirstFrame()
    {
        // At 16:9 or wider the scale is 1, at 4:3 or narrower 1.2. An aspect of 1.6 lies 0.4 of
        // the way between and gives 1.08.
        var scale = float.Lerp(MinScale, MaxScale, Math.Clamp((World.Screen.Aspect - MinRatio) / (MaxRatio - MinRatio), 0, 1));
        _spineAnchoredObj.LocalScale = new(scale, scale, 1);
    }
}
