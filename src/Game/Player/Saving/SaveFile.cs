namespace orvel.game;

/// <summary>
/// One document on disk, under three names. A new save is finished before it takes the place of the old one, and the old one
/// stays until the next time: at every moment one of them is whole.
/// </summary>
internal sealed class SaveFile(string path)
{
    private string New => SafeFile.DraftOf(path);

    private string Last => path + "_last";

    /// <summary>
    /// The files there are, the one to trust first, each read only when its turn comes. Throws where one can't be opened: that
    /// says nothing about what is in it.
    /// </summary>
    public IEnumerable<(string File, byte[] Bytes)> Candidates()
    {
        foreach (var file in (string[])[path, New, Last])
        {
            // An empty draft is a save that had only just begun.
            if (BytesOf(file) is { } bytes && (bytes.Length > 0 || file != New)) yield return (file, bytes);
        }
    }

    public static CustomJSONObject Read(byte[] bytes)
    {
        var text = Crypter.DecryptToString(bytes, BuildKeys.Save)
            ?? throw new InvalidDataException("It is cut or foreign.");
        return CustomJSON.Deserialize(text, false) is { isDict: true } json
            ? json
            : throw new InvalidDataException("It holds no document.");
    }

    /// <summary>What keeps the save that would be read from being opened; nothing when all is well. It changes no file.</summary>
    public Exception? Obstacle()
    {
        try
        {
            _ = Candidates().Any(found => Crypter.DecryptToString(found.Bytes, BuildKeys.Save) != null);
            return null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return error;
        }
    }

    /// <summary>Gives a file a name that no save writes to and that no file set aside earlier has.</summary>
    public static void SetAside(string file)
    {
        var aside = file + "_damaged";
        for (var number = 2; File.Exists(aside); number++) aside = $"{file}_damaged{number}";
        SafeFile.TryRename(file, aside);
    }

    /// <summary>
    /// A save that was dated by a clock that was ahead is dated now, or it would seem newer than all that follow.
    /// </summary>
    public static void ForgetFuture(string file)
    {
        try
        {
            if (File.GetLastWriteTimeUtc(file) > DateTime.UtcNow) File.SetLastWriteTimeUtc(file, DateTime.UtcNow);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The date of {file} can't be mended: {error.Message}");
        }
    }

    /// <summary>Goes on from this file: one that was left between its two renames must not be written over.</summary>
    public void Adopt(string file)
    {
        if (file == New) SafeFile.TryRename(file, path);
    }

    public void Write(CustomJSONObject json) =>
        SafeFile.Write(path, Crypter.Encrypt(CustomJSON.Serialize(json, true), BuildKeys.Save), Last);

    /// <summary>Asking whether it exists would also say no in a folder that may not be entered.</summary>
    private static byte[]? BytesOf(string file)
    {
        try
        {
            return File.ReadAllBytes(file);
        }
        catch (Exception error) when (error is FileNotFoundException or DirectoryNotFoundException)
        {
            return null;
        }
    }
}
