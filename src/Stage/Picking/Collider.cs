using System.Numerics;

namespace Stage;

/// <summary>The part of an object that can be touched.</summary>
public abstract class Collider : Component
{
    /// <summary>Its middle, in local units.</summary>
    public Vector2 Offset { get; set; }

    /// <summary>
    /// True lets its object and those above hear fingers, as a graphic does, wherever no interface lies over it.
    /// </summary>
    public bool TakesPointer { get; set; }

    /// <summary>True where a point of the world lies in it, whatever lies above.</summary>
    public bool Contains(Vector2 worldPoint) =>
        IsLive && Object.TryFindOn(worldPoint, out var local) && ContainsLocal(local - Offset);

    internal override void RunningChanged(bool isRunning)
    {
        if (isRunning) World.Picking.Add(this);
        else World.Picking.Remove(this);
    }

    /// <param name="point">Counted from its middle.</param>
    protected abstract bool ContainsLocal(Vector2 point);
}
