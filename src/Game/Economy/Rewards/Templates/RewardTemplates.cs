/*
 * Registers builders for the flying trails, the arrival effect and the reward item under fixed
 * paths. Whoever creates one of them must use exactly the same path.
 */
namespace orvel.game;

/// <summary>Rewards to take, and what they leave behind on their way.</summary>
public sealed class RewardTemplates : TemplateBook
{
    /// <summary>
    /// The three trails share one effect and differ only in path and tint, so another trail needs
    /// just another row.
    /// </summary>
    private static readonly (string Path, string Tint)[] Trails =
    [
        ("Effects/Particle/Gold/Star_flying_y", "#ffffff"),
        ("Effects/Particle/Gold/Gold_flying_y", "#ffe9a8"),
        ("Effects/Particle/Gold/Heart_flying_Particle", "#ff9ab0"),
    ];

    public override void Register(TemplateSet templates)
    {
        foreach (var (path, tint) in Trails)
            templates.Register(path,
                root => root.AddComponent(new ParticleSystem { Effect = "rewards/star_trail", StartColor = Color.Hex(tint) }));
        templates.Register("Effects/Particle/Gold/arrived_reward", root => root.AddComponent(
            new ParticleSystem { Effect = "effects/arrive", StartColor = Color.Hex("#ffe07a") }));
        templates.Register("UIRewardAnimation/RewardItem", BuildItem);
    }
    private static void BuildItem(SceneObject root)
    {
        root.GetUiRect().Place(0, 0, 150, 150);
        var icon = root.AddImage("icon", null, 0, 0, 150, 150);
        icon.KeepsAspect = true;
        // FlyProp sits on the icon's object, not on the root, while the caption it is given hangs
        // under the root beside the icon.
        icon.Object.AddComponent(new FlyProp { labelCoinReward = root.AddCaption("amount", "", 0, -78, 220, 62, 54) });
    }
}
