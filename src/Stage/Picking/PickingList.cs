using System.Numerics;

namespace Stage;

/// <summary>Finds what lies under a point of the world.</summary>
public sealed class PickingList(World world)
{
    private readonly List<Collider> _colliders = [];

    /// <summary>The topmost collider there: the one whose object is drawn last.</summary>
    public Collider? At(Vector2 worldPoint)
    {
        var found = All(worldPoint);
        return found.Count > 0 ? found[0] : null;
    }

    /// <summary>All colliders there, the topmost first.</summary>
    public List<Collider> All(Vector2 worldPoint)
    {
        var found = _colliders.FindAll(collider => collider.Contains(worldPoint));
        if (found.Count < 2) return found;
        world.Drawing.Arrange();
        return [.. found.OrderByDescending(Place).ThenBy(static collider => collider.Object.WorldDepth)];
    }

    /// <summary>The topmost one there that takes fingers. It is asked for in every frame, and leaves no garbage behind.</summary>
    internal Collider? ForPointer(Vector2 worldPoint)
    {
        Collider? found = null;
        foreach (var collider in _colliders)
        {
            if (!collider.TakesPointer || !collider.Contains(worldPoint)) continue;
            if (found != null) return All(worldPoint).Find(static collider => collider.TakesPointer);
            found = collider;
        }

        return found;
    }

    internal void Add(Collider collider) => _colliders.Add(collider);

    internal void Remove(Collider collider) => _colliders.Remove(collider);

    /// <summary>Where the object is drawn; what has no picture counts as the nearest object above it that holds one.</summary>
    private static int Place(Collider collider)
    {
        for (var at = collider.Object; at != null; at = at.Parent)
        {
            if (at.GetComponentInChildren<Renderer>() is { } drawn) return drawn.DrawPlace;
        }

        return -1;
    }
}
