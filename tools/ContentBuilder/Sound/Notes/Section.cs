using Stage;

namespace ContentBuilder.Sound.Notes;

/// <summary>
/// A stretch of music: what each part plays. Over chords, a part's line begins anew until the section ends.
/// </summary>
internal sealed class Section
{
    private readonly double _bar;
    private readonly List<Tokens.Token> _chords;
    private readonly Dictionary<string, (DataNode Node, List<Tokens.Token> Signs)> _lines = [];

    /// <param name="node">"chords", and a line for each part that plays.</param>
    /// <param name="like">Another section, whose chords and lines are taken over where this one has none.</param>
    /// <param name="parts">All that there are.</param>
    /// <param name="bar">Beats of a bar.</param>
    public Section(DataNode node, Section? like, IReadOnlyDictionary<string, Part> parts, double bar)
    {
        _bar = bar;
        node.Only(["chords", "like", .. parts.Keys]);
        _chords = node["chords"] is { } harmony ? Tokens.Read(harmony, bar, bar) : like?._chords ?? [];
        if (node["chords"] is { } named)
        {
            foreach (var (sign, _, _) in _chords) _ = Chord.Read(sign)
                ?? throw named.Error($"There is no chord \"{sign}\". Write one like C, F#m7 or Bb/D.");
        }

        foreach (var (name, part) in parts)
        {
            if (node[name] is { } line)
            {
                if (!line.IsNothing) _lines[name] = (line, Tokens.Read(line, part.Step, bar));
            }
            else if (like != null && like._lines.TryGetValue(name, out var taken))
            {
                _lines[name] = taken;
            }
        }

        Beats = _chords.Count > 0
            ? Tokens.Length(_chords)
            : _lines.Values.Select(line => Tokens.Length(line.Signs)).DefaultIfEmpty().Max();
        foreach (var (line, signs) in _lines.Values)
        {
            if (Tokens.Length(signs) > Beats + 0.01)
            {
                throw line.Error($"This line has {Tokens.Length(signs)} beats, its section only {Beats}.");
            }
        }
    }

    public double Beats { get; }

    /// <summary>Adds what a part plays, with times in beats.</summary>
    public void Collect(string name, Part part, double start, List<Strike> strikes)
    {
        if (!_lines.TryGetValue(name, out var line) || line.Signs.Count == 0) return;
        var length = Tokens.Length(line.Signs);
        var end = _chords.Count > 0 ? Beats - 0.01 : 0.001;
        for (var round = 0.0; round < end; round += length)
        {
            foreach (var (sign, at, beats) in line.Signs)
            {
                var time = round + at;
                if (sign is "." or "-" || time >= Beats - 0.01) continue;
                foreach (var tone in sign.Split('+'))
                {
                    var loudness = Stress(time) + (tone.AsSpan().Count('!') * 3f) - (tone.AsSpan().Count('?') * 5f);
                    strikes.Add(
                        new(Key(tone.TrimEnd('!', '?'), time, part, line.Node),
                            start + time, Math.Min(beats, Beats - time), loudness));
                }
            }
        }
    }

    /// <summary>Music leans on the first beat of a bar, and takes the halves of beats lightly.</summary>
    private float Stress(double time)
    {
        if (_chords.Count == 0) return 0;
        if (time % 1 > 0.01) return -1.5f;
        return time % _bar < 0.01 ? 1 : 0;
    }

    private int Key(string tone, double time, Part part, DataNode node)
    {
        if (tone == "x") return part.Lowest;
        if (int.TryParse(tone, out var number))
        {
            var chord = _chords.FindLast(chord => chord.Start <= time + 0.001);
            if (chord.Sign == null) throw node.Error($"\"{tone}\" is a tone of a chord, but there are no chords.");
            return Chord.Read(chord.Sign)!.Tone(number, part.Lowest);
        }

        return (Pitch.Read(tone)
            ?? throw node.Error(
                $"\"{tone}\" is no note. Notes are such as c4, f#3 or bb5; x is a beat, and numbers are tones of the chord."))
                + part.Shift;
    }
}
