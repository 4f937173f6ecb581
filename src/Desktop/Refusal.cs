using orvel.game;
using Stage.MonoGame;

namespace Kestrand;

/// <summary>Says why the game doesn't start: on the console, and in a box to whoever opened it by a click.</summary>
internal static class Refusal
{
    /// <summary>Nobody sits before these runs to close a box.</summary>
    private static readonly string[] Unwatched = ["--offscreen", "--script", "--shot", "--robot"];

    /// <param name="message">For the console, in English.</param>
    /// <param name="problem">What the box says, as <see cref="StartProblemTexts"/> call it.</param>
    /// <param name="folder">The folder that this is about.</param>
    public static void Say(string message, string problem, string folder = "")
    {
        Terminal.Tell(Console.Error, message);
        if (Environment.GetCommandLineArgs().Any(Unwatched.Contains)) return;
        MessageBox.Show("Kestrand", $"{Translate(problem)}\n{folder}".TrimEnd());
    }

    /// <summary>Whatever else ends a start would be told only where nobody looks.</summary>
    public static void SayUnexpected(object sender, UnhandledExceptionEventArgs fault)
    {
        var message = fault.ExceptionObject is Exception error and (DirectoryNotFoundException or InvalidDataException)
            ? error.Message
            : $"{fault.ExceptionObject}";
        var isLibrary = fault.ExceptionObject is TypeInitializationException or DllNotFoundException;
        Say(message, isLibrary ? StartProblemTexts.CannotLoad : StartProblemTexts.StartFailed);
        ProcessEnd.AtOnce(1);
    }

    /// <summary>The running game may be using the preferences, so this must not save any.</summary>
    private static string Translate(string problem)
    {
        var translations = StartProblemTexts.All[problem];
        var language = LangConfig.WantedLangCode;

        // The plain boxes of Linux lack the letters of Arabic.
        if (OperatingSystem.IsLinux() && language == "ar") language = LangConfig.DefaultLangCode;
        return translations.GetValueOrDefault(language, translations[LangConfig.DefaultLangCode]);
    }
}
