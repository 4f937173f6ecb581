using System.Buffers;
using System.Collections;
using System.Globalization;
using System.Text;

namespace Velkit.Utils;

/// <summary>One writing of one tree of values.</summary>
internal sealed class JSONSerializer(bool toUnicodeString)
{
    private static readonly SearchValues<char> Special = SearchValues.Create("\"\\\b\t\n\f\r");
    private static readonly SearchValues<char> Printable = SearchValues.Create(
        string.Concat(Enumerable.Range(32, 95).Select(code => (char)code).Where(sign => sign is not ('"' or '\\'))));

    private readonly StringBuilder _builder = new();
    private int _depth;

    public string Serialize(object? value)
    {
        SerializeValue(value);
        return _builder.ToString();
    }

    private void SerializeValue(object? value)
    {
        if (value is CustomJSONObject json) value = json.o;
        switch (value)
        {
            case null:
                _builder.Append("null");
                break;
            case string text:
                SerializeString(text);
                break;
            case bool flag:
                _builder.Append(flag ? "true" : "false");
                break;
            case long or int or uint or ulong or short or ushort or byte or sbyte or decimal:
                _builder.Append(CultureInfo.InvariantCulture, $"{value}");
                break;
            case double number:
                SerializeFloating(number, "G15");
                break;
            case float number:
                SerializeFloating(number, "G7");
                break;
            case JSONMap members:
                SerializeObject(members);
                break;
            case List<CustomJSONObject?> elements:
                SerializeArray(elements);
                break;
            case IDictionary map:
                SerializeObject(Entries(map));
                break;
            case IList list:
                SerializeArray(list.Cast<object?>());
                break;
            default:
                SerializeString(JSONText.Of(value) ?? "");
                break;
        }
    }

    private static IEnumerable<KeyValuePair<string, object?>> Entries(IDictionary map)
    {
        foreach (DictionaryEntry entry in map) yield return KeyValuePair.Create(JSONText.Of(entry.Key) ?? "", entry.Value);
    }

    // The reader takes a number without a decimal point for a whole one and knows no words like NaN.
    private void SerializeFloating(double number, string format)
    {
        Span<char> digits = stackalloc char[32];
        if (!double.IsFinite(number) || !number.TryFormat(digits, out var length, format, CultureInfo.InvariantCulture))
        {
            _builder.Append("null");
            return;
        }

        var text = digits[..length];
        var exponent = text.IndexOf('E');
        if (exponent < 0 || text.Contains('.')) _builder.Append(text);
        else _builder.Append(text[..exponent]).Append(".0").Append(text[exponent..]);
    }

    private void SerializeObject<T>(IEnumerable<KeyValuePair<string, T>> members)
    {
        Enter('{');
        var isFirst = true;
        foreach (var (key, value) in members)
        {
            if (!isFirst) _builder.Append(',');
            isFirst = false;
            SerializeString(key);
            _builder.Append(':');
            SerializeValue(value);
        }

        Leave('}');
    }

    private void SerializeArray<T>(IEnumerable<T> elements)
    {
        Enter('[');
        var isFirst = true;
        foreach (var value in elements)
        {
            if (!isFirst) _builder.Append(',');
            isFirst = false;
            SerializeValue(value);
        }

        Leave(']');
    }

    private void Enter(char bracket)
    {
        _builder.Append(bracket);
        if (++_depth > CustomJSON.DeepestNesting)
            throw new InvalidOperationException(
                $"JSON can't be written: nested deeper than {CustomJSON.DeepestNesting} levels, or round in circles.");
    }

    private void Leave(char bracket)
    {
        _builder.Append(bracket);
        _depth--;
    }

    private void SerializeString(ReadOnlySpan<char> text)
    {
        _builder.Append('"');
        while (true)
        {
            var length = toUnicodeString ? text.IndexOfAnyExcept(Printable) : text.IndexOfAny(Special);
            if (length < 0) break;
            _builder.Append(text[..length]);
            SerializeSpecial(text[length]);
            text = text[(length + 1)..];
        }

        _builder.Append(text).Append('"');
    }

    private void SerializeSpecial(char sign) => _ = sign switch
    {
        '"' => _builder.Append("\\\""),
        '\\' => _builder.Append("\\\\"),
        '\b' => _builder.Append("\\b"),
        '\t' => _builder.Append("\\t"),
        '\n' => _builder.Append("\\n"),
        '\f' => _builder.Append("\\f"),
        '\r' => _builder.Append("\\r"),
        _ => _builder.Append(CultureInfo.InvariantCulture, $"\\u{(int)sign:x4}"),
    };
}
