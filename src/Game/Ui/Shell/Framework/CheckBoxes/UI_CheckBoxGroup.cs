/*
 * Keeps a list of boxes and, when one reports that it is on, sets the others to off. On and off
 * are read from the boxes themselves, so the list records membership alone.
 */
namespace OrvelCore;

/// <summary>Lets one of its boxes be on.</summary>
public class UI_CheckBoxGroup : Component
{
    private readonly List<CheckBoxBase> _checkBoxes = [];

    /// <summary>True lets all boxes be off.</summary>
    public bool allowSwitchOff { get; set; }

    public void RegisterToggle(CheckBoxBase cb)
    {
        if (!IsCheckBoxRegisted(cb)) _checkBoxes.Add(cb);
    }

    public void UnregisterToggle(CheckBoxBase cb) => _checkBoxes.Remove(cb);

    public bool IsCheckBoxRegisted(CheckBoxBase cb) => _checkBoxes.Contains(cb);

    public bool ValidateToggleIsInGroup(CheckBoxBase? cb) => cb.Exists() && IsCheckBoxRegisted(cb);

    /// <summary>Switches all others off.</summary>
    public virtual void NotifyToggleOn(CheckBoxBase cb)
    {
        RegisterToggle(cb);
        // ToArray takes a copy first: if a Set leads to a box being registered or unregistered,
        // enumerating the live list would throw.
        foreach (var other in _checkBoxes.Where(other => other != cb).ToArray()) other.Set(false);
    }

    public bool AnyTogglesOn() => ActiveToggles().Any();

    public IEnumerable<CheckBoxBase> ActiveToggles() => _checkBoxes.Where(static cb => cb.State);

    public void SetAllTogglesOff()
    {
        var before = allowSwitchOff;
        // Lifted for the loop and then put back, so a group that already allowed it still does.
        allowSwitchOff = true;
        foreach (var cb in _checkBoxes.ToArray()) cb.Set(false);
        allowSwitchOff = before;
    }
}
