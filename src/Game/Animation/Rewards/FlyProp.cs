namespace orvel.game;

/// <summary>The icon of a reward: it can fly to the counter that it belongs to. The icon itself stays; a copy flies.</summary>
public class FlyProp : Component
{
    public SystemAwardItem? item { get; set; }

    /// <summary>Which start booster it is, for icons that were drawn with one.</summary>
    public StartPropType startPropType { get; set; }

    /// <summary>Another flight than the usual one.</summary>
    public string customCurve { get; set; } = "";

    /// <summary>Another trail than the usual one.</summary>
    public string customParticle { get; set; } = "";

    /// <summary>Seconds, where above 0.</summary>
    public float customFlyTime { get; set; }

    /// <summary>The size that it tends to on the way.</summary>
    public Vector2 targetScale { get; set; } = Vector2.One;

    /// <summary>Shows how many coins are still to fly.</summary>
    public Label? labelCoinReward { get; set; }

    /// <param name="flyItemGenerateOver">Called when the flying copy is there: the moment to hide the icon.</param>
    /// <param name="flyOver">Called when it has landed.</param>
    /// <param name="particlePath">Another trail, or empty.</param>
    /// <param name="addDelayInfo">True lets the counter wait for it.</param>
    public virtual void Fly(Action? flyItemGenerateOver, Action? flyOver, string particlePath, bool addDelayInfo)
    {
        CheckTargetScale();
        FlyPropsManager.current.Fly(this, flyItemGenerateOver, flyOver, particlePath, addDelayInfo);
    }

    public virtual void Fly(Action? flyItemGenerateOver, Action? flyOver) => Fly(flyItemGenerateOver, flyOver, "", true);

    public virtual void Fly()
    {
        if (item?.type != SysteItemType.BeachActivityEnergy) CheckTargetScale();
        FlyPropsManager.current.Fly(this, null, null, "", true);
    }

    /// <summary>What has no counter shrinks into the bag below.</summary>
    public void CheckTargetScale()
    {
        var type = item?.type;
        if (type is not (SysteItemType.Diamond or SysteItemType.Energy or SysteItemType.UnlimitEnergy or SysteItemType.Star))
            targetScale = new(0.1f);
    }

    protected override void OnCreated()
    {
        var isDrawn = startPropType is StartPropType.Stripe or StartPropType.Square or StartPropType.ColorBomb;
        if (isDrawn && item is { type: SysteItemType.StartProp })
            item = new(SysteItemType.StartProp, startPropType, item.num) { trackSource = item.trackSource };
    }
}
