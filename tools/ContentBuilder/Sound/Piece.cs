/*
 * Turns one data node into a finished sound file in two stages. The constructor checks the
 * settings and builds the parts before the sections, because each section is handed the dictionary
 * of parts. Render then gathers each part's strikes from the sections in playing order, lets the
 * part play them into one shared buffer and adds that to the mix, which is finished as a whole.
 * Positions count in beats until SecondOf turns them into seconds, for the strikes and the total
 * length alike.
 */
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

    private const int LeastBeats = 30;
    private const int MostBeats = 400;

    private readonly DataNode _node;
    private readonly Dictionary<string, Part> _parts = [];
    private readonly List<Section> _order = [];
    private readonly double _beatSeconds;
    private readonly double _swing;
    private readonly float _room;
    private readonly Finish _finish;
    private readonly bool _loops;
    private readonly bool _leads;

    public Piece(DataNode node, Instruments instruments, Finish usual)
    {
        _node = node;
        node.Only(
            ["tempo", "bar", "step", "swing", "room", "loops", "leads", "parts", "sections", "order", "notes", .. Finish.Names]);
        // The pattern matches only a node that is there, so a missing tempo passes and gets its
        // default further down.
        if (node["tempo"] is { Number: < LeastBeats or > MostBeats } odd)
            throw odd.Error($"The tempo is so many beats a minute. Write {LeastBeats} to {MostBeats}.");
        if (node["step"] is { Number: <= 0 } still)
            throw still.Error("A step is so many beats from one note to the next: above 0.");
        // The mix has just LongestTail seconds of space after the last beat, so a longer echo
        // would not fit.
        if (node["room"] is { Number: < 0 or > (float)LongestTail } wide)
            throw wide.Error($"Write from 0 to {LongestTail} seconds that the room echoes. Most sounds have 0.5 to 2.");
        // A tempo of 120 makes a beat 0.5 seconds; without one a beat lasts a second.
        _beatSeconds = 60 / (node["tempo"]?.Double ?? 60);
        _swing = node["swing"]?.Double ?? 0;
        _room = node["room"]?.Number ?? 1.1f;
        _finish = usual.Of(node);
        _loops = node["loops"]?.Flag ?? false;
        _leads = node["leads"]?.Flag ?? false;
        var bar = node["bar"]?.Double ?? 4;
        var step = node["step"]?.Double ?? 1;

        // A simple sound only has notes for each instrument.
        if (node["notes"] is { } notes)
        {
            foreach (var (name, line) in notes.Members)
            {
                if (name != "chords") _parts[name] = new(name, node["parts"]?[name], line, instruments, step);
            }

            _order.Add(new(notes, null, _parts, bar));
            return;
        }

        foreach (var (name, part) in (node["parts"]
            ?? throw node.Error("Say what is played: \"notes\" for a simple sound, or \"parts\" and \"sections\".")).Members)
        {
            _parts[name] = new(name, part, part, instruments, step);
        }
        var sections = new Dictionary<string, Section>();
        foreach (var (name, section) in (node["sections"]
            ?? throw node.Error("There are \"parts\", but no \"sections\" for them to play.")).Members)
        {
            Section? like = null;
            // Only sections read so far can be found, so none can build on itself or in a circle.
            if (section["like"] is { } other && !sections.TryGetValue(other.Text, out like))
            {
                throw other.Error($"There is no section \"{other.Text}\" above this one.");
            }
            sections[name] = new(section, like, _parts, bar);
        }

        if (node["order"] is not { } list)
        {
            _order.AddRange(sections.Values);
            return;
        }

        // A name may come more than once: "a a b" plays the same section twice, each time from a
        // later start.
        foreach (var name in list.Text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            _order.Add(sections.GetValueOrDefault(name) ?? throw list.Error($"There is no section \"{name}\"."));
    }

    /// <summary>Until its last note ends.</summary>
    public double Seconds => SecondOf(_order.Sum(section => section.Beats));

    /// <summary>Plays it and returns a sound file.</summary>
    public byte[] Render()
    {
        var length = Tone.Samples(Seconds);
        var mix = new Mix(length + Tone.Samples(LongestTail));
        var track = new float[mix.Left.Length];
        var isSilent = true;
        foreach (var (name, part) in _parts)
        {
            var strikes = new List<Strike>();
            // In beats: after sections of 8 and 16 beats the third starts at 24.
            var start = 0.0;
            foreach (var section in _order)
            {
                section.Collect(name, part, start, strikes);
                start += section.Beats;
            }

            isSilent &= strikes.Count == 0;
            var end = part.Play(strikes, SecondOf, track);
            mix.Add(track.AsSpan(0, end), part.Pan, part.Echo);
            // The next part uses the same buffer, so what this one left must go. Only the samples
            // before end are mixed and cleared, so a part must not write beyond the end it
            // returns.
            Array.Clear(track, 0, end);
        }

        if (isSilent) throw _node.Error("It has no notes, so nobody hears it.");
        if (_room > 0) mix.AddRoom(_room);
        mix.Brighten(_finish.Bright);
        if (_loops) mix.Close(length);
        else mix.Trim(_leads ? length : int.MaxValue);
        // Comes last, since the room and the brightening change how loud the mix is.
        mix.Level(_finish.Loudness, _finish.Peak, _loops);
        return OggFile.Write(mix.Left, mix.Right, _loops);
    }

    /// <summary>With swing the second half of each beat comes late.</summary>
    private double SecondOf(double beat)
    {
        var whole = Math.Floor(beat);
        var share = beat - whole;
        // Where the middle of a beat lands: 0.5 without swing, 0.6 with a swing of 0.2. Beat 2.5
        // then sounds at 2.6 and beat 2.25 at 2.3, while whole beats stay in place.
        var half = 0.5 + (_swing / 2);
        share = share < 0.5 ? share * 2 * half : half + ((share - 0.5) * 2 * (1 - half));
        return (whole + share) * _beatSeconds;
    }
}
