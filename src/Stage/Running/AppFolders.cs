namespace Stage;

/// <summary>Where a running program finds its files.</summary>
public sealed class AppFolders : IDisposable
{
    private string? _content;
    private string? _data;
    private bool _isTemporary;

    /// <summary>
    /// What the content build made. Unless set, the folder "content" beside the program, or "artifacts/content" in the
    /// working copy that the program was built in.
    /// </summary>
    public string Content
    {
        get => _content ??= FindContent();
        set => _content = value;
    }

    /// <summary>What the program keeps for this player. Unless set, an empty folder that goes with the world.</summary>
    public string Data
    {
        get
        {
            if (_data != null) return _data;
            _isTemporary = true;
            return _data = Directory.CreateTempSubdirectory("kestrand-").FullName;
        }

        set
        {
            Dispose();
            _data = Directory.CreateDirectory(value).FullName;
        }
    }

    public void Dispose()
    {
        if (_isTemporary && Directory.Exists(_data)) Directory.Delete(_data, recursive: true);
        _data = null;
        _isTemporary = false;
    }

    internal static string FindContent()
    {
        var beside = Path.Combine(AppContext.BaseDirectory, "content");
        if (Directory.Exists(beside)) return beside;
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
        {
            var built = Path.Combine(folder.FullName, "artifacts", "content");
            if (Directory.Exists(built)) return built;
        }

        return beside;
    }
}
