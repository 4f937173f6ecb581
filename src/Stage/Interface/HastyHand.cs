using System.Numerics;

namespace Stage;

/// <summary>
/// Tells what a player means to press from what only comes under a hand that is faster than his eyes. The second half of a double
/// click never means what the first has brought up, and clicking on and on never means what asks to be read first.
/// </summary>
internal sealed class HastyHand
{
    /// <summary>
    /// The halves of a double click follow each other faster. Nobody sees something new, understands it and presses it in less.
    /// </summary>
    public const double DoubleClickSeconds = 0.35;

    // What the last press met, and what has lain there since when.
    private SceneObject? _lastMet, _seen;
    private double _seenSince = double.NegativeInfinity;

    // When the last finger went down or up, in real time, and the first press of those that have followed each other so fast.
    private double _touchedAt = double.NegativeInfinity;
    private double _busySince;

    /// <summary>Where the last press was; none once the player drags or scrolls, who knows himself what that brings.</summary>
    public Vector2? LastPlace { get; private set; }

    /// <summary>Since when the player's hand has been clicking on and on; now, where it has rested.</summary>
    private double BusySince
    {
        get
        {
            // A hand rests in real time, however slow the game is. But what it did while the last frame hung is only heard now.
            var clock = World.Current.Clock;
            var unheard = clock.RealDelta - clock.UnscaledDelta;
            return clock.Real - unheard - _touchedAt < DoubleClickSeconds ? _busySince : clock.Unscaled;
        }
    }

    /// <summary>
    /// Whether a press would be meant for what lies there. What the first half of a double click met still is, and so is all that
    /// lies elsewhere, since nobody moves the mouse by chance.
    /// </summary>
    public bool Means(SceneObject? target, Vector2 position)
    {
        if (target?.GetComponent<Control>() is { IsReadFirst: true } control && !control.WasReadAt(BusySince)) return false;
        return target == _lastMet
            || LastPlace is not { } place
            || World.Current.Clock.Unscaled - _seenSince >= DoubleClickSeconds
            || Vector2.Distance(position, place) > World.Current.Pointers.DragSlack * World.Current.Screen.DesignScale;
    }

    /// <summary>A finger goes down. Returns whether that is meant for what lies there.</summary>
    public bool Press(SceneObject? target, Vector2 position)
    {
        var isMeant = Means(target, position);
        _busySince = BusySince;
        _touchedAt = World.Current.Clock.Real;
        if (!isMeant) return false;
        LastPlace = position;
        _lastMet = _seen = target;
        _seenSince = double.NegativeInfinity;
        return true;
    }

    public void Lift() => _touchedAt = World.Current.Clock.Real;

    public void DragOrScroll() => LastPlace = null;

    /// <summary>Notes since when something else has lain where the last press was.</summary>
    public void See(SceneObject? target)
    {
        if (target == _seen) return;
        _seen = target;
        _seenSince = World.Current.Clock.Unscaled;
    }
}
