/*
 * Hands the template set a builder for each effect path. Tables hold the effects that differ only
 * in particles, colour, skin or angle, a loop over the sweets makes the numbered ones, and the
 * Build methods put together those of several parts. They all rest on two helpers,
 * BoardTemplates.AddSkeleton and AddParticles, which return the new component so that the caller
 * can set its order, skin or looping. The paths are a contract with the views: a piece forms the
 * same string in its BurstOf, so a path changed here must change there too.
 */
namespace orvel.game;

/// <summary>
/// The effects of the board by the paths under which the game asks for them. Most are one particle effect in the colour of
/// what breaks; the large ones are put together below.
/// </summary>
public sealed class EffectTemplates : TemplateBook
{
    private const string Particles = "Effects/Particle/";
    private const string Spine = "Effects/Spine/";
    /// <summary>
    /// A prefix and not a folder: the file part of the path begins with ColorBomb_, so "end" gives
    /// ColorBomb_end.
    /// </summary>
    private const string ColorBomb = Particles + "Color_ColorBomb_brume/ColorBomb_";

    /// <summary>The sweets in the order of their colours, from red.</summary>
    private static readonly (string Name, string Color)[] Sweets =
    [
        ("red", "#ff5b50"), ("blue", "#4aa6ff"), ("green", "#6fd84f"), ("yellow", "#ffd23e"),
        ("purple", "#bd74ff"), ("brown", "#cf8a50"), ("pink", "#ff94cf"),
    ];

    /// <summary>Effects of one part: path, particles and colour.</summary>
    private static readonly (string Path, string Effect, string Color)[] Simple =
    [
        (Particles + "bomb/bomb", "board/born", "#ffffff"),
        (Particles + "move_combination/move_combination_1", "board/gather", "#ffffff"),
        (Particles + "brick_change/brick_move", "board/swapTrail", "#ffffff"),
        (Particles + "brick_change/brick_move_0", "board/swapFail", "#ffffff"),
        (Particles + "target/target_flying", "effects/arrive", "#ffffff"),
        (Particles + "target/target_flying_xin", "effects/arrive", "#ffd9f2"),
        (Particles + "target/target_flying2", "board/trail", "#ffffff"),
        (Particles + "target/target_flying2_xin", "board/trail", "#ffd9f2"),
        (Particles + "target/arrived_number", "level/landed", "#ffffff"),
        (Particles + "target/Chandelier_Flying", "board/trail", "#fff0b8"),
        (Particles + "Lamp/Lamp_flying", "board/trail", "#ffe9a8"),
        (Particles + "Door/key_flying", "board/trail", "#ffd76a"),
        (Particles + "FireworkPillows/FireworkPillows_eliminate", "board/burst", "#cfe6f7"),
        (Particles + "brick_eliminate/PillowTags_eliminate", "board/debris", "#ffe9a8"),
        (Particles + "brick_eliminate/brick8_eliminate", "board/burst", "#cfe6f7"),
        (Particles + "brick_eliminate/brick9_eliminate", "board/burst", "#ffd76a"),
        (Particles + "brick_eliminate/brick10_eliminate", "board/burst", "#ff8a70"),
        (Particles + "brick_eliminate/brick11_eliminate", "board/burst", "#fff0c0"),
        (ColorBomb + "yuansu_1_a", "board/colourCharge", "#ffffff"),
        (ColorBomb + "yuansu_1_b", "board/glimmer", "#ffffff"),
        (ColorBomb + "zhadan_1_a", "board/colourCharge", "#ffffff"),
        (ColorBomb + "zhadan_1_b", "board/glimmer", "#ffffff"),
        (ColorBomb + "yuansu_2", "board/colourTouched", "#ffffff"),
        (ColorBomb + "yuansu_3", "board/colourTouched", "#fff3a0"),
        (ColorBomb + "yuansu_4", "board/gather", "#ffffff"),
        (ColorBomb + "zhadan_4", "board/gather", "#ffffff"),
        (ColorBomb + "end", "board/colourBurst", "#ffffff"),
        (ColorBomb + "ColorBomb_1_a", "board/colourCharge", "#ffffff"),
        (ColorBomb + "ColorBomb_1_b", "board/glimmer", "#ffffff"),
        ("Level/Grid/shuffle_top", "board/shuffle", "#ffffff"),
        ("game/particles/Restart", "board/glimmer", "#fff3a0"),

        (Particles + "CottonCandy/CottonCandy_still", "board/glimmer", "#ffd9ef"),
        (Particles + "Bubble/bubble_break", "board/burst", "#bfeaff"),
        (Particles + "Bubble/bubble_flying", "board/trail", "#bfeaff"),
        (Particles + "Bubble/bubble_flying_far", "board/trail", "#bfeaff"),
        (Particles + "Cart/Cart_collect", "board/burst", "#ffffff"),
        (Particles + "Cart/Cart_run", "board/trail", "#ffffff"),
        (Particles + "jam/jam_flying", "board/trail", "#d9365e"),
        (Particles + "popcorn_flying/popcorn_flying", "board/trail", "#fff0c0"),
        (Particles + "Umbrella/Umbrella_strike_flying", "board/trail", "#ffffff"),
        (Particles + "Umbrella/Umbrella_strike_arrived", "board/burst", "#ffffff"),
        (Particles + "popcornbucket/PopcornBucket_fiying", "board/trail", "#e0b0ff"),
        (Particles + "Teleporters/Teleporters_htn", "board/glimmer", "#b98cff"),
        (Particles + "Teleporters/Teleporters_top", "board/glimmer", "#ffc26a"),
        (Particles + "cloud/cloud", "board/blast", "#ffffff"),
        (Particles + "item0/item0", "board/struck", "#fff0c0"),
        (Particles + "item1/item1", "board/born", "#ffffff"),
        (Particles + "angry_birds/angry_birds_flying", "board/trail", "#ffd76a"),
        (Particles + "angry_birds/angry_birds_strike", "board/blast", "#ffb04a"),
        (Particles + "angry_birds/angry_birds_break", "board/debris", "#ff7a4a"),
    ];

    /// <summary>Rockets: path, skin, and the angle of their line.</summary>
    private static readonly (string Path, string Skin, float Angle)[] Lines =
    [
        ("explode_striped_brume/zha_heng", "gold", 0), ("explode_striped_brume/zha_shu", "gold", 90),
        ("explode_striped_brume/zha_heng_cai", "rainbow", 0), ("explode_striped_brume/zha_shu_cai", "rainbow", 90),
        ("FireworkPillows/FireworkPillows_heng", "rainbow", 0), ("FireworkPillows/FireworkPillows_shu", "rainbow", 90),
        ("explode_striped/brick2_horizontal", "gold", 0), ("explode_striped/brick2_vertical", "gold", 90),
        ("explode_striped/brick1_northEast", "gold", 45), ("explode_striped/brick1_northWest", "gold", 135),
    ];

    public override void Register(TemplateSet templates)
    {
        // Each round of a foreach has its own variables, so every builder keeps the effect and
        // colour of its own row.
        foreach (var (path, effect, color) in Simple) templates.Register(path, root => AddParticles(root, effect, color));
        // The paths count from 1 while the table counts from 0: red is brick1 and pink, the
        // seventh, is brick7. An eighth sweet would claim brick8_eliminate, which the table of
        // simple effects already holds.
        for (var i = 0; i < Sweets.Length; i++)
        {
            // These are declared inside the loop, so each builder keeps its own pair. The builders
            // must not read i, which has moved on by the time they run; it serves only in the
            // paths, which are made at once.
            var (sweet, color) = Sweets[i];
            templates.Register($"{Particles}brick_eliminate/brick{i + 1}_eliminate", root => BuildSweetBurst(root, sweet, color));
            templates.Register(
                $"{Particles}explode_square/brick{i + 1}_square", root => AddParticles(root, "board/blast", color));
            templates.Register($"{Particles}gift/gift_eliminate_{i + 1}", root => AddParticles(root, "board/debris", color));
            // The water pot asks for this path with the number of its colour, so the order of the
            // sweets must agree with those numbers.
            templates.Register($"{Particles}fly_mob/eliminate_effect_{i + 1}", root => AddParticles(root, "board/burst", color));
            templates.Register($"{Particles}fly_mob/FlyMob_bubble_{i + 1}", root => AddParticles(root, "board/trail", color));
            templates.Register($"{Particles}dye_rug/dye_rug_{i + 1}", root => AddParticles(root, "board/burst", color));
        }

        // Number 0 stands outside the loop because no sweet has it; it gets the plain wave in
        // white, without the little ones.
        templates.Register(Particles + "brick_eliminate/brick0_eliminate", root => AddParticles(root, "board/burst", "#ffffff"));
        // The paths in this table leave out the common prefix, unlike those of the simple effects,
        // so it is added here.
        foreach (var (path, skin, angle) in Lines) templates.Register(Particles + path, root => BuildLine(root, skin, angle));
        templates.Register(Particles + "progressUI/progress_flying_hua", BuildFlower);
        // The cross is two lines on one root. That works because each line turns a child of its
        // own and leaves the root alone.
        templates.Register(Particles + "explode_striped_brume/zha_shizi", static root =>
        {
            BuildLine(root, "gold", 0);
            BuildLine(root, "gold", 90);
        });
        // Three paths share one builder, so a change to BuildBlast shows in all of them.
        templates.Register(Particles + "explode_striped_brume/zha_5x5_z", BuildBlast);
        templates.Register(Spine + "Bomb/SpineZhaShizi", BuildBlast);
        templates.Register(Spine + "Bomb/SpineZhaSquare", BuildBlast);
        templates.Register(Spine + "SpecialEffect/SpineColorLaser", BuildLaser);
        // This path and the next share one skeleton and are told apart only by their paths.
        templates.Register(
            Spine + "SpecialEffect/ColorBomb_yuansu", root => BoardTemplates.AddSkeleton(root, "effects/colourCharge"));
        templates.Register(
            Spine + "SpecialEffect/ColorBomb_zha", root => BoardTemplates.AddSkeleton(root, "effects/colourCharge"));
        // This one names its first animation and plays it once.
        templates.Register(Spine + "SpecialEffect/ColorBomb_ColorBomb", root =>
            BoardTemplates.AddSkeleton(root, "effects/colourColour", "ColorBomb_ColorBomb").FirstLoops = false);
        templates.Register(ColorBomb + "ColorBomb_2", root =>
        {
            var wave = BoardTemplates.AddSkeleton(root, "effects/colourWave", "go");
            wave.FirstLoops = false;
            // The wave is drawn over the pieces that it passes.
            wave.Order = GridDisplayData.sortingOrder_OverBricks;
        });
        templates.Register(Spine + "Gold", root => BoardTemplates.AddSkeleton(root, "effects/coin"));
        (string, string)[] boosters = [("item0", "item0"), ("item1", "item1"), ("item2_a", "item2_a"), ("item2", "item2_a")];
        // The path item2 has no skin of its own and wears that of item2_a; the others wear the
        // skin of their own name.
        foreach (var (path, name) in boosters)
            templates.Register(Spine + path, root => BoardTemplates.AddSkeleton(root, "effects/boosters").Skin = name);
    }

    /// <summary>
    /// The colour is read from its text when the effect is built, not when it is registered, so a
    /// bad value shows up only when that effect is first used.
    /// </summary>
    private static ParticleSystem AddParticles(SceneObject root, string effect, string color) =>
        root.AddComponent(new ParticleSystem { Effect = effect, StartColor = Color.Hex(color) });

    /// <summary>A wave and shards in the sweet's colour, and little ones of its kind.</summary>
    private static void BuildSweetBurst(SceneObject root, string sweet, string color)
    {
        AddParticles(root, "board/burst", color);
        // The kind of sweet is chosen by the name of the effect, such as board/bits_red, so the
        // colour given is plain white. Every sweet in the table therefore needs an effect with its
        // name.
        AddParticles(new SceneObject("bits", root), "board/bits_" + sweet, "#ffffff");
    }

    /// <summary>
    /// Draws two rockets that fly apart along one line, with sparks behind each. The skeleton must
    /// have bones called left and right, since the sparks are tied to them by name.
    /// </summary>
    private static void BuildLine(SceneObject root, string skin, float angle)
    {
        // The angle goes on a child, so that the root stays free for the caller to place and turn,
        // and several lines can share it. An angle of 0 lies flat, 90 stands upright and 135 runs
        // to the upper left.
        var line = new SceneObject("line", root) { LocalAngle = angle };
        var rockets = BoardTemplates.AddSkeleton(line, "effects/line", "go");
        rockets.Skin = skin;
        rockets.FirstLoops = false;
        rockets.Order = GridDisplayData.sortingOrder_OverBricks;
        foreach (var bone in (ReadOnlySpan<string>)["left", "right"])
        {
            var sparks = new SceneObject(bone, line);
            // The sparks take only the place of the bone, not its turn. As children of the line
            // they still lean with the line itself.
            sparks.AddComponent(new BoneFollower { Skeleton = rockets, Bone = bone, FollowsAngle = false });
            AddParticles(sparks, "board/lineSparks", "#ffffff");
        }
    }

    /// <summary>
    /// Builds an explosion of three parts: the blast on the root, and smoke and chunks on children
    /// of their own, so that each has its own order and scaling.
    /// </summary>
    private static void BuildBlast(SceneObject root)
    {
        BoardTemplates.AddSkeleton(root, "effects/blast").Order = GridDisplayData.sortingOrder_OverBricks;
        // Smoke has the order of breaking pieces, while the blast and the chunks have the order of
        // what lies over them.
        AddParticles(new("smoke", root), "board/blast", "#ffffff").Order = GridDisplayData.sortingOrder_BrickEliminate;

        // They are as large in a large explosion as in a small one.
        var chunks = AddParticles(new SceneObject("chunks", root), "board/chunks", "#ffffff");
        chunks.ScalesWithObject = false;
        chunks.Order = GridDisplayData.sortingOrder_OverBricks;
    }

    /// <summary>
    /// The flower is a sprite on the root with its trail on a child, so moving the root carries
    /// both.
    /// </summary>
    private static void BuildFlower(SceneObject root)
    {
        AddParticles(new SceneObject("trail", root), "board/trail", "#ffd0ea");
        root.AddComponent(new SpriteRenderer(AssetStore.Current.Sprite("pieces/pink")) { Size = new(0.7f, 0.7f) });
    }

    /// <summary>
    /// The beam lies on a child and its controller on the root; the controller is handed the beam's
    /// renderer and does not have to look for it.
    /// </summary>
    private static void BuildLaser(SceneObject root)
    {
        var beam = BoardTemplates.AddSkeleton(new SceneObject("beam", root), "effects/laser");
        root.AddComponent(new SpineColorLaser { laser = beam });
    }
}
