/*
 * Lets the map icons appear one after another and keeps them and the back button dead until that
 * intro is over. OnShowEffectStart picks each icon's animation from whether its map is new, open
 * or shut, and SetIntro switches the clicks. The box closes on the back button, on escape, on a
 * click on the player's own map, or when a map change has finished.
 */
namespace orvel.game;

/// <summary>The sea chart with all maps of the game. It goes by itself once the player has arrived on another.</summary>
[Box("Popup/MapUIWorldMap", PopupPanelType.WorldMapBox, Art = ["worldMap"])]
public sealed class WorldMapBox : PopupPanel
{
    private const float FirstIcon = 0.5f, BetweenIcons = 0.1f;

    private bool _isPlayAnim;

    /// <summary>In the order in which they appear.</summary>
    public required WorldMapPointIcon[] _worldMapPoints { get; init; }

    public void OnClose(PopupPanelCloseType closeType) => PopupPanelManager.Current?.HideWorldMap(this, closeType);

    public void OnClickBackBtn()
    {
        if (!_isPlayAnim) OnClose(PopupPanelCloseType.Close);
    }

    protected override void OnEscape() => OnClose(PopupPanelCloseType.Close);

    protected override void OnCreated()
    {
        base.OnCreated();
        Subscriptions.Of(this).On(BrumeEnvController.MapChangeFinishedEvent, Leave);
    }

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        SetIntro(true);
        var delay = FirstIcon;
        var length = 0f;
        // Read once before the loop, so that FoundOnChart cannot change what later icons are
        // compared with.
        var newMap = BrumeEnvController.newOpenMap;
        foreach (var icon in _worldMapPoints)
        {
            var map = icon.Object.Name;
            var type = WorldMapPointIcon.AnimType.Disable;
            // Being new goes before being open, or a map that has just opened would miss its
            // special animation.
            if (newMap == map) type = WorldMapPointIcon.AnimType.Activing;
            else if (BrumeEnvController.IsMapAreaUnlock(map)) type = WorldMapPointIcon.AnimType.Active;
            if (type == WorldMapPointIcon.AnimType.Activing) BrumeEnvController.FoundOnChart(map);
            icon.Object.SetActive(true);
            length = icon.ShowAnim(type, null, delay);
            icon.SetClickCurrentCB(Leave);
            delay += BetweenIcons;
        }

        // The delay is one step past the last icon by now: three icons start at 0.5, 0.6 and 0.7,
        // and it stands at 0.8. Clicks thus return 0.1 seconds after the last icon's entry has
        // ended.
        After(length + delay, () => SetIntro(false));
    }

    /// <summary>A box that is on its way out leads nowhere.</summary>
    protected override void OnHideEffectStart()
    {
        base.OnHideEffectStart();
        // Drops the wait begun by the intro, which could otherwise make the icons clickable again
        // on a closing box.
        StopRoutines();
        SetIntro(true);
    }

    private void Leave() => OnClose(PopupPanelCloseType.Goto);

    private void SetIntro(bool isPlaying)
    {
        _isPlayAnim = isPlaying;
        foreach (var icon in _worldMapPoints) icon.SetClickEnable(!isPlaying);
    }
}
