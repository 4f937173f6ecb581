namespace OrvelCore;

/// <summary>A switch that shows its two states as pictures or as animations of a skeleton. In a group one box is on.</summary>
public sealed class UI_CheckBox : Control, IClickHandler
{
    private UI_CheckBoxGroup? m_Group;
    private bool m_IsChecked = true;

    public UI_CheckBox() => PressedScale = 0.8f;

    /// <summary>Raised with the new state. Boxes that a group switches off for it have raised theirs by then.</summary>
    public event Action<bool>? onValueChanged;

    public bool isChecked
    {
        get => m_IsChecked;
        set => Set(value);
    }

    public UI_CheckBoxGroup? group
    {
        get => m_Group;
        set
        {
            if (m_Group == value) return;
            m_Group?.UnregisterToggle(this);
            m_Group = value;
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
        if (checkValueChange && value == m_IsChecked) return;
        m_IsChecked = value;
        if (m_Group is { allowSwitchOff: false } && value && IsLive) m_Group.NotifyToggleOn(this);
        Draw();
        if (sendCallback) onValueChanged?.Invoke(value);
    }

    /// <summary>Shows the state again without telling anybody.</summary>
    public void Refresh() => Set(m_IsChecked, false, false);

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!CanBeUsed || (m_Group != null && m_IsChecked)) return;
        World.Pointers.Report(this);
        Set(!m_IsChecked);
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
        m_Group?.UnregisterToggle(this);
    }

    private void Join(bool isNew)
    {
        m_Group?.RegisterToggle(this);
        if (isNew && m_IsChecked) m_Group?.NotifyToggleOn(this);
    }

    private void Draw()
    {
        if (skeletonGraphic.Exists())
        {
            skeletonGraphic.Skin = m_IsChecked ? spineCheckedSkinName : spineUnCheckedSkinName;
            skeletonGraphic.ToSetupPose();
            skeletonGraphic.Play(m_IsChecked ? spineCheckedAnimationName : spineUnCheckedAnimationName, true);
        }
        else if (GetComponent<Image>() is { } image && (m_IsChecked ? checkedSprite : unCheckedSprite) is { } sprite)
        {
            image.Sprite = sprite;
        }
    }
}
