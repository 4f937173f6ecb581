namespace OrvelCore;

/// <summary>Flights over the interface.</summary>
public static class Flight
{
    /// <summary>A bent way from where a thing is, through a point, to its end. Points are places in the world.</summary>
    public static KKFiniteTimeAction Through(SceneObject thing, Vector3 via, Vector3 end, float seconds)
    {
        var start = thing.LocalPosition;
        via = thing.Parent!.WorldToLocal(via);
        end = thing.Parent.WorldToLocal(end);

        // With both control points here the curve is at the middle point half-way.
        var control = ((8 * via) - start - end) / 6;
        return new VaxoBezierTo(seconds, new(control, control, end));
    }
}
