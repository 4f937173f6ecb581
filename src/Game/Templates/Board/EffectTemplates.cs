/*
 * Fills a TemplateSet with builders for the board's effects: each registration pairs a path with a
 * delegate that adds components and child objects to the root it is handed. Register goes through
 * the table of single particle effects first, then the sweets by colour, then the lines, blasts,
 * laser and skeletons. The particle effects end in AddParticles, while the skeletons come from
 * BoardTemplates.AddSkeleton. No state is shared between the builders; a delegate knows only the
 * values it captured from its turn of the loop.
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
    /// Ends in the beginning of a file name, not in a folder, so the rows go on from there:
    /// "yuansu_2" becomes "Effects/Particle/Color_ColorBomb_brume/ColorBomb_yuansu_2".
    /// </summary>
    private const string ColorBomb = Particles + "Color_ColorBomb_brume/ColorBomb_";

    /// <summary>The sweets in the order of their colours, from red.</summary>
    private static readonly (string Name, string Color)[] Sweets =
    [
        ("red", "#ff5b50"), ("blue", "#4aa6ff"), ("green", "#6fd84f"), ("yellow", "#ffd23e"), ("purple", "#bd74ff"), ("brown", "#cf8a50"), ("pink", "#ff94cf"),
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
        (Particles + "target/arrived_number", "level/landed", "#ffffff"),
        (Particles + "Lamp/Lamp_flying", "board/trail", "#ffe9a8"),
        (Particles + "Door/key_flying", "board/trail", "#ffd76a"),
        (Particles + "FireworkPillows/FireworkPillows_eliminate", "board/burst", "#cfe6f7"),
        (Particles + "brick_eliminate/PillowTags_eliminate", "board/debris", "#ffe9a8"),
        (ColorBomb + "yuansu_1_a", "board/colourCharge", "#ffffff"),
        (ColorBomb + "yuansu_1_b", "board/glimmer", "#ffffff"),
        (ColorBomb + "zhadan_1_a", "board/colourCharge", "#ffffff"),
        (ColorBomb + "zhadan_1_b", "board/glimmer", "#ffffff"),
        (ColorBomb + "yuansu_2", "board/colourTouched", "#ffffff"),
        (ColorBomb + "yuansu_4", "board/colourBurst", "#ffffff"),
        (ColorBomb + "zhadan_4", "board/colourBurst", "#ffffff"),
        (ColorBomb + "ColorBomb_1_a", "board/colourCharge", "#ffffff"),
        (ColorBomb + "ColorBomb_1_b", "board/glimmer", "#ffffff"),
        ("Level/Grid/shuffle_top", "board/shuffle", "#ffffff"),
        ("game/particles/Restart", "board/glimmer", "#fff3a0"),

        (Particles + "CottonCandy/CottonCandy_still", "board/glimmer", "#ffd9ef"),
        (Particles + "Bubble/bubble_break", "board/burst", "#bfeaff"),
        (Particles + "Bubble/bubble_flying", "board/trail", "#bfeaff"),
        (Particles + "jam/jam_flying", "board/trail", "#d9365e"),
        (Particles + "popcorn_flying/popcorn_flying", "board/trail", "#fff0c0"),
        (Particles + "Umbrella/Umbrella_strike_flying", "board/trail", "#ffffff"),
        (Particles + "Umbrella/Umbrella_strike_arrived", "board/burst", "#ffffff"),
        (Particles + "item0/item0", "board/debris", "#fff0c0"),
        (Particles + "item1/item1", "board/born", "#ffffff"),
    ];

    public override void Register(TemplateSet templates)
    {
        // Each turn of a foreach has its own path, effect and colour, so a delegate keeps the row
        // it was made for, however late it runs.
        foreach (var (path, effect, color) in Simple) templates.Register(path, root => AddParticles(root, effect, color));
        // The paths count from 1 and the table from 0: i = 0 gives "brick1_eliminate" in red, i =
        // 6 gives "brick7_eliminate" in pink. The order of Sweets therefore decides which number
        // gets which colour, and a row moved there moves in all five families of paths.
        for (var i = 0; i < Sweets.Length; i++)
        {
            // Copied out here because the delegates below would otherwise share the one loop
            // variable i, which stands at Sweets.Length once the loop is over. The paths may use i
            // directly, since they are put together at once.
            var (sweet, color) = Sweets[i];
            templates.Register($"{Particles}brick_eliminate/brick{i + 1}_eliminate", root => BuildSweetBurst(root, sweet, color));
            templates.Register($"{Particles}gift/gift_eliminate_{i + 1}", root => AddParticles(root, "board/debris", color));
            templates.Register($"{Particles}fly_mob/eliminate_effect_{i + 1}", root => AddParticles(root, "board/burst", color));
            templates.Register($"{Particles}fly_mob/FlyMob_bubble_{i + 1}", root => AddParticles(root, "board/trail", color));
            templates.Register($"{Particles}dye_rug/dye_rug_{i + 1}", root => AddParticles(root, "board/burst", color));
        }

        // Number 0 belongs to no sweet, so it stands outside the loop and gets a plain white burst
        // without little ones.
        templates.Register(Particles + "brick_eliminate/brick0_eliminate", root => AddParticles(root, "board/burst", "#ffffff"));
        // Each name is a pattern whose {0} takes the direction, so three rows make six templates.
        // "explode_striped_brume/zha_{0}_cai" gives "zha_heng_cai" and "zha_shu_cai", both with
        // the skin "rainbow".
        foreach (var (name, skin) in (ReadOnlySpan<(string, string)>)[("explode_striped_brume/zha_{0}", "gold"), ("explode_striped_brume/zha_{0}_cai", "rainbow"), ("FireworkPillows/FireworkPillows_{0}", "rainbow")])
        {
            templates.Register(Particles + string.Format(null, name, "heng"), root => BuildLine(root, skin, 0));
            // The same line as "heng", only turned by 90 degrees; there is no second skeleton for
            // it.
            templates.Register(Particles + string.Format(null, name, "shu"), root => BuildLine(root, skin, 90));
        }

        // Both paths lead to the same builder, so a change to BuildBlast shows in both.
        templates.Register(Spine + "Bomb/SpineZhaShizi", BuildBlast);
        templates.Register(Spine + "Bomb/SpineZhaSquare", BuildBlast);
        templates.Register(Spine + "SpecialEffect/SpineColorLaser", BuildLaser);
        templates.Register(Spine + "SpecialEffect/ColorBomb_yuansu", root => BoardTemplates.AddSkeleton(root, "effects/colourCharge"));
        templates.Register(Spine + "SpecialEffect/ColorBomb_zhadan", root => BoardTemplates.AddSkeleton(root, "effects/colourCharge"));
        // The setting is made on the skeleton that AddSkeleton returns, in the same expression;
        // BuildLine turns FirstLoops off for its comets too.
        templates.Register(Spine + "SpecialEffect/ColorBomb_ColorBomb", root => BoardTemplates.AddSkeleton(root, "effects/colourColour", "ColorBomb_ColorBomb").FirstLoops = false);
        templates.Register(ColorBomb + "ColorBomb_2", root =>
        {
            // The same particles as "yuansu_4" and "zhadan_4", made larger by scaling the root to
            // 1.8 in width and height. Depth stays at 1.
            AddParticles(root, "board/colourBurst", "#ffffff");
            root.LocalScale = new(1.8f, 1.8f, 1);
        });
        templates.Register(Spine + "Coin", root => BoardTemplates.AddSkeleton(root, "effects/coin"));
        // The second value is the skin, not a path. "item2_a" and "item2" are two paths to one
        // look, so both name the skin "item2_a".
        foreach (var (path, name) in (ReadOnlySpan<(string, string)>)[("item0", "item0"), ("item1", "item1"), ("item2_a", "item2_a"), ("item2", "item2_a")])
            templates.Register(Spine + path, root => BoardTemplates.AddSkeleton(root, "effects/boosters").Skin = name);
    }

    /// <summary>
    /// Effect and colour are set before the component joins the object. It is handed back so that a
    /// caller can go on setting it, as BuildBlast does with its chunks. The colour text is read
    /// each time an effect is built, not on registering.
    /// </summary>
    private static ParticleSystem AddParticles(SceneObject root, string effect, string color) =>
        (ParticleSystem)root.AddComponent(new ParticleSystem { Effect = effect, StartColor = Color.Hex(color) });

    /// <summary>A wave and shards in the sweet's colour, and little ones of its kind.</summary>
    private static void BuildSweetBurst(SceneObject root, string sweet, string color)
    {
        // The wave sits on the root and takes its colour from the table. The little ones get a
        // child of their own and stay white, because their kind is chosen by the effect's name:
        // "red" leads to "board/bits_red". A new name in Sweets thus needs an effect of that name.
        AddParticles(root, "board/burst", color);
        AddParticles(new SceneObject("bits", root), "board/bits_" + sweet, "#ffffff");
    }

    /// <summary>
    /// Builds a line in any direction from one skeleton: the skin gives its look and the angle, in
    /// degrees, its direction.
    /// </summary>
    private static void BuildLine(SceneObject root, string skin, float angle)
    {
        // The angle goes on a child, not on the root, so whoever places the effect can turn the
        // root freely. Comets and sparks all hang below this child and turn together.
        var line = new SceneObject("line", root) { LocalAngle = angle };
        var comets = BoardTemplates.AddSkeleton(line, "effects/line", "go");
        comets.Skin = skin;
        comets.FirstLoops = false;
        // Each name serves twice, as the name of the child and as the bone it follows, so both
        // must match bones of "effects/line".
        foreach (var bone in (ReadOnlySpan<string>)["left", "right"])
        {
            var sparks = new SceneObject(bone, line);
            // The follower is tied to this very skeleton instance, which is why the comets have to
            // be made before the sparks.
            sparks.AddComponent(new BoneFollower { Skeleton = comets, Bone = bone, FollowsAngle = false });
            AddParticles(sparks, "board/lineSparks", "#ffffff");
        }
    }

    /// <summary>
    /// Three layers make the blast: the skeleton on the root, and smoke and chunks on a child each,
    /// so that each particle system has an object to itself and can be set alone.
    /// </summary>
    private static void BuildBlast(SceneObject root)
    {
        BoardTemplates.AddSkeleton(root, "effects/blast");
        AddParticles(new SceneObject("smoke", root), "board/blast", "#ffffff");

        // They are as large in a large explosion as in a small one.
        AddParticles(new SceneObject("chunks", root), "board/chunks", "#ffffff").ScalesWithObject = false;
    }

    /// <summary>
    /// The beam is made first, on a child, because the SpineColorLaser on the root is given it as
    /// it is created.
    /// </summary>
    private static void BuildLaser(SceneObject root)
    {
        var beam = BoardTemplates.AddSkeleton(new SceneObject("beam", root), "effects/laser");
        root.AddComponent(new SpineColorLaser { laser = beam });
    }
}
