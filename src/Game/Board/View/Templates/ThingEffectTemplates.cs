/*
 * Registers under asset paths the builders that fill an empty root object: particle bursts for
 * things that break, a flying candle, a light road tile and two carpet rolls. Register adds the
 * special cases one by one, then walks the Effects table, where many paths share one particle
 * effect. The builders run later than the registration, so sprites and skeletons are looked up
 * only when a template is built.
 */
namespace orvel.game;

/// <summary>What flies off the things on a board when they are hit, by the paths under which the game asks for it.</summary>
public sealed class ThingEffectTemplates : TemplateBook
{
    private const string Particles = "Effects/Particle/";

    /// <summary>
    /// Effect names are the parts after "obstacles/", and the paths are the keys the game asks by.
    /// An effect may stand in several rows, as "sprinkles" and "petals" do, because the rows are
    /// walked and not looked up by name. Each path stands here once, so that it has a single
    /// builder.
    /// </summary>
    private static readonly (string Effect, string[] Paths)[] Effects =
    [
        ("waffle", [Particles + "Waffle/waffle1_break", Particles + "Waffle/waffle4_2_break"]),
        ("waffleCream", [Particles + "Waffle/waffle5_break", Particles + "Waffle/waffle6_break"]),
        ("pretzel", ["game/particles/pretzel_break"]),
        ("sprinkles", ["game/particles/cake_break"]),
        ("fluff", ["game/particles/CottonCandy/CottonCandy_eliminate"]),
        ("stone", ["game/particles/Stone/stone_eliminate_0", "game/particles/Stone/stone_eliminate_1"]),
        ("ice", [Particles + "ice_layer/ice_layer_break"]),
        ("wood", [Particles + "Floor/Floor_eliminate",
            Particles + "antiquebox/antiquebox_break1", Particles + "antiquebox/antiquebox_break2_has",
            Particles + "antiquebox/antiquebox_break4_3", Particles + "antiquebox/antiquebox_break5"]),
        ("cheese", [Particles + "MiceBox_broken/MiceBox_broken", Particles + "MiceBox_broken/MiceBox_broken_1",
            Particles + "MiceBox_broken/MiceBox_broken_2", Particles + "MiceBox_broken/MiceBox_broken_3",
            Particles + "MiceBox_broken/MiceBox_broken_4"]),
        ("coins", [Particles + "treasure/treasure_open"]),
        ("petals", [Particles + "table/table_clear"]),
        ("bars", [Particles + "Container/container_break"]),
        ("sprinkles", [Particles + "wall/wall_break"]),
        ("petals", [Particles + "mushroom/mushroom_break"]),
        ("honey", [Particles + "honey/honey_break", Particles + "honey/honey_spread", Particles + "honeyJar/honey_jar_break"]),
        ("jam", [Particles + "jam/jam_jar_strike", Particles + "jam/jam_launch", Particles + "jam/jam_spread"]),
        ("buttons", [Particles + "Button/Button_3_2_0", Particles + "Button/Button_4_32_1_0",
            Particles + "Button/Button_3_4_0", Particles + "Button/Button_1_2_0"]),
        ("velvet", [Particles + "carpet/carpet_eliminate"]),
        ("glass", [Particles + "Mirror/Mirror_1", Particles + "Mirror/Mirror_2"]),
        ("sparks", [Particles + "Lamp/Lamp_eliminate", Particles + "Candlelabra/candlelabra_break",
            Particles + "Candlelabra/candlelabra_arrived",
            Particles + "cloverB/cloverB_split", Particles + "cloverB/cloverB_break", Particles + "Door/door_break_1",
            Particles + "Door/door_eliminate"]),
        ("clockwork", [Particles + "CuckooClock/CuckooClock_eliminate", Particles + "Telephone/Telephone_eliminate"]),
        ("marble", [Particles + "statue/statue_1", Particles + "statue/statue_2"]),
        ("charge", [Particles + "Umbrella/Umbrella_eliminate"]),
        ("aim", [Particles + "cloverB/cloverB_lock"]),
    ];

    public override void Register(TemplateSet templates)
    {
        templates.Register(Particles + "Candlelabra/candlelabra_flying", root =>
        {
            // The sprite sits on a child of its own, so that its scale does not also shrink the
            // particle system, which is a component of the root.
            new SceneObject("candle", root) { LocalScale = new(AssetUtility.ArtScale, AssetUtility.ArtScale, 1) }
                .AddComponent(new SpriteRenderer(AssetStore.Current.Sprite("obstacles/missile")));
            root.AddComponent(new ParticleSystem { Effect = "board/trail", StartColor = Color.Hex("#ffe9a8") });
        });
        templates.Register("Level/Road/LightRoad", root => root.AddComponent(
            new SpriteRenderer(AssetStore.Current.Sprite("board/lightRoad")) { Size = new(1, 1) }));
        // The sign is the direction in which the roll travels along x, and goes into the closure
        // with the path it belongs to: "Left" rolls with -1, "Right" with 1.
        foreach (var (side, way) in (ReadOnlySpan<(string, int)>)[("Left", -1), ("Right", 1)])
            templates.Register("Level/RedCarpetSmooth/RedCarpetMove" + side, root => BuildCarpetRoll(root, way));
        foreach (var (effect, paths) in Effects)
        {
            // The loop variables are fresh in each pass, so every closure keeps the effect of its
            // own row even though it runs long after the loop has ended.
            foreach (var path in paths)
                templates.Register(path, root => root.AddComponent(new ParticleSystem { Effect = "obstacles/" + effect }));
        }
    }

    /// <summary>The cloth behind the roll lies under the carpet, and reaches to where that has been laid.</summary>
    private static void BuildCarpetRoll(SceneObject root, int way)
    {
        const float CellsToLaidCarpet = 0.6f;
        BoardTemplates.AddSkeleton(root, "obstacles/carpetEnd");
        new SceneObject("cloth", root)
        {
            // The cloth trails the roll, hence the minus: for way 1 its centre lies 0.3 cells to
            // the left, half of the 0.6 that it has to bridge. Offset and scale are divided by
            // ArtScale to cancel that scale on the parent, and the positive z puts the cloth
            // behind.
            LocalPosition = new(-way * CellsToLaidCarpet / 2 / AssetUtility.ArtScale, 0, 0.2f),
            LocalScale = new(1 / AssetUtility.ArtScale, 1 / AssetUtility.ArtScale, 1),
        }.AddComponent(new SpriteRenderer(AssetStore.Current.Sprite("obstacles/carpetCloth")));
    }
}
