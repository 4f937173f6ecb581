/*
 * Builds the panel that the home shows at rest and lists the paths of what lies on its canvas.
 * BuildNormal puts round buttons and the play button into corner holders, hangs the signs on them
 * and gives the parts to MapUINormal. The clicks are tied to that component at the end, once it
 * exists. Each holder's button is called "Content", because SlidesIn finds it by that name.
 */
namespace orvel.game;

/// <summary>The panel of the home at rest, and what all the home's panels share.</summary>
public sealed class MapPanelTemplates : TemplateBook
{
    /// <summary>What lies on the home's canvas, from back to front.</summary>
    public static readonly IReadOnlyList<string> All =
    [
        NewTaskTemplate.Path, "MapUI/MapUINormal", SideBarTemplate.Path, VisitTemplates.Path,
        "MapUI/MapUIEditer", "MapUI/EditorPressProgress", "MapUI/SkinCustomizePanel",
        StoryTemplates.BarsPath, StoryTemplates.CloseupPath, StoryTemplates.VoiceOverPath,
        StoryTemplates.PicturePath, "Widgets/BlackScreen", MapInfoTemplate.Path,
    ];

    /// <summary>
    /// Of the paths in All this registers just the panel at rest.
    /// </summary>
    public override void Register(TemplateSet templates) => templates.Register("MapUI/MapUINormal", BuildNormal);

    private static void BuildNormal(SceneObject root)
    {
        root.GetUiRect().Stretch();
        var content = root.AddBox("Content");
        content.GetUiRect().Stretch();

        var home = content.AddCorner("Home", 0, 0, 150, 146);
        var tasks = home.AddRoundButton("Content", "plus", 0, 0, 220, "button_round_blue");
        // The button is made with a plus, whose picture and size are then replaced by the tasks
        // icon.
        var list = tasks.Object.Find("Icon")!.GetComponent<Image>()!;
        list.Sprite = AssetUtility.CreateEditorViewIcon("tasks");
        list.Rect.Size = new(180, 180);
        tasks.Named("home.tasks", 1);
        var sign = tasks.Object.AddImage("Sign", HouseStyle.Art("icon_star"), 88, -62, 88, 88);
        var gift = AddGiftSign(tasks.Object, -76, -70, 96);
        tasks.Object.AddComponent(
            new ButtonHome
            {
                caution = RewardWindowTemplates.AddSkeleton(
                    tasks.Object.AddBox("News", 80, 80), "caution", "story/caution", "", false),
            });

        var play = content.AddCorner("Play", 1, 0, -250, 126);
        var go = play.AddTextButton("Content", ButtonLook.Green, "", 0, 0, 420, 170).Says("level.play");
        // The text makes room for the medallion on the left: 212 wide around 62, it starts at -44,
        // while the bonus picture ends at -45.
        go.Object.Find("Text")!.GetUiRect().Place(62, 8, 212, 110);
        var number =
            go.Object.AddImage("Level", HouseStyle.Art("medallion"), -140, 8, 170, 170).Object.AddAmount(
                "levelNum", 0, 4, 116, 100, 84);
        // It takes the same spot as the medallion, and MapUINormal receives both as separate
        // objects.
        var bonus = go.Object.AddImage("Bonus", AssetStore.Current.Sprite("animals/medal"), -140, 8, 190, 190);

        // The holders stand in a column 132 apart, at -186, -318, -450 and -582, which leaves 16
        // between buttons of 116. The lines below pick them by index, so a change to the order of
        // names must be made there too.
        var corners =
            ((string[])["Setting", "Editor", "LevelSelect", "WorldMap"])
                .Select((name, i) => content.AddCorner(name, 1, 1, -86, -186 - (i * 132))).ToArray();
        var settings = corners[0].AddRoundButton("Content", "gear", 0, 0, 116).Named("settings.title", -1);
        var edit = corners[1].AddRoundButton("Content", "brush", 0, 0, 116).Named("home.styles", -1);
        var select = corners[2].AddRoundButton("Content", "path", 0, 0, 116).Named("home.levels", -1);
        var world = corners[3].AddRoundButton("Content", "boat", 0, 0, 116).Named("worldMap.title", -1);
        // ButtonPlay is the parent of the number, not the whole green button. Each slide is long
        // enough to clear the window: the play button's left edge lies 460 from the right side,
        // and it moves 560.
        var panel = root.AddComponent(new MapUINormal
        {
            levelNum = number,
            ButtonPlay = number.Object.Parent!,
            ButtonPlayBonus = bonus.Object,
            taskSign = sign.Object,
            giftSign = gift,
            levelGiftSign = AddGiftSign(select.Object, -56, 40, 64),
            newMessageAnim = AddNewsSign(settings.Object, "newMessageAnim"),
            newStyleSign = AddNewsSign(edit.Object, "newStyleSign").Object,
            newMapSign = AddNewsSign(world.Object, "newMapSign").Object,
            effects = [home.SlidesIn(new(-340, 0)), play.SlidesIn(new(560, 0)),
                .. corners.Select(corner => corner.SlidesIn(new(200, 0)))],
        });
        root.AddEventDecorations(go.Object);
        foreach (var taught in (SceneObject[])[home, play]) taught.AddComponent<TutorialedObj>();
        tasks.Clicked += panel.OnHomeClick;
        go.Clicked += panel.OnPlayClick;
        settings.Clicked += panel.OnSettingClick;
        edit.Clicked += panel.OnEditorClick;
        world.Clicked += panel.OnWorldMapClick;
        select.Clicked += panel.OnLevelSelectClick;
    }

    /// <summary>
    /// Returns the renderer, since the settings button's sign is kept as an animation; the other
    /// callers take its object.
    /// </summary>
    private static SkeletonRenderer AddNewsSign(SceneObject button, string name) =>
        RewardWindowTemplates.AddSkeleton(button.AddBox("News", -46, 40), name, "story/caution", "still", true);

    /// <summary>
    /// The picture is a little flatter than wide, so a size of 96 gives a height of 86.4. It lets
    /// the pointer through, so that a press on it still reaches the button.
    /// </summary>
    private static SceneObject AddGiftSign(SceneObject button, float x, float y, float size)
    {
        var sign = button.AddImage("Gift", AssetStore.Current.Sprite("shell/chest"), x, y, size, size * 0.9f);
        sign.CatchesPointer = false;
        return sign.Object;
    }
}
