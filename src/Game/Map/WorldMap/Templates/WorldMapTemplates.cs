/*
 * Builds two object trees in code and registers each under the name by which it is asked for.
 * BuildChart sets up the panel, the sea and one icon per map, then hands the icons to WorldMapBox,
 * which runs them. Places are given twice, first for a lying screen and then, through Upright, for
 * a standing one. BuildClouds makes the curtain that MapSwitchAnim plays.
 */
namespace orvel.game;

/// <summary>The sea chart, and the clouds between two maps.</summary>
public sealed class WorldMapTemplates : TemplateBook
{
    public override void Register(TemplateSet templates)
    {
        templates.Register("Popup/MapUIWorldMap", BuildChart);
        templates.Register(nameof(LoadingAnimType.MapSwitchAnim), BuildClouds);
    }

    private static void BuildChart(SceneObject root)
    {
        root.GetUiRect().Stretch();
        var frame = root.AddBox("Frame");
        frame.GetUiRect().Stretch();
        frame.AddComponent(new SquareFit { Needs = new(1800, 1080) });
        var panel = frame.AddBoxPanel(1760, 930, "worldMap.title", 680);
        panel.Upright(1140, 1410);
        var sea = panel.Object.AddBox("Sea");
        // Makes the sea the panel's first child, ahead of what AddBoxPanel has put there.
        sea.SiblingIndex = 0;
        sea.AddImage("Wide", AssetStore.Current.Sprite("worldMap/sea"), 0, 0).Object.OnlyLying();
        sea.AddImage("Tall", AssetStore.Current.Sprite("worldMap/sea_tall"), 0, 0).Object.OnlyUpright();
        AddAfloat(sea, "boat", 20, 135).Upright(200, 430);
        AddAfloat(sea, "whale", -660, -320).Upright(-230, 10);
        // The order of the icons here is the order in which WorldMapBox lets them appear.
        var chart = root.AddComponent(new WorldMapBox
        {
            mainContent = panel.Object,
            _worldMapPoints =
                [AddIcon(sea, MapType.House, -470, 60, 1), AddIcon(sea, MapType.Island, 490, 80, 0.95f),
                    AddIcon(sea, MapType.BeachParty, 50, -175, 0.9f)],
        });
        // Finds the icons by the names that AddIcon took from MapType, so these strings must
        // change along with the enum.
        sea.Find("House")!.Upright(-220, 330);
        sea.Find("Island")!.Upright(240, 0);
        sea.Find("BeachParty")!.Upright(-200, -380);
        // Goes through OnClickBackBtn and not OnClose, so that the button does nothing during the
        // intro.
        panel.AddCloseButton().Clicked += chart.OnClickBackBtn;
    }

    private static SceneObject AddAfloat(SceneObject sea, string skin, float x, float y)
    {
        var afloat = sea.AddBox(skin, x, y);
        afloat.AddComponent(new SkeletonRenderer { Skeleton = "worldMap/afloat", Skin = skin, FirstAnimation = "still" });
        return afloat;
    }

    private static WorldMapPointIcon AddIcon(SceneObject sea, MapType map, float x, float y, float size)
    {
        // The name matters: WorldMapPointIcon takes it as the map to travel to and compares it
        // with the player's map.
        var root = sea.AddBox($"{map}", x, y);
        var parent = root.AddBox("animParent", 0, 0, 500 * size, 420 * size);
        var picture = parent.AddBox("Picture");
        // Only the picture is scaled. The click area and the plate's offset are multiplied
        // instead, which leaves the plate's lettering at full size: 0.9 gives an area of 450 by
        // 378 and a plate at -190.8.
        picture.LocalScale = new(size, size, 1);
        var skeleton = picture.AddComponent(new SkeletonRenderer { Skeleton = "worldMap/place", Skin = $"{map}" });
        var width = map == MapType.BeachParty ? 420 : 340;
        var plate = parent.AddImage("Plate", HouseStyle.Art("counter"), 0, -212 * size, width, 74).Object;
        plate.AddCaption("Text", "", 0, 2, width - 50, 62, 44).Says("worldMap.name." + map);
        var here = plate.AddImage("Here", AssetStore.Current.Sprite("portraits/heads/C1"), -176, 14, 130, 130).Object;
        plate.PopsIn(0.6f);
        // The house gets no tip, and WorldMapPointIcon.ClickLockAreaTip returns at once without
        // one.
        var tip = map == MapType.House ? null : AddTip(root).Says("worldMap.shut." + map);
        return root.AddComponent(new WorldMapPointIcon { animParent = parent, _anim = skeleton, lockTips = tip, here = here });
    }

    private static Label AddTip(SceneObject place)
    {
        // The icon moves, fades and hides the label's parent, so the text must hang directly on
        // the plate. The outer box holds the offset of 70, which lets the icon reset the plate to
        // zero.
        var plate = place.AddBox("Tip", 0, 70).AddImage("Plate", HouseStyle.Art("bubble"), 0, 0, 560, 150);
        plate.CatchesPointer = false;
        plate.Object.AddComponent<CanvasGroup>();
        var text = plate.Object.AddText("lockTips", "", 0, 4, 500, 116, 48);
        text.CatchesPointer = false;
        return text;
    }

    private static void BuildClouds(SceneObject root)
    {
        root.GetUiRect().Stretch();
        root.AddComponent(new MapSwitchAnim
        {
            Anim = root.AddBox("Anim").AddComponent(new SkeletonRenderer { Skeleton = "worldMap/clouds" }),
            MidPic =
                [root.AddBox("MidPic", 0, 90).AddComponent(new SkeletonRenderer { Skeleton = "worldMap/porthole", Mix = 0.1f })],
        });
    }
}
