/*
 * Builds the world that the economy tests share: its constructor registers a scripted store,
 * creates the player and then starts the purchase system. A test drives the screen with Press,
 * reads the open box with Shown, and ends a purchase or a video by calling Store.Answer. Until
 * that call the request stays open, so a test can look at the state in between.
 */
using Game.Tests.Ui;

namespace Game.Tests.Economy;

/// <summary>A player with 500 coins, and a store whose answers the test gives.</summary>
public abstract class EconomyTestBase : BoxTestBase
{
    protected const string Pack = "com.quillaby.kestrand.coinpackage499";

    protected EconomyTestBase()
    {
        Driver = new(World);
        World.SetSingle<IPublisherServices>(Store);
        GameManager.Instance.InitUser();
        User.CashBase = 500;
        GameManager.Instance.InitPurchaseSystem();
    }

    protected static int PackCoins => TableCoins.Sum("DiamondPay/3/num");

    protected WorldDriver Driver { get; }

    protected ScriptedStore Store { get; } = new();

    protected static UserModel User => GameManager.Instance.User!;

    protected static VaxoPurchaseManager Purchases => VaxoPurchaseManager.Instance!;

    protected static T? Shown<T>() where T : PopupPanel => Holder.GetComponentInChildren<T>();

    /// <summary>
    /// Single quotes become double ones, so no value in the text may contain an apostrophe. Entries
    /// that are not objects are dropped.
    /// </summary>
    protected static IEnumerable<CustomJSONObject> Rows(string json) =>
        CustomJSON.Deserialize(json.Replace('\'', '"'), false)!.list!.OfType<CustomJSONObject>();

    protected void Press(string target)
    {
        World.Run(1);
        Driver.Tap(target);
        World.Run(1);
    }

    protected sealed class ScriptedStore : IPublisherServices
    {
        public List<string> Asked { get; } = [];

        public Action<ServiceAnswer> Answer { get; private set; } = null!;

        public bool HasVideos { get; set; } = true;

        public StorePrice PriceOf(VaxoIPurchasePlatformItem product) => new("1 €", 100, "EUR");

        /// <summary>
        /// Goes through ShowVideo, so Asked mixes product keys and placements in order, and Answer
        /// belongs to the latest request only.
        /// </summary>
        public void Buy(VaxoIPurchasePlatformItem product, Action<ServiceAnswer> answered) => ShowVideo(product.key, answered);

        public bool HasVideo(string placement) => HasVideos;

        public void ShowVideo(string placement, Action<ServiceAnswer> answered)
        {
            Asked.Add(placement);
            Answer = answered;
        }

        public void ShowInterstitial(string placement) => Asked.Add(placement);
    }
}
