namespace orvel.game;

/// <summary>
/// One document on disk, under three names. A new save is finished before it takes the place of the old one, and the old one
/// stays until the next time: at every moment one of them is whole.
/// </summary>
internal sealed class SaveFile(string path)
{
    private string New => path + "_temp";

    private string Last => path + "_last";

    /// <summary>The files that hold anything, the one to trust first.</summary>
    public IEnumerable<string> Candidates =>
        new[] { path, New, Last }.Where(file => new FileInfo(file) is { Exists: true, Length: > 0 });

    public static CustomJSONObject Read(string file)
    {
        var text = Crypter.DecryptToString(File.ReadAllBytes(file), BuildKeys.Save)
            ?? throw new InvalidDataException("It is cut or foreign.");
        return CustomJSON.Deserialize(text, false) is { isDict: true } json
            ? json
            : throw new InvalidDataException("It holds no document.");
    }

    /// <summary>Gives a file a name that no save writes to and that no file set aside earlier has.</summary>
    public static void SetAside(string file)
    {
        var aside = file + "_damaged";
        for (var number = 2; File.Exists(aside); number++) aside = $"{file}_damaged{number}";
        Rename(file, aside);
    }

    /// <summary>Goes on from this file: one that was left between its two renames must not be written over.</summary>
    public void Adopt(string file)
    {
        if (file == New) Rename(file, path);
    }

    public void Write(CustomJSONObject json)
    {
        var bytes = Crypter.Encrypt(CustomJSON.Serialize(json, true), BuildKeys.Save);
        using (var file = File.Create(New))
        {
            file.Write(bytes);
            file.Flush(flushToDisk: true);
        }

        if (File.Exists(path)) File.Move(path, Last, true);
        File.Move(New, path, true);
    }

    /// <summary>A folder that can't be written to is no reason not to start: the first save will tell the player.</summary>
    private static void Rename(string from, string to)
    {
        try
        {
            File.Move(from, to, true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            GameDebug.LogError($"The save {from} can't be renamed: {error.Message}");
        }
    }
}
