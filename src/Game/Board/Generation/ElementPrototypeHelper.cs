namespace orvel.game;

/// <summary>All kinds of pieces that the generators of one level know, each of them once.</summary>
public sealed class ElementPrototypeHelper
{
    private const int NoteKinds = (int)MusicNoteType.GClef;

    /// <summary>Those that cannot be made, each with what can be made in its place.</summary>
    private readonly Dictionary<ElementPrototype, List<ElementPrototype>> _nonSpawnableTypes = [];

    public List<ElementPrototype> SharedPrototypes { get; } = [];

    public ElementPrototype GetSharedPrototype(ElementConfig config) =>
        GetSharedPrototype(config.type, config.color, config.subType, config.hp);

    public ElementPrototype GetSharedPrototype(ElementType type, ElementColor color, int subType, int hp)
    {
        // Records may give the kind of a music note as its colour.
        if (type == ElementType.MusicNote && subType == 0)
        {
            subType = (int)color;
            color = ElementColor.None;
        }

        var known = SharedPrototypes.Find(known => known.DeepMatches(type, color, subType, hp));
        if (known != null) return known;

        var made = ElementPrototype.Create(type, color, subType, hp);
        SharedPrototypes.Add(made);
        if (made.IsNotSpawnable) RegisterNonspawnableEP(made);
        else if (type == ElementType.MusicNote) GetSharedPrototype(type, ElementColor.None, 0, 1);
        return made;
    }

    public void RegisterNonspawnableEP(ElementPrototype generic) => _nonSpawnableTypes.TryAdd(generic, []);

    /// <summary>The variants of one that cannot be made; none for any other.</summary>
    public List<ElementPrototype>? GetSpawnablePrototypes(ElementPrototype generic) =>
        _nonSpawnableTypes.GetValueOrDefault(generic);

    /// <summary>Gives every one that cannot be made its variants, in the colours of the level.</summary>
    public void InitAllSpecialTypes(IReadOnlyList<ElementColor> sharedColors)
    {
        foreach (var (generic, variants) in _nonSpawnableTypes.ToList())
        {
            variants.AddRange(generic.type == ElementType.MusicNote
                ? Enumerable.Range(1, NoteKinds).Select(kind => GetSharedPrototype(generic.type, generic.color, kind, generic.hp))
                : sharedColors.Select(color => GetSharedPrototype(generic.type, color, generic.subType, generic.hp)));
            if (variants.Count == 0) GameDebug.LogError("None valid ep found");
            foreach (var variant in variants)
            {
                if (variant.CountedEp != null) GameDebug.LogError("seriously? countedEp");
                variant.CountedEp = generic;
            }
        }
    }
}
