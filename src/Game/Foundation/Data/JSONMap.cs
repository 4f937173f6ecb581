using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Velkit.Utils;

/// <summary>
/// The members of a JSON object in the order they were added; one added after a removal takes the place that became free.
/// Documents hold tens of thousands of these with a handful of members each, so they are kept small.
/// </summary>
public sealed class JSONMap : IReadOnlyDictionary<string, CustomJSONObject?>
{
    private const int SearchedInOrder = 8;

    private KeyValuePair<string?, CustomJSONObject?>[] _members = new KeyValuePair<string?, CustomJSONObject?>[4];
    private int _used;
    private Stack<int>? _freePlaces;
    private Dictionary<string, int>? _places;

    public int Count => _used - (_freePlaces?.Count ?? 0);

    public IEnumerable<string> Keys => this.Select(member => member.Key);

    public IEnumerable<CustomJSONObject?> Values => this.Select(member => member.Value);

    public CustomJSONObject? this[string key]
    {
        get => TryGetValue(key, out var value) ? value : throw new KeyNotFoundException($"There is no member \"{key}\".");
        set
        {
            var place = Find(key);
            if (place < 0) place = NewPlace(key);
            _members[place] = new(key, value);
        }
    }

    public bool ContainsKey(string key) => Find(key) >= 0;

    public bool TryGetValue(string key, [MaybeNullWhen(false)] out CustomJSONObject? value)
    {
        var place = Find(key);
        value = place < 0 ? null : _members[place].Value;
        return place >= 0;
    }

    public bool Remove(string key)
    {
        var place = Find(key);
        if (place < 0) return false;
        _members[place] = default;
        _places?.Remove(key);
        (_freePlaces ??= []).Push(place);
        return true;
    }

    public IEnumerator<KeyValuePair<string, CustomJSONObject?>> GetEnumerator()
    {
        for (var i = 0; i < _used; i++)
        {
            if (_members[i].Key is { } key) yield return new(key, _members[i].Value);
        }
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private int Find(string key)
    {
        if (_places != null) return _places.TryGetValue(key, out var place) ? place : -1;
        for (var i = 0; i < _used; i++)
        {
            if (_members[i].Key == key) return i;
        }

        return -1;
    }

    private int NewPlace(string key)
    {
        if (_freePlaces is not { Count: > 0 } || !_freePlaces.TryPop(out var place))
        {
            if (_used == _members.Length) Array.Resize(ref _members, _used * 2);
            place = _used++;
            if (_used > SearchedInOrder && _places == null)
            {
                _places = [];
                for (var i = 0; i < place; i++) _places[_members[i].Key!] = i;
            }
        }

        _places?.Add(key, place);
        return place;
    }
}
