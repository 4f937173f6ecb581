namespace Stage;

/// <summary>What the layout must know about characters: their direction and where lines may break.</summary>
public static class Scripts
{
    private const string NeverFirst = ")]}>!?,.:;%’”»›…、。，．：；？！）］｝〉》」』】〕ーぁぃぅぇぉっゃゅょァィゥェォッャュョ々～的了吗嗎呢吧们們";
    private const string NeverLast = "([{<‘“«‹（［｛〈《「『【〔";
    private const string Particles = "はがにでとものへ";
    private const string InsideNumbers = ".,:/-‐–'’";
    private const string BeforeNumbers = "+-−×#";
    private const string Mirrored = "()[]{}<>«»‹›";

    public static bool IsRightToLeft(char sign) =>
        sign is >= '\u0590' and <= '\u08FF' and not (>= '\u0660' and <= '\u0669') and not (>= '\u06F0' and <= '\u06F9')
        || sign is (>= '\uFB1D' and <= '\uFDFF') or (>= '\uFE70' and <= '\uFEFC');

    /// <summary>True for signs as wide as they are high, between which lines may break anywhere.</summary>
    internal static bool IsWide(char sign) =>
        sign is (>= '\u1100' and <= '\u11FF') or (>= '\u2E80' and <= '\uD7A3')
            or (>= '\uF900' and <= '\uFAFF') or (>= '\uFF00' and <= '\uFF60');

    /// <summary>Korean is wide but written in words.</summary>
    internal static bool BreaksAnywhere(char sign) => IsWide(sign) && !IsKorean(sign);

    internal static bool IsJapanese(string text) => text.AsSpan().ContainsAnyInRange('\u3041', '\u309F');

    /// <summary>Whether a line may end before this sign, which is no blank and follows none.</summary>
    internal static bool MayBreakBefore(string text, int index, bool isJapanese)
    {
        var before = text[index - 1];
        var after = text[index];
        if (NeverFirst.Contains(after) || NeverLast.Contains(before)) return false;
        if (isJapanese && (BreaksAnywhere(before) || BreaksAnywhere(after))) return EndsPhrase(text, index);

        // "2-5" and "3/8" stay one word. From right to left their halves would change places.
        return BreaksAnywhere(before)
            || BreaksAnywhere(after)
            || (before is '-' or '‐' or '–' or '—' or '/' && !char.IsAsciiDigit(after));
    }

    /// <summary>
    /// Where a number begins that ends here, or the end itself where none does. "1.5", "3/8", "50%" and, at the front of a word,
    /// "-2" are whole numbers; the full stop behind one is not part of it.
    /// </summary>
    internal static int StartOfNumber(string text, int first, int end)
    {
        var digit = end - 1;
        while (digit > first && text[digit] is '%' or '°') digit--;
        if (!char.IsDigit(text[digit])) return end;
        while (digit > first)
        {
            var isJoined = digit - 1 > first && InsideNumbers.Contains(text[digit - 1]) && char.IsDigit(text[digit - 2]);
            if (!isJoined && !char.IsDigit(text[digit - 1])) break;
            digit--;
        }

        return digit - 1 == first && BeforeNumbers.Contains(text[first]) ? first : digit;
    }

    /// <summary>
    /// Japanese words end in hiragana, and the next mostly begins with another sign. Between hiragana only a particle tells.
    /// </summary>
    private static bool EndsPhrase(string text, int index)
    {
        var before = text[index - 1];
        var after = text[index];
        if (!char.IsLetterOrDigit(before)) return true;
        if (!IsHiragana(after)) return IsHiragana(before) && before is not ('お' or 'ご');
        if (before == 'を' || index < 2) return before == 'を';
        return Particles.Contains(before)
            && !Particles.Contains(after)
            && (!IsHiragana(text[index - 2]) || (before == 'は' && "にでとの".Contains(text[index - 2])));
    }

    private static bool IsHiragana(char sign) => sign is >= '\u3041' and <= '\u309F';

    private static bool IsKorean(char sign) =>
        sign is (>= '\u1100' and <= '\u11FF') or (>= '\u3130' and <= '\u318F') or (>= '\uAC00' and <= '\uD7A3');

    internal static char Mirror(char sign)
    {
        var index = Mirrored.IndexOf(sign);
        return index < 0 ? sign : Mirrored[index ^ 1];
    }
}
