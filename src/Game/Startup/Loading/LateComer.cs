namespace orvel.game;

/// <summary>Keeps its object unseen for a moment and then fades it in, so that a short wait shows no flicker of a bar.</summary>
public sealed class LateComer : Component
{
    private const float Unseen = 0.4f, Fading = 0.2f;

    private float _time;

    protected override void OnEnabled()
    {
        _time = 0;
        OnUpdate(0);
    }

    protected override void OnUpdate(float delta)
    {
        _time += delta;
        Object.GetOrAddComponent<CanvasGroup>().Alpha = Math.Clamp((_time - Unseen) / Fading, 0, 1);
    }
}
