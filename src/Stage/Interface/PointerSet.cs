using System.Numerics;

namespace Stage;

/// <summary>
/// Brings fingers to the interface. The topmost graphic under a finger takes it; what its object does not handle goes to
/// its parents, and nothing behind it hears anything.
/// </summary>
public sealed class PointerSet
{
    /// <summary>Clicks on one thing are counted while they follow each other faster: who selects a text is quick.</summary>
    private const double ClickSeconds = 0.3;

    private const double HoldSeconds = 0.6;

    private readonly List<PointerEvent> _fingers = [];
    private readonly List<Component> _handlers = [];
    private readonly Func<Renderer, Camera, bool> _test;
    private readonly MouseLight _light = new();
    private readonly HastyHand _hand = new();
    private Vector2 _tested;

    internal PointerSet() => _test = Takes;

    /// <summary>Raised for every control that was clicked: the place to make it heard.</summary>
    public event Action<Control>? ControlClicked;

    /// <summary>Asked before a click is delivered; false swallows it.</summary>
    public Func<SceneObject, bool>? MayClick { get; set; }

    /// <summary>True serves only the finger that went down first until it is lifted.</summary>
    public bool TakesOnlyOneFinger { get; set; }

    /// <summary>How far a finger moves before it drags, in units of the design.</summary>
    public float DragSlack { get; set; } = 12;

    /// <summary>What keys are typed into.</summary>
    public SceneObject? Focused { get; private set; }

    /// <summary>The place in the units of an interface object that lies under a point in pixels.</summary>
    public static Vector2 ToLocal(SceneObject thing, Vector2 position)
    {
        var camera = Canvas.Of(thing)?.Viewer ?? thing.World.Drawing.MainCamera;
        if (camera == null) return default;
        var local = thing.WorldToLocal(camera.ScreenToWorld(position, thing.Position.Z));
        return new(local.X, local.Y);
    }

    /// <summary>True for a finger that went down on the interface or is over it now, so that the board leaves it alone.</summary>
    public bool IsOverInterface(int finger) =>
        Find(finger) is { } pointer && (pointer.BeganOnInterface || pointer.Under?.UiRect != null);

    public bool BeganOnInterface(int finger) => Find(finger) is { BeganOnInterface: true };

    /// <summary>
    /// The topmost interface object at a point in pixels; where there is none, the topmost collider that takes fingers.
    /// </summary>
    public SceneObject? Topmost(Vector2 position)
    {
        _tested = position;
        var world = World.Current;
        if (world.Drawing.Frontmost(_test) is { } graphic) return graphic.Object;
        if (world.Drawing.MainCamera?.ScreenToWorld(position) is not { } seen) return null;
        return world.Picking.ForPointer(new(seen.X, seen.Y))?.Object;
    }

    /// <summary>True for the innermost scroll view under the mouse.</summary>
    internal bool IsWheelOver(SceneObject view)
    {
        if (World.Current.Input.Mouse is not { } mouse) return false;
        for (var at = Topmost(mouse); at != null; at = at.Parent)
        {
            if (at.GetComponent<ScrollView>() != null) return at == view;
        }

        return false;
    }

    public void Focus(SceneObject? thing)
    {
        if (Focused == thing) return;
        var before = Focused;
        Focused = thing;
        if (before.Exists()) Each<IFocusHandler>(before, static handler => handler.OnFocusLost());
        if (thing.Exists()) Each<IFocusHandler>(thing, static handler => handler.OnFocused());
    }

    internal void Press(int finger, Vector2 position)
    {
        var pointer = Find(finger);
        if (pointer == null) _fingers.Add(pointer = new() { Finger = finger });
        if (TakesOnlyOneFinger && _fingers.Exists(other => other != pointer && other.IsDown)) return;
        pointer.IsDown = true;
        pointer.Position = pointer.PressPosition = position;
        pointer.Delta = default;
        pointer.DragAxes = Vector2.One;
        pointer.IsDragging = pointer.DragsAtOnce = false;
        Hover(pointer, Topmost(position));
        pointer.Dragged = HandlerAbove<IDragHandler>(pointer.Under);
        pointer.MayClick = _hand.Press(TargetOf(pointer.Under), position);

        // Where the first half of a double click was for the interface, the second isn't for the world behind it.
        pointer.BeganOnInterface = pointer.Under?.UiRect != null || (pointer.BeganOnInterface && !pointer.MayClick);
        if (pointer.MayClick) Press(pointer);
        Tell<IDragHandler>(pointer.Dragged, pointer, static (handler, pointer) => handler.OnDragPrepared(pointer));
    }

    /// <summary>Lights up what lies under the mouse, and notes when something else comes where the last press was.</summary>
    internal void StepSight()
    {
        var world = World.Current;
        _light.Step(world.Input.Mouse is { } mouse ? TargetOf(Topmost(mouse)) : null, world.Clock.UnscaledDelta);
        if (world.Input.Wheel != 0) _hand.DragOrScroll();
        if (_hand.LastPlace is { } place) _hand.See(TargetOf(Topmost(place)));
    }

    /// <summary>Whether a press would count there now.</summary>
    internal bool IsMeant(Vector2 position) => _hand.Means(TargetOf(Topmost(position)), position);

    internal void Move(int finger, Vector2 position)
    {
        if (Find(finger) is not { IsDown: true } pointer) return;
        pointer.Delta = position - pointer.Position;
        pointer.Position = position;
        if (pointer.Delta == default) return;
        Hover(pointer, Topmost(position));

        // The world may be following the finger, so that it ends on the very thing that it began on.
        if (!pointer.BeganOnInterface
            && Vector2.Distance(position, pointer.PressPosition) > DragSlack * World.Current.Screen.DesignScale)
            pointer.MayClick = false;
        if (!pointer.Dragged.Exists()) return;
        if (!pointer.IsDragging)
        {
            var slack = pointer.DragsAtOnce ? 0 : DragSlack * World.Current.Screen.DesignScale;
            var way = (position - pointer.PressPosition) * pointer.DragAxes;
            if (way.Length() < slack || way == default) return;
            pointer.DragOrigin = pointer.PressPosition + (Vector2.Normalize(way) * slack);
            pointer.IsDragging = true;
            pointer.MayClick = false;
            _hand.DragOrScroll();
            if (pointer.Pressed != pointer.Dragged) LiftPress(pointer);
            Tell<IDragHandler>(pointer.Dragged, pointer, static (handler, pointer) => handler.OnDragStart(pointer));
        }

        Tell<IDragHandler>(pointer.Dragged, pointer, static (handler, pointer) => handler.OnDrag(pointer));
    }

    internal void Lift(int finger, Vector2 position, bool isCancelled = false)
    {
        if (Find(finger) is not { IsDown: true } pointer) return;
        Move(finger, position);
        pointer.IsDown = false;
        _hand.Lift();
        LiftPress(pointer);
        var target = HandlerAbove<IClickHandler>(pointer.Under);
        if (isCancelled) pointer.MayClick = false;
        if (pointer.MayClick && target != null && target == pointer.ClickTarget) Click(target, pointer);
        if (pointer.IsDragging)
        {
            var receiver = isCancelled ? null : HandlerAbove<IDropHandler>(pointer.Under);
            Tell<IDropHandler>(receiver, pointer, static (handler, pointer) => handler.OnDrop(pointer));
            Tell<IDragHandler>(pointer.Dragged, pointer, static (handler, pointer) => handler.OnDragEnd(pointer));
        }

        pointer.IsDragging = false;
        pointer.Dragged = pointer.ClickTarget = null;
        Hover(pointer, null);
    }

    /// <summary>Tells whoever waits for it that a finger has rested long enough. It then no longer clicks.</summary>
    internal void StepHolds()
    {
        var now = World.Current.Clock.Unscaled;
        for (var i = 0; i < _fingers.Count; i++)
        {
            var pointer = _fingers[i];
            if (!pointer.IsDown || !pointer.MayClick || now - pointer.LastPress < HoldSeconds) continue;
            var target = HandlerAbove<IHoldHandler>(pointer.Under);
            if (target == null) continue;
            pointer.MayClick = false;
            Tell<IHoldHandler>(target, pointer, static (handler, pointer) => handler.OnPointerHold(pointer));
        }
    }

    /// <summary>Tells that a control was used. Controls of the game's own say it themselves.</summary>
    public void Report(Control control) => ControlClicked?.Invoke(control);

    /// <summary>What a press there is for. The world behind the interface is one thing, whatever walks about in it.</summary>
    private static SceneObject? TargetOf(SceneObject? thing) =>
        thing?.UiRect == null ? null : HandlerAbove<IClickHandler>(thing) ?? HandlerAbove<IPressHandler>(thing);

    /// <summary>The object itself or the nearest parent with a working handler of this kind.</summary>
    private static SceneObject? HandlerAbove<T>(SceneObject? thing) where T : class
    {
        for (var at = thing; at != null; at = at.Parent)
        {
            var components = at.Components;
            for (var i = 0; i < components.Count; i++)
            {
                if (components[i] is T && components[i].IsLive) return at;
            }
        }

        return null;
    }

    private void Press(PointerEvent pointer)
    {
        if (HandlerAbove<IFocusHandler>(pointer.Under) != Focused) Focus(null);
        pointer.ClickTarget = HandlerAbove<IClickHandler>(pointer.Under);
        pointer.Pressed = HandlerAbove<IPressHandler>(pointer.Under);
        var now = World.Current.Clock.Unscaled;
        var target = pointer.ClickTarget ?? pointer.Pressed;
        var since = target != null && target == pointer.LastClicked ? now - pointer.LastPress : double.PositiveInfinity;
        pointer.ClickCount = since < ClickSeconds ? pointer.ClickCount + 1 : 1;
        pointer.IsSecondHalf = since < HastyHand.DoubleClickSeconds;
        pointer.LastPress = now;
        pointer.LastClicked = target;
        Tell<IPressHandler>(pointer.Pressed, pointer, static (handler, pointer) => handler.OnPointerDown(pointer));
    }

    private void Click(SceneObject target, PointerEvent pointer)
    {
        if (MayClick?.Invoke(target) == false) return;
        Tell<IClickHandler>(target, pointer, static (handler, pointer) => handler.OnPointerClick(pointer));
    }

    private void LiftPress(PointerEvent pointer)
    {
        var pressed = pointer.Pressed;
        pointer.Pressed = null;
        Tell<IPressHandler>(pressed, pointer, static (handler, pointer) => handler.OnPointerUp(pointer));
    }

    private void Hover(PointerEvent pointer, SceneObject? under)
    {
        var before = pointer.Under;
        if (before == under) return;
        pointer.Under = under;
        for (var at = before; at.Exists(); at = at.Parent)
        {
            if (under?.IsBelow(at) != true)
            {
                Tell<IHoverHandler>(at, pointer, static (handler, pointer) => handler.OnPointerExit(pointer));
            }
        }

        for (var at = under; at.Exists(); at = at.Parent)
        {
            if (before?.IsBelow(at) != true)
            {
                Tell<IHoverHandler>(at, pointer, static (handler, pointer) => handler.OnPointerEnter(pointer));
            }
        }
    }

    private void Tell<T>(SceneObject? thing, PointerEvent pointer, Action<T, PointerEvent> call) where T : class
    {
        if (!thing.Exists()) return;

        // A handler may change the object's components.
        var first = _handlers.Count;
        foreach (var component in thing.Components)
        {
            if (component is T && component.IsLive) _handlers.Add(component);
        }

        var end = _handlers.Count;
        for (var i = first; i < end; i++)
        {
            var handler = _handlers[i];
            try
            {
                call((T)(object)handler, pointer);
            }
            catch (Exception fault) when (handler.Survives(fault))
            {
            }
        }

        _handlers.RemoveRange(first, _handlers.Count - first);
    }

    private static void Each<T>(SceneObject thing, Action<T> call) where T : class
    {
        foreach (var component in thing.Components.ToArray())
        {
            if (component is T handler) call(handler);
        }
    }

    private bool Takes(Renderer renderer, Camera camera)
    {
        if (renderer is not Graphic { CatchesPointer: true } graphic) return false;
        var thing = graphic.Object;
        var point = camera.ScreenToWorld(_tested, thing.Position.Z);
        if (!thing.UiRect!.Contains(point)) return false;
        var around = Surroundings.Of(thing);
        if (!around.CatchesPointer || around.Clip?.Contains(new(point.X, point.Y)) == false) return false;
        var components = thing.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is IPointerFilter filter && components[i].IsLive && !filter.Catches(_tested)) return false;
        }

        return true;
    }

    private PointerEvent? Find(int finger)
    {
        foreach (var pointer in _fingers)
        {
            if (pointer.Finger == finger) return pointer;
        }

        return null;
    }
}
