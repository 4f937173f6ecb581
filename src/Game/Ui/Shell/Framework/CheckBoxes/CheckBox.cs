namespace OrvelCore;

/// <summary>
/// The plainer check box: pictures only. Every click counts, and a group that may not be off keeps its last box on.
/// </summary>
public sealed class CheckBox : CheckBoxBase
{
    public bool isOn
    {
        get => State;
        set => Set(value);
    }

    protected override bool TakesOver(UI_CheckBoxGroup members) => State || (!members.AnyTogglesOn() && !members.allowSwitchOff);
}
