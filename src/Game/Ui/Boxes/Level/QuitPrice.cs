namespace orvel.game;

/// <summary>
/// In the question whether to leave: what that costs, a line for each thing. Where it costs neither life nor boosters, the heart
/// is whole and the text says so.
/// </summary>
public sealed class QuitPrice : Component
{
    public required Image Heart { get; init; }

    public required Label Text { get; init; }

    /// <summary>This way out gives the life back before the first move.</summary>
    public required bool MayTakeBack { get; init; }

    protected override void OnFirstFrame()
    {
        var prices = LevelController.Current?.GetPricesOfLeaving(MayTakeBack) ?? ["level.quitCostsLife"];
        var stake = GameManager.Instance.CurrLevelStatus is { } level ? ActivityManager.Instance.GetStake(level) : null;
        if (prices is [LevelController.BoostersAreLost]) Show("icons/boosters");
        else if (stake != null) Show(stake.Picture);
        else if (prices.Count == 0) Show("shell/heart");

        if (prices.Count == 0) prices = [stake?.IsKept ?? "level.quitIsFree"];
        Text.Text = string.Join('\n', prices.Select(static key => LangConfig.Current.GetLangByKey(key)));
    }

    private void Show(string picture) => Heart.Sprite = AssetStore.Current.Sprite(picture);
}
