namespace Stage;

/// <summary>Lets at most one of its toggles be on.</summary>
public sealed class ToggleGroup : Component
{
    /// <summary>True lets the player switch the last one off as well.</summary>
    public bool AllowsNone { get; set; }

    public Toggle? Chosen => Members.Find(static toggle => toggle.IsOn);

    internal List<Toggle> Members { get; } = [];

    internal bool IsSwitching { get; private set; }

    internal void Join(Toggle toggle)
    {
        if (Members.Contains(toggle)) return;
        Members.Add(toggle);
        if (toggle.IsOn) SwitchOthersOff(toggle, tell: false);
    }

    internal void SwitchOthersOff(Toggle chosen, bool tell)
    {
        IsSwitching = true;
        foreach (var toggle in Members.ToArray())
        {
            if (toggle == chosen) continue;
            if (tell) toggle.IsOn = false;
            else toggle.SetSilently(false);
        }

        IsSwitching = false;
    }
}
