namespace OrvelCore;

/// <summary>A streak of light that runs over its parent now and then.</summary>
public sealed class Shine : Component, IUsesUiRect
{
    private float _time;

    /// <summary>Seconds from one run to the next.</summary>
    public float Every { get; set; } = 3.5f;

    /// <summary>Seconds of a run.</summary>
    public float Seconds { get; set; } = 0.7f;

    protected override void OnEnabled() => _time = 0;

    protected override void OnUpdate(float delta)
    {
        _time = (_time + delta) % Every;
        var reach = (Object.Parent!.GetUiRect().Width + Object.UiRect!.Width) / 2;
        var share = Math.Max(0, (_time - Every + Seconds) / Seconds);
        Object.LocalPosition = new(reach * ((share * 2) - 1), 0, 0);
    }
}
