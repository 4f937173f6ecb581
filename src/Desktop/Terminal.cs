namespace Kestrand;

/// <summary>Where the program was started from. Whoever opened it by a click may have none.</summary>
internal static class Terminal
{
    public static void Tell(TextWriter output, string text)
    {
        try
        {
            output.WriteLine(text);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // It is closed, or goes to a file on a full disk. Neither is a reason to stop playing.
        }
    }
}
