/*
 * Opens a box that asks for the name kept under _objectName, provided the base class allows it and
 * the scene still asks this question.
 */
namespace orvel.game;

/// <summary>Asks for a name.</summary>
public sealed class InputNamePanelEvent : BoxItem, IQuestion
{
    public string _objectName { get; set; } = "";

    public bool IsAnswered => MapManager.Current!.User.HasObjectName(_objectName);

    protected override bool CanTrigger() => base.CanTrigger() && ((Cutscene)Timeline).StillAsks(this);

    protected override void Open(PopupPanelManager boxes, Action<PopupPanel> opened, Action failed) =>
        boxes.ShowInputNameBox(_objectName, opened, failed);
}
