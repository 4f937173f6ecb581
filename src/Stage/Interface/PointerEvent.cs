using System.Numerics;

namespace Stage;

/// <summary>One finger on the interface, from its press to its release. Places are in pixels of the window.</summary>
public sealed class PointerEvent
{
    public int Finger { get; internal set; }

    public Vector2 Position { get; internal set; }

    /// <summary>How far it moved in this frame.</summary>
    public Vector2 Delta { get; internal set; }

    public Vector2 PressPosition { get; internal set; }

    /// <summary>Where its drag counts from: the press, but for the slack that a drag needs to begin.</summary>
    public Vector2 DragOrigin { get; internal set; }

    /// <summary>1 for the first click, 2 for a second one on the same thing within 0.3 s, and so on.</summary>
    public int ClickCount { get; internal set; }

    /// <summary>It came so soon after another on the same thing that a double click may be meant.</summary>
    public bool IsSecondHalf { get; internal set; }

    /// <summary>The topmost thing under the finger.</summary>
    public SceneObject? Under { get; internal set; }

    /// <summary>What took the press.</summary>
    public SceneObject? Pressed { get; internal set; }

    /// <summary>What is being dragged, or would be.</summary>
    public SceneObject? Dragged { get; internal set; }

    public bool IsDragging { get; internal set; }

    /// <summary>True while a release on the pressed thing counts as a click. A drag ends it, and so may any handler.</summary>
    public bool MayClick { get; set; }

    /// <summary>True lets a drag begin with the first movement instead of after the usual slack.</summary>
    public bool DragsAtOnce { get; set; }

    /// <summary>1 for each axis along which it can be dragged, 0 for the other: a slip to the side stays a click.</summary>
    public Vector2 DragAxes { get; set; }

    /// <summary>The finger's place in the units of an interface object.</summary>
    public Vector2 In(SceneObject thing) => PointerSet.ToLocal(thing, Position);

    /// <summary>The origin of its drag in the units of an interface object.</summary>
    public Vector2 OriginIn(SceneObject thing) => PointerSet.ToLocal(thing, DragOrigin);

    internal bool IsDown { get; set; }

    internal bool BeganOnInterface { get; set; }

    internal SceneObject? ClickTarget { get; set; }

    internal SceneObject? LastClicked { get; set; }

    internal double LastPress { get; set; } = double.NegativeInfinity;
}
