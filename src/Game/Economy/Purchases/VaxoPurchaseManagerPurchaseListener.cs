namespace orvel.game;

/// <summary>A screen that starts a purchase. It opens the <see cref="PurchasePromptBox"/> with the result.</summary>
[System.Diagnostics.CodeAnalysis.SuppressMessage("Naming", "CA1715", Justification = "Named like the manager that calls it.")]
public interface VaxoPurchaseManagerPurchaseListener
{
    void OnPurchaseStarted(string key);

    void OnPurchaseFinished(string key, VaxoPurchaseResult result);
}
