/*
 * Opens the pot's box on a click, unless another box is open, and keeps the button's picture in
 * step with how full the pot is.
 */
namespace orvel.game;

/// <summary>The pot's side button: a pig that grows, and the time left.</summary>
public sealed class SaveMoneyActivityEntry : ActivityEntry
{
    public const string ButtonPath = SaveMoneyEvent.Folder + "MapEntry";

    private SaveMoneyState? _shown;

    public static string GetMapIconPath(SaveMoneyState fill) => $"{SaveMoneyEvent.Folder}SaveMoneyIconStatus{(int)fill + 1}.png";

    public override ActivityType GetActivityType() => SaveMoneyEvent.Kind;

    public override void OnClick()
    {
        base.OnClick();
        if (!UIBoxOverlay.HasBox()) PopupPanelManager.Current?.ShowSaveMoneyActivityBox(false);
    }

    protected override void OnUpdate(float delta)
    {
        base.OnUpdate(delta);
        // _shown starts as null, so the first fill loads a picture; after that only a change does.
        if (state != State.Showing || SaveMoneyEvent.Controller?.GetSaveMoneyState() is not { } fill || fill == _shown) return;
        _shown = fill;
        GetContent()!.Find("Button/_icon")!.GetComponent<Image>()!.Sprite = EventParts.LoadPicture(GetMapIconPath(fill));
    }
}
