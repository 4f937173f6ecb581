using System.Numerics;

namespace Stage;

/// <summary>
/// Base of everything that the player operates. While it is pressed it shrinks a little; while it is switched off it
/// turns grey.
/// </summary>
public abstract class Control : Component, IUsesUiRect, IPressHandler, IHoverHandler
{
    private const float PressSeconds = 0.08f;

    private const double ReadSeconds = 0.6;

    private bool _isInteractable = true;
    private bool _isGrey;
    private bool _isReacting;
    private float _pressed;
    private Vector3 _restScale;
    private double _shownAt;

    /// <summary>Its own switch. A canvas group above can switch it off, too.</summary>
    public bool IsInteractable
    {
        get => _isInteractable;
        set
        {
            _isInteractable = value;
            if (IsLive) RefreshLook();
        }
    }

    /// <summary>True while the player can use it.</summary>
    public bool CanBeUsed => _isInteractable && IsLive && Surroundings.Of(Object).IsInteractable;

    public bool IsPressed { get; private set; }

    /// <summary>False while the player can't have read it yet.</summary>
    internal bool WasReadAt(double time) => time - _shownAt >= ReadSeconds;

    /// <summary>How large it is while pressed; 1 switches the reaction off.</summary>
    public float PressedScale { get; set; } = 0.93f;

    /// <summary>What shows the reaction to a switched off control; its own graphic and all below where none is given.</summary>
    public Graphic? Target { get; set; }

    /// <summary>True turns it grey while it is switched off.</summary>
    public bool GreysOut { get; set; } = true;

    /// <summary>True takes a double click for one, where its second half would take the first back.</summary>
    public bool TakesDoubleClickForOne { get; set; }

    /// <summary>
    /// True takes no press before the player can have read it, and none of a hand that goes on and on since then: for what takes
    /// something from him, and may come up under his clicks.
    /// </summary>
    public bool IsReadFirst { get; set; }

    /// <summary>The name of the sound of a click, for whoever makes it heard.</summary>
    public string Sound { get; set; } = "";

    public virtual void OnPointerDown(PointerEvent pointer)
    {
        if (!CanBeUsed) return;
        IsPressed = true;
        if (PressedScale == 1 || _isReacting) return;
        _restScale = Object.LocalScale;
        _isReacting = true;
    }

    public virtual void OnPointerUp(PointerEvent pointer) => IsPressed = false;

    /// <summary>
    /// Ends the reaction to a press at once, for those who are about to move it into another parent or change its size.
    /// </summary>
    public void Settle()
    {
        IsPressed = false;
        if (_isReacting) Object.LocalScale = _restScale;
        _isReacting = false;
        _pressed = 0;
    }

    protected bool Counts(PointerEvent click) => !click.IsSecondHalf || !TakesDoubleClickForOne;

    protected override void OnEnabled()
    {
        _shownAt = World.Clock.Unscaled;
        RefreshLook();
    }

    protected override void OnDisabled() => Settle();

    protected override void OnUpdate(float delta)
    {
        if (!_isReacting) return;
        var step = World.Clock.UnscaledDelta / PressSeconds;
        _pressed = Math.Clamp(_pressed + (IsPressed ? step : -step), 0, 1);
        Object.LocalScale = _restScale * (1 + ((PressedScale - 1) * _pressed));
        _isReacting = IsPressed || _pressed > 0;
    }

    protected override void OnCopied()
    {
        IsPressed = _isReacting = false;
        _pressed = 0;
    }

    private void RefreshLook()
    {
        var shouldBeGrey = GreysOut && !_isInteractable;
        if (shouldBeGrey == _isGrey) return;
        _isGrey = shouldBeGrey;
        if (Target.Exists()) Target.Grey = _isGrey ? 1 : 0;
        else foreach (var graphic in Object.GetComponentsInChildren<Graphic>(true)) graphic.Grey = _isGrey ? 1 : 0;
    }
}
