namespace orvel.game;

/// <summary>Flies rewards over everything else on a canvas. Coins fly as a stream.</summary>
public sealed class FlyPropsManager : Component
{
    private const float CoinGap = 0.1f;
    private const float TiltBelow = 200;
    private const float Tilt = 30;
    private const string Trail = "Effects/Particle/Gold/Star_flying_y";

    private readonly List<(CurveTemplate Flight, FlyProp Prop)> _flights = [];
    private SceneObject? _commonTarget;

    /// <summary>Seconds of a flight that says nothing else.</summary>
    public float flyTime { get; set; } = 0.95f;

    private IRewardCounters? Counters => World.TryGetSingle<IRewardCounters>(out var counters) ? counters : null;

    /// <summary>The manager of the canvas that a thing stands on, made at its first flight.</summary>
    public static FlyPropsManager For(SceneObject thing)
    {
        var canvas = Canvas.Of(thing)?.Root.Object ?? thing;
        foreach (var child in canvas.Children)
        {
            if (child.GetComponent<FlyPropsManager>() is { } known) return known;
        }

        var holder = new SceneObject("flyPropsHolder", canvas);
        holder.GetOrAddComponent<UiRect>();
        return holder.AddComponent<FlyPropsManager>();
    }

    public void Fly(FlyProp prop, Action? flyItemGenerateOver, Action? flyOver, string particlePath, bool addDelayInfo)
    {
        if (prop.item == null)
        {
            GameDebug.LogError($"{prop.Object.Path} has no reward and stays where it is.");
            return;
        }

        if (prop.item.type == SysteItemType.Diamond) StartRoutine(FlyCoins(prop, flyItemGenerateOver, flyOver));
        else FlyInner(prop, prop.item, addDelayInfo, true, flyItemGenerateOver, flyOver, particlePath);
    }

    /// <summary>A copy of an icon, in the icon's place but above everything, in a holder of its own.</summary>
    internal SceneObject Lift(SceneObject icon)
    {
        Object.SiblingIndex = int.MaxValue;
        var holder = new SceneObject("propHolder", Object);
        var copy = icon.Copy(icon.Parent);
        copy.SetActive(true);
        copy.SetParent(holder);
        holder.LocalPosition = copy.LocalPosition;
        copy.LocalPosition = Vector3.Zero;
        return copy;
    }

    /// <summary>How many coins fly for an amount, and what each is worth.</summary>
    internal static int[] SplitCoins(int num)
    {
        var count = num <= 1 ? 1 : 4 * (int)MathF.Ceiling(MathF.Log10(num));
        var coins = new int[count];
        Array.Fill(coins, num / count);
        coins[^1] = num - (num / count * (count - 1));
        return coins;
    }

    protected override void OnLateUpdate(float delta)
    {
        for (var i = _flights.Count - 1; i >= 0; i--)
        {
            var (flight, prop) = _flights[i];
            if (!flight.Exists() || !flight.isExecute || !flight.target.Exists())
            {
                _flights.RemoveAt(i);
                continue;
            }

            var size = flight.GetOriginalScale();
            flight.target.LocalScale += new Vector3(prop.targetScale.X - size.X, prop.targetScale.Y - size.Y, 0) * flight.Progress();
        }
    }

    private static string CurveOf(FlyProp prop, SysteItemType type)
    {
        if (prop.customCurve.Length > 0 && prop.World.Templates.Knows("CurveTemplate/" + prop.customCurve)) return prop.customCurve;
        return type switch
        {
            SysteItemType.Energy or SysteItemType.UnlimitEnergy or SysteItemType.Star => "PropFly1",
            SysteItemType.Diamond => "PropFlyGold",
            _ => "PropFly2",
        };
    }

    private float TimeOf(FlyProp prop, string curve)
    {
        if (prop.customFlyTime > 0) return prop.customFlyTime;
        return World.Templates.Get("CurveTemplate/" + curve)?.GetComponent<CurveTemplate>() is { info.duration: > 0 and var seconds } ? seconds : flyTime;
    }

    private void FlyInner(
        FlyProp prop, SystemAwardItem item, bool addDelayInfo, bool hasTrail, Action? itemThere, Action? landed, string particlePath = "")
    {
        var isOnItsWay = prop is FlyPropJumpOut { IsOnItsWay: true };
        var icon = isOnItsWay && item.type != SysteItemType.Diamond ? prop.Object : Lift(prop.Object);
        var holder = icon.Parent!;
        icon.SetActive(true);
        if (!isOnItsWay) itemThere?.Invoke();

        var curve = CurveOf(prop, item.type);
        var seconds = TimeOf(prop, curve);
        var trail = hasTrail ? MiscUtils.CreateParticle(icon, particlePath.Length > 0 ? particlePath : prop.customParticle.Length > 0 ? prop.customParticle : Trail) : null;
        var counter = Counters?.GetIcon(item.type);
        if (addDelayInfo && counter != null) Counters!.AddDelayInfo(item.type, item.num, seconds);
        var target = counter ?? CommonTarget(holder);

        // A straight way up would hide the bend of the curve.
        if (MathF.Abs(holder.WorldToLocal(target.Position).X) < TiltBelow)
        {
            holder.LocalAngle = -Tilt;
            icon.LocalAngle = Tilt;
        }

        if (AssetUtility.CreateCurveTemplate(curve) is not { } flight)
        {
            End();
            return;
        }

        var way = holder.WorldToLocal(target.Position);
        flight.info.autoDestroy = true;
        flight.info.distanceX = way.X;
        flight.info.distanceY = way.Y;
        flight.info.duration = seconds;
        flight.target = icon;
        flight.endCallBack = End;
        flight.isExecute = true;
        _flights.Add((flight, prop));

        void End()
        {
            if (trail.Exists()) AssetUtility.PoolDestroy(trail);
            AssetUtility.PoolDestroy(icon);
            holder.Destroy();
            landed?.Invoke();
        }
    }

    private IEnumerator<Wait?> FlyCoins(FlyProp prop, Action? itemThere, Action? landed)
    {
        var coins = SplitCoins(prop.item!.num);
        var left = prop.item.num;
        var seconds = TimeOf(prop, CurveOf(prop, SysteItemType.Diamond));
        for (var i = 0; i < coins.Length; i++) Counters?.AddDelayInfo(SysteItemType.Diamond, coins[i], seconds + (i * CoinGap));

        var isGuest = prop is FlyPropJumpOut { IsOnItsWay: true };
        for (var i = 0; i < coins.Length && prop.Exists(); i++)
        {
            left -= coins[i];
            if (prop.labelCoinReward.Exists()) prop.labelCoinReward.Text = left.ToString(System.Globalization.CultureInfo.InvariantCulture);
            FlyInner(prop, new(SysteItemType.Diamond, 0, coins[i]), false, i % 2 == 0, null, null);
            yield return Wait.Seconds(CoinGap);
        }

        itemThere?.Invoke();
        if (isGuest && prop.Exists()) prop.Object.Parent!.Destroy();
        yield return Wait.Seconds(seconds);
        landed?.Invoke();
    }

    /// <summary>The lower right corner of the screen, where the player's bag would be.</summary>
    private SceneObject CommonTarget(SceneObject holder)
    {
        _commonTarget ??= new SceneObject("commonFlyTarget", Object);
        if (Camera.Main is { } camera) _commonTarget.Position = camera.ScreenToWorld(new(World.Screen.Size.X, 0), holder.Position.Z);
        return _commonTarget;
    }
}
