using System.Numerics;

namespace Stage;

/// <content>Where it stands, locally and in the world. Angles are in degrees, counter-clockwise as seen by the player.</content>
public sealed partial class SceneObject
{
    private Vector3 _localPosition;
    private Quaternion _localRotation = Quaternion.Identity;
    private Vector3 _localScale = Vector3.One;
    private Matrix4x4 _worldMatrix = Matrix4x4.Identity;
    private double _worldDepth;
    private bool _isStale = true;

    public Vector3 LocalPosition
    {
        get => _localPosition;
        set
        {
            if (IsDestroyed || _localPosition == value) return;
            _localPosition = value;
            MarkMoved();
            LocalPositionSet();
        }
    }

    public Quaternion LocalRotation
    {
        get => _localRotation;
        set
        {
            if (IsDestroyed || _localRotation == value) return;
            _localRotation = value;
            MarkMoved();
        }
    }

    public Vector3 LocalScale
    {
        get => _localScale;
        set
        {
            if (IsDestroyed || _localScale == value) return;
            _localScale = value;
            MarkMoved();
        }
    }

    public Vector3 LocalEuler
    {
        get => Angles.ToEuler(_localRotation);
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
        get => Parent == null ? _localRotation : Parent.Rotation * _localRotation;
        set => LocalRotation = Parent == null ? value : Quaternion.Inverse(Parent.Rotation) * value;
    }

    public Vector3 Euler
    {
        get => Angles.ToEuler(Rotation);
        set => Rotation = Angles.FromEuler(value);
    }

    /// <summary>Its size in the world, exact as long as no parent is both turned and stretched.</summary>
    public Vector3 WorldScale => Parent == null ? _localScale : Parent.WorldScale * _localScale;

    /// <summary>Takes points of this object to the world.</summary>
    public Matrix4x4 ToWorld
    {
        get
        {
            if (_isStale) RefreshMatrix();
            return _worldMatrix;
        }
    }

    /// <summary>The world z in double precision: board cells lie 0.00001 apart.</summary>
    public double WorldDepth
    {
        get
        {
            if (_isStale) RefreshMatrix();
            return _worldDepth;
        }
    }

    /// <summary>Counts up whenever its place in the world may have changed.</summary>
    public int PoseVersion { get; private set; }

    public Vector3 LocalToWorld(Vector3 point) => Vector3.Transform(point, ToWorld);

    public Vector3 WorldToLocal(Vector3 point) =>
        Matrix4x4.Invert(ToWorld, out var inverse) ? Vector3.Transform(point, inverse) : Vector3.Zero;

    /// <summary>
    /// Where on this thing a point of the picture lies. Flattened, so that a turned card is met where it is seen; false where the
    /// thing is shrunk to nothing.
    /// </summary>
    public bool TryFindOn(Vector2 worldPoint, out Vector2 local)
    {
        var toWorld = ToWorld;
        var flat = new Matrix3x2(toWorld.M11, toWorld.M12, toWorld.M21, toWorld.M22, toWorld.M41, toWorld.M42);
        var isThere = Matrix3x2.Invert(flat, out var toLocal);
        local = Vector2.Transform(worldPoint, toLocal);
        return isThere;
    }

    /// <summary>Sets the position without telling the layout: for the layout itself.</summary>
    internal void PlaceByLayout(Vector3 position)
    {
        if (_localPosition == position) return;
        _localPosition = position;
        MarkMoved();
    }

    partial void LocalPositionSet();

    private void MarkMoved()
    {
        PoseVersion++;
        if (_isStale) return;
        _isStale = true;
        foreach (var child in _children) child.MarkMoved();
    }

    private void RefreshMatrix()
    {
        _isStale = false;
        var local = Matrix4x4.CreateFromQuaternion(_localRotation);
        local.M11 *= _localScale.X;
        local.M12 *= _localScale.X;
        local.M13 *= _localScale.X;
        local.M21 *= _localScale.Y;
        local.M22 *= _localScale.Y;
        local.M23 *= _localScale.Y;
        local.M31 *= _localScale.Z;
        local.M32 *= _localScale.Z;
        local.M33 *= _localScale.Z;
        local.Translation = _localPosition;
        if (Parent == null)
        {
            _worldMatrix = local;
            _worldDepth = _localPosition.Z;
            return;
        }

        var parent = Parent.ToWorld;
        _worldMatrix = local * parent;
        _worldDepth = Parent._worldDepth
            + ((double)_localPosition.X * parent.M13) + ((double)_localPosition.Y * parent.M23)
            + ((double)_localPosition.Z * parent.M33);
    }

    private readonly struct WorldPose(SceneObject thing)
    {
        private readonly Vector3 _position = thing.Position;
        private readonly Quaternion _rotation = thing.Rotation;
        private readonly Vector3 _scale = thing.WorldScale;

        public void ApplyTo(SceneObject target)
        {
            target.Position = _position;
            target.Rotation = _rotation;
            var outer = target.Parent?.WorldScale ?? Vector3.One;
            target.LocalScale = new(Ratio(_scale.X, outer.X), Ratio(_scale.Y, outer.Y), Ratio(_scale.Z, outer.Z));
        }

        private static float Ratio(float inner, float outer) => outer == 0 ? inner : inner / outer;
    }
}
