namespace ContentBuilder.Sound.Notes;

/// <summary>Names of notes: a letter, then # or b, then the octave. "a4" is the a of 440 Hz, "c4" the middle c.</summary>
internal static class Pitch
{
    private static readonly int[] Steps = [9, 11, 0, 2, 4, 5, 7];

    /// <summary>Reads "f#" at the start of a text and moves behind it. From 0 for c to 11 for b.</summary>
    public static int? ReadClass(ref ReadOnlySpan<char> text)
    {
        if (text.Length == 0 || char.ToLowerInvariant(text[0]) is not (>= 'a' and <= 'g')) return null;
        var step = Steps[char.ToLowerInvariant(text[0]) - 'a'];
        text = text[1..];
        if (text.StartsWith("#")) step++;
        else if (text.StartsWith("b")) step--;
        else return step;
        text = text[1..];
        return (step + 12) % 12;
    }

    /// <summary>Reads a name such as "f#3"; null where it is none.</summary>
    public static int? Read(ReadOnlySpan<char> text)
    {
        var flat = text.Length > 1 && text[1] == 'b' && char.ToLowerInvariant(text[0]) == 'c';
        var sharp = text.Length > 1 && text[1] == '#' && char.ToLowerInvariant(text[0]) == 'b';
        if (ReadClass(ref text) is not { } step || text.Length != 1 || !char.IsAsciiDigit(text[0])) return null;
        var octave = text[0] - '0' + 1;
        if (sharp) octave++;
        if (flat) octave--;
        return step + (12 * octave);
    }
}
