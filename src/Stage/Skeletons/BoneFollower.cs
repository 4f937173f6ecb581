using System.Numerics;

namespace Stage;

/// <summary>Keeps its object on a bone of a skeleton: a hand holds a thing, a coupling the next carriage.</summary>
public sealed class BoneFollower : Component
{
    public SkeletonRenderer? Skeleton { get; set; }

    public string Bone { get; set; } = "";

    public bool FollowsAngle { get; set; } = true;

    /// <summary>Shrinks and grows with the bone.</summary>
    public bool FollowsSize { get; set; }

    /// <summary>Goes to the bone at once. Happens by itself in every late update.</summary>
    public void Follow()
    {
        if (!Skeleton.Exists() || !Skeleton.TryGetBone(Bone, out var bone)) return;
        Object.Position = bone.Translation with { Z = Object.Position.Z };
        if (FollowsAngle)
        {
            // A mirrored skeleton turns its followers over instead of upside down.
            var isMirrored = (bone.M11 * bone.M22) - (bone.M12 * bone.M21) < 0;
            var way = isMirrored ? -new Vector2(bone.M11, bone.M12) : new Vector2(bone.M11, bone.M12);
            Object.Rotation = Angles.Flat(MathF.Atan2(way.Y, way.X) * 180 / MathF.PI);
        }

        if (!FollowsSize) return;
        var local = Skeleton.LocalBone(Bone);
        Object.LocalScale = new(local.ScaleX, local.ScaleY, 1);
    }

    protected override void OnLateUpdate(float delta) => Follow();
}
