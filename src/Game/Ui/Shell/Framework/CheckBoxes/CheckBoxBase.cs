namespace OrvelCore;

/// <summary>What both kinds of check boxes share: a state, its two pictures, a group, and shrinking under a finger.</summary>
public abstract class CheckBoxBase : Control, IClickHandler, IFocusHandler
{
    private const float PressSeconds = 0.3f;
    private const float PressedSize = 0.8f;
    private const int PressTag = 2000002;

    private UI_CheckBoxGroup? _group;
    private bool _hasFocus;

    protected CheckBoxBase() => PressedScale = 1;

    /// <summary>Raised with the new state. Boxes that a group switches off for it have raised theirs by then.</summary>
    public event Action<bool>? onValueChanged;

    public UI_CheckBoxGroup? group
    {
        get => _group;
        set => SetToggleGroup(value, true);
    }

    public Sprite? checkedSprite { get; set; }

    public Sprite? unCheckedSprite { get; set; }

    /// <summary>Dresses the picture of the state that is shown; none leaves it as it is.</summary>
    protected abstract ImageOptions? Options { get; }

    protected internal bool State { get; private set; } = true;

    /// <summary>Changes the state; one that it has already changes nothing unless the check is off.</summary>
    public void Set(bool value, bool sendCallback = true, bool checkValueChange = true)
    {
        if (checkValueChange && value == State) return;
        State = value;
        if (IsLive && _group != null && TakesOver(_group))
        {
            State = true;
            _group.NotifyToggleOn(this);
        }

        // Templates and boxes that aren't in a scene yet are drawn when they come to life.
        if (IsLive) Draw();
        if (sendCallback) onValueChanged?.Invoke(State);
    }

    /// <summary>Shows the state again without telling anybody.</summary>
    public void Refresh() => Set(State, false, false);

    public virtual void OnPointerClick(PointerEvent pointer)
    {
        if (Counts(pointer)) InternalToggle();
    }

    /// <summary>What the enter key does while the box has the focus.</summary>
    public void OnSubmit() => InternalToggle();

    public void OnFocused() => _hasFocus = true;

    public void OnFocusLost() => _hasFocus = false;

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        if (IsPressed) ScaleTo(PressedSize);
    }

    public override void OnPointerUp(PointerEvent pointer)
    {
        base.OnPointerUp(pointer);
        ScaleTo(1);
    }

    /// <summary>True where the box, in the state that it just got, is to be the one of its group that is on.</summary>
    protected abstract bool TakesOver(UI_CheckBoxGroup members);

    protected virtual void Draw()
    {
        if ((Target.OrNull() as Image ?? GetComponent<Image>()) is not { } image) return;
        image.Sprite = (State ? checkedSprite : unCheckedSprite) ?? image.Sprite;
        Options?.SynchronousToImage(image);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        SetToggleGroup(_group, false);
        Draw();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        SetToggleGroup(null, false);
    }

    protected override void OnUpdate(float delta)
    {
        if (_hasFocus && World.Input.Keys.Contains(Key.Enter)) OnSubmit();
    }

    /// <summary>A box that comes checked into another group switches the others there off.</summary>
    private void SetToggleGroup(UI_CheckBoxGroup? newGroup, bool setMemberValue)
    {
        var isOther = newGroup != _group;
        if (isOther) _group?.UnregisterToggle(this);
        if (setMemberValue) _group = newGroup;
        if (newGroup == null || !IsLive) return;
        newGroup.RegisterToggle(this);
        if (isOther && State) newGroup.NotifyToggleOn(this);
    }

    private void InternalToggle()
    {
        if (!CanBeUsed) return;
        World.Pointers.Report(this);
        Set(!State);
    }

    private void ScaleTo(float size)
    {
        Object.StopAction(PressTag);
        Object.RunAction(new KKEaseSineOut(new KKScaleTo(PressSeconds, size)) { Tag = PressTag });
    }
}
