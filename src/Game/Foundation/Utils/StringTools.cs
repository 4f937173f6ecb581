using System.Text.RegularExpressions;

namespace OrvelCore;

/// <summary>Small text helpers of the window framework.</summary>
public static partial class StringTools
{
    public static string Combine(IEnumerable<string> contents) => string.Concat(contents);

    public static bool IsStringOnlyContainEnglishNumber(string content) => EnglishOrNumber().IsMatch(content);

    /// <summary>The file's name without folder and ending; empty where the path has no folder or the file no ending.</summary>
    public static string GetFileNamePath(string path)
    {
        path = path.Replace('\\', '/');
        var name = path[(path.LastIndexOf('/') + 1)..];
        return name.Length < path.Length && name.Contains('.') ? name[..name.LastIndexOf('.')] : "";
    }

    [GeneratedRegex("^[_A-Za-z0-9]+$")]
    private static partial Regex EnglishOrNumber();
}
