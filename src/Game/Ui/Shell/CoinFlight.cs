namespace OrvelCore;

/// <summary>Coins that fly to a counter, each with a trail of glitter behind it.</summary>
public static class CoinFlight
{
    public const string Coin = "effects/spine/Gold_UI";
    public const string Trail = "Effects/Particle/Gold/Gold_flying";

    private const float AfterLanding = 0.1f;
    private const float Size = 0.8f;

    /// <summary>Sends a coin on its way.</summary>
    /// <param name="from">Where it starts.</param>
    /// <param name="to">Where it lands.</param>
    /// <param name="bend">How far the middle of its way lies aside, in world units.</param>
    /// <param name="seconds">The time in the air.</param>
    /// <param name="delay">The time before.</param>
    /// <param name="landed">Called when it arrives.</param>
    public static void Start(SceneObject from, SceneObject to, Vector2 bend, float seconds, float delay, Action landed)
    {
        if (AssetUtility.InstantiatePrefab(Coin) is not { } coin)
        {
            landed();
            return;
        }

        coin.SetParent(from.Parent, false);
        coin.LocalPosition = from.LocalPosition;
        coin.LocalScale = new(Size, Size, 1);
        var start = from.Position;
        var end = to.Position;
        var via = new Vector3(((start.X + end.X) / 2) + bend.X, ((start.Y + end.Y) / 2) + bend.Y, start.Z);
        var lastSize = Math.Min(Size, to.WorldScale.X / from.Parent!.WorldScale.X);
        coin.RunActions(
            new KDelayTime(delay),
            new VaxoCallFunc(() => Launch(coin)),
            new KKEaseSineIn(new KKSpawn(Flight.Through(coin, via, end, seconds), new KKScaleTo(seconds, lastSize))),
            new VaxoCallFunc(() =>
            {
                SoundManager.Instance?.GainCoins();
                coin.Destroy(AfterLanding);
                landed();
            }));
    }

    private static void Launch(SceneObject coin)
    {
        coin.GetComponent<SkeletonRenderer>()!.Play("fly", true);
        AssetUtility.InstantiatePrefab(Trail)?.SetParent(coin, false);
    }
}
