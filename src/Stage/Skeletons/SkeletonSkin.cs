namespace Stage;

/// <summary>A set of clothes for a skeleton: which pictures its slots have to show.</summary>
public sealed class SkeletonSkin(string name, SkeletonPicture[][] pictures)
{
    public string Name { get; } = name;

    public IEnumerable<Sprite> Sprites => pictures.SelectMany(static slot => slot).Select(static picture => picture.Sprite);

    /// <summary>The pictures for a slot; none where this skin leaves it to the default skin.</summary>
    public IReadOnlyList<SkeletonPicture> For(int slot) => slot < pictures.Length ? pictures[slot] : [];

    internal SkeletonPicture? Find(int slot, string picture)
    {
        if (slot >= pictures.Length) return null;
        foreach (var found in pictures[slot])
        {
            if (found.Name == picture) return found;
        }

        return null;
    }
}
