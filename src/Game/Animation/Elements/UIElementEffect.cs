namespace orvel.game;

/// <summary>
/// Lets an interface element appear, breathe, react to a finger and go. Only one of these moments plays at a time; the
/// next one cuts it short and begins from the element's resting pose.
/// </summary>
public sealed class UIElementEffect : Component
{
    public const string UIElementEffectDefaultEffectViewName = "Content";

    /// <summary>
    /// Who is sent away within so many seconds of coming has hardly been seen and is just gone, or it would flash up.
    /// </summary>
    private const double BarelySeen = 0.15;

    private Vector3 _scale, _position, _eulerAngles;
    private UIElementEffectBaseAction? _currAction;
    private EventTriggerListener? _listener;
    private Control? _selectable;
    private float _autoHideTimeLeft = -1;
    private double _shownAt;
    private bool _hasEnded;

    /// <summary>What moves: the child "Content" or the element itself where nothing is given.</summary>
    public SceneObject? effectView { get; set; }

    /// <summary>True switches <see cref="activeChangeTarget"/> on when it shows and off when it has gone.</summary>
    public bool activeChange { get; set; }

    public SceneObject? activeChangeTarget { get; set; }

    /// <summary>Seconds after which a shown element hides itself; not above 0 for never.</summary>
    public float autoHideTimeLength { get; set; } = -1;

    public UIElementEffectBaseAction? showAction { get; set; }

    public UIElementEffectBaseAction? hideAction { get; set; }

    public UIElementEffectBaseAction? downAction { get; set; }

    public UIElementEffectBaseAction? upAction { get; set; }

    public UIElementEffectBaseAction? breatheAction { get; set; }

    /// <summary>Called whenever a moment is over; true says that it was cut short.</summary>
    public Action<bool>? actionFinishCallback { get; set; }

    public bool IsShowAction => Plays(showAction);

    public bool IsHideAction => Plays(hideAction);

    public bool IsUpAction => Plays(upAction);

    public bool IsDownAction => Plays(downAction);

    public bool IsBreatheAction => Plays(breatheAction);

    /// <summary>Where the element rests, however it bounces now.</summary>
    public Vector3 EffectViewOriginalLocalPosition => _position;

    public Vector3 EffectViewCurrLocalPosition => effectView?.LocalPosition ?? Vector3.Zero;

    public float ShowAnim() => TriggerAction(showAction);

    public float HideAnim() => TriggerAction(hideAction);

    public float ShowBreathe() => TriggerAction(breatheAction);

    /// <summary>Plays a moment and returns its seconds. A missing one changes nothing.</summary>
    public float TriggerAction(UIElementEffectBaseAction? action)
    {
        if (action == null || effectView == null) return 0;
        var isUnseen = action == hideAction && activeChange && IsShowAction && World.Clock.Unscaled < _shownAt + BarelySeen;
        StopEffect();
        _currAction = action;
        _hasEnded = false;
        if (action == showAction) _shownAt = World.Clock.Unscaled;
        if (action == showAction && activeChange) activeChangeTarget!.SetActive(true);
        if (action == hideAction) _autoHideTimeLeft = -1;
        if (action == showAction || action == hideAction) SetSelectable(false);
        var seconds = action.StartAction(effectView, FinishAction);
        if (!isUnseen) return seconds;
        action.FinishAction();
        return 0;
    }

    /// <summary>Cuts short what plays and puts the view back into its resting pose.</summary>
    public void StopEffect()
    {
        if (_currAction != null)
        {
            _currAction.StopAction();
            EndCurrent(true);
        }

        if (!effectView.Exists()) return;
        effectView.LocalScale = _scale;
        effectView.LocalPosition = _position;
        effectView.LocalEuler = _eulerAngles;
    }

    /// <summary>Back to before it was shown, at once.</summary>
    public void Reset()
    {
        StopEffect();
        _autoHideTimeLeft = -1;
        if (activeChange) activeChangeTarget!.SetActive(false);
    }

    public void SetSelectable(bool value)
    {
        if (_listener != null) _listener.Enabled = value;
        if (_selectable != null) _selectable.IsInteractable = value;
    }

    public bool IsSelectable() => _listener is { Enabled: true };

    public void OnDown(SceneObject go)
    {
        if (IsSelectable()) TriggerAction(downAction);
    }

    public void OnUp(SceneObject go)
    {
        if (IsSelectable()) TriggerAction(upAction);
    }

    /// <summary>Something to press reacts to fingers even where nobody drew how.</summary>
    public void TryDefaultSelectedAction()
    {
        downAction ??= Object.AddComponent<UIElementEffectClickDownAction>();
        upAction ??= Object.AddComponent<UIElementEffectClickUpAction>();
        hideAction ??= Object.AddComponent(new UIElementEffectStableAction { delayTime = 1 });
        if (_selectable != null) _selectable.PressedScale = 1;
        if (_listener != null) return;
        _listener = EventTriggerListener.Get(Object);
        _listener.onDown += OnDown;
        _listener.onUp += OnUp;
    }

    /// <summary>The moment has ended by itself. After showing and after a press the element breathes.</summary>
    public void FinishAction()
    {
        var goesOn = IsUpAction || IsShowAction;
        EndCurrent(false);
        if (goesOn) TriggerAction(breatheAction);
    }

    protected override void OnCreated()
    {
        effectView ??= Object.Children.FirstOrDefault(child => child.Name == UIElementEffectDefaultEffectViewName) ?? Object;
        activeChangeTarget ??= effectView;
        _scale = effectView.LocalScale;
        _position = effectView.LocalPosition;
        _eulerAngles = effectView.LocalEuler;
        _selectable = GetComponent<Control>();
        if (_selectable != null) TryDefaultSelectedAction();
        if (activeChange) activeChangeTarget.SetActive(false);
    }

    protected override void OnUpdate(float delta)
    {
        if (_autoHideTimeLeft <= 0) return;
        _autoHideTimeLeft -= delta;
        if (_autoHideTimeLeft <= 0) TriggerAction(hideAction);
    }

    protected override void OnCopied()
    {
        _currAction = null;
        _autoHideTimeLeft = -1;
    }

    private bool Plays(UIElementEffectBaseAction? action) => _currAction != null && _currAction == action;

    /// <summary>Who listens may still ask which moment it was, and may start the next one.</summary>
    private void EndCurrent(bool interrupted)
    {
        if (_hasEnded) return;
        _hasEnded = true;
        if (IsShowAction)
        {
            SetSelectable(true);
            _autoHideTimeLeft = autoHideTimeLength;
        }
        else if (IsHideAction)
        {
            if (activeChange) activeChangeTarget!.SetActive(false);
            SetSelectable(true);
        }

        actionFinishCallback?.Invoke(interrupted);
        if (_hasEnded) _currAction = null;
    }
}
