using System.Globalization;

namespace orvel.game;

/// <summary>Goes over a record once to write it, and once to read it, so that each field is named in one place only.</summary>
/// <param name="record">What is written or read.</param>
/// <param name="isWriting">Otherwise it is read.</param>
/// <param name="isLocal">The record stays on this machine. A server gets less, and changes less.</param>
public readonly struct SavedFields(CustomJSONObject record, bool isWriting, bool isLocal = true)
{
    public CustomJSONObject Record => record;

    public bool IsWriting => isWriting;

    public bool IsLocal => isLocal;

    /// <summary>A record with all that the lines of its class write.</summary>
    public static CustomJSONObject Write(Action<SavedFields> keepFields, bool isLocal = true)
    {
        var record = CustomJSONObject.CreateDict();
        keepFields(new(record, true, isLocal));
        return record;
    }

    /// <summary>Writes the value and hands it back, or gives what was saved, 0 where nothing else is named.</summary>
    public int Keep(string key, int value, int missing = 0)
    {
        if (isWriting) record.Set(key, value);
        return record.GetInt(key, missing);
    }

    public long Keep(string key, long value)
    {
        if (isWriting) record.Set(key, value);
        return record.GetLong(key, 0);
    }

    public float Keep(string key, float value)
    {
        if (isWriting) record.Set(key, value);
        return record.GetFloat(key, 0);
    }

    public double Keep(string key, double value)
    {
        if (isWriting) record.Set(key, value);
        return record.GetDouble(key, 0);
    }

    public bool Keep(string key, bool value)
    {
        if (isWriting) record.Set(key, value);
        return record.GetBool(key, false);
    }

    public string Keep(string key, string value)
    {
        if (isWriting) record.Set(key, value);
        return record.GetString(key, "");
    }

    /// <summary>The same, but what was not saved stays as it is.</summary>
    public int KeepOrLeave(string key, int value)
    {
        if (isWriting) record.Set(key, value);
        return record.GetInt(key, value);
    }

    public long KeepOrLeave(string key, long value)
    {
        if (isWriting) record.Set(key, value);
        return record.GetLong(key, value);
    }

    public bool KeepOrLeave(string key, bool value)
    {
        if (isWriting) record.Set(key, value);
        return record.GetBool(key, value);
    }

    public string KeepOrLeave(string key, string value)
    {
        if (isWriting) record.Set(key, value);
        return record.GetString(key, value);
    }

    /// <summary>The same for what the document holds as text.</summary>
    public int KeepOrLeaveText(string key, int value)
    {
        if (isWriting) record.Set(key, value.ToString(CultureInfo.InvariantCulture));
        return record.GetInt(key, value);
    }

    public long KeepOrLeaveText(string key, long value)
    {
        if (isWriting) record.Set(key, value.ToString(CultureInfo.InvariantCulture));
        return record.GetLong(key, value);
    }

    public double KeepOrLeaveText(string key, double value)
    {
        if (isWriting) record.Set(key, value.ToString("R", CultureInfo.InvariantCulture));
        return record.GetDouble(key, value);
    }

    public bool KeepOrLeaveText(string key, bool value)
    {
        if (isWriting) record.Set(key, value.ToString());
        return record.GetBool(key, value);
    }

    /// <summary>
    /// For a value whose setter judges it or tells others, which must not happen while writing: <paramref name="take"/> gets what
    /// was saved, if anything was.
    /// </summary>
    public void Keep(string key, int value, Action<int> take)
    {
        if (isWriting) record.Set(key, value);
        else if (record.TryGet(key, out var saved)) take(saved.i);
    }

    public void Keep(string key, long value, Action<long> take)
    {
        if (isWriting) record.Set(key, value);
        else if (record.TryGet(key, out var saved)) take(saved.l);
    }

    public void Keep(string key, string value, Action<string> take)
    {
        if (isWriting) record.Set(key, value);
        else if (record.TryGet(key, out var saved)) take(saved.s);
    }

    public IReadOnlyList<string> Keep(string key, IReadOnlyList<string> texts)
    {
        if (isWriting) record.Set(key, JsonSets.Write(texts));
        return isWriting ? texts : [.. JsonSets.Texts(record.Get(key))];
    }

    /// <summary>A set or list, which is filled anew.</summary>
    public void Keep(string key, ICollection<int> numbers)
    {
        if (isWriting)
        {
            record.Set(key, JsonSets.Write(numbers));
            return;
        }

        numbers.Clear();
        foreach (var number in JsonSets.Numbers(record.Get(key))) numbers.Add(number);
    }

    /// <summary>A part with a class of its own, on this machine.</summary>
    public void Keep(string key, IUserRecord part)
    {
        if (isWriting) record.Set(key, part.SerializeToJson(UserDataSerializeType.Local));
        else part.DeserializeFromJson(record.Get(key), UserDataDeserializeType.Local);
    }
}
