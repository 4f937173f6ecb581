namespace orvel.game;

/// <summary>What both offers of more moves show: the targets, the moves with what comes along, and their price.</summary>
public sealed class MovesOffer : Component
{
    public required UITextLanguage Title { get; init; }

    public required Require[] Requires { get; init; }

    /// <summary>Holds the moves and what comes with them.</summary>
    public required SceneObject Add5Info { get; init; }

    public required SceneObject Add5Icon { get; init; }

    public required Label PlusText { get; init; }

    /// <summary>The pattern of what comes with the moves.</summary>
    public required SystemAwardItemView AwardItem { get; init; }

    public required Button PlayButton { get; init; }

    public required Label moneyCostLabel { get; init; }

    /// <summary>Shows the offer that is due in this attempt and returns it; none where the table has none.</summary>
    public AddMovesData? Show(LevelController play)
    {
        Title.langKey = play.LevelFailState == LevelFailReason.ClockTimeUp ? "level.timeUp" : "level.outOfMoves";
        Title.Refresh(false);
        var targets = play.level.targets;
        for (var i = 0; i < Requires.Length; i++)
        {
            Requires[i].Object.SetActive(i < targets.Count);
            if (i < targets.Count) Requires[i].InitView(RequireType.LevelAddFive, targets[i]);
        }

        var offer = AddMovesConfig.Instance.GetAddMovesData(play.levelLog.failedCount);
        Add5Info.SetActive(offer != null);
        PlayButton.IsInteractable = offer != null;
        if (offer == null) return null;

        moneyCostLabel.Text = StringUtil.FormatNum(offer.Cost);
        Add5Icon.GetComponentInChildren<Label>()!.Text = $"+{offer.AddMove}";
        var awards = offer.AddBoosters.Where(static award => award.num > 0).ToArray();
        PlusText.Object.SetActive(awards.Length > 0);
        AwardItem.Object.SetActive(awards.Length > 0);
        for (var i = 0; i < awards.Length; i++)
        {
            var view = i == 0 ? AwardItem : AwardItem.Object.Copy(Add5Info).GetComponent<SystemAwardItemView>()!;
            view.UpdateView(awards[i]);
            view.awardBottomText!.Object.SetActive(awards[i].num > 1);
        }

        return offer;
    }
}
