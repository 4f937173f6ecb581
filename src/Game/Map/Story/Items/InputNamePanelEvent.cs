namespace orvel.game;

/// <summary>Asks for a name.</summary>
public sealed class InputNamePanelEvent : BoxItem
{
    public string _objectName { get; set; } = "";

    protected override void Open(PopupPanelManager boxes, Action<PopupPanel> opened, Action failed) =>
        boxes.ShowInputNameBox(_objectName, opened, failed);
}
