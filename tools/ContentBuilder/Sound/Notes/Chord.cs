namespace ContentBuilder.Sound.Notes;

/// <summary>
/// A harmony such as "Am7" or "C/E". Its tones are counted upwards from a lowest key, so that neighbours lie close.
/// </summary>
internal sealed class Chord
{
    private static readonly Dictionary<string, int[]> Kinds = new()
    {
        [""] = [0, 4, 7],
        ["m"] = [0, 3, 7],
        ["5"] = [0, 7],
        ["6"] = [0, 4, 7, 9],
        ["m6"] = [0, 3, 7, 9],
        ["7"] = [0, 4, 7, 10],
        ["m7"] = [0, 3, 7, 10],
        ["maj7"] = [0, 4, 7, 11],
        ["add9"] = [0, 2, 4, 7],
        ["sus2"] = [0, 2, 7],
        ["sus4"] = [0, 5, 7],
        ["7sus4"] = [0, 5, 7, 10],
        ["dim"] = [0, 3, 6],
        ["dim7"] = [0, 3, 6, 9],
        ["m7b5"] = [0, 3, 6, 10],
        ["aug"] = [0, 4, 8],
    };

    private readonly HashSet<int> _tones;
    private readonly int _bass;

    private Chord(HashSet<int> tones, int bass)
    {
        _tones = tones;
        _bass = bass;
    }

    public static Chord? Read(ReadOnlySpan<char> text)
    {
        if (Pitch.ReadClass(ref text) is not { } root) return null;
        var bass = root;
        if (text.IndexOf('/') is >= 0 and var slash)
        {
            var below = text[(slash + 1)..];
            if (Pitch.ReadClass(ref below) is not { } step || below.Length > 0) return null;
            bass = step;
            text = text[..slash];
        }

        return Kinds.TryGetValue(text.ToString(), out var kind) ? new([.. kind.Select(tone => (root + tone) % 12)], bass) : null;
    }

    /// <param name="number">0 is the bass note, 1 the lowest tone that is not below the given key, 2 the next, and so on.</param>
    /// <param name="lowest">The key from which to count.</param>
    public int Tone(int number, int lowest)
    {
        var key = lowest;
        if (number == 0)
        {
            while (key % 12 != _bass) key++;
            return key;
        }

        while (true)
        {
            if (_tones.Contains(key % 12) && --number == 0) return key;
            key++;
        }
    }
}
