namespace orvel.game;

/// <summary>Flies rewards over everything else of the interface. Coins fly as a stream.</summary>
public sealed class FlyPropsManager : Component
{
    private const float CoinGap = 0.1f;
    private const float TiltBelow = 200;
    private const float Tilt = 30;
    private const string HolderName = "flyPropsHolder";
    private const string Trail = "Effects/Particle/Gold/Star_flying_y";

    private readonly List<(CurveTemplate Flight, FlyProp Prop)> _curves = [];
    private SceneObject? _commonFlyTarget;

    /// <summary>Seconds of a flight that says nothing else.</summary>
    public float flyTime { get; set; } = 0.95f;

    /// <summary>The manager of the open scene, made at its first use.</summary>
    public static FlyPropsManager current
    {
        get
        {
            var effects = UIManager.Instance.GetHolderByType(UIHolderType.Effect);
            return (effects.Find(HolderName) ?? effects.AddBox(HolderName)).GetOrAddComponent<FlyPropsManager>();
        }
    }

    private IRewardCounters? Counters => World.TryGetSingle<IRewardCounters>(out var counters) ? counters : null;

    public void Fly(FlyProp prop, Action? flyItemGenerateOver, Action? flyOver, string particlePath, bool addDelayInfo)
    {
        if (prop.item == null)
        {
            GameDebug.LogError($"{prop.Object.Path} has no reward and stays where it is.");
            return;
        }

        if (prop.item.type == SysteItemType.Diamond) StartRoutine(FlyCoins(prop, flyItemGenerateOver, flyOver));
        else FlyInner(prop, addDelayInfo, true, flyItemGenerateOver, flyOver, particlePath);
    }

    /// <summary>A fresh flight: the icon's own, else the one for its kind of reward.</summary>
    public CurveTemplate? GetFlyCurve(FlyProp prop) => AssetUtility.CreateCurveTemplate(CurveName(prop));

    /// <summary>The icon of the reward's counter, if it has one. With the flag, the counter waits for the landing.</summary>
    public SceneObject? GetFlyTarget(FlyProp prop, float seconds, bool addDelayInfo)
    {
        if (prop.item is not { } item || Counters?.GetIcon(item.type) is not { } icon) return null;
        if (addDelayInfo) Counters.AddDelayInfo(item.type, item.num, seconds);
        return icon;
    }

    /// <summary>A copy of an icon, in the icon's place but above everything, in a holder of its own.</summary>
    internal SceneObject Lift(SceneObject icon)
    {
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
        for (var i = _curves.Count - 1; i >= 0; i--)
        {
            var (flight, prop) = _curves[i];
            if (!flight.Exists() || !flight.isExecute || !flight.target.Exists())
            {
                _curves.RemoveAt(i);
                continue;
            }

            var size = flight.GetOriginalScale();
            flight.target.LocalScale += new Vector3(prop.targetScale - new Vector2(size.X, size.Y), 0) * flight.Progress();
        }
    }

    private string CurveName(FlyProp prop)
    {
        if (prop.customCurve.Length > 0 && World.Templates.Knows("CurveTemplate/" + prop.customCurve)) return prop.customCurve;
        return prop.item?.type switch
        {
            SysteItemType.Energy or SysteItemType.UnlimitEnergy or SysteItemType.Star => "PropFly1",
            SysteItemType.Diamond => "PropFlyGold",
            _ => "PropFly2",
        };
    }

    // Read from the template itself: a copy that was used before has forgotten its settings.
    private float TimeOf(FlyProp prop)
    {
        if (prop.customFlyTime > 0) return prop.customFlyTime;
        var drawn = World.Templates.Get("CurveTemplate/" + CurveName(prop))?.GetComponent<CurveTemplate>();
        return drawn?.info.duration > 0 ? drawn.info.duration : flyTime;
    }

    private void FlyInner(
        FlyProp prop, bool addDelayInfo, bool createParticle, Action? itemThere, Action? landed, string particlePath = "")
    {
        var isOnItsWay = prop is FlyPropJumpOut { IsOnItsWay: true };
        var icon = isOnItsWay && prop.item!.type != SysteItemType.Diamond ? prop.Object : Lift(prop.Object);
        var holder = icon.Parent!;
        icon.SetActive(true);
        if (!isOnItsWay) itemThere?.Invoke();

        if (particlePath.Length == 0) particlePath = prop.customParticle.Length > 0 ? prop.customParticle : Trail;
        var trail = createParticle ? MiscUtils.CreateParticle(icon, particlePath) : null;
        var seconds = TimeOf(prop);
        var target = GetFlyTarget(prop, seconds, addDelayInfo) ?? CommonTarget(holder);

        // A straight way up would hide the bend of the curve.
        if (MathF.Abs(holder.WorldToLocal(target.Position).X) < TiltBelow)
        {
            holder.LocalAngle = -Tilt;
            icon.LocalAngle = Tilt;
        }

        if (GetFlyCurve(prop) is { } flight)
        {
            Launch(flight, icon, holder.WorldToLocal(target.Position), seconds, End);
            _curves.Add((flight, prop));
        }
        else
        {
            End();
        }

        void End()
        {
            if (trail.Exists()) AssetUtility.PoolDestroy(trail);
            AssetUtility.PoolDestroy(icon);
            holder.Destroy();

            // Coins and stars ring at their counter, and single lives when they are given.
            if (prop.item!.type == SysteItemType.UnlimitEnergy) SoundManager.Instance?.GainLife();
            landed?.Invoke();
        }
    }

    private static void Launch(CurveTemplate flight, SceneObject icon, Vector3 way, float seconds, Action arrived)
    {
        flight.info.autoDestroy = true;
        flight.info.distanceX = way.X;
        flight.info.distanceY = way.Y;
        flight.info.duration = seconds;
        flight.target = icon;
        flight.endCallBack = arrived;
        flight.isExecute = true;
    }

    private IEnumerator<Wait?> FlyCoins(FlyProp prop, Action? itemThere, Action? landed)
    {
        var coins = SplitCoins(prop.item!.num);
        var left = prop.item.num;
        var seconds = TimeOf(prop);
        for (var i = 0; i < coins.Length; i++) Counters?.AddDelayInfo(SysteItemType.Diamond, coins[i], seconds + (i * CoinGap));

        var start = World.Clock.Now;
        var isGuest = prop is FlyPropJumpOut { IsOnItsWay: true };
        for (var i = 0; i < coins.Length && prop.Exists(); i++)
        {
            left -= coins[i];
            if (prop.labelCoinReward.Exists()) prop.labelCoinReward.Text = StringUtil.FormatNum(left);
            FlyInner(prop, false, i % 2 == 0, null, null);

            // Counted from the start, or the coins would fall behind the counter by a bit of a frame each.
            yield return Wait.Seconds(start + ((i + 1) * CoinGap) - World.Clock.Now);
        }

        itemThere?.Invoke();
        if (isGuest && prop.Exists()) prop.Object.Parent!.Destroy();
        yield return Wait.Seconds(seconds);
        landed?.Invoke();
    }

    /// <summary>The lower right corner of the screen, where the player's bag would be.</summary>
    private SceneObject CommonTarget(SceneObject holder)
    {
        _commonFlyTarget ??= new SceneObject("commonFlyTarget", Object);
        if (Camera.Main is { } camera)
            _commonFlyTarget.Position = camera.ScreenToWorld(new(World.Screen.Size.X, 0), holder.Position.Z);
        return _commonFlyTarget;
    }
}
