namespace orvel.game;

/// <summary>Small values of one owner type, kept together as one preference under the type's name.</summary>
public static class PlayerPrefsUtils<TOwner>
{
    private static string Name => typeof(TOwner).FullName!;

    /// <summary>The stored value; the default where there is none or one of another type.</summary>
    public static TValue Get<TValue>(string key, TValue def)
    {
        if (Read()?.dict is not { } values || !values.TryGetValue(key, out var value)) return def;
        if (value is null or { isNull: true }) return default!;
        try
        {
            return (TValue)Convert.ChangeType(value.o!, typeof(TValue), System.Globalization.CultureInfo.InvariantCulture);
        }
        catch (Exception error) when (error is InvalidCastException or FormatException or OverflowException)
        {
            return def;
        }
    }

    public static void Set<TValue>(string key, TValue data)
    {
        var values = Read() ?? CustomJSONObject.CreateDict();
        values.Set(key, data);
        Preferences.Current.SetString(Name, CustomJSON.Serialize(values, true));
        Preferences.Current.Save();
    }

    public static void Clear(bool save)
    {
        Preferences.Current.DeleteKey(Name);
        if (save) Preferences.Current.Save();
    }

    private static CustomJSONObject? Read() =>
        StringUtil.DeserializeFromStringToQKJson(Preferences.Current.GetString(Name)) is { isDict: true } values ? values : null;
}
