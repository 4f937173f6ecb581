namespace orvel.game;

/// <summary>Gives all that is drawn below a root a fixed order, by its kind and its texture.</summary>
public static class EditorMapEnvTools
{
    private const int MeshOrder = 20400, SkeletonOrder = 20100,
        GroupOrder = 20001, CommonOrder = 20300, FirstTextureOrder = 30000;

    public static void setEnvOrder(SceneObject root)
    {
        if (root.GetComponent<MeshRenderer>() is { } mesh) mesh.Order = MeshOrder;
        else if (root.GetComponent<SkeletonRenderer>() is { } skeleton) skeleton.Order = SkeletonOrder;
        else if (root.GetComponent<SortingGroup>() is { } group) group.Order = GroupOrder;
        else if (root.GetComponent<SpriteRenderer>() is { Sprite: { } sprite, Order: >= 0 } picture)
        {
            SetOrder(picture, sprite.Texture.Name);
        }

        foreach (var child in root.Children) setEnvOrder(child);
    }

    /// <summary>The name behind the path from the home's root, which is left out, down to an object.</summary>
    public static string GetPath(SceneObject? thing, string name) =>
        thing is null or { Name: "BrumeEnv" } ? name : GetPath(thing.Parent, $"{thing.Name}/{name}");

    private static void SetOrder(SpriteRenderer picture, string texture)
    {
        if (texture.Contains("brumeenv_common"))
        {
            picture.Order = CommonOrder;
            picture.Object.SetActive(false);
            return;
        }

        var orders = picture.World.Single<TextureOrders>();
        orders.TryAdd(texture, FirstTextureOrder + orders.Count);
        picture.Order = orders[texture];
    }

    private sealed class TextureOrders : Dictionary<string, int>;
}
