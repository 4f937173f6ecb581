using System.Buffers;
using System.Globalization;
using System.Text;

namespace Velkit.Utils;

/// <summary>One reading of one text, front to back.</summary>
internal sealed class JSONParser(string text, bool omitError)
{
    private static readonly SearchValues<char> WordBreak = SearchValues.Create(" \t\n\r{}[],:\"");
    private static readonly SearchValues<char> StringBreak = SearchValues.Create("\"\\");
    private static readonly SearchValues<char> LineBreak = SearchValues.Create("\n\r");

    private readonly string?[] knownKeys = new string?[256];
    private readonly StringBuilder buffer = new();
    private int at;
    private int depth;

    private enum Token
    {
        None,
        Comments,
        CurlyOpen,
        CurlyClose,
        SquaredOpen,
        SquaredClose,
        Colon,
        Comma,
        String,
        Number,
        True,
        False,
        Null,
    }

    public CustomJSONObject? Parse() => ParseByToken(NextToken());

    // Only commas, closing brackets and words are taken; everything else stays for the step that reads it.
    private Token NextToken()
    {
        while (at < text.Length && text[at] is ' ' or '\t' or '\n' or '\r') at++;
        if (at >= text.Length) return GrammarError();

        switch (text[at])
        {
            case ',':
                at++;
                return Token.Comma;
            case '}':
                at++;
                return Token.CurlyClose;
            case ']':
                at++;
                return Token.SquaredClose;
            case '{':
                return Token.CurlyOpen;
            case '[':
                return Token.SquaredOpen;
            case '"':
                return Token.String;
            case ':':
                return Token.Colon;
            case '-' or '.' or (>= '0' and <= '9'):
                return Token.Number;
            case '/' or '#':
                return Token.Comments;
            default:
                return TakeWord() switch
                {
                    "true" => Token.True,
                    "false" => Token.False,
                    "null" => Token.Null,
                    _ => GrammarError(),
                };
        }
    }

    private CustomJSONObject? ParseByToken(Token token)
    {
        while (token == Token.Comments)
        {
            EatComments();
            token = NextToken();
        }

        return token switch
        {
            Token.CurlyOpen => ParseObject(),
            Token.SquaredOpen => ParseArray(),
            Token.String => new CustomJSONObject(ParseString()),
            Token.Number => ParseNumber(),
            Token.True => new CustomJSONObject(true),
            Token.False => new CustomJSONObject(false),
            _ => null,
        };
    }

    private CustomJSONObject? ParseObject()
    {
        Enter();
        var members = new JSONMap();
        while (true)
        {
            switch (NextToken())
            {
                case Token.None:
                    return Leave(null);
                case Token.Comments:
                    EatComments();
                    break;
                case Token.Comma:
                    break;
                case Token.CurlyClose:
                    return Leave(members);
                default:
                    var key = ParseKey();
                    if (NextToken() != Token.Colon)
                    {
                        GrammarError();
                        return Leave(null);
                    }

                    at++;
                    members[key] = ParseByToken(NextToken());
                    break;
            }
        }
    }

    private CustomJSONObject? ParseArray()
    {
        Enter();
        var elements = new List<CustomJSONObject?>();
        while (true)
        {
            var token = NextToken();
            switch (token)
            {
                case Token.None:
                    return Leave(null);
                case Token.Comments:
                    EatComments();
                    break;
                case Token.Comma:
                    break;
                case Token.SquaredClose:
                    return Leave(elements);
                case Token.Colon:
                    GrammarError();
                    return Leave(null);
                default:
                    elements.Add(ParseByToken(token));
                    break;
            }
        }
    }

    private void Enter()
    {
        at++;
        if (++depth > CustomJSON.DeepestNesting) throw Invalid($"nested deeper than {CustomJSON.DeepestNesting} levels ");
    }

    private CustomJSONObject? Leave(object? container)
    {
        depth--;
        return container == null ? null : new CustomJSONObject(container);
    }

    private void EatComments() => at = IndexOfAny(LineBreak);

    private ReadOnlySpan<char> TakeWord()
    {
        var start = at;
        at = IndexOfAny(WordBreak);
        return text.AsSpan(start, at - start);
    }

    // Keys repeat all over a document, so one text serves them all.
    private string ParseKey()
    {
        var start = Math.Min(at + 1, text.Length);
        var rest = text.AsSpan(start);
        var length = rest.IndexOfAny(StringBreak);
        if (length < 0 || rest[length] == '\\') return ParseString();

        at = start + length + 1;
        var key = rest[..length];
        if (length == 0) return "";
        ref var known = ref knownKeys[(length + (key[0] * 31) + (key[length - 1] * 7) + (key[length / 2] * 3)) & 255];
        return known != null && key.SequenceEqual(known) ? known : known = key.ToString();
    }

    private string ParseString()
    {
        at = Math.Min(at + 1, text.Length);
        var stop = IndexOfAny(StringBreak);
        if (stop == text.Length || text[stop] == '"')
        {
            var plain = text[at..stop];
            at = Math.Min(stop + 1, text.Length);
            return plain;
        }

        buffer.Clear();
        while (true)
        {
            buffer.Append(text, at, stop - at);
            at = Math.Min(stop + 1, text.Length);
            if (stop == text.Length || text[stop] == '"' || at == text.Length) return buffer.ToString();
            AppendEscaped(text[at++]);
            stop = IndexOfAny(StringBreak);
        }
    }

    // An escape that nobody knows is dropped.
    private void AppendEscaped(char escape)
    {
        switch (escape)
        {
            case '"' or '\\' or '/':
                buffer.Append(escape);
                break;
            case 'b':
                buffer.Append('\b');
                break;
            case 'f':
                buffer.Append('\f');
                break;
            case 'n':
                buffer.Append('\n');
                break;
            case 'r':
                buffer.Append('\r');
                break;
            case 't':
                buffer.Append('\t');
                break;
            case 'u':
                var digits = text.AsSpan(at, Math.Min(4, text.Length - at));
                if (digits.Length < 4 || !ushort.TryParse(digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var code))
                    throw Invalid($"\\u{digits} is no character ");
                buffer.Append((char)code);
                at += 4;
                break;
        }
    }

    private CustomJSONObject ParseNumber()
    {
        var word = TakeWord();
        if (word.Contains('.'))
        {
            if (TryReadShort(word, out var simple)) return new CustomJSONObject(simple);
            const NumberStyles Style = NumberStyles.AllowLeadingSign | NumberStyles.AllowDecimalPoint | NumberStyles.AllowExponent;
            if (double.TryParse(word, Style, CultureInfo.InvariantCulture, out var number)) return new CustomJSONObject(number);
        }
        else if (long.TryParse(word, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number))
        {
            return new CustomJSONObject(number);
        }

        throw Invalid($"\"{word}\" is no number ");
    }

    // Up to 15 digits without exponent are exact as one division, which is far quicker than the general way.
    private static bool TryReadShort(ReadOnlySpan<char> word, out double number)
    {
        number = 0;
        var isNegative = word[0] == '-';
        var digits = isNegative ? word[1..] : word;
        if (digits.Length is < 2 or > 16) return false;

        long value = 0;
        var divisor = 0L;
        foreach (var sign in digits)
        {
            if (sign == '.' && divisor == 0)
            {
                divisor = 1;
                continue;
            }

            if (!char.IsAsciiDigit(sign)) return false;
            value = (value * 10) + (sign - '0');
            divisor *= 10;
        }

        number = value / (double)divisor;
        if (isNegative) number = -number;
        return true;
    }

    private int IndexOfAny(SearchValues<char> stops)
    {
        var length = text.AsSpan(at).IndexOfAny(stops);
        return length < 0 ? text.Length : at + length;
    }

    private Token GrammarError() => omitError ? Token.None : throw Invalid("");

    private FormatException Invalid(string what) => new($"Invalid JSON: {what}{Position()}");

    private string Position()
    {
        int line = 1, lineBreak = 0;
        for (var i = 0; i < at; i++)
        {
            if (text[i] != '\n' && (text[i] != '\r' || (i + 1 < text.Length && text[i + 1] == '\n'))) continue;
            line++;
            lineBreak = i;
        }

        var column = at - lineBreak;
        var start = Math.Min(lineBreak + Math.Max(1, column - 10), text.Length);
        var end = Math.Min(IndexOfAny(LineBreak), Math.Min(at + 10, text.Length));
        return $"({line}:{column}) {text.AsSpan(start, Math.Max(0, end - start))}";
    }
}
