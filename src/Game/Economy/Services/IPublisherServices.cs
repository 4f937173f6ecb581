namespace Velkit.Purchase;

/// <summary>
/// Payments and adverts, from whoever sells the game. It makes itself known with
/// <c>World.SetSingle&lt;IPublisherServices&gt;</c>;
/// without one there is nothing to buy for money and nothing to watch.
/// </summary>
public interface IPublisherServices
{
    public static IPublisherServices? Current =>
        World.Current.TryGetSingle<IPublisherServices>(out var services) ? services : null;

    /// <summary>A setting of the publisher by its number, such as the id of the game; empty where there is none.</summary>
    string GetConfigValue(int number) => "";

    /// <summary>What its store asks for a product of the catalogue; none while that is unknown.</summary>
    StorePrice? PriceOf(VaxoIPurchasePlatformItem product) => null;

    /// <summary>Asks for the payment of a product of the catalogue.</summary>
    void Buy(VaxoIPurchasePlatformItem product, Action<ServiceAnswer> answered) => answered(ServiceAnswer.Failed);

    /// <summary>A video that brings a reward is ready for this place in the game.</summary>
    bool HasVideo(string placement);

    /// <summary>Success means that it was watched to its end.</summary>
    void ShowVideo(string placement, Action<ServiceAnswer> answered);

    /// <summary>Shows an advert between two levels, if there is one.</summary>
    void ShowInterstitial(string placement);
}
