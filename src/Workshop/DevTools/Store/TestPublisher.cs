using System.Globalization;

namespace orvel.game;

/// <summary>
/// Payments and videos without money and without videos, for those who make the game. It comes with developer mode;
/// a script brings it in with "set test-services on".
/// </summary>
public sealed class TestPublisher : IPublisherServices
{
    public static void Switch(bool on)
    {
        if (on) World.Current.SetSingle<IPublisherServices>(new TestPublisher());
        else World.Current.RemoveSingle<IPublisherServices>();
    }

    public StorePrice PriceOf(VaxoIPurchasePlatformItem product) =>
        new(string.Create(CultureInfo.InvariantCulture, $"$ {product.defautPrice / 100:0.00}"), (int)product.defautPrice, "USD");

    public void Buy(VaxoIPurchasePlatformItem product, Action<ServiceAnswer> answered) =>
        Ask($"Payment of {PriceOf(product).Text} for {product.key.Split('.')[^1]}", answered);

    public bool HasVideo(string placement) => true;

    public void ShowVideo(string placement, Action<ServiceAnswer> answered) => Ask($"Video \"{placement}\"", answered);

    public void ShowInterstitial(string placement) => Log.Info($"Here an advert \"{placement}\" would be shown.");

    private static void Ask(string what, Action<ServiceAnswer> answered)
    {
        if (UI_Manager.Instance.OpenPopUp<PopUp_TestService>(PopUp_TestService.NAME) is { } window)
        {
            window.txtWhat.Text = what;
            window.Answered = answered;
        }
        else answered(ServiceAnswer.Failed);
    }
}
