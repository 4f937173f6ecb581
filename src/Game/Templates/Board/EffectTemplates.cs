namespace orvel.game;

/// <summary>
/// The effects of the board by the paths under which the game asks for them. Most are one particle effect in the colour of
/// what breaks; the large ones are put together below.
/// </summary>
public sealed class EffectTemplates : TemplateBook
{
    private const string Particles = "Effects/Particle/";
    private const string Spine = "Effects/Spine/";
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
        (Particles + "target/arrived_number", "effects/arrive", "#ffffff"),
        (Particles + "Lamp/Lamp_flying", "board/trail", "#ffe9a8"),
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

        ("game/particles/pretzel_break", "board/debris", "#d99a52"),
        ("game/particles/cake_break", "board/debris", "#ffd2e0"),
        ("game/particles/CottonCandy/CottonCandy_eliminate", "board/debris", "#ffd9ef"),
        (Particles + "CottonCandy/CottonCandy_still", "board/glimmer", "#ffd9ef"),
        ("game/particles/Stone/stone_eliminate_0", "board/debris", "#a9b4c0"),
        ("game/particles/Stone/stone_eliminate_1", "board/debris", "#a9b4c0"),
        (Particles + "Bubble/bubble_break", "board/burst", "#bfeaff"),
        (Particles + "Bubble/bubble_flying", "board/trail", "#bfeaff"),
        (Particles + "ice_layer/ice_layer_break", "board/debris", "#c8efff"),
        (Particles + "Floor/Floor_eliminate", "board/debris", "#e8d2a8"),
        (Particles + "honey/honey_break", "board/debris", "#ffbe3d"),
        (Particles + "honey/honey_spread", "board/debris", "#ffbe3d"),
        (Particles + "honeyJar/honey_jar_break", "board/debris", "#ffbe3d"),
        (Particles + "jam/jam_jar_strike", "board/debris", "#d9365e"),
        (Particles + "jam/jam_launch", "board/debris", "#d9365e"),
        (Particles + "jam/jam_spread", "board/debris", "#d9365e"),
        (Particles + "jam/jam_flying", "board/trail", "#d9365e"),
        (Particles + "popcorn_flying/popcorn_flying", "board/trail", "#fff0c0"),
        (Particles + "carpet/carpet_eliminate", "board/debris", "#c2283b"),
        (Particles + "Waffle/waffle1_break", "board/debris", "#e0a14c"),
        (Particles + "Waffle/waffle4_2_break", "board/debris", "#e0a14c"),
        (Particles + "Waffle/waffle5_break", "board/debris", "#e0a14c"),
        (Particles + "Waffle/waffle6_break", "board/debris", "#e0a14c"),
        (Particles + "Button/Button_3_2_0", "board/debris", "#7fd6c2"),
        (Particles + "Button/Button_4_32_1_0", "board/debris", "#7fd6c2"),
        (Particles + "Button/Button_3_4_0", "board/debris", "#7fd6c2"),
        (Particles + "Button/Button_1_2_0", "board/debris", "#7fd6c2"),
        (Particles + "antiquebox/antiquebox_break1", "board/debris", "#b98650"),
        (Particles + "antiquebox/antiquebox_break2_has", "board/debris", "#b98650"),
        (Particles + "antiquebox/antiquebox_break4_3", "board/debris", "#b98650"),
        (Particles + "antiquebox/antiquebox_break5", "board/debris", "#b98650"),
        (Particles + "Mirror/Mirror_1", "board/debris", "#d8f0ff"),
        (Particles + "MiceBox_broken/MiceBox_broken_1", "board/debris", "#c99a62"),
        (Particles + "MiceBox_broken/MiceBox_broken_2", "board/debris", "#c99a62"),
        (Particles + "MiceBox_broken/MiceBox_broken_3", "board/debris", "#c99a62"),
        (Particles + "MiceBox_broken/MiceBox_broken_4", "board/debris", "#c99a62"),
        (Particles + "Lamp/Lamp_eliminate", "board/debris", "#ffe9a8"),
        (Particles + "CuckooClock/CuckooClock_eliminate", "board/debris", "#a86a3a"),
        (Particles + "statue/statue_1", "board/debris", "#e6e2d8"),
        (Particles + "statue/statue_2", "board/debris", "#e6e2d8"),
        (Particles + "Telephone/Telephone_eliminate", "board/debris", "#e25555"),
        (Particles + "Umbrella/Umbrella_strike_flying", "board/trail", "#ffffff"),
        (Particles + "Umbrella/Umbrella_strike_arrived", "board/burst", "#ffffff"),
        (Particles + "item0/item0", "board/debris", "#fff0c0"),
        (Particles + "item1/item1", "board/born", "#ffffff"),
    ];

    public override void Register(TemplateSet templates)
    {
        foreach (var (path, effect, color) in Simple) templates.Register(path, root => AddParticles(root, effect, color));
        for (var i = 0; i < Sweets.Length; i++)
        {
            var (sweet, color) = Sweets[i];
            templates.Register($"{Particles}brick_eliminate/brick{i + 1}_eliminate", root => BuildSweetBurst(root, sweet, color));
            templates.Register($"{Particles}gift/gift_eliminate_{i + 1}", root => AddParticles(root, "board/debris", color));
            templates.Register($"{Particles}fly_mob/eliminate_effect_{i + 1}", root => AddParticles(root, "board/burst", color));
        }

        templates.Register(Particles + "brick_eliminate/brick0_eliminate", root => AddParticles(root, "board/burst", "#ffffff"));
        foreach (var (name, skin) in (ReadOnlySpan<(string, string)>)[("explode_striped_brume/zha_{0}", "gold"), ("explode_striped_brume/zha_{0}_cai", "rainbow"), ("FireworkPillows/FireworkPillows_{0}", "rainbow")])
        {
            templates.Register(Particles + string.Format(null, name, "heng"), root => BuildLine(root, skin, 0));
            templates.Register(Particles + string.Format(null, name, "shu"), root => BuildLine(root, skin, 90));
        }

        templates.Register(Spine + "Bomb/SpineZhaShizi", BuildBlast);
        templates.Register(Spine + "Bomb/SpineZhaSquare", BuildBlast);
        templates.Register(Spine + "SpecialEffect/SpineColorLaser", BuildLaser);
        templates.Register(Spine + "SpecialEffect/ColorBomb_yuansu", root => BoardTemplates.AddSkeleton(root, "effects/colourCharge"));
        templates.Register(Spine + "SpecialEffect/ColorBomb_zhadan", root => BoardTemplates.AddSkeleton(root, "effects/colourCharge"));
        templates.Register(Spine + "SpecialEffect/ColorBomb_ColorBomb", root => BoardTemplates.AddSkeleton(root, "effects/colourColour", "ColorBomb_ColorBomb").FirstLoops = false);
        templates.Register(ColorBomb + "ColorBomb_2", root =>
        {
            AddParticles(root, "board/colourBurst", "#ffffff");
            root.LocalScale = new(1.8f, 1.8f, 1);
        });
        templates.Register(Spine + "Coin", root => BoardTemplates.AddSkeleton(root, "effects/coin"));
        foreach (var (path, name) in (ReadOnlySpan<(string, string)>)[("item0", "item0"), ("item1", "item1"), ("item2_a", "item2_a"), ("item2", "item2_a")])
            templates.Register(Spine + path, root => BoardTemplates.AddSkeleton(root, "effects/boosters").Skin = name);
    }

    private static ParticleSystem AddParticles(SceneObject root, string effect, string color) =>
        (ParticleSystem)root.AddComponent(new ParticleSystem { Effect = effect, StartColor = Color.Hex(color) });

    /// <summary>A wave and shards in the sweet's colour, and little ones of its kind.</summary>
    private static void BuildSweetBurst(SceneObject root, string sweet, string color)
    {
        AddParticles(root, "board/burst", color);
        AddParticles(new SceneObject("bits", root), "board/bits_" + sweet, "#ffffff");
    }

    private static void BuildLine(SceneObject root, string skin, float angle)
    {
        var line = new SceneObject("line", root) { LocalAngle = angle };
        var comets = BoardTemplates.AddSkeleton(line, "effects/line", "go");
        comets.Skin = skin;
        comets.FirstLoops = false;
        foreach (var bone in (ReadOnlySpan<string>)["left", "right"])
        {
            var sparks = new SceneObject(bone, line);
            sparks.AddComponent(new BoneFollower { Skeleton = comets, Bone = bone, FollowsAngle = false });
            AddParticles(sparks, "board/lineSparks", "#ffffff");
        }
    }

    private static void BuildBlast(SceneObject root)
    {
        BoardTemplates.AddSkeleton(root, "effects/blast");
        AddParticles(new SceneObject("smoke", root), "board/blast", "#ffffff");

        // They are as large in a large explosion as in a small one.
        AddParticles(new SceneObject("chunks", root), "board/chunks", "#ffffff").ScalesWithObject = false;
    }

    private static void BuildLaser(SceneObject root)
    {
        var beam = BoardTemplates.AddSkeleton(new SceneObject("beam", root), "effects/laser");
        root.AddComponent(new SpineColorLaser { laser = beam });
    }
}
