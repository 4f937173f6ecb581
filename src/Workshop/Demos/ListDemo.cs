/*
 * Builds a panel with a text field and a masked list of a thousand entries. BuildEntry makes the
 * entry that RecycledList works from, and Fill writes the data of an index into it, so the rows
 * need no stored data. Fling pushes the ScrollView again and again, which keeps the list moving
 * without a hand on it.
 */
namespace orvel.game;

/// <summary>A list of a thousand neighbours that scrolls by itself now and then, and a field to type a name into.</summary>
public sealed class ListDemo : Demo
{
    private static readonly string[] Names =
        ["Mira", "Tobias", "Ayşe", "Zoë", "Олег", "José", "Ingrid", "Paula", "Björn", "Ирина"];

    public override Color Background => Color.Hex("#3f8f6b");

    public override void Build()
    {
        var canvas = new SceneObject("UI");
        canvas.AddComponent<Canvas>();
        var art = AssetStore.Current;
        var box = canvas.AddImage("box", art.Sprite("ui/panel"), 0, 0, 900, 980).Object;
        AddField(box);

        var view = box.AddImage("list", art.Sprite("ui/panel_inset"), 0, -70, 760, 720).Object;
        // The window lies 12 inside the view and carries the mask, so entries are cut off before
        // they reach the panel's edge.
        var window = view.AddBox("window");
        window.GetUiRect().Stretch(12, 12, 12, 12);
        window.AddComponent<Mask>();
        var content = window.AddBox("content");
        // Pivot and anchor sit at the top, so the content hangs from the window's upper edge and
        // the list starts with its first entry.
        content.GetUiRect().Pivot = new(0.5f, 1);
        content.GetUiRect().AnchorAt(0.5f, 1).Place(0, 0, 720, 100);
        var scroll = view.AddComponent<ScrollView>();
        scroll.Content = content.GetUiRect();

        var list = content.AddComponent<RecycledList>();
        list.Entry = BuildEntry(content);
        list.EntrySize = new(720, 120);
        list.Fill = Fill;
        // Set last, when the entry, its size and Fill are already in place.
        list.Count = 1000;
        scroll.StartRoutine(Fling(scroll));
    }

    /// <summary>
    /// Fill finds the labels by the names "rank", "name" and "stars", so a name changed here must
    /// change there too. Their texts stay empty until then.
    /// </summary>
    private static SceneObject BuildEntry(SceneObject content)
    {
        var art = AssetStore.Current;
        var entry = content.AddBox("entry", 0, 0, 720, 120);
        entry.AddImage("back", art.Sprite("ui/counter_light"), 0, 0, 700, 108);
        var rank = entry.AddLabel("rank", "", -280, 0, 110, 80, 48);
        rank.Weight = 14;
        rank.Fits = true;
        rank.Color = Color.White;
        rank.Outline = new(Color.Hex("#9c5205"));
        entry.AddLabel("name", "", -20, 0, 360, 80, 46).Alignment = Alignment.MiddleLeft;
        entry.AddImage("star", art.Sprite("ui/icon_star"), 165, 2, 70, 70).KeepsAspect = true;
        entry.AddLabel("stars", "", 265, 0, 110, 80, 46).Alignment = Alignment.MiddleLeft;
        return entry;
    }

    /// <summary>
    /// Writes all three texts on every call, so an entry used for another index keeps nothing of
    /// the former one.
    /// </summary>
    private static void Fill(int index, SceneObject entry)
    {
        entry.Find("rank")!.GetComponent<Label>()!.Text = $"{index + 1}";
        // Since 7 and the ten names share no factor, ten entries in a row show ten different
        // names: index 1 takes name 7, index 2 name 4.
        entry.Find("name")!.GetComponent<Label>()!.Text = Names[index * 7 % Names.Length];
        // Falls by two an entry, from 2000 at index 0 to 2 at index 999; a longer list would reach
        // zero.
        entry.Find("stars")!.GetComponent<Label>()!.Text = $"{2000 - (index * 2)}";
    }

    private static void AddField(SceneObject box)
    {
        var area = box.AddImage("field", AssetStore.Current.Sprite("ui/counter_light"), 0, 370, 760, 100).Object;
        // The padding narrows the mask by 24 at the left and right, so long text is cut off inside
        // the frame.
        area.AddComponent<Mask>().Padding = new(24, 0, 24, 0);
        var text = area.AddLabel("text", "", 0, 0, 690, 80, 46);
        text.Alignment = Alignment.MiddleLeft;
        var hint = area.AddLabel("hint", "Your name", 0, 0, 690, 80, 46);
        hint.Alignment = Alignment.MiddleLeft;
        hint.Color = Color.Hex("#4a2a12").WithAlpha(0.45f);
        var field = area.AddComponent<InputField>();
        // Text and hint are separate labels of the same size and place, so the typed name appears
        // where the hint stood.
        field.Label = text;
        field.Placeholder = hint;
        field.Limit = 30;
    }

    /// <summary>
    /// Half a second of rest, a push, then three seconds to glide, so a push comes every 3.5
    /// seconds.
    /// </summary>
    private static IEnumerator<Wait?> Fling(ScrollView scroll)
    {
        while (true)
        {
            yield return Wait.Seconds(0.5);
            scroll.Velocity = new(0, 2500);
            yield return Wait.Seconds(3);
        }
    }
}
