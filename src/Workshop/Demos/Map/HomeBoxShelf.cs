/*
 * Maps names to actions that each open one box on the PopupPanelManager they are given. Where a
 * box shows something of the player's, the action first changes the user's data and only then
 * opens it. These changes are made to the current user, so GameManager must have one by then.
 */
namespace orvel.game;

/// <summary>The boxes round tasks and scenes.</summary>
public sealed class HomeBoxShelf : BoxShelf
{
    /// <summary>
    /// The dictionary is built anew at each access, so nothing should be stored in it.
    /// </summary>
    protected override Dictionary<string, Action<PopupPanelManager>> Boxes => new()
    {
        ["home/roomIsReady"] = static boxes => boxes.ShowAreaResourcesReadyBox(),
        ["home/moreStars"] = static boxes => boxes.ShowAddStarBox(),
        ["home/bonusLevels"] = static boxes => boxes.ShowGameBonusBoxUI(),
        ["home/starsBack"] = static boxes =>
        {
            GameManager.Instance.User!.TaskUpdate.DeserializeFromJson(CustomJSON.Deserialize("""{"taskStarNum": 3}""", false));
            boxes.ShowTaskUpdateUI();
        },
        ["home/gift"] = static boxes =>
        {
            // One array serves both the awards and the box, so the box lists just what the user
            // has been given.
            SystemAwardItem[] gift =
                [new(SysteItemType.Star, null, 1), new(SysteItemType.Skin, "EntranceCouch_2", 1),
                    new(SysteItemType.Diamond, null, 50), new(SysteItemType.Energy, null, 2)];
            foreach (var award in gift) GameManager.Instance.User!.GetAward(award, TrackGotSource.Cheat);
            boxes.ShowOpenGiftView(new(gift, GiftViewTemplates.BonusGift, "award.title"));
        },
        ["home/card"] = static boxes =>
        {
            // The facts are unlocked before the card of the same character opens, so that it has
            // them to show.
            CharacterInfoUserModel.Current.UnlockFunFacts(["C3_1", "C3_2", "C3_3"]);
            boxes.ShowCharacterInfoBox(new("C3", false));
        },
        ["home/lives"] = static boxes =>
        {
            // Two lives are taken away first, so that the box does not open on a full count.
            GameManager.Instance.User!.EnergyStatus.ReduceEnergy(2);
            boxes.ShowEnergyBox(new(), PopupPanelWayType.Normal);
        },
        ["home/avatar"] = static boxes => boxes.ShowChooseAvatarBox(),
        ["home/roomComplete"] =
            static boxes =>
                boxes.ShowRoomCompeleteBox("Name.Entrance", World.Current.Single<Snapshots>().Take()),
        ["home/playersName"] = static boxes => boxes.ShowInputNameBox("P0"),
        ["home/catsName"] = static boxes => boxes.ShowInputNameBox("C4"),
    };
}
