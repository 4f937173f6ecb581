/*
 * Opens the daily bonus from a map button, or from a tap on the heroine while the reminder
 * cutscene runs. OnCreated makes the button the world's single instance and subscribes to cutscene
 * and tap events; OnCutscene keeps _isReminding in step with the scene, and OnTap passes matching
 * taps on to OnClick.
 */
namespace orvel.game;

/// <summary>The side button that opens the daily bonus. While the heroine thinks of it, a tap on her does the same.</summary>
public sealed class BrumeUIDailyBonusEntry : MapButtonEntry
{
    public const string CUTSCENE_NAME = "dailyBonus_1";
    public const string ASSET_BUNDLE_NAME = "dailybonus.ab";

    private const string Heroine = "C1";

    private bool _isReminding;

    public static BrumeUIDailyBonusEntry? Instance =>
        World.Current.TryGetSingle<BrumeUIDailyBonusEntry>(out var entry) ? entry.OrNull() : null;

    /// <summary>
    /// Grants nothing: it only hides the button once the bonus is being given, unless the developer
    /// tools always give one.
    /// </summary>
    public void Claim()
    {
        if (!DevTools.Current.GivesBonusAlways) Hide();
    }

    public override void OnClick()
    {
        // A row that is sliding out can still be hit.
        if (UIBoxOverlay.HasBox() || state == State.Hide) return;
        base.OnClick();
        CutsceneManager.Current?.Get(CUTSCENE_NAME)?.Skip();
        PopupPanelManager.Current?.ShowDailyBonus();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        World.SetSingle(this);
        Subscriptions.Of(this)
            .On<Cutscene, CutsceneStartType>(CutsceneManager.CutsceneStartEvent, (scene, _) => OnCutscene(scene, true))
            .On<Cutscene, CutsceneStartType>(CutsceneManager.CutsceneFinishEvent, (scene, _) => OnCutscene(scene, false))
            .On<string>(MapManager.MAP_OBJECT_ON_CLICK, OnTap)
            .On<string>(ImaginationBubble.OnClickEvent, OnTap);
    }

    private void OnCutscene(Cutscene scene, bool starts)
    {
        if (scene.Object.Name != CUTSCENE_NAME) return;
        _isReminding = starts;
        // Starting the scene already counts as today's tip, even if it is skipped.
        if (starts) GameManager.Instance.User!.dailybonus.MarkHasShowTipToday();
    }

    private void OnTap(string id)
    {
        // Taps on the map object and on the thought bubble both arrive here with an id; outside
        // the reminder they are ignored.
        if (_isReminding && id == Heroine) OnClick();
    }
}
