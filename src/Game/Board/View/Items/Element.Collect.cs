/*
 * Plays a collected piece's trip as a chain of timed steps that run on the flying view, not on the
 * piece. ShowCollectAnim gets that view from MakeFlyingView, waits, puts it at the start point,
 * plays its animation and then hands it to the effects controller, with a trail where the kind
 * names one. WayToCounter supplies times, animation names, curve and trail, so a kind changes its
 * trip by overriding that, CollectStart or MakeFlyingView. A result of true means that the trip is
 * scheduled, not that it has ended.
 */
namespace orvel.game;

/// <content>The way of a collected piece to its target's counter.</content>
public partial class Element
{
    private const string CollectBurst = "Effects/Particle/target/target_flying";

    private static readonly Vector3 OutOfSight = new(-9999, -9999, 0);

    /// <summary>Sends the piece, or one like it, to the counter of a target.</summary>
    public override bool ShowCollectAnim(int index)
    {
        if (element is not { } piece || grid?.scene is not { } scene) return false;
        // Read now, because the piece may have moved or gone by the time the delayed steps run.
        var start = CollectStart;
        if (MakeFlyingView(piece, scene, index) is not { } flyView)
        {
            GameDebug.LogError($"Cannot find flyView for collect target:{index}{piece.type}{piece.position}");
            return false;
        }

        var flight = WayToCounter;
        var skeleton = flyView.GetComponentInChildren<SkeletonRenderer>(true);
        if (skeleton != null) skeleton.SortingLayer = GridDisplayData.AboveGrid_SortingLayer;
        ShowCollectEffect();

        var effects = scene.effects;
        GameDebug.Log($"ShowCollectAnim ItemFlyToTargetByAnimCurve before run action {piece.type}{piece.position}");
        // Without a skeleton both waits are 0, as there is no animation to wait for. With Delay
        // 0.2 and Hold 0.5 the view appears after 0.2 seconds and leaves after 0.7.
        flyView.RunActions(
            new KDelayTime(skeleton != null ? flight.Delay : 0),
            new VaxoCallFunc(() =>
            {
                if (!flyView.Exists()) return;
                flyView.Position = start;
                ShowCollectSpineAnim(flight, skeleton);
            }),
            new KDelayTime(skeleton != null ? flight.Hold : 0),
            new VaxoCallFunc(() =>
            {
                if (!flyView.Exists()) return;
                GameDebug.Log($"ShowCollectAnim ItemFlyToTargetByAnimCurve before flyview fly{piece.type}{piece.position}");
                effects.ItemFlyToTargetByAnimCurve(flyView, index, curveIndex: flight.Curve, inform: true);
                ShowCollectFlyEffect(flyView, index, flight.Curve, effects);
            }));
        return true;
    }

    /// <summary>Where the flying view shows itself, in the world.</summary>
    protected virtual Vector3 CollectStart => Object.Position;

    /// <summary>What flies to the counter: one like it, out of sight for now.</summary>
    protected virtual SceneObject? MakeFlyingView(ElementModel piece, LevelBoard scene, int index)
    {
        // The cast turns a negative index into a huge one, so one comparison rejects both ends: -1
        // becomes 4294967295.
        if ((uint)index >= (uint)scene.level.targets.Count) return null;
        var made = AssetUtility.CreateFlyingTargetByTargetModel(scene.level.targets[index], piece);
        made?.Position = OutOfSight;
        return made;
    }

    /// <summary>The trail behind a flying view.</summary>
    protected void ShowCollectFlyEffect(SceneObject flyView, int index, int curve, EffectController effects)
    {
        if (WayToCounter.Trail is not { } path || AssetUtility.InstantiatePrefab(path) is not { } trail) return;
        // Sharing the parent makes the local position below mean the same place for both.
        trail.SetParent(flyView.Parent, false);
        trail.LocalPosition = flyView.LocalPosition;
        EffectController.TrailRendererBugFix(trail);
        effects.ItemFlyToTargetByAnimCurve(trail, index, destroyDelay: 1, curveIndex: curve);
    }

    /// <summary>What the flying view plays, once and then in a loop.</summary>
    private static void ShowCollectSpineAnim(CollectFlight flight, SkeletonRenderer? skeleton)
    {
        if (skeleton == null) return;
        if (skeleton.Has(flight.Show)) skeleton.Play(flight.Show);
        if (!skeleton.Has(flight.Flying)) return;
        // The loop waits behind a named first animation; with an empty name it starts at once.
        if (flight.Show.Length > 0) skeleton.Queue(flight.Flying, true);
        else skeleton.Play(flight.Flying, true);
    }

    private void ShowCollectEffect()
    {
        if (WayToCounter.HasBurst) grid?.scene?.effects.ShowEffectAndDestroy(CollectBurst, new(col, row, 0), duration: 2);
    }
}
