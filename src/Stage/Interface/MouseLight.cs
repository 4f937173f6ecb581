namespace Stage;

/// <summary>Lights up what a click would reach on the interface. Nothing has to ask for it, so none can be forgotten.</summary>
internal sealed class MouseLight
{
    /// <summary>How far towards white.</summary>
    private const float Brightness = 0.135f;

    private const float Seconds = 0.1f;

    /// <summary>What is lit, or still growing dark, and how far.</summary>
    private readonly Dictionary<SceneObject, float> _lit = [];

    public void Step(SceneObject? aimed, float delta)
    {
        if (aimed != null && MayLight(aimed)) _lit.TryAdd(aimed, 0);
        foreach (var (thing, share) in _lit)
        {
            var next = Math.Clamp(share + (thing == aimed && MayLight(thing) ? delta : -delta) / Seconds, 0, 1);
            if (thing.Exists()) Light(thing, next * Brightness);
            if (next > 0 && thing.Exists()) _lit[thing] = next;
            else _lit.Remove(thing);
        }
    }

    /// <summary>What is switched off stays as it is, and so does what only catches clicks for all that lies on it.</summary>
    private static bool MayLight(SceneObject thing)
    {
        const float Most = 0.5f;
        if (thing.GetComponent<Control>() is { CanBeUsed: false }) return false;
        if (Canvas.Of(thing)?.Viewer is not { } camera) return false;
        var (area, screen) = (thing.GetUiRect().WorldRect, thing.World.Screen.Size);
        var size = camera.WorldToScreen(new(area.Right, area.Top, 0)) - camera.WorldToScreen(new(area.X, area.Y, 0));
        return size.X * size.Y < screen.X * screen.Y * Most;
    }

    private static void Light(SceneObject thing, float light)
    {
        foreach (var part in thing.Components)
        {
            if (part is Renderer renderer) renderer.MouseLight = light;
        }

        foreach (var child in thing.Children)
        {
            if (child.GetComponent<Control>() == null) Light(child, light);
        }
    }
}
