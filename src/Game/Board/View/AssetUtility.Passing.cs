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
            case ItemType.Element when target.subType == (int)ElementType.EndlessWell:
                return InstantiatePrefab("Level/Elements/MusicNote");
            case ItemType.Element:
                return CreateElement(FlyingElement(target, collected), false)?.Object;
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

    private static ElementModel FlyingElement(TargetModel target, ElementModel? collected)
    {
        var type = (ElementType)target.subType;
        return type switch
        {
            ElementType.Jelly => ElementModel.CreateJelly(target.color),
            ElementType.MarkedJelly => ElementModel.CreateMarkedJelly(target.color),
            ElementType.FlyMob => ElementModel.CreateFlyMob(target.color),
            ElementType.Alternater => ElementModel.CreateAlternater(1),
            ElementType.Climber => new ElementModel(type, color: collected?.color ?? ElementColor.None),
            ElementType.Umbrella or ElementType.Button => new ElementModel(type, collected?.subType ?? 0),
            ElementType.Lawnmower => new ElementModel(
                type, color: collected?.color ?? ElementColor.None, direction: collected?.direction ?? Direction.None),
            ElementType.Table or ElementType.Lamp or ElementType.FireWork => new ElementModel(type, hp: 0),
            ElementType.CupCake or ElementType.Waffle or ElementType.MusicNote or ElementType.CuckooClock or ElementType.Door
                or ElementType.Statue or ElementType.Telephone or ElementType.TrainCarriage => new ElementModel(type),
            ElementType.Lampe => new ElementModel(type, subType: 1),
            _ => new ElementModel(type, collected?.subType ?? 0, collected?.color ?? target.color),
        };
    }
}
