namespace Stage;

/// <content>What it keeps between runs.</content>
public sealed partial class World
{
    private string? dataFolder;

    /// <summary>The folder for everything the program keeps. Without one, as in tests, preferences live in memory only.</summary>
    public string? DataFolder
    {
        get => dataFolder;
        set
        {
            dataFolder = value;
            Preferences = new Preferences(value == null ? null : Path.Combine(value, "preferences.json"));
        }
    }

    public Preferences Preferences { get; private set; } = new(null);
}
