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
            var name = new char[85];
            var length = GetUserDefaultLocaleName(name, name.Length);
            return length > 1 ? new string(name, 0, length - 1) : "en";
        }

        var settings = new[] { "LC_ALL", "LC_MESSAGES", "LANG" }.Select(Environment.GetEnvironmentVariable);
        return settings.FirstOrDefault(setting => setting is { Length: > 0 } and not ("C" or "POSIX")) ?? "en";
    }

    [DllImport("kernel32.dll", CharSet = CharSet.Unicode, ExactSpelling = true)]
    private static extern int GetUserDefaultLocaleName([Out] char[] name, int size);
}
