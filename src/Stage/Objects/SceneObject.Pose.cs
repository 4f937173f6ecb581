using System.Numerics;

namespace Stage;

/// <content>Where it stands, locally and in the world. Angles are in degrees, counter-clockwise as seen by the player.</content>
public sealed partial class SceneObject
{
    private Vector3 localPosition;
    private Quaternion localRotation = Quaternion.Identity;
    private Vector3 localScale = Vector3.One;
    private Matrix4x4 worldMatrix = Matrix4x4.Identity;
    private double worldDepth;
    private bool isStale = true;

    public Vector3 LocalPosition
    {
        get => localPosition;
        set
        {
            if (IsDestroyed || localPosition == value) return;
            localPosition = value;
            MarkMoved();
            LocalPositionSet();
        }
    }

    public Quaternion LocalRotation
    {
        get => localRotation;
        set
        {
            if (IsDestroyed || localRotation == value) return;
            localRotation = value;
            MarkMoved();
        }
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            if (IsDestroyed || localScale == value) return;
            localScale = value;
            MarkMoved();
        }
    }

    public Vector3 LocalEuler
    {
        get => Angles.ToEuler(localRotation);
        set => LocalRotation = Angles.FromEuler(value);
    }

    /// <summary>The turn in the picture plane: all that most things ever have.</summary>
    public float LocalAngle
    {
        get => LocalEuler.Z;
        set => LocalRotation = Angles.Flat(value);
    }

    public Vector3 Position
    {
        get => ToWorld.Translation;
        set => LocalPosition = Parent == null ? value : Parent.WorldToLocal(value);
    }

    public Quaternion Rotation
    {
        get => Parent == null ? localRotation : Parent.Rotation * localRotation;
        set => LocalRotation = Parent == null ? value : Quaternion.Inverse(Parent.Rotation) * value;
    }

    public Vector3 Euler
    {
        get => Angles.ToEuler(Rotation);
        set => Rotation = Angles.FromEuler(value);
    }

    /// <summary>Its size in the world, exact as long as no parent is both turned and stretched.</summary>
    public Vector3 WorldScale => Parent == null ? localScale : Parent.WorldScale * localScale;

    /// <summary>Takes points of this object to the world.</summary>
    public Matrix4x4 ToWorld
    {
        get
        {
            if (isStale) RefreshMatrix();
            return worldMatrix;
        }
    }

    /// <summary>The world z in double precision: board cells lie 0.00001 apart.</summary>
    public double WorldDepth
    {
        get
        {
            if (isStale) RefreshMatrix();
            return worldDepth;
        }
    }

    /// <summary>Counts up whenever its place in the world may have changed.</summary>
    public int PoseVersion { get; private set; }

    public Vector3 LocalToWorld(Vector3 point) => Vector3.Transform(point, ToWorld);

    public Vector3 WorldToLocal(Vector3 point) =>
        Matrix4x4.Invert(ToWorld, out var inverse) ? Vector3.Transform(point, inverse) : Vector3.Zero;

    /// <summary>Sets the position without telling the layout: for the layout itself.</summary>
    internal void PlaceByLayout(Vector3 position)
    {
        if (localPosition == position) return;
        localPosition = position;
        MarkMoved();
    }

    partial void LocalPositionSet();

    private void MarkMoved()
    {
        PoseVersion++;
        if (isStale) return;
        isStale = true;
        foreach (var child in children) child.MarkMoved();
    }

    private void RefreshMatrix()
    {
        isStale = false;
        var local = Matrix4x4.CreateFromQuaternion(localRotation);
        local.M11 *= localScale.X;
        local.M12 *= localScale.X;
        local.M13 *= localScale.X;
        local.M21 *= localScale.Y;
        local.M22 *= localScale.Y;
        local.M23 *= localScale.Y;
        local.M31 *= localScale.Z;
        local.M32 *= localScale.Z;
        local.M33 *= localScale.Z;
        local.Translation = localPosition;
        if (Parent == null)
        {
            worldMatrix = local;
            worldDepth = localPosition.Z;
            return;
        }

        var parent = Parent.ToWorld;
        worldMatrix = local * parent;
        worldDepth = Parent.worldDepth
            + ((double)localPosition.X * parent.M13) + ((double)localPosition.Y * parent.M23) + ((double)localPosition.Z * parent.M33);
    }

    private readonly struct WorldPose(SceneObject thing)
    {
        private readonly Vector3 position = thing.Position;
        private readonly Quaternion rotation = thing.Rotation;
        private readonly Vector3 scale = thing.WorldScale;

        public void ApplyTo(SceneObject target)
        {
            target.Position = position;
            target.Rotation = rotation;
            var outer = target.Parent?.WorldScale ?? Vector3.One;
            target.LocalScale = new(Ratio(scale.X, outer.X), Ratio(scale.Y, outer.Y), Ratio(scale.Z, outer.Z));
        }

        private static float Ratio(float inner, float outer) => outer == 0 ? inner : inner / outer;
    }
}
