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

    private readonly string?[] _knownKeys = new string?[256];
    private readonly StringBuilder _buffer = new();
    private int _at;
    private int _depth;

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
        while (_at < text.Length && text[_at] is ' ' or '\t' or '\n' or '\r') _at++;
        if (_at >= text.Length) return GrammarError();

        switch (text[_at])
        {
            case ',':
                _at++;
                return Token.Comma;
            case '}':
                _at++;
                return Token.CurlyClose;
            case ']':
                _at++;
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

                    _at++;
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
        _at++;
        if (++_depth > CustomJSON.DeepestNesting) throw Invalid($"nested deeper than {CustomJSON.DeepestNesting} levels ");
    }

    private CustomJSONObject? Leave(object? container)
    {
        _depth--;
        return container == null ? null : new CustomJSONObject(container);
    }

    private void EatComments() => _at = IndexOfAny(LineBreak);

    private ReadOnlySpan<char> TakeWord()
    {
        var start = _at;
        _at = IndexOfAny(WordBreak);
        return text.AsSpan(start, _at - start);
    }

    // Keys repeat all over a document, so one text serves them all.
    private string ParseKey()
    {
        var start = Math.Min(_at + 1, text.Length);
        var rest = text.AsSpan(start);
        var length = rest.IndexOfAny(StringBreak);
        if (length < 0 || rest[length] == '\\') return ParseString();

        _at = start + length + 1;
        var key = rest[..length];
        if (length == 0) return "";
        ref var known = ref _knownKeys[(length + (key[0] * 31) + (key[length - 1] * 7) + (key[length / 2] * 3)) & 255];
        return known != null && key.SequenceEqual(known) ? known : known = key.ToString();
    }

    private string ParseString()
    {
        _at = Math.Min(_at + 1, text.Length);
        var stop = IndexOfAny(StringBreak);
        if (stop == text.Length || text[stop] == '"')
        {
            var plain = text[_at..stop];
            _at = Math.Min(stop + 1, text.Length);
            return plain;
        }

        _buffer.Clear();
        while (true)
        {
            _buffer.Append(text, _at, stop - _at);
            _at = Math.Min(stop + 1, text.Length);
            if (stop == text.Length || text[stop] == '"' || _at == text.Length) return _buffer.ToString();
            AppendEscaped(text[_at++]);
            stop = IndexOfAny(StringBreak);
        }
    }

    // An escape that nobody knows is dropped.
    private void AppendEscaped(char escape)
    {
        switch (escape)
        {
            case '"' or '\\' or '/':
                _buffer.Append(escape);
                break;
            case 'b' or 'f' or 'n' or 'r' or 't':
                _buffer.Append("\b\f\n\r\t"["bfnrt".IndexOf(escape)]);
                break;
            case 'u':
                var digits = text.AsSpan(_at, Math.Min(4, text.Length - _at));
                if (digits.Length < 4 || !ushort.TryParse(digits, NumberStyles.AllowHexSpecifier, null, out var code))
                    throw Invalid($"\\u{digits} is no character ");
                _buffer.Append((char)code);
                _at += 4;
                break;
        }
    }

    private CustomJSONObject ParseNumber()
    {
        var word = TakeWord();
        if (word.Contains('.'))
        {
            if (TryReadShort(word, out var simple)) return new CustomJSONObject(simple);
            const NumberStyles Style =
                NumberStyles.AllowLeadingSign | NumberStyles.AllowDecimalPoint | NumberStyles.AllowExponent;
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
        var length = text.AsSpan(_at).IndexOfAny(stops);
        return length < 0 ? text.Length : _at + length;
    }

    private Token GrammarError() => omitError ? Token.None : throw Invalid("");

    private FormatException Invalid(string what) => new($"Invalid JSON: {what}{GetParseErrorDetails()}");

    private string GetParseErrorDetails()
    {
        var line = 1;
        var lineBreak = 0;
        for (var i = 0; i < _at; i++)
        {
            if (text[i] != '\n' && (text[i] != '\r' || (i + 1 < text.Length && text[i + 1] == '\n'))) continue;
            line++;
            lineBreak = i;
        }

        var column = _at - lineBreak;
        var start = Math.Min(lineBreak + Math.Max(1, column - 10), text.Length);
        var end = Math.Min(IndexOfAny(LineBreak), Math.Min(_at + 10, text.Length));
        return $"({line}:{column}) {text.AsSpan(start, Math.Max(0, end - start))}";
    }
}
