/*
 * Shows the five days of the bonus cycle with a gift, and draws and grants today's bonus only when
 * it is claimed. OnShowEffectStart marks the cells and loads the gift; Claim then draws a row,
 * lets the model grant and save it, and closes the panel. ClosePanel and Escape take nothing, so
 * the bonus stays due.
 */
namespace orvel.game;

/// <summary>
/// A plainer way to the daily bonus: one tap takes it and opens it in the gift view. The game opens <see cref="DailyBonusBox"/>.
/// </summary>
[Box("Popup/DailyBonus", PopupPanelType.DailyBonus)]
public sealed class BrumeUIDailyBonus : PopupPanel
{
    public const string SKIN_1 = "bao_1";
    public const string SKIN_2 = "bao_2";
    public const string GiftPath = "UIRewardAnimation/DailyBonusBox";

    private RewardBoxConfig? _gift;

    public required BrumeUIDailyBonusCell[] _cells { get; init; }

    public required SceneObject boxAnimationContainer { get; init; }

    private static BrumeDailyBonusModel Bonus => GameManager.Instance.User!.dailybonus;

    public void Claim()
    {
        // A second tap while the panel closes would otherwise draw and grant the next day's bonus,
        // since Take moves dayIndex on.
        if (IsHiding()) return;
        if (BrumeDailyBonusConfig.Current.GetAwardAtDay(Bonus.dayIndex) is { } row)
        {
            Bonus.Take(row.awailableItems);
            BrumeUIDailyBonusEntry.Instance?.Claim();
            MapManager.Current?.NextCutsceneId = row.CutsceneId;
            // Without a gift the opening view is skipped, but the bonus has been granted already.
            if (_gift != null) PopupPanelManager.Current?.ShowOpenGiftView(new(row.awailableItems, _gift));
        }

        PopupPanelManager.Current?.HideDailyBonus(this, PopupPanelCloseType.OK);
    }

    public void ClosePanel() => PopupPanelManager.Current?.HideDailyBonus(this, PopupPanelCloseType.Close);

    protected override void OnEscape() => ClosePanel();

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        var today = Bonus.dayIndexInCycle;
        for (var day = 1; day <= _cells.Length; day++)
        {
            // On day 3, cells 1 and 2 are opened, 3 is selected, and 4 and 5 are closed.
            _cells[day - 1].SetState(day.CompareTo(today) switch
            {
                < 0 => BrumeUIDailyBonusCell.State.Opened,
                0 => BrumeUIDailyBonusCell.State.CurrentDaySelected,
                > 0 => BrumeUIDailyBonusCell.State.Closed,
            });
        }

        _gift = AssetUtility.LoadAsset(GiftPath)?.Copy(boxAnimationContainer).GetComponent<RewardBoxConfig>();
        _gift?.anim.Skin = today == BrumeDailyBonusModel.CYCLE_COUNT ? SKIN_2 : SKIN_1;
        _gift?.ShowAnimation();
    }
}
