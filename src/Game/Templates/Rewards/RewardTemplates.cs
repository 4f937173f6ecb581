/*
 * Registers three particle trails that share one effect and differ in their path and starting
 * colour.
 */
namespace orvel.game;

/// <summary>What rewards leave behind on their way.</summary>
public sealed class RewardTemplates : TemplateBook
{
    private static readonly (string Path, string Tint)[] Trails =
    [
        ("Effects/Particle/Gold/Star_flying_y", "#ffffff"),
        ("Effects/Particle/Gold/Gold_flying_y", "#ffe9a8"),
        ("Effects/Particle/Gold/Heart_flying_Particle", "#ff9ab0"),
    ];

    public override void Register(TemplateSet templates)
    {
        // Each turn of foreach has its own path and tint, so every builder keeps its colour until
        // it is run.
        foreach (var (path, tint) in Trails)
            templates.Register(path, root => root.AddComponent(new ParticleSystem { Effect = "rewards/star_trail", StartColor = Color.Hex(tint) }));
    }
}
