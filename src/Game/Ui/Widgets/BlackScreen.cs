namespace orvel.game;

/// <summary>Black all over but for a round hole in the middle, which opens or closes.</summary>
public sealed class BlackScreen : ContentUIBase<BlackScreen>
{
    private Curve? _scaleCurve;
    private float _time;

    /// <summary>The size of the hole's picture over time, in heights of the screen; so are the next two.</summary>
    public required Curve scaleInCurve { get; init; }

    public required Curve scaleOutCurve { get; init; }

    public required Curve scaleInOutCurve { get; init; }

    /// <summary>The square with the hole. The black round it hangs on its edges.</summary>
    public required Image image { get; init; }

    public void ZoomIn() => Zoom(scaleInCurve);

    public void ZoomOut() => Zoom(scaleOutCurve);

    public void ZoomInOut() => Zoom(scaleInOutCurve);

    public void UpdateMaskTex(float scale) => image.Rect.Size = new(Math.Max(scale, 0) * content.GetUiRect().Height);

    protected override void OnCreated() => Hide();

    protected override void OnUpdate(float delta)
    {
        if (_scaleCurve == null) return;
        _time += delta;
        if (_time < _scaleCurve.Length)
        {
            UpdateMaskTex(_scaleCurve.At(_time));
            return;
        }

        _scaleCurve = null;
        Hide();
    }

    private void Zoom(Curve curve)
    {
        Show();
        _scaleCurve = curve;
        _time = 0;
        UpdateMaskTex(curve.At(0));
    }
}
