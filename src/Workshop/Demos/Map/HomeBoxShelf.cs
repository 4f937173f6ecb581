namespace orvel.game;

/// <summary>The boxes round tasks and scenes.</summary>
public sealed class HomeBoxShelf : BoxShelf
{
    protected override Dictionary<string, Action<PopupPanelManager>> Boxes => new()
    {
        ["home/moreStars"] = static boxes => boxes.ShowAddStarBox(),
        ["home/newTask"] = static boxes => boxes.ShowTaskUpdateUI(),
        ["home/playersName"] = static boxes => boxes.ShowInputNameBox("P0"),
        ["home/catsName"] = static boxes => boxes.ShowInputNameBox("C4"),
    };
}
