/*
 * Builds the layers of the level select's background and fills the window's Road and BTN_Gate.
 * Build goes from back to front: sky, clouds, meadow, the wide garden, the tall one, then the road
 * with its stone, marker, lit windows, butterflies and gate. GardenLight receives the pictures
 * outside the road and GardenShape both gardens, so these two are added once what they refer to
 * exists.
 */
namespace orvel.game;

/// <summary>
/// The garden before the house. The painting lies in the middle at its own size; sky, mirrored neighbours and a meadow fill
/// what windows of another shape show beyond it. Tall windows have a painting of their own.
/// </summary>
internal static class GardenPicture
{
    private const float Width = 2560;
    private const float Height = 1440;

    /// <summary>From the middle of the design to the upper and to the lower edge of the painting.</summary>
    private const float Top = 540;
    /// <summary>
    /// 540 - 1440 = -900. The middle of the painting therefore lies at (540 - 900) / 2 = -180,
    /// below that of the design.
    /// </summary>
    private const float Bottom = Top - Height;

    /// <summary>The tall painting is drawn at half its size, and its middle lies so far below that of the window.</summary>
    private const float TallGrowth = 2;
    private const float TallMiddle = -200;

    /// <summary>The higher ones are for tall windows.</summary>
    private static readonly (float X, float Y, float Size)[] Clouds =
        [(-700, 470, 0.62f), (60, 430, 0.5f), (900, 500, 0.7f), (-280, 730, 0.95f),
            (520, 940, 1.2f), (-640, 1160, 1.45f), (200, 1400, 1.6f)];

    /// <summary>What grows below the path, where only tall windows look.</summary>
    private static readonly (string Picture, float X, float Y, float Size)[] Foreground =
    [
        ("bush", 560, -640, 1), ("tree_pink", -700, -870, 1.1f), ("bush_white", -420, -720, 1.15f), ("tree", 740, -880, 1.35f),
        ("bush", 150, -860, 1.2f), ("bush_white", 420, -1060, 1.35f), ("tree", -760, -1120, 1.5f), ("bush", -330, -1210, 1.45f),
        ("tree_pink", 800, -1330, 1.6f), ("bush_white", 300, -1400, 1.6f), ("bush", -820, -1520, 1.7f),
    ];

    public static void Build(SceneObject root, Window_LevelSelect window)
    {
        var sky = root.AddImage("Sky", AssetStore.Current.Sprite("title/sky"));
        sky.Object.AddComponent(new Backdrop { Focus = new(0.5f, 0.6f) });
        // Larger clouds drift faster: size 0.5 gives a speed of 6, size 1.6 one of 19.2.
        foreach (var (x, y, size) in Clouds) AddCloud(root, x, y, size, speed: 12 * size);

        AddMeadow(root);
        var garden = root.AddBox("Garden");
        // A mirrored copy on each side, one full width away, so that the edges that meet show the
        // same part of the painting.
        foreach (var side in (int[])[-1, 1])
            garden.AddImage("Beyond", Art("garden"), side * Width, (Top + Bottom) / 2).Object.LocalScale = new(-1, 1, 1);
        garden.AddImage("Painting", Art("garden"), 0, (Top + Bottom) / 2);

        foreach (var (picture, x, y, size) in Foreground)
            garden.AddImage("Foreground", Art(picture), x, y).Object.LocalScale = new(size, size, 1);

        // Both gardens exist side by side from here on; GardenShape gets them as Lying and Tall.
        var tall = root.AddBox("TallGarden");
        tall.AddImage("Painting", Art("garden_tall"), 0, TallMiddle).Object.LocalScale = new(TallGrowth, TallGrowth, 1);

        var road = root.AddBox("Road");
        window.Road = road.AddComponent(new LevelRoad { Stone = AddStone(road), Marker = AddMarker(road) });
        // The pictures are collected once, at this point: an image added to the root later, such
        // as those of the bars, isn't among them. The argument true takes in inactive objects too.
        // The sky has a property of its own, and what hangs below the road, the lit windows
        // included, is left out.
        window.Road.Light = root.AddComponent(new GardenLight
        {
            Sky = sky,
            Windows = AddLitWindows(road),
            Pictures = root.GetComponentsInChildren<Image>(true)
                .Where(image => image != sky && !image.Object.IsBelow(road)).ToArray(),
        });
        TitleTemplate.AddButterfly(road, "Butterfly", -260, -120, new(420, 150), 21, 0.55f);
        TitleTemplate.AddButterfly(road, "Butterfly", 420, 60, new(330, 120), 17, 0.4f);
        window.BTN_Gate = road.AddButton("BTN_Gate", Art("gate"), -842, -222, 236, 236);
        // Reads Road.Light and BTN_Gate, so it has to come after both are set.
        root.AddComponent(new GardenShape
        {
            Lying = garden,
            Tall = tall,
            Road = window.Road,
            Gate = window.BTN_Gate.Object,
            Windows = window.Road.Light.Windows,
        });
    }

    private static SceneObject AddLitWindows(SceneObject road)
    {
        var windows = road.AddBox("LitWindows");
        foreach (var (x, y) in ((float, float)[])[
            (346, 279), (346, 348), (400, 333), (541, 279), (470, 345), (541, 333), (607, 275)])
        {
            var glow = windows.AddImage("Glow", AssetStore.Current.Sprite("effects/glow"), x, y, 96, 110);
            glow.Tint = Color.Hex("#ffb84a");
            // Additive light brightens the painting beneath instead of covering it.
            glow.Additive = true;
            glow.CatchesPointer = false;
        }

        return windows;
    }

    private static void AddCloud(SceneObject root, float x, float y, float size, float speed)
    {
        var cloud = root.AddImage("Cloud", AssetStore.Current.Sprite("title/cloud"), x, y).Object;
        cloud.LocalScale = new(size, size, 1);
        cloud.AddComponent(new Drift { Speed = speed });
    }

    private static void AddMeadow(SceneObject root)
    {
        var meadow = root.AddImage("Meadow", Art("meadow"));
        meadow.Shape = SpriteShape.Tiled;
        meadow.Rect.Stretch();
        // The upper edge is tied to the window's middle and lies at -900 + 2 = -898 from it, two
        // units over the lower edge of the painting, so that no gap shows between them.
        meadow.Rect.AnchorMax = new(1, 0.5f);
        meadow.Rect.OffsetMax = new(0, Bottom + 2);
    }

    private static Image AddStone(SceneObject road)
    {
        var stone = road.AddImage("Stone", Art("stone_locked"));
        stone.Object.AddCaption("Number", "", 0, 4, 84, 62, 50, "#5a3a12");
        // Switched off, so that this stone doesn't show at the origin of the road.
        stone.Object.SetActive(false);
        return stone;
    }

    private static SceneObject AddMarker(SceneObject road)
    {
        var marker = road.AddBox("Marker", 0, 0, 10, 10);
        // The pin's middle sits 74 above the marker's own point, so whoever moves the marker sets
        // the point below the pin, not the middle of the picture.
        marker.AddImage("Pin", Art("marker"), 0, 74);
        return marker;
    }

    private static Sprite Art(string name) => AssetStore.Current.Sprite("levelSelect/" + name);
}
