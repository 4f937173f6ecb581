namespace Stage;

/// <summary>A switch with a mark that is shown while it is on.</summary>
public sealed class Toggle : Control, IClickHandler
{
    private bool isOn;
    private ToggleGroup? group;
    private Graphic? mark;

    /// <summary>Raised with the new state.</summary>
    public event Action<bool>? Changed;

    public bool IsOn
    {
        get => isOn;
        set => Set(value, tell: true);
    }

    /// <summary>In a group only one toggle is on.</summary>
    public ToggleGroup? Group
    {
        get => group;
        set
        {
            if (group == value) return;
            group?.Members.Remove(this);
            group = value;
            if (IsLive) group?.Join(this);
        }
    }

    /// <summary>What is shown only while it is on.</summary>
    public Graphic? Mark
    {
        get => mark;
        set
        {
            mark = value;
            ShowMark();
        }
    }

    /// <summary>What is shown only while it is off.</summary>
    public Graphic? OffMark { get; set; }

    /// <summary>Changes the state without telling anybody.</summary>
    public void SetSilently(bool on) => Set(on, tell: false);

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!CanBeUsed) return;
        World.Pointers.Report(this);
        IsOn = !isOn;
    }

    public void RemoveListeners() => Changed = null;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        group?.Join(this);
        ShowMark();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        group?.Members.Remove(this);
    }

    private void Set(bool on, bool tell)
    {
        if (on == isOn || (!on && group is { AllowsNone: false } && group.Members.Contains(this) && !group.IsSwitching)) return;
        isOn = on;
        ShowMark();
        if (on) group?.SwitchOthersOff(this, tell);
        if (tell) Changed?.Invoke(on);
    }

    private void ShowMark()
    {
        if (mark.Exists()) mark.Enabled = isOn;
        if (OffMark.Exists()) OffMark.Enabled = !isOn;
    }
}
