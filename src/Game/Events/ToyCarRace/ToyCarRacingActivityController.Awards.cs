using static orvel.game.ToyCarRacingActivityUserModel;

namespace orvel.game;

/// <content>The three presents and the cup. An award is marked as paid before it is, so that no save can hold it twice.</content>
public sealed partial class ToyCarRacingActivityController
{
    public const string UI_GIFT_BOX_TEMPLETE = Folder + "ToyCar_GiftBox";

    /// <summary>For <see cref="CheckSendAwards"/>: all milestones that wait, without a view.</summary>
    public const int AllMilestones = -1;

    /// <summary>The cup holds one of these.</summary>
    public static IEnumerable<SystemAwardItem[]> CupPrizes =>
        PrizeStyles.Tell(ActivityType.ToyCarEvent, ToyCarActivityConfig.Current.TeamAwards);

    /// <summary>
    /// Pays an entry of the award log if it is earned, and opens its gift. False where there was nothing to pay.
    /// </summary>
    public bool CheckSendAwards(int index, SceneObject? giftBoxStartContainer)
    {
        if (index == AllMilestones) return PayMilestones();
        if ((index == TeamAward ? PayTeamAward() : PayMilestone(index)) is not { } awards) return false;
        ShowOpenGiftView(index + 1, awards, giftBoxStartContainer);
        return true;
    }

    private SystemAwardItem[]? PayTeamAward() =>
        _userModel.awardsGotLog[TeamAward] == Earned ? PayEntry(TeamAward, ToyCarActivityConfig.Current.GetTeamAwards()) : null;

    /// <summary>
    /// What was earned stays earned, also where a new table asks for more. If the program ended over the gift, it comes again.
    /// </summary>
    private SystemAwardItem[]? PayMilestone(int index)
    {
        var awards = _userModel.personalAwardConfs[index].awards;
        if (_userModel.awardsGotLog[index] != Earned)
            return index == _userModel.unseenPresent ? _userModel.prizeStyles.Of(awards) : null;
        _userModel.unseenPresent = index;
        return PayEntry(index, awards);
    }

    private void OnPresentSeen(RewardBoxSourceType sourceType)
    {
        if (sourceType == RewardBoxSourceType.ToyCarActivity) _userModel.unseenPresent = -1;
    }

    private SystemAwardItem[] PayEntry(int index, SystemAwardItem[] awards)
    {
        _userModel.awardsGotLog[index] = Paid;
        return AddAwardsToUser(awards, true);
    }

    private bool PayMilestones()
    {
        int[] waiting = [.. Enumerable.Range(0, TeamAward).Where(index => _userModel.awardsGotLog[index] == Earned)];
        if (waiting.Length == 0) return false;
        foreach (var index in waiting) _userModel.awardsGotLog[index] = Paid;
        AddAwardsToUser([.. waiting.SelectMany(index => _userModel.personalAwardConfs[index].awards)], false);
        return true;
    }

    /// <summary>A race that is over for good keeps nothing back.</summary>
    private void PayLeftovers()
    {
        if (_userModel is { isClosed: true, isCloseCutsceneFinished: true }) PayMilestones();
    }

    private bool ShowOpenGiftView(int id, SystemAwardItem[] awards, SceneObject? giftBoxStartContainer)
    {
        var holder = giftBoxStartContainer ?? UIManager.Instance.GetHolderByType(UIHolderType.Effect);
        if (holder?.AddCopy(UI_GIFT_BOX_TEMPLETE + id)?.GetComponent<RewardBoxConfig>() is not { } box)
        {
            ClearDelayInfos();
            return false;
        }

        box.anim.Skin = $"bao_{id}";
        ShowGiftView(awards, box);
        return true;
    }
}
