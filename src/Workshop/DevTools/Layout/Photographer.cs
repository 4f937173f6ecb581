namespace orvel.game;

/// <summary>Draws the world into a picture file. The tools know no graphics device, so whoever has one says how.</summary>
public sealed class Photographer
{
    /// <summary>Takes width, height and the file.</summary>
    public Action<int, int, string> Save { get; set; } =
        static (_, _, _) => GameDebug.LogError("Nothing is drawn here, so there is no picture.");
}
