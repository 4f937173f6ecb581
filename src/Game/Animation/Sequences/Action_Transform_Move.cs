/*
 * Builds one position tween from its settings and hands it to the base class to put into the
 * parent sequence. The value is position_ on all axes, or separateAxisValue_ on the axis that
 * axisType_ picks. With relative_ set it counts from where the object is when the tween starts.
 */
namespace OrvelCore;

/// <summary>Moves the object, on all axes or on one.</summary>
public sealed class Action_Transform_Move : ActionBase
{
    public override string GetActionTypeName() => "Transform/移动行为(世界或本地坐标系)";

    public bool useWorldCoordinate { get; set; }

    public Vector3 position_ { get; set; }

    public float separateAxisValue_ { get; set; }

    public float duration_ { get; set; } = 1;

    public bool relative_ { get; set; } = true;

    public bool from_ { get; set; }

    /// <summary>True moves it along <see cref="axisType_"/> only, by <see cref="separateAxisValue_"/>.</summary>
    public bool separateCoordinateAxis_ { get; set; }

    /// <summary>0 for x, 1 for y, 2 for z.</summary>
    public int axisType_ { get; set; }

    /// <summary>
    /// Serves both as direction and as mask; a number outside 0 to 2 gives zero, for which no tween
    /// is made.
    /// </summary>
    private Vector3 Axis => axisType_ switch
    {
        0 => Vector3.UnitX,
        1 => Vector3.UnitY,
        2 => Vector3.UnitZ,
        _ => Vector3.Zero,
    };

    public override KKFiniteTimeAction? GetAndLinkTween(SceneObject obj, TweenSequence parentSequence)
    {
        var axes = separateCoordinateAxis_ ? Axis : Vector3.One;
        if (axes == Vector3.Zero) return null;
        // With axisType_ 1 and separateAxisValue_ 50 this is (0, 50, 0), and the mask (0, 1, 0)
        // leaves x and z alone.
        var value = separateCoordinateAxis_ ? axes * separateAxisValue_ : position_;
        return Put(new(duration_, useWorldCoordinate ? TweenProperty.Position : TweenProperty.LocalPosition, value)
        {
            IsRelative = relative_,
            IsFrom = from_,
            Axes = axes,
        }, parentSequence);
    }
}
