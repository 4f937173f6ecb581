namespace orvel.game;

/// <summary>Says what a button without a word is for, while the mouse rests on it.</summary>
public sealed class NameTag : Component
{
    private const float Delay = 0.25f;
    private const float FadeSeconds = 0.12f;

    private float _rested;

    public required CanvasGroup Plate { get; init; }

    protected override void OnUpdate(float delta)
    {
        _rested = EventUtil.IsUnderMouse(Object) ? _rested + delta : 0;
        var step = delta / FadeSeconds;
        Plate.Alpha = Math.Clamp(Plate.Alpha + (_rested > Delay ? step : -step), 0, 1);

        // It finds its width before it can be seen.
        Plate.Object.SetActive(_rested > 0 || Plate.Alpha > 0);
    }

    protected override void OnDisabled()
    {
        _rested = 0;
        Plate.Alpha = 0;
    }
}
