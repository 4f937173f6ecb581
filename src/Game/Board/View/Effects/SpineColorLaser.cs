namespace orvel.game;

/// <summary>A colour bomb's laser: one of five beams, stretched and turned towards its target.</summary>
public sealed class SpineColorLaser : Component
{
    /// <summary>
    /// By the steps to the target: the beam's animation, the length in cells that it is drawn for, and when it arrives.
    /// </summary>
    private static readonly (int Steps, string Animation, float Distance, float ReachTime)[] Beams =
    [
        (3, "2_3", 2.55f, 0.1f), (5, "4_5", 5.68f, 4 / 30f), (7, "6_7", 7.15f, 0.2f),
        (9, "8_9", 9.94f, 8 / 30f), (int.MaxValue, "10_11", 12.89f, 10 / 30f),
    ];

    public SkeletonRenderer? laser { get; set; }

    /// <summary>Are stretched to half the distance, where the beam's art has any.</summary>
    public List<SceneObject> masks { get; } = [];

    /// <summary>Shoots at a target so many columns and rows away, and gives the seconds until it is hit.</summary>
    public float StartFly(Vector2 vector)
    {
        var distance = vector.Length();
        ScaleMask(distance);
        var steps = Math.Abs((int)vector.X) + Math.Abs((int)vector.Y);
        var beam = Array.Find(Beams, beam => steps <= beam.Steps);
        Object.LocalAngle = MathF.Atan2(vector.Y, vector.X) * 180 / MathF.PI;
        ScaleLaser(distance, beam.Distance);
        laser?.Play(beam.Animation);
        return beam.ReachTime;
    }

    private void ScaleMask(float distance)
    {
        foreach (var mask in masks)
        {
            mask.LocalScale = new(distance * 0.5f, 1, 1);
            mask.LocalPosition = new(distance * 0.5f, 0, mask.LocalPosition.Z);
        }
    }

    private void ScaleLaser(float distance, float animDistance) => laser?.Object.LocalScale = new(distance / animDistance, 1, 1);
}
