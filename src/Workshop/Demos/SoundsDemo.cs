/*
 * Builds a scrolling list with one entry for each clip, the tunes first and the sounds after them.
 * The entries come from one template with two buttons, of which the Fill callback shows the one
 * that suits the clip. Both kinds play through a single AudioSource: tunes as its looping clip by
 * way of Switch, sounds as one-shots.
 */
namespace orvel.game;

/// <summary>
/// A board with a button for every tune and every sound. A tune plays until it is touched again, or another one is.
/// </summary>
public sealed class SoundsDemo : Demo
{
    private const int Lanes = 4;

    public override void Build()
    {
        var canvas = new SceneObject("UI").AddComponent<Canvas>().Object;
        var panel = canvas.AddPanel("panel", 1800, 940, 0, -30);
        panel.AddTitle("title", "Sounds");
        var view = panel.Object.AddInset("view", 0, -40, 1680, 750).Object;
        var window = view.AddBox("window");
        window.GetUiRect().Stretch(12, 12, 12, 12);
        window.AddComponent<Mask>();
        var content = window.AddBox("content");
        content.GetUiRect().Pivot = new(0.5f, 1);
        content.GetUiRect().AnchorAt(0.5f, 1).Place(0, 0, 1640, 100);
        view.AddComponent<ScrollView>().Content = content.GetUiRect();

        var music = canvas.AddComponent<AudioSource>();
        music.Loops = true;
        music.FadeSeconds = 0.4f;
        var tunes = AssetStore.Current.ClipsIn("music");
        // Tunes must stay in front: Fill tells a tune from a sound only by index < tunes.Count.
        AudioClip[] clips = [.. tunes, .. AssetStore.Current.ClipsIn("sounds")];
        var list = content.AddComponent<RecycledList>();
        list.Lanes = Lanes;
        // Each lane is 1640 / 4 = 410 wide, which leaves 20 beside a button of 390.
        list.EntrySize = new(1640 / Lanes, 118);
        list.Entry = content.AddBox("entry");
        list.Entry.AddTextButton("tune", ButtonLook.Green, "", 0, 0, 390, 100);
        list.Entry.AddTextButton("sound", ButtonLook.Blue, "", 0, 0, 390, 100);
        foreach (var text in list.Entry.GetComponentsInChildren<Label>()) text.Size = 26;
        // An entry may have shown another clip before, so both buttons are set each time, the
        // hidden one too.
        list.Fill = (index, entry) =>
        {
            var isTune = index < tunes.Count;
            entry.Find("tune")!.SetActive(isTune);
            entry.Find("sound")!.SetActive(!isTune);
            var button = entry.Find(isTune ? "tune" : "sound")!.GetComponent<Button>()!;
            button.Object.GetComponentInChildren<Label>()!.Text = clips[index].Name.Replace('_', ' ');
            // Without this a reused entry would keep its earlier handlers and play the old clips
            // as well.
            button.RemoveListeners();
            button.Clicked += () =>
            {
                if (isTune) Switch(music, clips[index]);
                else music.PlayOnce(clips[index]);
            };
        };
        list.Count = clips.Length;
    }

    private static void Switch(AudioSource music, AudioClip tune)
    {
        // This has to be worked out before Clip is assigned, or the comparison would hold for any
        // tune. Touching the playing tune stops it; touching another one, or the same one when
        // stopped, plays it.
        var stops = music.IsPlaying && music.Clip == tune;
        music.Clip = tune;
        if (stops) music.Stop();
        else music.Play();
    }
}
