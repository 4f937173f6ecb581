/*
 * Builds the side bar: Register stretches the root, has AddBar make the column with its container
 * and curves, then has AddRow hang in one row after another. The order of these calls is the order
 * on screen from top to bottom, since the container counts a row's place by sibling index.
 */
namespace orvel.game;

/// <summary>The side bar at the left edge of the home. A feature's button gets its row here.</summary>
public sealed class SideBarTemplate : TemplateBook
{
    public const string Path = "MapUI/SideBar";

    private const float ButtonWidth = 150;

    public override void Register(TemplateSet templates) => templates.Register(Path, static root =>
    {
        root.GetUiRect().Stretch();
        var bar = AddBar(root);
        AddRow(bar, "DailyBonus", new BrumeUIDailyBonusEntry { buttonPrafebName = DailyBonusTemplate.EntryPath });
        bar.AddEventRows();
        AddRow(bar, "Sales", [.. ReflectionUtils.OneOfEach<SaleEntry>(typeof(SaleEntry).Assembly)]);
        AddRow(bar, "Mail", new BrumeUIMailBoxEntry { buttonPrafebName = MailTemplates.EntryPath });
        AddRow(bar, "Downloads", new BrumeUIDownloadStatusBoxEntry { buttonPrafebName = DownloadTemplates.EntryPath });
    });

    public static SceneObject AddBar(SceneObject parent)
    {
        var curves = AssetStore.Current.Curves("sideBar");
        var bar = parent.AddCorner("Bar", 0, 1, 24, -230);
        bar.GetUiRect().Size = Vector2.Zero;
        return bar.AddComponent(new MapButtonEntryContainer
        {
            posXOutScreen = 0,
            poxXInScreen = -320,
            itemHeight = ButtonWidth,
            inCurveAction = curves["in"],
            upCurveAction = curves["up"],
            groupExpandCurve = curves["expand"],
        }).Object;
    }

    public static void AddRow(SceneObject bar, string name, params MapButtonEntry[] entries)
    {
        var row = bar.AddBox(name, 0, 0, 0, 0);
        var strip = row.AddBox("Strip", 0, 0, ButtonWidth, ButtonWidth + 20);
        // Pinned at its left edge, so that a change of width moves just the right edge, with the
        // arrow anchored to it.
        strip.GetUiRect().Pivot = new(0, 0.5f);
        // Must be the strip's first child: the row's Init looks for entries under Children[0]. The
        // arrow goes beside it, outside the mask.
        var window = strip.AddBox("Window");
        window.GetUiRect().Stretch();
        window.AddComponent<Mask>();
        strip.AddComponent<MapButtonEntryGroupContent>();
        // The buttons' X values count from here, half a button in from the left.
        var holder = window.AddCorner("Buttons", 0, 0.5f, ButtonWidth / 2, 0);
        foreach (var entry in entries) holder.AddBox(entry.GetType().Name).AddComponent(entry);
        var arrow = strip.AddButton("Arrow", HouseStyle.Art("glyph_play"), 0, 0);
        arrow.Object.GetUiRect().AnchorAt(1, 0.5f).Place(16, 6, 64, 64);
        arrow.Object.AddComponent<MapButtonGroupArrow>();
        arrow.Clicked += row.AddComponent(new MapButtonEntryGroup { itemWidth = ButtonWidth }).ArrowClick;
    }
}
