using System.Runtime.InteropServices;

namespace Stage;

/// <summary>Asks the machine which language it speaks: the program itself runs without cultures.</summary>
public static class SystemLanguage
{
    /// <summary>Such as "pt-BR" or "de_DE.UTF-8"; "en" where nobody knows.</summary>
    public static string Read()
    {
        if (OperatingSystem.IsWindows())
        {
            // All that the player likes to read, the best first, each with a zero behind it.
            const int ByName = 8;
            var names = new char[500];
            var length = names.Length;
            return GetUserPreferredUILanguages(ByName, out var count, names, ref length) && count > 0
                ? new string(names, 0, Array.IndexOf(names, '\0'))
                : "en";
        }

        var settings = new[] { "LC_ALL", "LC_MESSAGES", "LANG" }.Select(Environment.GetEnvironmentVariable);
        return settings.FirstOrDefault(setting => setting is { Length: > 0 } and not ("C" or "POSIX")) ?? "en";
    }

    [DllImport("kernel32.dll", CharSet = CharSet.Unicode, ExactSpelling = true)]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static extern bool GetUserPreferredUILanguages(int form, out int count, [Out] char[] names, ref int length);
}
