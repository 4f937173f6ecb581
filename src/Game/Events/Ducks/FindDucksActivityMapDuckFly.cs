/*
 * Flies a found duckling from the place of the click to the side button: a jump, then the flight,
 * then the caller's callback. The object destroys itself at the end, and instanceCount tells the
 * button how many are left.
 */
namespace orvel.game;

/// <summary>A found duckling: it jumps for joy, and flutters to the side button.</summary>
public sealed class FindDucksActivityMapDuckFly() : FlyingFind(ActivityType.DailyEvent_Ducks)
{
    private const int Hats = 5;

    public static int instanceCount => CountOf(ActivityType.DailyEvent_Ducks);

    public static FindDucksActivityMapDuckFly? Create()
    {
        var duck = AssetUtility.LoadAsset(DuckTemplates.Flying)?.Copy(null).GetComponent<FindDucksActivityMapDuckFly>();
        duck?.skeleton.Skin = $"{KKRandom.GetRandomInt(1, Hats)}";
        return duck;
    }

    public void Play(Vector3 screenPosition, Action onComplete) =>
        SetOut(screenPosition, () => skeleton.Play("in").Completed += _ =>
        {
            skeleton.Play("flying");
            FlyToButton("Ducks_FlyCurve1", () =>
            {
                // The callback runs while this duckling still exists; it is destroyed straight
                // after.
                onComplete();
                Object.DestroyNow();
            });
        });
}
