using System.Collections.Frozen;

namespace orvel.game;

/// <content>The way of a collected piece to its target's counter.</content>
public partial class Element
{
    private const string CollectBurst = "Effects/Particle/target/target_flying";
    private const string SparkTrail = "Effects/Particle/target/target_flying2";
    private const string LampTrail = "Effects/Particle/Lamp/Lamp_flying";

    /// <summary>A chest covers nine cells; what flies is as large as one.</summary>
    private const float SmallChest = 1 / 3f;

    private static readonly Vector3 OutOfSight = new(-9999, -9999, 0);

    /// <summary>These leave their cell with a burst.</summary>
    private static readonly FrozenSet<ElementType> ElemCollectWithEffect =
    [
        ElementType.CupCake, ElementType.Waffle, ElementType.Climber, ElementType.Alternater, ElementType.Clock,
        ElementType.CuckooClock, ElementType.Statue, ElementType.TrainCarriage,
    ];

    /// <summary>Sparks follow these on their way.</summary>
    private static readonly FrozenSet<ElementType> ElemFlyWithEffect =
    [
        .. ElemCollectWithEffect,
        ElementType.Button, ElementType.Umbrella, ElementType.Table, ElementType.Door, ElementType.Telephone,
        ElementType.MarkedJelly,
    ];

    /// <summary>Sends the piece, or one like it, to the counter of a target.</summary>
    public override bool ShowCollectAnim(int index)
    {
        if (element is not { } piece || grid?.scene is not { } scene) return false;
        var start = Object.Position;
        if (MakeFlyingView(piece, scene, index) is not { } flyView)
        {
            GameDebug.LogError($"Cannot find flyView for collect target:{index}{piece.type}{piece.position}");
            return false;
        }

        flyView.GetComponent<ElementLawnmower>()?.FullProgress();
        if (piece.isMarkedJelly) start.Z -= 0.1f;
        var skeleton = flyView.GetComponentInChildren<SkeletonRenderer>(true);
        var (delay, hold) = skeleton == null ? (0, 0) : CollectTimes(piece.type, scene);
        if (skeleton != null) skeleton.SortingLayer = GridDisplayData.AboveGrid_SortingLayer;
        if (piece.isButton && skeleton?.Has("still_0") == true) skeleton.Play("still_0");
        ShowCollectEffect();
        if (piece.type == ElementType.TrainCarriage)
            SoundManager.Instance?.PlaySoundToyTrain(SoundManager.ToyTrainSoundType.Collect, delay);

        var effects = scene.effects;
        var curve = CollectCurve(piece.type);
        GameDebug.Log($"ShowCollectAnim ItemFlyToTargetByAnimCurve before run action {piece.type}{piece.position}");
        flyView.RunActions(
            new KDelayTime(delay),
            new VaxoCallFunc(() =>
            {
                if (!flyView.Exists()) return;
                flyView.Position = start;
                ShowCollectSpineAnim(piece.type, skeleton);
            }),
            new KDelayTime(hold),
            new VaxoCallFunc(() =>
            {
                if (!flyView.Exists()) return;
                GameDebug.Log($"ShowCollectAnim ItemFlyToTargetByAnimCurve before flyview fly{piece.type}{piece.position}");
                effects.ItemFlyToTargetByAnimCurve(flyView, index, curveIndex: curve, inform: true);
                ShowCollectFlyEffect(piece.type, flyView, index, curve, effects);
            }));
        return true;
    }

    /// <summary>What flies to the counter: one like it, out of sight for now.</summary>
    protected virtual SceneObject? MakeFlyingView(ElementModel piece, LevelBoard scene, int index)
    {
        if ((uint)index >= (uint)scene.level.targets.Count) return null;
        var made = AssetUtility.CreateFlyingTargetByTargetModel(scene.level.targets[index], piece);
        if (made == null) return null;
        made.Position = OutOfSight;
        if (piece.type == ElementType.Treasure) made.LocalScale = new(SmallChest, SmallChest, 1);
        return made;
    }

    /// <summary>Seconds before the flying view shows itself, and seconds that it then stays.</summary>
    private static (float Delay, float Hold) CollectTimes(ElementType type, LevelBoard scene) => type switch
    {
        ElementType.CupCake or ElementType.Waffle => (0, 0.6666666f),
        ElementType.Button => (0.4f, 0.967f),
        ElementType.Climber or ElementType.FireWork => (0, 0.967f),
        ElementType.EndlessWell => (0, 0.933f),
        ElementType.Alternater => (0, 0.833f),
        ElementType.Clock => (0, 0.84f),
        ElementType.Table => (0.52f, 0.833f),
        ElementType.Lamp => (0.15f, 0),
        ElementType.CuckooClock => (0.23f, 0.7f),
        ElementType.Statue or ElementType.Telephone => (0.1f, 0.8f),
        ElementType.TrainCarriage =>
            (scene.currGridView.model!.trainModel is { win: true } train ? train.trainCarriages.Count * 0.3f : 0, 0.3f),
        _ => (0, 0),
    };

    private static int CollectCurve(ElementType type) => type switch
    {
        ElementType.CupCake or ElementType.Waffle or ElementType.Alternater or ElementType.Clock or ElementType.CuckooClock
            or ElementType.TrainCarriage => EffectController.CURVE_COLLECTION,
        ElementType.Climber or ElementType.EndlessWell => EffectController.CURVE_MUSIC_BALLOON,
        ElementType.Umbrella => EffectController.CURVE_UMBRELLA_FLY,
        ElementType.Table => EffectController.CURVE_TABLE_FLY,
        ElementType.Lamp => EffectController.CURVE_LAMP_FLY,
        ElementType.Statue => EffectController.CURVE_STATUE,
        ElementType.Telephone => EffectController.CURVE_TELEPHONE,
        _ => EffectController.CURVE_ITEM_FLY,
    };

    /// <summary>What the flying view plays, once and then in a loop.</summary>
    private void ShowCollectSpineAnim(ElementType type, SkeletonRenderer? skeleton)
    {
        var (once, loop) = type switch
        {
            ElementType.Climber => ("Balloon_show", "Balloon_flying"),
            ElementType.EndlessWell or ElementType.Table or ElementType.CuckooClock or ElementType.Statue or ElementType.Telephone
                or ElementType.Button or ElementType.FireWork => ("show", "flying"),
            ElementType.Alternater => (AnimPrefix + "show", ""),
            ElementType.Clock => ("show", ""),
            ElementType.CupCake => ("Cake_show", ""),
            ElementType.Waffle => ("Waffle_show", ""),
            ElementType.Umbrella => ("", "fly"),
            ElementType.Lamp or ElementType.MarkedJelly or ElementType.Jelly => ("", "flying"),
            _ => ("", ""),
        };
        if (skeleton == null) return;
        if (once.Length > 0 && skeleton.Has(once)) skeleton.Play(once);
        if (!skeleton.Has(loop)) return;
        if (once.Length > 0) skeleton.Queue(loop, true);
        else skeleton.Play(loop, true);
    }

    private void ShowCollectEffect()
    {
        if (ElemCollectWithEffect.Contains(Type))
            grid?.scene?.effects.ShowEffectAndDestroy(CollectBurst, new(col, row, 0), duration: 2);
    }

    protected static void ShowCollectFlyEffect(
        ElementType type, SceneObject flyView, int index, int curve, EffectController effects)
    {
        var path = type == ElementType.Lamp ? LampTrail : ElemFlyWithEffect.Contains(type) ? SparkTrail : null;
        if (path == null || AssetUtility.InstantiatePrefab(path) is not { } trail) return;
        trail.SetParent(flyView.Parent, false);
        trail.LocalPosition = flyView.LocalPosition;
        EffectController.TrailRendererBugFix(trail);
        effects.ItemFlyToTargetByAnimCurve(trail, index, destroyDelay: 1, curveIndex: curve);
    }
}
