/*
 * Registers the builders from which figures and portraits are made by template path. One table row
 * per person drives both: the id gives the path and, in lower case, the skeleton's name, while the
 * measures go to BuildFigure. That puts together the components that the map's people need, and
 * hands the walker, figure, head and water rings to MapCharactorObject.
 */
namespace orvel.game;

/// <summary>Everybody's figure on the map and portrait in the interface.</summary>
public sealed class CharactorTemplates : TemplateBook
{
    /// <summary>
    /// How tall each is and how far he is lifted onto a seat, in world units, and by how much the shared rig is enlarged for him.
    /// </summary>
    private static readonly (string Id, float Height, float SeatLift, float Size)[] Cast =
    [
        ("C1", 2.65f, 0.22f, 1), ("C3", 2.7f, 0.22f, 1), ("C4", 0.95f, 0, 1),
        ("C5", 2.9f, 0.16f, 1.14f), ("C6", 2.6f, 0.23f, 0.98f), ("C7", 2.95f, 0.19f, 1.08f),
        ("C9", 1, 0, 1), ("C10", 2.75f, 0.22f, 1), ("C16", 2, 0.32f, 0.76f),
        ("C18", 2.4f, 0.27f, 0.88f), ("C100", 2.85f, 0.21f, 1.03f),
    ];

    public static IEnumerable<string> Ids => Cast.Select(person => person.Id);

    public override void Register(TemplateSet templates)
    {
        templates.Register(FloatingEmoji.TemplatePath, static root => root.AddComponent(
            new FloatingEmoji
            {
                skeleton = root.AddComponent(new SkeletonRenderer { Skeleton = "people/emoji", Order = HomeTemplates.InFront }),
            }));
        foreach (var (id, height, lift, size) in Cast)
        {
            var name = id.ToLowerInvariant();
            templates.Register(
                $"{MapManager.CharactorsPath}/{id}", root => BuildFigure(root, "people/" + name, height, lift, size));
            // Somebody without a portrait skeleton gets no portrait template, but still has a
            // figure on the map.
            if (AssetStore.Current.HasSkeleton("portraits/" + name))
                templates.Register($"Other/Addon/MapUI/Character/{id}/Spine",
                    root => root.AddComponent(new SkeletonRenderer { Skeleton = "portraits/" + name }));
        }
    }

    /// <summary>
    /// Height is the finished height and is not multiplied by size, which scales the drawn skeleton
    /// alone. For C5, 2.9 high, the pointer box is centred at 1.45 and the floor body is about 1.93
    /// high, while the rig is drawn at 1.14.
    /// </summary>
    private static void BuildFigure(SceneObject root, string skeleton, float height, float lift, float size)
    {
        root.AddComponent<SortingGroup>();
        root.AddComponent(new BoxCollider { Offset = new(0, height / 2), Size = new(0.9f, height), TakesPointer = true });
        root.AddComponent<SetSortingOrder>();
        root.AddComponent(new FloorBody { Tag = MapCharactorObject.Tag, Height = height / 1.5f });
        var walker = root.AddComponent<Walker>();
        var body = new SceneObject("Figure", root)
        {
            LocalScale = new(size, size, 1),
        }.AddComponent(new SkeletonRenderer { Skeleton = skeleton });
        var rings = new SceneObject("Water", root);
        rings.AddComponent(new SkeletonRenderer { Skeleton = "people/rings", FirstAnimation = "still", Order = 1 });
        // Comes last because it is given the parts made above. The head sits at full height over
        // the feet, and MapManager takes the distance between them as the person's height when it
        // judges who hides whom.
        root.AddComponent(new MapCharactorObject
        {
            _waterEffect = rings,
            swimWaterEffectPos = new(0, 0.1f, 0),
            walker = walker,
            figure = root.AddComponent(new Figure { Skeleton = body, Walker = walker, SeatLift = lift }),
            headRoot = new("Head", root) { LocalPosition = new(0, height, 0) },
        });
    }
}
