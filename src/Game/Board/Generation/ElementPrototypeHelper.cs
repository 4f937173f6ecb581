namespace orvel.game;

/// <summary>All kinds of pieces that the generators of one level know, each of them once.</summary>
public sealed class ElementPrototypeHelper
{
    public List<ElementPrototype> SharedPrototypes { get; } = [];

    public ElementPrototype GetSharedPrototype(ElementConfig config) =>
        GetSharedPrototype(config.type, config.color, config.subType, config.hp);

    public ElementPrototype GetSharedPrototype(ElementType type, ElementColor color, int subType, int hp)
    {
        // Records may give the kind of a music note as its colour.
        if (type == ElementType.MusicNote && subType == 0) (subType, color) = ((int)color, ElementColor.None);
        var known = SharedPrototypes.Find(known => known.hp == hp && known.ShallowMatches(type, color, subType));
        if (known != null) return known;

        var made = new ElementPrototype(type, subType, color, hp);
        SharedPrototypes.Add(made);
        if (type == ElementType.MusicNote && subType != 0) GetSharedPrototype(type, ElementColor.None, 0, 1);
        return made;
    }

    /// <summary>Gives every one that cannot be made its variants, in the colours of the level.</summary>
    public void InitAllSpecialTypes(IReadOnlyList<ElementColor> sharedColors)
    {
        foreach (var generic in SharedPrototypes.FindAll(known => known.IsNotSpawnable))
        {
            if (generic.type == ElementType.MusicNote)
            {
                for (var kind = 1; kind <= (int)MusicNoteType.GClef; kind++) AddVariant(generic, generic.color, kind);
            }
            else
            {
                foreach (var color in sharedColors) AddVariant(generic, color, generic.subType);
            }

            if (generic.Variants.Count == 0) GameDebug.LogError("None valid ep found");
        }
    }

    private void AddVariant(ElementPrototype generic, ElementColor color, int subType)
    {
        var variant = GetSharedPrototype(generic.type, color, subType, generic.hp);
        generic.Variants.Add(variant);
        if (variant.CountedEp != null) GameDebug.LogError("seriously? countedEp");
        variant.CountedEp = generic;
        generic.IsCountedOnBoard |= variant.IsCountedOnBoard;
    }
}
