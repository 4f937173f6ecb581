/*
 * Builds the letter's objects under the given root and joins them to a Letter, which then drives
 * them. LetterEvent loads the template by Path and gathers its textures by Pictures, so the
 * table's picture has to stay in that folder.
 */
namespace orvel.game;

/// <summary>Aunt Tilly's letter, on a table.</summary>
public sealed class LetterTemplate : TemplateBook
{
    public const string Path = "MapUI/Letter";
    public const string Pictures = "letter";

    public override void Register(TemplateSet templates) => templates.Register(Path, Build);

    private static void Build(SceneObject root)
    {
        root.GetUiRect().Stretch();
        var content = root.AddBox("Content").GetUiRect().Stretch().Object;
        var table = content.AddImage("Table", AssetStore.Current.Sprite(Pictures + "/table"));
        table.Rect.Stretch(-4, -4, -4, -4);
        var desk = content.AddBox("Desk");
        desk.AddComponent(new SquareFit { Needs = Screen.Design });
        // Photograph and paper both stand on this stage, so the scale that Letter sets for narrow
        // windows enlarges them, but not the table or the subtitles.
        var stage = desk.AddBox("Stage", 0, 70);
        var photograph = stage.AddBox("Photograph").AddComponent<SkeletonRenderer>();
        photograph.Skeleton = "story/photograph";
        photograph.Grey = 1;
        var words = content.AddBox("Words");
        words.AddComponent(new SquareFit { Needs = new(1440, 1080) });
        var line = words.AddCaption("Subtitle", "", 0, 0, 1290, 140, 60);
        line.Rect.AnchorAt(0.5f, 0).Place(0, 110, 1290, 140);
        // Switched off at first, so that a fresh copy shows nothing until the letter is called up.
        content.SetActive(false);
        root.AddComponent(new Letter
        {
            content = content,
            nodes = [table.Object, words],
            _spineAnchoredObj = stage,
            _spineParent = stage.AddBox("Paper"),
            _animBlackAndWhite = photograph,
            _subtitleKey = "letter.subtitles",
            _subtitlePlayer = root.AddComponent(new SubtitlePlayer { Text = line }),
        });
    }
}
