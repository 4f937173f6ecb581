namespace orvel.game;

/// <content>Flights: to the counters of the top bar along drawn curves, and over the board.</content>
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

    private const float ItemFlightTime = 0.8f;
    private const string ArrivalEffect = "Effects/Particle/target/arrived_number";

    private static readonly string[] _commonCurves =
    [
        "ItemFlyCurve1", "CollectionFlyCurve", "MusicBalloonFlyCurve", "UmbrellaFlyCurve", "TableFlyCurve", "DoorFlyCurve", "LampFlyCurve",
        "StatueFlyCurve", "TelephoneFlyCurve", "TicketFlyToTrainCurve",
    ];

    private static readonly BesizeControlConfig Behind = new(30, 50, -0.3f, -0.2f), Ahead = new(30, 40, 0.4f, 0.5f);

    private static readonly Color[] UmbrellaColors =
        [Color.Black, Rgb(240, 40, 30), Rgb(27, 162, 227), Rgb(110, 198, 33), Rgb(255, 224, 0), Rgb(148, 83, 187), Rgb(255, 123, 0), Rgb(218, 57, 132)];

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
        var (start, end) = (item.LocalPosition, parent.WorldToLocal(new(target, 0)) with { Z = 0 });
        var side = LookChance.Int(0, 2) == 0 ? 1 : -1;
        item.RunActions(
            new KKSpawn(
                new VaxoBezierTo(ItemFlightTime, new(ControlPoint(start, end, Behind, side), ControlPoint(start, end, Ahead, side), end)),
                new KKSequence(new KKScaleTo(ItemFlightTime / 2, scaleRate * 1.4f), new KKScaleTo(ItemFlightTime / 2, scaleRate * 1.1f))),
            new KDestroy());
        Announce(targetIndex, ItemFlightTime);
    }

    /// <summary>Flies something that was hidden in the board to its target.</summary>
    public void CollectionFlyToTargetByAnimCurve(
        SceneObject obj, int targetIndex, bool onPropChanged, bool scale, float delayTime, CollectionType colType, bool poolDestroy)
    {
        var way = LiftTo(obj, TargetPos(targetIndex));
        var time = FlightTime(way, 1, 1.5f);
        var startScale = scale ? new Vector2(0.3f) : Vector2.One;
        Fly(new AnimCurveInfo(obj, way.X, way.Y, obj.LocalScale.X - startScale.X, obj.LocalScale.Y - startScale.Y, time)
        {
            startScale = startScale,
            endCallBack = () => AssetUtility.PoolDestroy(obj, delayTime),
        }, colType == CollectionType.ToyUnicorn ? "CollectionFlyCurve1" : "CollectionFlyCurve");
        if (onPropChanged) Announce(targetIndex, time);
    }

    /// <summary>Flies something along a common curve to a place of the world and gives the seconds that it takes.</summary>
    public float ItemFlyByAnimCurve(SceneObject item, Vector2 targetPos, string curveName, float destroyDelay, Action? callBack = null)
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
                AssetUtility.PoolDestroy(item, destroyDelay);
                callBack?.Invoke();
            },
        }, curveName);
        return time;
    }

    /// <summary>Flies something to the counter of a target. With inform the counter sinks when it arrives.</summary>
    public void ItemFlyToTargetByAnimCurve(
        SceneObject item, int targetIndex, bool moves = false, float destroyDelay = 0, int curveIndex = CURVE_ITEM_FLY, Action? callBack = null,
        bool inform = false)
    {
        var time = ItemFlyByAnimCurve(
            item, moves ? MovesPos : TargetPos(targetIndex), _commonCurves[curveIndex], destroyDelay, inform ? () => Arrive(targetIndex, callBack) : callBack);
        if (inform) Announce(targetIndex, time);
    }

    public void ExitElementFlyToTargetByCurve(SceneObject item, int targetIndex, float destroyDelay, bool inform)
    {
        var time = ItemFlyByAnimCurve(item, TargetPos(targetIndex), "ChandelierFlyCurve", destroyDelay);
        if (inform) Announce(targetIndex, time);
    }

    void IBoardEffects.ExitElementFlyToTargetByCurve(IElementView? view, int targetIndex)
    {
        if (view?.Object is not { } item) return;
        if (targetIndex >= 0) ExitElementFlyToTargetByCurve(item, targetIndex, 0, true);
        else item.RunActions(new KKSpineFadeOut(0.3f), new KDestroy());
    }

    public void FlyMovesToCounter(IElementView? view, int moves)
    {
        if (view?.Object is not { } piece) return;
        if (view is Element { grid: { } board } element) board.RemoveFromMap(element);
        piece.StopAction(Element.OnHpChangeTag);
        ItemFlyToTargetByAnimCurve(piece, 0, moves: true, curveIndex: CURVE_COLLECTION, callBack: () => EventManager.ExecuteEvent("Level_Moves_Start_Update", moves));
    }

    public void FlyCoinToCounter(Vector2 start, float showTime, float flyTime)
    {
        if (ShowEffectAndDestroy("Effects/Spine/Coin", new(start, 0)) is not { } coin) return;
        coin.ShowSpineAnim("show");
        coin.RunActions(new KDelayTime(showTime), new VaxoCallFunc(() =>
        {
            var way = LiftTo(coin, counters?.GetCoinsPos() ?? MovesPos);
            coin.ShowSpineAnim("spin", true);
            Fly(new AnimCurveInfo(coin, way.X, way.Y, coin.LocalScale.X, coin.LocalScale.Y, flyTime) { endCallBack = () => AssetUtility.PoolDestroy(coin) }, "GoldFlyCurve");
        }));
    }

    /// <summary>A jar or a bucket throws something to a cell.</summary>
    public void PlayTriggerFlyAnim(ElementModel element, GridPosition target, float seconds)
    {
        var path = element.type switch
        {
            ElementType.JamJar => "Effects/Particle/jam/jam_flying",
            ElementType.PopcornBucket => "Effects/Particle/popcorn_flying/popcorn_flying",
            _ => null,
        };
        if (path != null && ShowEffectAndDestroy(path, new(element.col, element.row, 0)) is { } thrown)
            FlyInArc(thrown, new(target.col, target.row, 0), seconds);
    }

    /// <summary>A popcorn bucket throws a sweet.</summary>
    public void PopcornFlyCurve(Vector2 start, GridPosition target)
    {
        if (AssetUtility.CreateElement(ElementModel.CreatePopcorn(), false) is not { } view) return;
        view.Object.SetParent(gridEffectsHolder, false);
        view.Object.LocalPosition = new(start, 0);
        view.SetSortingLayer(GridDisplayData.AboveGrid_SortingLayer);
        view.SetSortingOrder(GridDisplayData.SortingOrder_Flying_Element_For_Purple_Box);
        var way = new Vector2(target.col, target.row) - start;
        var time = Between(0.8f, 1, (way.LengthSquared() - 1) / 143);
        Fly(new AnimCurveInfo(view.Object, way.X, way.Y, 1, 1, time) { endCallBack = () => AssetUtility.PoolDestroy(view.Object) }, "PopcornFlyCurve");
    }

    public void UmbrellaSideElimParticleFly(Vector2 start, Vector2 end, ElementColor color)
    {
        if (ShowEffectAndDestroy("Effects/Particle/Umbrella/Umbrella_strike_flying", new(start, 0)) is not { } strike) return;
        SetUmbrellaParticleColor(strike, color);
        strike.RunActions(new KKMoveTo(0.45f, new(end, 0)), new VaxoCallFunc(() =>
        {
            if (ShowEffectAndDestroy("Effects/Particle/Umbrella/Umbrella_strike_arrived", new(end, 0), duration: 2.5f) is { } hit) SetUmbrellaParticleColor(hit, color);
        }), new KDelayTime(0.2f), new KDestroy());
    }

    /// <summary>Flies something over the board in a high arc and removes it.</summary>
    public void FlyInArc(SceneObject thing, Vector3 end, float seconds)
    {
        var start = thing.LocalPosition;
        var height = new Vector3(0, 1 + (Vector3.Distance(start, end) * 0.25f), 0);
        thing.RunActions(
            new KKSpawn(
                new KKEaseSineInOut(new VaxoBezierTo(seconds, new(Vector3.Lerp(start, end, 0.2f) + height, Vector3.Lerp(start, end, 0.8f) + height, end))),
                new KKSequence(new KKEaseSineOut(new KKScaleTo(seconds / 2, 1.35f)), new KKEaseSineIn(new KKScaleTo(seconds / 2, 0.8f)))),
            new KDestroy());
    }

    /// <summary>Removes the ribbons of a thing that jumps to another place.</summary>
    public static void TrailRendererBugFix(SceneObject? effect)
    {
        if (!effect.Exists()) return;
        foreach (var trail in effect.GetComponentsInChildren<TrailRenderer>()) trail.Clear();
    }

    private static void SetUmbrellaParticleColor(SceneObject root, ElementColor color)
    {
        foreach (var particles in root.GetComponentsInChildren<ParticleSystem>()) particles.StartColor = UmbrellaColors[(int)color < UmbrellaColors.Length ? (int)color : 0];
    }

    private Vector2 MovesPos => counters?.GetMovesPanelPos() ?? Above;

    /// <summary>Just over the picture: where things go that have no counter.</summary>
    private static Vector2 Above => Camera.Main is { } camera ? new(camera.View.Center.X, camera.View.Top + 1) : new(0, 12);

    private Vector2 TargetPos(int index) => index < 0 ? Above : counters?.GetRequireTargetPos(index) ?? Above;

    private static Color Rgb(int red, int green, int blue) => new(red / 255f, green / 255f, blue / 255f);

    private static float Between(float low, float high, float share) => low + ((high - low) * Math.Clamp(share, 0, 1));

    /// <summary>Longer for a longer way, which counts in squares.</summary>
    private static float FlightTime(Vector2 way, float least, float most) => Between(least, most, (way.LengthSquared() - 25) / 225);

    private static Vector3 ControlPoint(Vector3 start, Vector3 end, BesizeControlConfig limits, int side)
    {
        var chance = World.Current.Single<ParticleChance>().Numbers;
        var way = end - start;
        var angle = ((int)(MathF.Atan2(way.Y, way.X) * 180 / MathF.PI) + (side * chance.Int(limits.MinAngle, limits.MaxAngle))) * MathF.PI / 180;
        return start + (new Vector3(MathF.Cos(angle), MathF.Sin(angle), 0) * (way.Length() * chance.Float(limits.MinDistRatio, limits.MaxDistRatio)));
    }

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

    private static void Announce(int targetIndex, float delay)
    {
        var targets = Engine.Instance.level.targets;
        if ((uint)targetIndex < (uint)targets.Count)
            ModelBinder.OnPropChanged(nameof(ModelPropKey.LevelTargets), new TargetModelChangeInfo(targets[targetIndex], -1, true), delay);
    }
}
