using System.Globalization;

namespace orvel.game;

/// <summary>Goes over a record once to write it, and once to read it, so that each field is named in one place only.</summary>
public readonly struct SavedFields(CustomJSONObject record, bool isWriting)
{
    public CustomJSONObject Record => record;

    public bool IsWriting => isWriting;

    /// <summary>Writes the value and hands it back, or gives the one that was saved; 0 where there is none.</summary>
    public int Keep(string key, int value)
    {
        if (isWriting) record.Set(key, value);
        return record.GetInt(key, 0);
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

    /// <summary>Seconds that the document holds as text.</summary>
    public double KeepOrLeaveText(string key, double seconds)
    {
        if (isWriting) record.Set(key, seconds.ToString("R", CultureInfo.InvariantCulture));
        return record.GetDouble(key, seconds);
    }

    /// <summary>A part with a class of its own, on this machine.</summary>
    public void Keep(string key, IUserRecord part)
    {
        if (isWriting) record.Set(key, part.SerializeToJson(UserDataSerializeType.Local));
        else part.DeserializeFromJson(record.Get(key), UserDataDeserializeType.Local);
    }
}
