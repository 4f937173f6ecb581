using ContentBuilder.Sound.Mixing;
using ContentBuilder.Sound.Notes;
using ContentBuilder.Sound.Synthesis;
using Stage;

namespace ContentBuilder.Sound;

/// <summary>A sound effect or a piece of music: parts, and what they play. See content/sounds/README.md.</summary>
internal sealed class Piece
{
    /// <summary>Seconds that the last note and the room may ring on.</summary>
    private const double LongestTail = 6;

    private readonly Dictionary<string, Part> parts = [];
    private readonly List<Section> order = [];
    private readonly double beatSeconds;
    private readonly double swing;
    private readonly float room;
    private readonly float loudness;
    private readonly bool loops;
    private readonly bool leads;

    public Piece(DataNode node, Instruments instruments, float loudness)
    {
        node.Only("tempo", "bar", "step", "swing", "room", "loudness", "loops", "leads", "parts", "sections", "order", "notes");
        beatSeconds = 60 / (node["tempo"]?.Double ?? 60);
        swing = node["swing"]?.Double ?? 0;
        room = node["room"]?.Number ?? 1.1f;
        this.loudness = node["loudness"]?.Number ?? loudness;
        loops = node["loops"]?.Flag ?? false;
        leads = node["leads"]?.Flag ?? false;
        var bar = node["bar"]?.Double ?? 4;
        var step = node["step"]?.Double ?? 1;

        // A simple sound only has notes for each instrument.
        if (node["notes"] is { } notes)
        {
            foreach (var (name, line) in notes.Members)
            {
                if (name != "chords") parts[name] = new(name, node["parts"]?[name], line, instruments, step);
            }

            order.Add(new(notes, null, parts, bar));
            return;
        }

        foreach (var (name, part) in (node["parts"] ?? throw node.Error("\"parts\" or \"notes\" are missing.")).Members) parts[name] = new(name, part, part, instruments, step);
        var sections = new Dictionary<string, Section>();
        foreach (var (name, section) in (node["sections"] ?? throw node.Error("\"sections\" are missing.")).Members)
        {
            Section? like = null;
            if (section["like"] is { } other && !sections.TryGetValue(other.Text, out like)) throw other.Error($"There is no section \"{other.Text}\" above this one.");
            sections[name] = new(section, like, parts, bar);
        }

        if (node["order"] is not { } list)
        {
            order.AddRange(sections.Values);
            return;
        }

        foreach (var name in list.Text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            order.Add(sections.GetValueOrDefault(name) ?? throw list.Error($"There is no section \"{name}\"."));
    }

    /// <summary>Plays it and returns a sound file.</summary>
    public byte[] Render()
    {
        var length = Tone.Samples(SecondOf(order.Sum(section => section.Beats)));
        var mix = new Mix(length + Tone.Samples(LongestTail));
        var track = new float[mix.Left.Length];
        foreach (var (name, part) in parts)
        {
            var strikes = new List<Strike>();
            var start = 0.0;
            foreach (var section in order)
            {
                section.Collect(name, part, start, strikes);
                start += section.Beats;
            }

            var end = part.Play(strikes, SecondOf, track);
            mix.Add(track.AsSpan(0, end), part.Pan, part.Echo);
            Array.Clear(track, 0, end);
        }

        if (room > 0) mix.AddRoom(room);
        if (loops) mix.Close(length);
        else mix.Trim(leads ? length : int.MaxValue);
        mix.Level(loudness);
        return WaveFile.Write(mix.Left, mix.Right);
    }

    /// <summary>With swing the second half of each beat comes late.</summary>
    private double SecondOf(double beat)
    {
        var whole = Math.Floor(beat);
        var share = beat - whole;
        var half = 0.5 + (swing / 2);
        share = share < 0.5 ? share * 2 * half : half + ((share - 0.5) * 2 * (1 - half));
        return (whole + share) * beatSeconds;
    }
}
