using System.Numerics;

namespace Stage;

/// <summary>A number that the player sets by dragging a handle, or a bar that only shows one.</summary>
public sealed class Slider : Control, IDragHandler
{
    private float _value;
    private float _max = 1;

    /// <summary>Raised with the new value.</summary>
    public event Action<float>? Changed;

    public float Max
    {
        get => _max;
        set
        {
            _max = value;
            Set(_value, tell: true);
        }
    }

    public bool IsWhole { get; set; }

    /// <summary>Grows from the left edge of its parent up to the value.</summary>
    public UiRect? Fill { get; set; }

    /// <summary>Stands in its parent where the value lies.</summary>
    public UiRect? Handle { get; set; }

    public float Value
    {
        get => _value;
        set => Set(value, tell: true);
    }

    /// <summary>The value as a share from 0 to 1.</summary>
    public float Share
    {
        get => _max > 0 ? _value / _max : 0;
        set => Value = _max * Math.Clamp(value, 0, 1);
    }

    public void SetSilently(float newValue) => Set(newValue, tell: false);

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        if (IsPressed) Follow(pointer);
    }

    public void OnDragPrepared(PointerEvent pointer) => pointer.DragsAtOnce = true;

    public void OnDrag(PointerEvent pointer)
    {
        if (CanBeUsed) Follow(pointer);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Show();
    }

    private void Follow(PointerEvent pointer)
    {
        var track = (Handle ?? Fill)?.Object.Parent?.UiRect ?? Object.UiRect!;
        var rect = track.Rect;
        if (rect.Width > 0) Share = (pointer.In(track.Object).X - rect.X) / rect.Width;
    }

    private void Set(float wanted, bool tell)
    {
        wanted = Math.Clamp(IsWhole ? MathF.Round(wanted, MidpointRounding.AwayFromZero) : wanted, 0, Math.Max(0, _max));
        var isNew = wanted != _value;
        _value = wanted;
        Show();
        if (isNew && tell) Changed?.Invoke(_value);
    }

    private void Show()
    {
        if (Fill.Exists()) Fill.AnchorMax = Fill.AnchorMax with { X = Share };
        if (!Handle.Exists()) return;
        Handle.AnchorMin = Handle.AnchorMin with { X = Share };
        Handle.AnchorMax = Handle.AnchorMax with { X = Share };
    }
}
