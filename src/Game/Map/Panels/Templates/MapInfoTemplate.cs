/*
 * Builds the template of the tabbed box and registers it under Path. One table drives both the
 * panels and the toggles, so the two arrays handed to MapUIInfo have the same order. Build first
 * makes the objects, then the MapUIInfo that holds them, and last ties the clicks to its methods.
 */
namespace orvel.game;

/// <summary>
/// The box with the tabs. Its lowest 200 units belong to the back button on the left and the tabs on the right.
/// </summary>
public sealed class MapInfoTemplate : TemplateBook
{
    public const string Path = "MapUI/MapUIInfo";

    private const float TabSize = 136;

    /// <summary>
    /// From left to right: the panel's name, the sign on its tab and what that is called, and what makes the panel of an
    /// object that fills the box.
    /// </summary>
    private static readonly (string Name, string Glyph, string Title, Func<SceneObject, MapUIBase> Build)[] Tabs =
    [
        (nameof(MapUITask), "list", "home.tasks", TaskListTemplate.Build),
        (nameof(MapUISocial), "home", "neighbours.title", NeighbourTemplate.Build),
        (nameof(MapUICharacterInfo), "person", "album.title", AlbumTemplates.BuildTab),
    ];

    public override void Register(TemplateSet templates) => templates.Register(Path, Build);

    /// <summary>
    /// SlidesIn looks up a child called "Content", so each button must be in its holder under that
    /// name before the call.
    /// </summary>
    private static void Build(SceneObject root)
    {
        root.GetUiRect().Stretch();
        var content = root.AddBox("Content");
        content.AddComponent(new SquareFit { Needs = new(1500, 1080), NeedsInTall = new(1100, 1500) });
        MapUIBase[] panels = [.. Tabs.Select(tab => tab.Build(content.AddBox(tab.Name).GetUiRect().Stretch().Object))];
        var corner = content.AddCorner("Back", 0, 0, 110, 100);
        var back = corner.AddRoundButton("Content", "back", 0, 0, 140);
        var row = content.AddBox("Tabs");
        // Half the row's width of 408 comes off as well as the margin: -30 - 204 = -234, which
        // leaves 30 units free at the right edge.
        row.GetUiRect().AnchorAt(1, 0).Place(-30 - (TabSize * 1.5f), 100, TabSize * 3, TabSize);
        row.AddComponent(new HorizontalLayout { Alignment = Alignment.MiddleRight });
        var group = row.AddComponent<ToggleGroup>();
        // Built in the order of the panels, so a toggle and its panel share an index. The name
        // "MapUITask" becomes "tabTask".
        Toggle[] toggles = [.. Tabs.Select(tab =>
            AddTab(group, tab.Name.Replace("MapUI", "tab"), tab.Glyph).Named(tab.Title, 0))];
        // Fully transparent and stretched over the whole root, it takes clicks unseen and turns
        // them into Hurry.
        var blocker = root.AddImage("Blocker", null);
        blocker.Rect.Stretch();
        blocker.Tint = new(0, 0, 0, 0);
        var info = root.AddComponent(new MapUIInfo
        {
            userInfoParams = new(true, false), backButton = corner.SlidesIn(new(-260, 0)),
            toggles = toggles, mapUIs = panels, _uiEventBlocker = blocker,
        });
        back.Clicked += info.OnBackClick;
        EventTriggerListener.Get(blocker.Object).onClick += _ => info.Hurry();
        foreach (var toggle in toggles) toggle.Changed += info.OnButtonsValueChange;
    }

    private static Toggle AddTab(ToggleGroup group, string name, string glyph)
    {
        var tab = group.Object.AddBox(name, 0, 0, TabSize, TabSize);
        var face = tab.AddImage("Content", HouseStyle.Art("button_round"), 0, 0, TabSize, TabSize).Object;
        var chosen = face.AddImage("Chosen", HouseStyle.Art("button_round_blue"), 0, 0, TabSize, TabSize);
        face.AddImage("Icon", HouseStyle.Art("glyph_" + glyph), 0, 5, 86, 86);
        var toggle = tab.AddComponent(new Toggle { Group = group, Mark = chosen, GreysOut = false });
        // The tab's top lies 168 above the window's edge, so starting 220 lower hides it wholly.
        tab.SlidesIn(new(0, -220));
        return toggle;
    }
}
