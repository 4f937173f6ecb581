namespace orvel.game;

/// <summary>
/// Announces every change of what the running player owns, with its reason: for statistics, prices and sounds. Currencies are
/// "Coins", "Stars" and "Energys"; boosters go by their item ids.
/// </summary>
public sealed class WalletLedger
{
    public static WalletLedger Current => World.Current.Single<WalletLedger>();

    /// <summary>What, how much, why.</summary>
    public event Action<string, int, string>? Gained;

    public event Action<string, int, string>? Spent;

    public event Action<WalletCue>? Heard;

    public void Gain(string item, int num, TrackGotSource reason) => Gained?.Invoke(item, num, reason.ToString());

    public void Spend(string item, int num, Enum reason) => Spent?.Invoke(item, num, reason.ToString());

    public void Hear(WalletCue cue) => Heard?.Invoke(cue);
}
