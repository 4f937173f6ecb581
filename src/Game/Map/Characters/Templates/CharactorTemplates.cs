namespace orvel.game;

/// <summary>Everybody's figure on the map and portrait in the interface.</summary>
public sealed class CharactorTemplates : TemplateBook
{
    /// <summary>How tall each is and how far he is lifted onto a seat, in world units.</summary>
    private static readonly (string Id, float Height, float SeatLift)[] Cast = [("C1", 2.65f, 0.22f), ("C3", 2.7f, 0.22f), ("C4", 0.95f, 0)];

    public override void Register(TemplateSet templates)
    {
        templates.Register(FloatingEmoji.TemplatePath, static root => root.AddComponent(
            new FloatingEmoji { skeleton = (SkeletonRenderer)root.AddComponent(new SkeletonRenderer { Skeleton = "people/emoji", Order = 1 }) }));
        foreach (var (id, height, lift) in Cast)
        {
            var name = id.ToLowerInvariant();
            templates.Register($"{MapManager.CharactorsPath}/{id}", root => BuildFigure(root, "people/" + name, height, lift));
            if (AssetStore.Current.HasSkeleton("portraits/" + name))
                templates.Register($"Other/Addon/MapUI/Character/{id}/Spine", root => root.AddComponent(new SkeletonRenderer { Skeleton = "portraits/" + name }));
        }
    }

    private static void BuildFigure(SceneObject root, string skeleton, float height, float lift)
    {
        root.AddComponent<SortingGroup>();
        root.AddComponent(new BoxCollider { Offset = new(0, height / 2), Size = new(0.9f, height), TakesPointer = true });
        var walker = root.AddComponent<Walker>();
        var body = (SkeletonRenderer)new SceneObject("Figure", root).AddComponent(new SkeletonRenderer { Skeleton = skeleton });
        root.AddComponent(new MapCharactorObject
        {
            walker = walker,
            figure = (Figure)root.AddComponent(new Figure { Skeleton = body, Walker = walker, SeatLift = lift }),
            headRoot = new("Head", root) { LocalPosition = new(0, height, 0) },
        });
    }
}
