namespace orvel.game;

/// <content>Rewards that fly one after the other out of a thing and wait to be taken.</content>
public static partial class MiscUtils
{
    private const int MostInOneRow = 4;
    private const int FirstOfTwoRows = 3;
    private const float SkinScale = 2;

    /// <summary>From one reward to the next, as a share of the canvas's width.</summary>
    public const float Spacing = 0.15f;

    // Shares of the canvas's height.
    private const float BaseHeight = 0.05f;
    private const float BetweenRows = 0.1f;

    private const float LaunchGap = 0.1f;
    private const float FlyTime = 1.2f;
    private const float TouchDown = 0.9f;
    private const float BurstTime = 2;

    /// <summary>
    /// Makes a view for each reward, hidden at first, and lets them fly to a row above the target, or to two rows from five
    /// rewards on. The call comes when the last one stands.
    /// </summary>
    /// <param name="items">The rewards.</param>
    /// <param name="parent">Where they start and stay.</param>
    /// <param name="targetPosition">What the rows stand above; the parent where nothing is given.</param>
    /// <param name="callback">Called at the end.</param>
    public static List<SceneObject> CreateGiftRewards(
        IReadOnlyList<SystemAwardItem> items, SceneObject parent, SceneObject? targetPosition = null, Action? callback = null)
    {
        if (items.Count <= MostInOneRow) return CreateOneLineGiftRewards(items, parent, targetPosition, 0, callback);
        var upper = CreateOneLineGiftRewards([.. items.Take(FirstOfTwoRows)], parent, targetPosition, BetweenRows, null);
        var lower = CreateOneLineGiftRewards([.. items.Skip(FirstOfTwoRows)], parent, targetPosition, -BetweenRows, callback);
        return [.. upper, .. lower];
    }

    /// <summary>Hangs an effect on a thing. It wakes up there, as a canvas has other units than the world.</summary>
    public static SceneObject? CreateParticle(SceneObject target, string path)
    {
        if (AssetUtility.InstantiatePrefab(path) is not { } effect) return null;
        effect.SetActive(false);
        effect.SetParent(target, false);
        effect.LocalPosition = Vector3.Zero;
        effect.SetActive(true);
        return effect;
    }

    /// <summary>One such row, higher by a share of the interface's height.</summary>
    public static List<SceneObject> CreateOneLineGiftRewards(
        IReadOnlyList<SystemAwardItem> items, SceneObject parent, SceneObject? targetPosition, float offsetY, Action? callback)
    {
        var views = new List<SceneObject>();
        foreach (var item in items)
        {
            if (AssetUtility.CreateRewardItem(item, parent) is not { } view) continue;
            if (item.type == SysteItemType.Skin) view.LocalScale = new(SkinScale, SkinScale, 1);
            view.SetActive(false);
            views.Add(view);
        }

        var size = CanvasIn(parent);
        var middle = targetPosition.Exists() ? parent.WorldToLocal(targetPosition.Position) : Vector3.Zero;
        foreach (var (i, view) in views.Index())
        {
            var place = new Vector3(size.X * Spacing * (i - ((views.Count - 1) / 2f)), size.Y * (BaseHeight + offsetY), 0);
            view.RunActions(new KDelayTime(i * LaunchGap), new VaxoCallFunc(() => FlyGiftReward(view, middle + place, FlyTime)));
        }

        if (callback != null) parent.RunActions(new KDelayTime((views.Count * LaunchGap) + FlyTime), new VaxoCallFunc(callback));
        return views;
    }

    /// <summary>
    /// The canvas's size in the units of something on it, which boxes make smaller or larger to fit the window.
    /// </summary>
    private static Vector2 CanvasIn(SceneObject parent)
    {
        var size = ScreenResolution();
        if (World.Current.Scenes.Find("UI") is not { } canvas) return size;
        return (parent.WorldToLocal(canvas.LocalToWorld(new(size, 0))) - parent.WorldToLocal(canvas.LocalToWorld(default)))
            .AsVector2();
    }

    /// <summary>Shows a reward and lets it fly a distance in so many seconds, with a trail and a burst.</summary>
    public static void FlyGiftReward(SceneObject view, Vector3 distance, float time)
    {
        view.SetActive(true);
        var trail = view.GetComponentInChildren<FlyProp>() is { customParticle.Length: > 0 } prop
            ? CreateParticle(view, prop.customParticle)
            : null;
        if (AssetUtility.CreateCurveTemplate("Icecream_nei_FlyCurve") is { } flight)
        {
            flight.target = view;
            flight.info.distanceX = distance.X;
            flight.info.distanceY = distance.Y;
            flight.info.duration = time;
            flight.isExecute = true;
        }

        view.RunActions(new KDelayTime(TouchDown), new VaxoCallFunc(() =>
        {
            AssetUtility.PoolDestroy(trail);
            CreateParticle(view, "Effects/Particle/Gold/arrived_reward")?.RunActions(new KDelayTime(BurstTime), new KDestroy());
        }));
    }
}
