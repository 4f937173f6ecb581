namespace orvel.game;

/// <summary>A drop-down that serves as a menu: whatever is chosen, it shows its first entry again.</summary>
public sealed class MenuDropDown : Component
{
    public required string[] options { get; init; }

    /// <summary>Raised with the place of any entry but the first.</summary>
    public event Action<int>? Chosen;

    protected override void OnFirstFrame()
    {
        var rect = Object.GetUiRect();
        var list = Object.AddBox("Options");
        list.SetActive(false);
        Object.AddToolButton("Caption", options[0], 0, 0, rect.Width, rect.Height).Clicked +=
            () => list.SetActive(!list.ActiveSelf);
        foreach (var (i, option) in options.Index().Skip(1))
        {
            list.AddToolButton(option, option, 0, -i * rect.Height, rect.Width, rect.Height).Clicked += () =>
            {
                list.SetActive(false);
                Chosen?.Invoke(i);
            };
        }
    }
}
