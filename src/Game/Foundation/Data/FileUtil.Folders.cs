/*
 * Handles whole files and folder trees on disk. RenameFile reports its outcome as a bool, while
 * errors of reading, copying or deleting in the other methods reach the caller. CopyDirectory
 * works out all target paths first, copies, and then uses the same paths to decide what a sync
 * deletes.
 */
using System.Globalization;

namespace Velkit.Utils;

// Whole files and folders: renaming, comparing, measuring and copying.
public static partial class FileUtil
{
    private static readonly string[] SizeSuffixes = ["Bytes", "KB", "MB", "GB", "TB", "PB", "EB", "ZB", "YB"];

    /// <summary>Renames a file, or a folder where there is no such file.</summary>
    public static bool RenameFile(string path, string newName)
    {
        // The new name is taken relative to the old folder; a rooted one would replace that
        // folder.
        var target = Path.Combine(Path.GetDirectoryName(path) ?? "", newName);
        if (File.Exists(path)) return Succeeds(() => File.Move(path, target));
        return Directory.Exists(path) && Succeeds(() => Directory.Move(path, target));
    }

    /// <summary>
    /// False if either file is missing. Lengths are compared first, so that files of different size
    /// are never read.
    /// </summary>
    public static bool FileEquals(string file1, string file2) =>
        File.Exists(file1) && File.Exists(file2) && new FileInfo(file1).Length == new FileInfo(file2).Length &&
        File.ReadAllBytes(file1).AsSpan().SequenceEqual(File.ReadAllBytes(file2));

    /// <summary>A count of bytes for people: 1.5 KB.</summary>
    public static string SizeSuffix(long value, int decimalPlaces)
    {
        // long.MinValue has no positive counterpart, so the largest long stands in for it.
        if (value < 0) return $"-{SizeSuffix(value == long.MinValue ? long.MaxValue : -value, decimalPlaces)}";
        decimal size = value;
        var unit = 0;
        // Tests the rounded size, so that four digits before the point never appear: 1000 bytes
        // with one decimal become 1.0 KB. Even the largest long stops at EB.
        while (Math.Round(size, decimalPlaces) >= 1000)
        {
            size /= 1024;
            unit++;
        }

        return $"{size.ToString("N" + decimalPlaces, CultureInfo.InvariantCulture)} {SizeSuffixes[unit]}";
    }

    /// <summary>
    /// Copies the files of a folder tree whose names match the filter. With sync, what the source does not have is deleted
    /// from the destination.
    /// </summary>
    public static void CopyDirectory(string sourcePath, string destinationPath, string fileFilter, bool skipMetaFile, bool sync)
    {
        // A missing source ends here, before sync could empty the destination.
        if (sourcePath == destinationPath || !Directory.Exists(sourcePath)) return;
        string Target(string path) => Path.Combine(destinationPath, Path.GetRelativePath(sourcePath, path));

        // The filter applies to files only; every source folder is created, even if it stays
        // empty.
        var folders = Directory.GetDirectories(sourcePath, "*", SearchOption.AllDirectories).Select(Target).ToHashSet();
        foreach (var folder in folders.Append(destinationPath)) Directory.CreateDirectory(folder);
        var files = Directory.GetFiles(sourcePath, fileFilter, SearchOption.AllDirectories)
            .Where(path => !skipMetaFile || !IsMeta(path)).ToDictionary(Target);
        foreach (var (target, source) in files) File.Copy(source, target, overwrite: true);
        if (!sync) return;

        foreach (var folder in Directory.GetDirectories(destinationPath, "*", SearchOption.AllDirectories))
        {
            // The list was taken before the deleting began, so a folder may already have gone with
            // its parent.
            if (!folders.Contains(folder) && Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
        }

        foreach (var file in Directory.GetFiles(destinationPath, "*", SearchOption.AllDirectories))
        {
            // A skipped .meta file survives beside its copied file: icon.png.meta stays if
            // icon.png was copied.
            var isMetaOfCopy = skipMetaFile && IsMeta(file) && files.ContainsKey(file[..^".meta".Length]);
            if (!files.ContainsKey(file) && !isMetaOfCopy) File.Delete(file);
        }
    }

    private static bool IsMeta(string path) => path.EndsWith(".meta", StringComparison.Ordinal);
}
