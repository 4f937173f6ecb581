namespace OrvelCore;

/// <summary>A switch that shows its two states as pictures or as animations of a skeleton. In a group one box is on.</summary>
public sealed class UI_CheckBox : Control, IClickHandler
{
    private UI_CheckBoxGroup? _m_Group;
    private bool _m_IsChecked = true;

    public UI_CheckBox() => PressedScale = 0.8f;

    /// <summary>Raised with the new state. Boxes that a group switches off for it have raised theirs by then.</summary>
    public event Action<bool>? onValueChanged;

    public bool isChecked
    {
        get => _m_IsChecked;
        set => Set(value);
    }

    public UI_CheckBoxGroup? group
    {
        get => _m_Group;
        set
        {
            if (_m_Group == value) return;
            _m_Group?.UnregisterToggle(this);
            _m_Group = value;
            if (IsLive) Join(true);
        }
    }

    public Sprite? checkedSprite { get; set; }

    public Sprite? unCheckedSprite { get; set; }

    /// <summary>Where given, it plays the animation of each state instead of showing pictures.</summary>
    public SkeletonRenderer? skeletonGraphic { get; set; }

    public string spineCheckedSkinName { get; set; } = "";

    public string spineUnCheckedSkinName { get; set; } = "";

    public string spineCheckedAnimationName { get; set; } = "";

    public string spineUnCheckedAnimationName { get; set; } = "";

    /// <summary>Changes the state; one that it has already changes nothing unless the check is off.</summary>
    public void Set(bool value, bool sendCallback = true, bool checkValueChange = true)
    {
        if (checkValueChange && value == _m_IsChecked) return;
        _m_IsChecked = value;
        if (_m_Group is { allowSwitchOff: false } && value && IsLive) _m_Group.NotifyToggleOn(this);
        Draw();
        if (sendCallback) onValueChanged?.Invoke(value);
    }

    /// <summary>Shows the state again without telling anybody.</summary>
    public void Refresh() => Set(_m_IsChecked, false, false);

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!CanBeUsed || (_m_Group != null && _m_IsChecked)) return;
        World.Pointers.Report(this);
        Set(!_m_IsChecked);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Join(false);
        Draw();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _m_Group?.UnregisterToggle(this);
    }

    private void Join(bool isNew)
    {
        _m_Group?.RegisterToggle(this);
        if (isNew && _m_IsChecked) _m_Group?.NotifyToggleOn(this);
    }

    private void Draw()
    {
        if (skeletonGraphic.Exists())
        {
            skeletonGraphic.Skin = _m_IsChecked ? spineCheckedSkinName : spineUnCheckedSkinName;
            skeletonGraphic.ToSetupPose();
            skeletonGraphic.Play(_m_IsChecked ? spineCheckedAnimationName : spineUnCheckedAnimationName, true);
        }
        else if (GetComponent<Image>() is { } image && (_m_IsChecked ? checkedSprite : unCheckedSprite) is { } sprite)
        {
            image.Sprite = sprite;
        }
    }
}
