namespace orvel.game;

/// <content>What is seen on a board only for a while: marks, words, boosters, and what flies to the counters.</content>
public static partial class AssetUtility
{
    /// <summary>The mark of the chosen cell.</summary>
    public static SceneObject CreateSelectAnim() => Holding("SelectAnim", CreateAt("Level/Grid/SpineSelect", 0, 0, ArtScale));

    public static SceneObject? CreateBubble()
    {
        var bubble = CreateAt("Level/Obstacles/Bubble", 0, 0, ArtScale);
        bubble?.Name = "SpineBubble";
        return bubble;
    }

    /// <summary>A star that comes down like a stamp.</summary>
    public static SceneObject CreateStarStampAnim()
    {
        var stamp = Holding("StarStamp", InstantiatePrefab("Level/Grid/StarStamp"));
        stamp.LocalScale = new(ArtScale);
        return stamp;
    }

    /// <summary>Curtains that open on a level.</summary>
    public static SceneObject? CreateLevelBgCurtains() => LoadAsset("Level/Bg/Curtains")?.Copy();

    /// <summary>The fairy as she comes into a level.</summary>
    public static SceneObject? CreateFairyEnter() => LoadAsset("Level/Bg/fairy_Enter")?.Copy();

    /// <summary>A booster's picture, its animation running.</summary>
    public static SceneObject? CreateUsePropAnim(string name)
    {
        var picture = InstantiatePrefab("Effects/Spine/" + name);
        picture?.ShowSpineAnim(name);
        return picture;
    }

    /// <summary>What flies to the counter of a target; none for targets without a picture of their own.</summary>
    public static SceneObject? CreateFlyingTargetByTargetModel(TargetModel target, ElementModel? collected)
    {
        switch (target.type)
        {
            case ItemType.Element when ElementKinds.Of((ElementType)target.subType).FlyingArt is { } art:
                return InstantiatePrefab(art);
            case ItemType.Element:
                return CreateElement(FlyingElement((ElementType)target.subType, target.color, collected), false)?.Object;
            case ItemType.Obstacle:
                return CreateObstacle(new((ObstacleType)target.subType, 1, 1, 1, target.color), false)?.Object;
            case ItemType.Addition:
                if (AdditionModel.Factory.Create((AdditionType)target.subType, 1, 1, 1) is not { } layer) return null;
                if (CreateAddition(layer, false) is not { } view) return null;
                InstantiatePrefab("Effects/Particle/target/target_flying2")?.SetParent(view.Object, false);
                return view.Object;
            default:
                return null;
        }
    }

    private static ElementModel FlyingElement(ElementType type, ElementColor color, ElementModel? collected) =>
        ElementKinds.Of(type).Flying?.Invoke(collected)
            ?? new(type, collected?.subType ?? 0, collected?.color ?? color);
}
