namespace orvel.game;

/// <summary>Takes the place of a prize that has flown to its counter, so that nobody looks at an empty niche.</summary>
public sealed class CollectedTick : Component
{
    private const float Delay = 0.2f;
    private const float Size = 140;

    /// <summary>Puts it into the middle of a niche, unseen.</summary>
    public static CollectedTick AddTo(SceneObject niche)
    {
        var tick = niche.AddImage("Collected", HouseStyle.Art("icon_done"), 0, 0, Size, Size).Object;
        tick.SetActive(false);
        return tick.AddComponent<CollectedTick>();
    }

    public void Show()
    {
        Object.SetActive(true);
        Object.RunActions(EffectUtil.CreateJellyPopAction(Object, Delay));
    }
}
