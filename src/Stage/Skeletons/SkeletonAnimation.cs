namespace Stage;

/// <summary>A movement of a skeleton. All its values are relative to the pose at rest, so that relatives can share it.</summary>
public sealed class SkeletonAnimation
{
    internal SkeletonAnimation(string name, float length, BoneLine[] bones, SlotLine[] slots, (float Time, string Name)[] events)
    {
        Name = name;
        Length = length;
        Bones = bones;
        Slots = slots;
        Events = events;
    }

    internal enum Part
    {
        X,
        Y,
        Angle,
        ScaleX,
        ScaleY,
        Lean,
    }

    public string Name { get; }

    /// <summary>In seconds.</summary>
    public float Length { get; }

    internal BoneLine[] Bones { get; }

    internal SlotLine[] Slots { get; }

    internal (float Time, string Name)[] Events { get; }

    /// <summary>One number of one bone over time.</summary>
    internal sealed record BoneLine(int Bone, Part Part, Curve Curve);

    /// <summary>The look of one slot over time; what is null does not change.</summary>
    internal sealed record SlotLine(int Slot, Curve? Alpha, ColorCurve? Color, (float Time, string? Picture)[]? Shows);
}
