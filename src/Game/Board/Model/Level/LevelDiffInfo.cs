namespace orvel.game;

/// <summary>
/// The seeds of one level by the number of the attempt. In 3:101,102;6:201;301 attempts 1 and 2 play 101 or 102, up to 5 they
/// play 201, later ones 301. All seeds of a segment come once, in random order, before one comes again.
/// </summary>
public sealed class LevelDiffInfo
{
    private readonly Chance _chance;
    private readonly List<(int Threshold, int[] Seeds)> _segments = [];
    private int _currSegment = -1;
    private int _currSeed = -1;

    /// <summary>An empty text means seed 0 for ever, and so does one that cannot be read.</summary>
    public LevelDiffInfo(string conf, Chance chance)
    {
        _chance = chance;
        if (conf == "") return;
        try
        {
            _segments = Parse(conf);
        }
        catch (Exception error) when (error is FormatException or OverflowException)
        {
            GameDebug.LogError($"[LevelDiffInfo] The seeds of a level cannot be read from \"{conf}\".");
        }
    }

    /// <summary>Goes on to the next seed and returns it.</summary>
    public int currSeed
    {
        get
        {
            if (_segments.Count == 0) return 0;
            var seeds = _segments[_currSegment].Seeds;
            if (++_currSeed < seeds.Length) return seeds[_currSeed];
            _currSeed = 0;
            _chance.Shuffle(seeds);
            return seeds[0];
        }
    }

    /// <summary>
    /// Reads a text. A segment without its limit holds for no attempt, except the last one; an empty one counts as not there.
    /// </summary>
    public static List<(int Threshold, int[] Seeds)> Parse(string conf)
    {
        var texts = conf.Split(';', StringSplitOptions.RemoveEmptyEntries);
        var result = new List<(int Threshold, int[] Seeds)>();
        for (var i = 0; i < texts.Length; i++)
        {
            var parts = texts[i].Split(':', 2);
            var threshold = parts switch
            {
                _ when i == texts.Length - 1 => int.MaxValue,
                [var limit, _] => int.Parse(limit),
                _ => 0,
            };
            result.Add((threshold, parts[^1].Split(',').Select(int.Parse).ToArray()));
        }

        return result;
    }

    public void UpdateCurrSegment(int diffFactor)
    {
        if (_segments.Count == 0) return;
        var segment = _segments.FindIndex(segment => segment.Threshold > diffFactor);
        if (segment == _currSegment) return;
        _currSegment = segment;
        _currSeed = -1;
        _chance.Shuffle(_segments[segment].Seeds);
    }
}
