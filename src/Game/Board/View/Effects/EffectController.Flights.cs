namespace orvel.game;

/// <content>Flights to the counters of the top bar, along drawn curves.</content>
public sealed partial class EffectController
{
    public const int CURVE_ITEM_FLY = 0;
    public const int CURVE_COLLECTION = 1;
    public const int CURVE_MUSIC_BALLOON = 2;
    public const int CURVE_UMBRELLA_FLY = 3;
    public const int CURVE_TABLE_FLY = 4;
    public const int CURVE_DOOR_FLY = 5;
    public const int CURVE_LAMP_FLY = 6;
    public const int CURVE_STATUE = 7;
    public const int CURVE_TELEPHONE = 8;

    private const float ItemFlightTime = GameConfig.ITEM_FLY_TO_TARGET, MovesShowTime = 0.84f;
    private const string ArrivalEffect = "Effects/Particle/target/arrived_number";

    private static readonly string[] CommonCurves =
    [
        "ItemFlyCurve1", "CollectionFlyCurve", "MusicBalloonFlyCurve", "UmbrellaFlyCurve", "TableFlyCurve", "DoorFlyCurve",
        "LampFlyCurve", "StatueFlyCurve", "TelephoneFlyCurve", "TicketFlyToTrainCurve",
    ];

    private static readonly BesizeControlConfig Behind = new(30, 50, -0.3f, -0.2f), Ahead = new(30, 40, 0.4f, 0.5f);

    /// <summary>Where things fly to. Without it they stay a moment and are gone.</summary>
    public ICounters? counters { get; set; }

    private Chance LookChance => World.Single<ParticleChance>().Numbers;

    /// <summary>Flies in a random arc to a target's counter, growing on its way.</summary>
    public void ItemFlyToTarget(SceneObject item, int targetIndex, SceneObject parent, float scaleRate)
    {
        var target = TargetPos(targetIndex);
        item.SetSortingLayer(GridDisplayData.AboveGrid_SortingLayer);
        item.SetParent(parent);
        item.LocalPosition = item.LocalPosition with { Z = 0 };
        item.RunActions(
            new KKSpawn(
                EffectUtil.CreateBesizeAction(parent, item.Position, new(target, 0), ItemFlightTime, Behind, Ahead),
                new KKSequence(
                    new KKScaleTo(ItemFlightTime / 2, scaleRate * 1.4f), new KKScaleTo(ItemFlightTime / 2, scaleRate * 1.1f))),
            new KDestroy());
        Announce(targetIndex, ItemFlightTime);
    }

    /// <summary>Flies something that was hidden in the board to its target.</summary>
    public void CollectionFlyToTargetByAnimCurve(
        SceneObject obj, int targetIndex, bool onPropChanged, bool scale, float delayTime, CollectionType colType,
        bool poolDestroy)
    {
        var way = LiftTo(obj, TargetPos(targetIndex));
        var time = FlightTime(way, 1, 1.5f);
        obj.RunAction(new KKEaseSineInOut(new KKRotateTo(time / 2, 0, 0, 0)));
        var startScale = scale ? new Vector2(0.3f) : Vector2.One;
        Fly(new AnimCurveInfo(obj, way.X, way.Y, obj.LocalScale.X - startScale.X, obj.LocalScale.Y - startScale.Y, time)
        {
            startScale = startScale,
            endCallBack = () => Remove(obj, delayTime, poolDestroy),
        }, colType == CollectionType.ToyUnicorn ? "CollectionFlyCurve1" : "CollectionFlyCurve");
        if (onPropChanged) Announce(obj, targetIndex, time);
    }

    /// <summary>Flies something along a common curve to a place of the world and gives the seconds that it takes.</summary>
    public float ItemFlyByAnimCurve(
        SceneObject item, Vector2 targetPos, string curveName, float destroyDelay, Action? callBack = null)
    {
        var way = LiftTo(item, targetPos);
        var time = curveName switch
        {
            "MusicBalloonFlyCurve" => FlightTime(way, 1.5f, 2),
            "UmbrellaFlyCurve" or "TableFlyCurve" or "DoorFlyCurve" or "LampFlyCurve" => FlightTime(way, 1.75f, 2.25f),
            _ => FlightTime(way, 1, 1.5f),
        };
        Fly(new AnimCurveInfo(item, way.X, way.Y, item.LocalScale.X, item.LocalScale.Y, time)
        {
            endCallBack = () =>
            {
                ParticleSystem.StopAll(item);
                Remove(item, destroyDelay);
                callBack?.Invoke();
            },
        }, curveName);
        return time;
    }

    /// <summary>Flies something to the counter of a target. With inform the counter sinks when it arrives.</summary>
    public void ItemFlyToTargetByAnimCurve(
        SceneObject item, int targetIndex, bool moves = false, float destroyDelay = 0, int curveIndex = CURVE_ITEM_FLY,
        Action? callBack = null, bool inform = false)
    {
        var end = moves ? MovesPos : TargetPos(targetIndex);
        var time = ItemFlyByAnimCurve(
            item, end, CommonCurves[curveIndex], destroyDelay, inform ? () => Arrive(targetIndex, callBack) : callBack);
        if (inform) Announce(item, targetIndex, time);
    }

    public void ExitElementFlyToTargetByCurve(SceneObject item, int targetIndex, float destroyDelay, bool inform)
    {
        var time = ItemFlyByAnimCurve(item, TargetPos(targetIndex), "ChandelierFlyCurve", destroyDelay);
        if (inform) Announce(item, targetIndex, time);
    }

    /// <summary>A copy of the piece shows itself and then flies, with sparks behind it.</summary>
    public void FlyMovesToCounter(IElementView? view, int moves)
    {
        if (view is not Element { element: { } piece } || !view.Object.Exists()) return;
        if (CreateThrown(new(piece.type, piece.subType), new(piece.col, piece.row)) is not { } copy) return;
        copy.ShowAnim("AddStep_show");
        ShowCell(Particles + "target/target_flying", piece.row, piece.col, 2);
        copy.Object.RunActions(new KDelayTime(MovesShowTime), new VaxoCallFunc(() =>
        {
            if (ShowEffectAndDestroy(Particles + "target/target_flying2", copy.Object.LocalPosition) is { } trail)
                ItemFlyToTargetByAnimCurve(trail, 0, true, 1, CURVE_COLLECTION);
            ItemFlyToTargetByAnimCurve(
                copy.Object, 0, true, 0, CURVE_COLLECTION, () => EventManager.ExecuteEvent(ICounters.MovesArrivedEvent, moves));
        }));
    }

    public void FlyCoinToCounter(Vector2 start, float showTime, float flyTime)
    {
        if (ShowEffectAndDestroy("Effects/Spine/Gold", new(start, 0)) is not { } coin) return;
        coin.ShowSpineAnim("show");
        coin.RunActions(new KDelayTime(showTime), new VaxoCallFunc(() =>
        {
            var way = LiftTo(coin, counters?.GetCoinsPos() ?? MovesPos);
            coin.ShowSpineAnim("spin", true);
            ShowEffectAndDestroy(Particles + "Gold/Gold_flying", Vector3.Zero, parent: coin);
            var size = coin.LocalScale;
            Fly(new AnimCurveInfo(coin, way.X, way.Y, size.X, size.Y, flyTime) { endCallBack = () => Remove(coin) },
                "GoldFlyCurve");
        }));
    }

    /// <summary>A flower flies between two places of the world at five units a second, and reports what it stands for.</summary>
    public void ProgressIconCurveFly(Vector2 end, Vector2 start, Action<int> callback, int progress)
    {
        if (ShowEffectAndDestroy(Particles + "progressUI/progress_flying_hua", default, parent: uiEffectsHolder) is not { } icon)
            return;
        icon.Position = new(start, 0);
        var way = LiftTo(icon, end) - new Vector2(0, 0.5f);
        Fly(new AnimCurveInfo(icon, way.X, way.Y, 0, 0, way.Length() / 5)
        {
            startScale = new(icon.LocalScale.X, icon.LocalScale.Y),
            endCallBack = () =>
            {
                Remove(icon, 0.5f);
                callback(progress);
            },
        }, "Plus5FlyCurve");
    }

    /// <summary>Removes the ribbons of a thing that jumps to another place.</summary>
    public static void TrailRendererBugFix(SceneObject? effect)
    {
        if (!effect.Exists()) return;
        foreach (var trail in effect.GetComponentsInChildren<TrailRenderer>()) trail.Clear();
    }

    private Vector2 MovesPos => counters?.GetMovesPanelPos() ?? Above;

    /// <summary>Just over the picture: where things go that have no counter.</summary>
    private static Vector2 Above => Camera.Main is { } camera ? new(camera.View.Center.X, camera.View.Top + 1) : new(0, 12);

    private Vector2 TargetPos(int index) => index < 0 ? Above : counters?.GetRequireTargetPos(index) ?? Above;

    /// <summary>What came from a pool, be it the thing or its art, goes back there unless that is not wanted.</summary>
    private static void Remove(SceneObject thing, float delay = 0, bool poolDestroy = true)
    {
        if (!thing.Exists()) return;
        if (poolDestroy) AssetUtility.PoolDestroy(thing, delay, true);
        else thing.Destroy(delay);
    }

    /// <summary>Longer for a longer way, which counts in units of the world.</summary>
    private float FlightTime(Vector2 way, float least, float most) =>
        Flights.Seconds(way * (LevelBoard.Current?.boardScale ?? uiEffectsHolder.LocalScale.X), least, most);

    /// <summary>Moves a thing over the interface and gives its way to a place of the world, in local units.</summary>
    private Vector2 LiftTo(SceneObject thing, Vector2 target)
    {
        thing.SetSortingLayer(GridDisplayData.AboveGrid_SortingLayer);
        thing.SetParent(uiEffectsHolder);
        thing.LocalPosition = thing.LocalPosition with { Z = 0 };
        var end = uiEffectsHolder.WorldToLocal(new(target, 0));
        return new(end.X - thing.LocalPosition.X, end.Y - thing.LocalPosition.Y);
    }

    /// <summary>Where a scene has no such flight, the thing arrives at once.</summary>
    private static void Fly(AnimCurveInfo info, string curveName)
    {
        if (AnimCurveManager.Current is { } curves && curves.Knows(curveName)) curves.CurveFlyTo(info, curveName);
        else info.endCallBack?.Invoke();
    }

    private void Arrive(int targetIndex, Action? callBack)
    {
        callBack?.Invoke();
        if (counters == null || targetIndex < 0) return;
        var place = uiEffectsHolder.WorldToLocal(new(TargetPos(targetIndex), 0));
        ShowEffectAndDestroy(ArrivalEffect, place with { Z = 0 }, duration: 1, parent: uiEffectsHolder);
    }

    /// <summary>Says at once where something sets out, and when it has landed what it counts for.</summary>
    private static void Announce(SceneObject flying, int targetIndex, float delay)
    {
        var source = new TargetModelInstantChangeInfo(new(flying.Position.X, flying.Position.Y));
        ModelBinder.OnPropChanged(nameof(ModelPropKey.LevelTargetsInstantly), source);
        Announce(targetIndex, delay);
    }

    private static void Announce(int targetIndex, float delay)
    {
        var targets = Engine.Instance.level.targets;
        if ((uint)targetIndex < (uint)targets.Count && !targets[targetIndex].UpdateTargetsInstantly())
            ModelBinder.OnPropChanged(
                nameof(ModelPropKey.LevelTargets), new TargetModelChangeInfo(targets[targetIndex], -1, true), delay);
    }
}
