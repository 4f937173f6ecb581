/*
 * Carries an egg found on the map to the side button. Create copies the template and sets the
 * skin, and Play runs the hop, then the flight, then the callback by which the controller lets the
 * button count the egg. The object outlives its arrival for a moment so that the trail can fade.
 */
namespace orvel.game;

/// <summary>A found egg: it hops, and flies to the side button.</summary>
public sealed class EasterDayActivityMapEggFly() : FlyingFind(ActivityType.EasterDay)
{
    /// <summary>Seconds that its trail has to fade.</summary>
    private const float Afterglow = 1;

    public static int instanceCount => CountOf(ActivityType.EasterDay);

    public required SceneObject scaleParticle { get; init; }
    public required SceneObject flyParticle { get; init; }

    public static EasterDayActivityMapEggFly? Create(string skinName)
    {
        var egg = AssetUtility.LoadAsset(EggTemplates.Flying)?.Copy().GetComponent<EasterDayActivityMapEggFly>();
        egg?.skeleton.Skin = skinName;
        return egg;
    }

    public void Play(Vector3 screenPosition, Action onComplete) => SetOut(screenPosition, () =>
    {
        scaleParticle.SetActive(true);
        // The flight waits for the end of the hop, so the callback comes only after both.
        skeleton.Play("strike").Completed += _ => Fly(onComplete);
    });

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // With several eggs in the air, only the last to go ends the animation of the button.
        if (GameManager.GameIsActive && instanceCount == 0) Entry?.isPlayingAnim = false;
    }

    private void Fly(Action onComplete)
    {
        scaleParticle.SetActive(false);
        flyParticle.SetActive(true);
        skeleton.Play("still");
        FlyToButton("Eggs_fuhuo_FlyCurve2", () =>
        {
            // The egg vanishes on arrival and its trail stops giving off particles, while the
            // object stays for Afterglow.
            skeleton.Object.SetActive(false);
            flyParticle.GetComponent<ParticleSystem>()!.Stop();
            onComplete();
            Object.Destroy(Afterglow);
        });
    }
}
