namespace Stage;

/// <summary>Where a running program finds its files.</summary>
public sealed class AppFolders : IDisposable
{
    private string? content;
    private string? data;
    private bool isTemporary;

    /// <summary>
    /// What the content build made. Unless set, the folder "content" beside the program, or "artifacts/content" in the
    /// working copy that the program was built in.
    /// </summary>
    public string Content
    {
        get => content ??= FindContent();
        set => content = value;
    }

    /// <summary>What the program keeps for this player. Unless set, an empty folder that goes with the world.</summary>
    public string Data
    {
        get
        {
            if (data != null) return data;
            isTemporary = true;
            return data = Directory.CreateTempSubdirectory("kestrand-").FullName;
        }

        set
        {
            Dispose();
            data = Directory.CreateDirectory(value).FullName;
        }
    }

    public void Dispose()
    {
        if (isTemporary && Directory.Exists(data)) Directory.Delete(data, recursive: true);
        data = null;
        isTemporary = false;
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
