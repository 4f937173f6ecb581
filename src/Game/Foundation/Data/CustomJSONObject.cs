using System.Collections;
using System.Globalization;

namespace Velkit.Utils;

/// <summary>
/// One value of a JSON document. Compared with null, it is equal when there is no value, a JSON null, or a value that wraps
/// nothing. Lists and maps are shared, never copied, except by <see cref="Clone"/>.
/// </summary>
public sealed class CustomJSONObject : IEquatable<CustomJSONObject>
{
    // Numbers of parsed documents stay unboxed until somebody asks for the object.
    private static readonly object UnboxedInteger = new();
    private static readonly object UnboxedDouble = new();

    private readonly long _bits;
    private object? _o;

    public CustomJSONObject(object? o) => _o = o;

    internal CustomJSONObject(long number)
    {
        _bits = number;
        _o = UnboxedInteger;
    }

    internal CustomJSONObject(double number)
    {
        _bits = BitConverter.DoubleToInt64Bits(number);
        _o = UnboxedDouble;
    }

    /// <summary>The wrapped value.</summary>
    public object? o
    {
        get
        {
            if (_o == UnboxedInteger) _o = _bits;
            else if (_o == UnboxedDouble) _o = BitConverter.Int64BitsToDouble(_bits);
            return _o;
        }
    }

    public bool isNull => _o == null;

    public bool isDict => _o is JSONMap or IDictionary;

    public bool isList => _o is IList;

    /// <summary>How many members or elements there are; -1 for anything that is neither map nor list.</summary>
    public int count => _o switch
    {
        JSONMap map => map.Count,
        IDictionary or IList => ((ICollection)_o).Count,
        _ => -1,
    };

    /// <summary>The members, or null where this is no map of JSON values.</summary>
    public JSONMap? dict => _o as JSONMap;

    /// <summary>The elements, or null where this is no list of JSON values.</summary>
    public List<CustomJSONObject?>? list => _o as List<CustomJSONObject?>;

    public string s => JSONText.Of(o) ?? ToString();

    public bool b => Convert.ToBoolean(o, CultureInfo.InvariantCulture);

    public long l => _o == UnboxedInteger ? _bits : Convert.ToInt64(o, CultureInfo.InvariantCulture);

    public int i => _o == UnboxedInteger && (int)_bits == _bits ? (int)_bits : Convert.ToInt32(o, CultureInfo.InvariantCulture);

    /// <summary>A 16-bit value.</summary>
    public int si => Convert.ToInt16(o, CultureInfo.InvariantCulture);

    public double d
    {
        get
        {
            if (_o == UnboxedDouble) return BitConverter.Int64BitsToDouble(_bits);
            if (_o == UnboxedInteger) return _bits;
            if (o is string text) return double.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);
            return Convert.ToDouble(o, CultureInfo.InvariantCulture);
        }
    }

    public float f
    {
        get
        {
            if (_o == UnboxedDouble) return (float)BitConverter.Int64BitsToDouble(_bits);
            if (_o == UnboxedInteger) return _bits;
            if (o is string text) return float.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);
            return Convert.ToSingle(o, CultureInfo.InvariantCulture);
        }
    }

    private JSONMap Members =>
        dict ?? throw new InvalidOperationException($"This JSON value is no map of JSON values but {Kind}. Test isDict first.");

    private List<CustomJSONObject?> Elements =>
        list ?? throw new InvalidOperationException($"This JSON value is no list of JSON values but {Kind}. Test isList first.");

    private string Kind => o is { } value ? value.GetType().Name : "nothing";

    public CustomJSONObject? this[string key]
    {
        get => Get(key);
        set => Set(key, value);
    }

    public CustomJSONObject? this[int index]
    {
        get => Get(index);
        set => Set(index, value);
    }

    public static bool operator ==(CustomJSONObject? a, CustomJSONObject? b)
    {
        if (ReferenceEquals(a, b)) return true;
        if (a is null) return b!.isNull;
        if (b is null) return a.isNull;
        return ReferenceEquals(a.o, b.o);
    }

    public static bool operator !=(CustomJSONObject? a, CustomJSONObject? b) => !(a == b);

    public static CustomJSONObject CreateDict() => new(new JSONMap());

    public static CustomJSONObject CreateList() => new(new List<CustomJSONObject?>());

    public CustomJSONObject? Get(string key) => Members.GetValueOrDefault(key);

    public bool TryGet(string key, [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out CustomJSONObject? json)
    {
        json = Get(key);
        return json is { isNull: false };
    }

    public string GetString(string key, string def) => TryGet(key, out var json) ? json.s : def;

    public float GetFloat(string key, float def) => TryGet(key, out var json) ? json.f : def;

    public double GetDouble(string key, double def) => TryGet(key, out var json) ? json.d : def;

    public int GetInt(string key, int def) => TryGet(key, out var json) ? json.i : def;

    public long GetLong(string key, long def) => TryGet(key, out var json) ? json.l : def;

    public bool GetBool(string key, bool def) => TryGet(key, out var json) ? json.b : def;

    public void Add(string key, object? value) => Set(key, value);

    public void Set(string key, object? value) => Members[key] = Wrap(value);

    public void Remove(string key) => Members.Remove(key);

    /// <summary>Moves a member to a new key; it keeps its place. A member that holds nothing keeps its old name.</summary>
    public void ChangeKeyName(string beforeName, string newName)
    {
        if (!TryGet(beforeName, out var member)) return;
        Members.Remove(beforeName);
        Members[newName] = member;
    }

    public CustomJSONObject? Get(int index)
    {
        var elements = Elements;
        return index >= 0 && index < elements.Count ? elements[index] : null;
    }

    /// <summary>Replaces the element, after filling the list with nothing up to it. Does nothing below zero.</summary>
    public void Set(int index, object? item)
    {
        if (index < 0) return;
        var elements = Elements;
        while (elements.Count <= index) elements.Add(null);
        elements[index] = Wrap(item);
    }

    public void Add(object? item) => Elements.Add(Wrap(item));

    public void RemoveAt(int index)
    {
        var elements = Elements;
        if (index >= 0 && index < elements.Count) elements.RemoveAt(index);
    }

    /// <summary>The JSON text of a map or list, the plain text of anything else.</summary>
    public override string ToString() => JSONText.Of(o) ?? CustomJSON.Serialize(o, true);

    /// <summary>A deep copy through text: it holds only what a parsed document can hold.</summary>
    public CustomJSONObject? Clone() =>
        isDict || isList ? CustomJSON.Deserialize(CustomJSON.Serialize(o, true), true) : new CustomJSONObject(o);

    /// <summary>Equal by value; maps and lists only by identity.</summary>
    public bool Equals(CustomJSONObject? jsonObj) => Equals(o, jsonObj is null ? null : jsonObj.o);

    public override bool Equals(object? obj) => obj is null ? isNull : obj is CustomJSONObject other && Equals(other);

    public override int GetHashCode() => o?.GetHashCode() ?? 0;

    private static CustomJSONObject? Wrap(object? value) =>
        value as CustomJSONObject ?? (value == null ? null : new CustomJSONObject(value));
}
