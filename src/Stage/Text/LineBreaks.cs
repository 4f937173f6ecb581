namespace Stage;

/// <summary>
/// Divides a text into lines of about the same length, which rather end where the sentence pauses, and not on a word of one
/// letter. Filled lines would often leave one word alone on the last.
/// </summary>
internal static class LineBreaks
{
    private const int MostLines = 12;
    private const string Ends = ".!?…。．？！؟", Pauses = ",:;、，：；،";

    /// <summary>How much shorter or longer than the others a line may be to end there, as shares of their length.</summary>
    private const float ForEnd = 0.45f, ForPause = 0.3f;

    /// <summary>
    /// Gives the words that begin the second line and those after it; none where the text has breaks of its own.
    /// </summary>
    /// <param name="text">What to divide.</param>
    /// <param name="room">The width of a line, in hundredths of the text size.</param>
    /// <param name="lines">How many there must be.</param>
    public static int[] Find(ShapedText text, float room, int lines)
    {
        var words = text.Words;
        if (lines is < 2 or > MostLines) return [];
        var places = new List<Place>();
        float at = 0, blank = 0;
        for (var i = 0; i < words.Length; i++)
        {
            if (words[i].What == TextWord.Kind.LineEnd) return [];
            if (i == 0 || words[i] is { What: TextWord.Kind.Letters, MayBegin: true })
                places.Add(new(i, at, blank, Worth(text.Text, words[i].FirstSign)));
            blank = words[i].What == TextWord.Kind.Space ? blank + words[i].Width : 0;
            at += words[i].Width;
        }

        places.Add(new(words.Length, at, blank, 0));
        return Best(places, room, lines, at / lines);
    }

    /// <summary>How well a line ends before this sign; below 0 after a word of one letter.</summary>
    private static float Worth(string text, int end)
    {
        var last = end - 1;
        while (last > 0 && text[last] == ' ') last--;
        if (last < 0) return 0;
        if (Ends.Contains(text[last])) return ForEnd * ForEnd;
        if (Pauses.Contains(text[last])) return ForPause * ForPause;
        return last < end - 1 && (last == 0 || text[last - 1] == ' ') ? -ForPause * ForPause : 0;
    }

    /// <summary>The cheapest way to every place in so many lines is one to an earlier place, and a line from there.</summary>
    private static int[] Best(List<Place> places, float room, int lines, float ideal)
    {
        var costs = new float[lines + 1, places.Count];
        var from = new int[lines + 1, places.Count];
        for (var line = 0; line <= lines; line++)
        {
            for (var end = 0; end < places.Count; end++)
            {
                costs[line, end] = line + end == 0 ? 0 : float.PositiveInfinity;
                for (var start = end - 1; start >= 0 && line > 0; start--)
                {
                    var width = places[end].At - places[end].Blank - places[start].At;
                    if (width > room) break;
                    var cost = costs[line - 1, start] + ((width - ideal) * (width - ideal)) - (places[end].Worth * ideal * ideal);
                    if (cost < costs[line, end])
                    {
                        costs[line, end] = cost;
                        from[line, end] = start;
                    }
                }
            }
        }

        var last = places.Count - 1;
        if (float.IsInfinity(costs[lines, last])) return [];
        var starts = new int[lines - 1];
        for (var line = lines; line > 1; line--)
        {
            last = from[line, last];
            starts[line - 2] = places[last].Word;
        }

        return starts;
    }

    /// <summary>Where a line may begin: what lies before it, and how much of that are blanks at its end.</summary>
    private readonly record struct Place(int Word, float At, float Blank, float Worth);
}
