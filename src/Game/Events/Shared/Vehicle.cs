namespace orvel.game;

/// <summary>Comes to its place on the map on wheels, and leaves on them.</summary>
public abstract class Vehicle : Component
{
    public required SkeletonRenderer spine { get; init; }

    /// <summary>Where it parks, on every map that has such a place.</summary>
    protected abstract string Parking { get; }

    /// <summary>Where it looks as it is drawn: 0 is along z, 90 along x.</summary>
    protected abstract float Facing { get; }

    /// <summary>
    /// Puts it so many metres past its place, or before it, on a way that may turn off a little from where it looks.
    /// </summary>
    public void DriveTo(float metres, float turn)
    {
        if (MapManager.Current is not { } map || map.FindPlace(Parking) is not { } parking) return;
        if (spine.CurrentAnimation != "drive") spine.Play("drive", true);
        var way = metres * Ground.Towards(Facing + turn);
        Object.Position = parking.Position + Ground.At(way.X, way.Y);
        GetComponent<SortingGroup>()!.Order = HomePlan.Current.OrderAt(map.MapKey, HomePlan.FromWorld(Object.Position));
    }

    /// <summary>Stands as it does while nobody wants anything of it.</summary>
    public abstract void PlayStillAnim();
}
