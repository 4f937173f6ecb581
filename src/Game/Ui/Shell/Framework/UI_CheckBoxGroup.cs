/*
 * Tracks the boxes that have joined and, when one of them goes on, switches the rest off through
 * their own Set.
 */
namespace OrvelCore;

/// <summary>Lets one of its boxes be on.</summary>
public sealed class UI_CheckBoxGroup : Component
{
    private readonly List<UI_CheckBox> _m_CheckBoxes = [];

    /// <summary>True lets several boxes be on, and none.</summary>
    public bool allowSwitchOff { get; set; }

    public void RegisterToggle(UI_CheckBox cb)
    {
        if (!_m_CheckBoxes.Contains(cb)) _m_CheckBoxes.Add(cb);
    }

    public void UnregisterToggle(UI_CheckBox cb) => _m_CheckBoxes.Remove(cb);

    public bool IsCheckBoxRegisted(UI_CheckBox cb) => _m_CheckBoxes.Contains(cb);

    /// <summary>Switches all others off.</summary>
    public void NotifyToggleOn(UI_CheckBox cb)
    {
        RegisterToggle(cb);
        // Set(false) does not call back into the group, so this can't recurse. Handlers of
        // onValueChanged run inside the loop and may change the membership, hence the copy.
        foreach (var other in _m_CheckBoxes.ToArray())
        {
            if (other != cb) other.Set(false);
        }
    }

    public bool AnyTogglesOn() => _m_CheckBoxes.Exists(static cb => cb.isChecked);

    public IEnumerable<UI_CheckBox> ActiveToggles() => _m_CheckBoxes.Where(static cb => cb.isChecked);

    public void SetAllTogglesOff()
    {
        // Works whatever allowSwitchOff says, since Set consults it just when a box goes on.
        foreach (var cb in _m_CheckBoxes.ToArray()) cb.Set(false);
    }
}
