namespace Stage;

/// <summary>
/// The one way to replace a file: whenever the program or the machine stops, the old or the new content is whole.
/// </summary>
public static class SafeFile
{
    /// <summary>Where the new content lies until all of it is on the disk.</summary>
    public static string DraftOf(string path) => path + "_temp";

    /// <summary>Throws what the file system throws.</summary>
    /// <param name="backup">Takes what was in the file. For a moment there is then only the draft and the backup.</param>
    public static void Write(string path, ReadOnlySpan<byte> bytes, string? backup = null)
    {
        WriteDraft(DraftOf(path), bytes);
        if (backup != null && File.Exists(path)) File.Move(path, backup, overwrite: true);
        File.Move(DraftOf(path), path, overwrite: true);
    }

    /// <summary>
    /// Writes a file that the disk has for certain when this ends, for whoever looks at it once more before it takes the other's
    /// place.
    /// </summary>
    public static void WriteDraft(string path, ReadOnlySpan<byte> bytes)
    {
        var draft = File.Create(path);
        try
        {
            using (draft)
            {
                draft.Write(bytes);
                draft.Flush(flushToDisk: true);
            }
        }
        catch (IOException)
        {
            // Half a draft would take the last room on a full disk from the files that come next.
            File.Delete(path);
            throw;
        }
    }

    /// <summary>Renames a file, or logs why not: a folder that can't be written to is no reason to stop.</summary>
    public static void TryRename(string from, string to)
    {
        try
        {
            File.Move(from, to, overwrite: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{from} can't be renamed: {error.Message}");
        }
    }
}
