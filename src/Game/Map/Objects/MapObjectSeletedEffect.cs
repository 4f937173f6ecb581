/*
 * Dims and brightens each renderer below a look by writing its tint on every update, from Selected
 * until Cancel puts back the tints that Selected stored.
 */
namespace orvel.game;

/// <summary>The slow pulse on furniture whose style is being chosen.</summary>
public sealed class MapObjectSeletedEffect : Component
{
    private const float Range = 0.1f;
    private const float Speed = 4;

    private (Renderer Drawn, Color Before)[] _parts = [];
    private float _time;

    public static void Selected(SceneObject? look)
    {
        if (look == null) return;
        // Comes before the tints are read: on a look already pulsing they would be stored half
        // dimmed, and later restored that way.
        Cancel(look);
        var effect = look.GetOrAddComponent<MapObjectSeletedEffect>();
        effect._parts = [.. look.GetComponentsInChildren<Renderer>().Select(part => (part, part.Tint))];
        effect._time = 0;
        effect.Enabled = true;
    }

    public static void Cancel(SceneObject? look)
    {
        if (look?.GetComponent<MapObjectSeletedEffect>() is not { } effect) return;
        foreach (var (drawn, before) in effect._parts) drawn.Tint = before;
        effect._parts = [];
        effect.Enabled = false;
    }

    protected override void OnUpdate(float delta)
    {
        // The sine runs from -1 to 1, so light swings between 1 and 0.9, starting at 0.95.
        var light = 1 - (Range * (MathF.Sin(_time) + 1) / 2);
        foreach (var (drawn, _) in _parts) drawn.Tint = new(light, light, light);
        _time += delta * Speed;
    }
}
