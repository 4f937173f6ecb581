namespace OrvelCore;

/// <summary>A group that takes orders from its own members only.</summary>
public sealed class CheckBoxGroup : UI_CheckBoxGroup
{
    public override void NotifyToggleOn(CheckBoxBase cb)
    {
        if (!ValidateToggleIsInGroup(cb))
            throw new ArgumentException($"CheckBox {cb.Object?.Name} is not part of CheckBoxGroup {Object.Name}");
        base.NotifyToggleOn(cb);
    }
}
