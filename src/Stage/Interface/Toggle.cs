namespace Stage;

/// <summary>A switch with a mark that is shown while it is on.</summary>
public sealed class Toggle : Control, IClickHandler
{
    private bool _isOn;
    private ToggleGroup? _group;
    private Graphic? _mark;

    /// <summary>Raised with the new state.</summary>
    public event Action<bool>? Changed;

    public bool IsOn
    {
        get => _isOn;
        set => Set(value, tell: true);
    }

    /// <summary>In a group only one toggle is on.</summary>
    public ToggleGroup? Group
    {
        get => _group;
        set
        {
            if (_group == value) return;
            _group?.Members.Remove(this);
            _group = value;
            if (IsLive) _group?.Join(this);
        }
    }

    /// <summary>What is shown only while it is on.</summary>
    public Graphic? Mark
    {
        get => _mark;
        set
        {
            _mark = value;
            ShowMark();
        }
    }

    /// <summary>What is shown only while it is off.</summary>
    public Graphic? OffMark { get; set; }

    /// <summary>Changes the state without telling anybody.</summary>
    public void SetSilently(bool on) => Set(on, tell: false);

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!CanBeUsed || !Counts(pointer)) return;
        World.Pointers.Report(this);
        IsOn = !_isOn;
    }

    public void RemoveListeners() => Changed = null;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _group?.Join(this);
        ShowMark();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _group?.Members.Remove(this);
    }

    private void Set(bool on, bool tell)
    {
        if (on == _isOn || (!on && _group is { AllowsNone: false } && _group.Members.Contains(this) && !_group.IsSwitching))
        {
            return;
        }
        _isOn = on;
        ShowMark();
        if (on) _group?.SwitchOthersOff(this, tell);
        if (tell) Changed?.Invoke(on);
    }

    private void ShowMark()
    {
        if (_mark.Exists()) _mark.Enabled = _isOn;
        if (OffMark.Exists()) OffMark.Enabled = !_isOn;
    }
}
