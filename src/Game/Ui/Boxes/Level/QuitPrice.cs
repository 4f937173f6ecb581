namespace orvel.game;

/// <summary>
/// In the question whether to leave: what that costs. Where it costs neither life nor boosters, the heart is whole and the text
/// says so.
/// </summary>
public sealed class QuitPrice : Component
{
    public required Image Heart { get; init; }

    public required Label Text { get; init; }

    /// <summary>This way out gives the life back before the first move.</summary>
    public required bool MayTakeBack { get; init; }

    protected override void OnFirstFrame()
    {
        if (LevelController.Current is not { } play) return;
        var price = play.GetPriceOfLeaving(MayTakeBack);
        var stake = GameManager.Instance.CurrLevelStatus is { } level ? ActivityManager.Instance.GetStake(level) : null;
        if (price == LevelController.BoostersAreLost) Show("icons/boosters", price);
        else if (stake != null) Show(stake.Picture, price ?? stake.IsKept);
        else if (price == null) Show("shell/heart", "level.quitIsFree");
    }

    private void Show(string picture, string key)
    {
        Heart.Sprite = AssetStore.Current.Sprite(picture);
        var says = Text.GetComponent<UITextLanguage>()!;
        says.langKey = key;
        says.Refresh(false);
    }
}
