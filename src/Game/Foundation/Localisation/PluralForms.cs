using System.Globalization;

namespace orvel.game;

/// <summary>
/// Lets a text say "{0:# day|# days}": the number chooses the form, and stands where the # is. Each language lists its own forms.
/// </summary>
public sealed class PluralForms(string language) : IFormatProvider, ICustomFormatter
{
    /// <summary>How many forms the language has.</summary>
    public int Count => Enumerable.Range(0, 101).Max(FormOf) + 1;

    public object? GetFormat(Type? formatType) => formatType == typeof(ICustomFormatter) ? this : null;

    public string Format(string? format, object? arg, IFormatProvider? formatProvider)
    {
        var text = arg is int amount ? StringUtil.FormatNum(amount) : Convert.ToString(arg, CultureInfo.InvariantCulture) ?? "";
        if (string.IsNullOrEmpty(format)) return text;
        var forms = format.Split('|');

        // The number may stand in tags that colour it.
        var number =
            arg as int? ?? text.Split('<', '>')
                .Select(static part => int.TryParse(part, CultureInfo.InvariantCulture, out var found) ? found : -1).Max();
        var form = number >= 0 ? FormOf(number) : forms.Length;
        return forms[Math.Min(form, forms.Length - 1)].Replace("#", text);
    }

    /// <summary>
    /// Arabic: none, one, two, few, many, hundreds. Russian: one, few, many. The others that have several: one, many.
    /// </summary>
    private int FormOf(int number) => language switch
    {
        "ar" when number <= 2 => number,
        "ar" when number % 100 >= 11 => 4,
        "ar" when number % 100 >= 3 => 3,
        "ar" => 5,
        "ru" when number % 100 is >= 11 and <= 14 => 2,
        "ru" when number % 10 == 1 => 0,
        "ru" when number % 10 is >= 2 and <= 4 => 1,
        "ru" => 2,
        "cn" or "ja" or "ko" or "tr" or "zh" => 0,
        "fr" or "pt" => number < 2 ? 0 : 1,
        _ => number == 1 ? 0 : 1,
    };
}
