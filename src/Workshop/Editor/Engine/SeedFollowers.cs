namespace orvel.game;

/// <summary>
/// The editor shows the first seed of a level. Whatever the others had in common with it when the level was opened follows it.
/// </summary>
public sealed class SeedFollowers(CustomJSONObject seedsAtOpening)
{
    private readonly CustomJSONObject _before = seedsAtOpening.Clone()!;

    /// <summary>Brings into the other seeds what was changed in the first.</summary>
    public void Follow(CustomJSONObject seeds)
    {
        for (var i = 1; i < seeds.count; i++) seeds[i] = Merge(_before[0], seeds[0], _before[i]);
    }

    private static CustomJSONObject? Merge(CustomJSONObject? before, CustomJSONObject? after, CustomJSONObject? own)
    {
        if (IsSame(own, before)) return after?.Clone();
        if (IsSame(before, after)) return own;
        if (before is not { isNull: false } || after is not { isNull: false } || own is not { isNull: false }) return own;
        if (before.dict != null && after.dict != null && own.dict != null) return MergeMembers(before, after, own);
        return Named(before) is { } old && Named(after) is { } changed && Named(own) is { } other
            ? new(MergeMembers(old, changed, other).dict!.Values.ToList())
            : own;
    }

    private static CustomJSONObject MergeMembers(CustomJSONObject before, CustomJSONObject after, CustomJSONObject own)
    {
        var merged = CustomJSONObject.CreateDict();
        foreach (var name in own.dict!.Keys.Union(after.dict!.Keys))
        {
            if (Merge(before.Get(name), after.Get(name), own.Get(name)) is { } member) merged.Add(name, member);
        }

        return merged;
    }

    /// <summary>A list whose entries each say what they are about: weights and rules of pieces, and generators.</summary>
    private static CustomJSONObject? Named(CustomJSONObject list)
    {
        var named = CustomJSONObject.CreateDict();
        foreach (var entry in list.list ?? [])
        {
            if ((entry?.dict?.GetValueOrDefault("element") ?? entry?.dict?.GetValueOrDefault("generatorID")) is { } name)
                named.Set(name.ToString(), entry);
        }

        return named.count == list.count ? named : null;
    }

    private static bool IsSame(CustomJSONObject? one, CustomJSONObject? other) =>
        CustomJSON.Serialize(one, true) == CustomJSON.Serialize(other, true);
}
