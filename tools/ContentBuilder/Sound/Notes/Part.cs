using ContentBuilder.Sound.Mixing;
using ContentBuilder.Sound.Synthesis;
using Stage;

namespace ContentBuilder.Sound.Notes;

/// <summary>A player with an instrument and a place in the room.</summary>
internal sealed class Part
{
    private const float Reference = -20, HighestPeak = -11;

    private readonly Func<Instrument> _instrument;

    /// <param name="name">Also that of its instrument, unless "play" names another.</param>
    /// <param name="settings">How it plays, where it is special.</param>
    /// <param name="line">Where to complain.</param>
    /// <param name="instruments">All that can be played.</param>
    /// <param name="step">Beats that a note takes when its length isn't told.</param>
    public Part(string name, DataNode? settings, DataNode line, Instruments instruments, double step)
    {
        settings?.Only("play", "gain", "pan", "echo", "from", "step", "shift", "loose");
        _instrument = instruments.Find(settings?["play"]?.Text ?? name, line);
        Gain = settings?["gain"]?.Number ?? 0;
        Pan = settings?["pan"]?.Number ?? 0;
        Echo = settings?["echo"]?.Number ?? -14;
        Step = settings?["step"]?.Double ?? step;
        Shift = (int)(settings?["shift"]?.Number ?? 0);
        Loose = settings?["loose"]?.Number ?? 1;
        Lowest = settings?["from"] is { } from ? Pitch.Read(from.Text) ?? throw from.Error($"\"{from.Text}\" is no note.") : 60;
    }

    /// <summary>In decibels.</summary>
    public float Gain { get; }

    /// <summary>From -1 on the left to 1 on the right.</summary>
    public float Pan { get; }

    /// <summary>How much of it the room hears, in decibels.</summary>
    public float Echo { get; }

    public double Step { get; }

    /// <summary>Semitones that named notes are moved by.</summary>
    public int Shift { get; }

    /// <summary>
    /// How far its notes stray, as those of a living player do: 1 is a few milliseconds and a decibel, 0 not at all.
    /// </summary>
    public float Loose { get; }

    /// <summary>The key from which tones of chords are counted, and that of single beats.</summary>
    public int Lowest { get; }

    /// <summary>Plays everything into an empty track and returns how much of it is filled.</summary>
    /// <param name="strikes">What to play.</param>
    /// <param name="secondOf">When a beat comes.</param>
    /// <param name="track">One channel.</param>
    public int Play(List<Strike> strikes, Func<double, double> secondOf, float[] track)
    {
        if (strikes.Count == 0) return 0;
        var player = _instrument();

        // All instruments are equally loud, so that gains tell the balance; but the shortest clicks must not stick out.
        var keys = strikes.Select(strike => strike.Key).Order().ToList();
        var usual = player.Play(new(keys[keys.Count / 2], 0.4f, 0));
        var level = Math.Min(
            Reference - Loudness.Loudest(usual, usual, Tone.Rate), HighestPeak - Tone.ToDecibels(usual.Max(MathF.Abs)));
        var chance = new Noise(strikes.Count + Lowest);
        var end = 0;
        var turns = new Dictionary<int, int>();
        foreach (var strike in strikes)
        {
            var start = secondOf(strike.Start);
            var seconds = MathF.Round((float)(secondOf(strike.Start + strike.Beats) - start), 2);

            // Few variants of each note keep the work small; its neighbours still differ.
            var turn = turns[strike.Key] = turns.GetValueOrDefault(strike.Key) + 1;
            var samples = player.Play(new(strike.Key, seconds, Loose > 0 ? turn % 2 : 0));
            var late = strike.Start > 0 ? Math.Max(0, 0.007 * Loose * (1 + chance.Next())) : 0;
            var gain = Tone.FromDecibels(level + Gain + strike.Loudness + (Loose * chance.Next()));
            var first = Tone.Samples(start + late);
            var count = Math.Min(samples.Length, track.Length - first);
            for (var i = 0; i < count; i++) track[first + i] += samples[i] * gain;
            end = Math.Max(end, first + count);
        }

        return end;
    }
}
