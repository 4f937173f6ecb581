using static orvel.game.ToyCarRacingActivityUserModel;

namespace orvel.game;

/// <summary>The race screen: the five cars by their scores, and the way to the three presents, which it hands out.</summary>
[Box(ToyCarRacingActivityController.Folder + "ToyCarRacing_Main", PopupPanelType.ToyCarRacingActivityMainUI)]
public sealed class ToyCarRacingActivityMainUI : ToyCarBox
{
    /// <summary>How much of the bar the stretch to each milestone takes.</summary>
    public static readonly IReadOnlyList<float> awardProgresPerents = [0.185f, 0.32f, 0.495f];

    /// <summary>Who drives a rival that has no picture of its own: the neighbours.</summary>
    private static readonly string[] Neighbours = ["C3", "C6", "C5", "C7"];

    public required Image myHeadIcon { get; init; }

    public required Image[] headIcons { get; init; }

    public required SceneObject[] playerHeadIconFrames { get; init; }

    public required ToyCarRacingActivityCar[] cars { get; init; }

    public required SkeletonRenderer[] giftBoxes { get; init; }

    public required Label[] giftNums { get; init; }

    public required SceneObject[] giftChecks { get; init; }

    /// <summary>Round scores over the track, each where a car with so many points drives.</summary>
    public required RoadMark[] roadMarks { get; init; }

    public required ProgressBar progressBar { get; init; }

    public required SceneObject[] progressBarSeprators { get; init; }

    public required Label scoreLabel { get; init; }

    /// <summary>What the last of the presents brings.</summary>
    public required StylePromise promise { get; init; }

    /// <summary>From 0 to 1.</summary>
    public static float ProgressOf(int score, IEnumerable<int> milestones)
    {
        var share = 0f;
        var from = 0;
        foreach (var (to, part) in milestones.Zip(awardProgresPerents))
        {
            if (score < to) return share + (part * (score - from) / (to - from));
            share = share + part;
            from = to;
        }

        return 1;
    }

    /// <summary>
    /// Where a car drives among the lowest and the highest score: the leader at 650, the middle of the field at 350.
    /// </summary>
    public static float PlaceOf(int score, int lowest, int highest)
    {
        if (lowest == highest) return highest == 0 ? 350 : 500;
        var middle = (lowest + highest) / 2;
        return (300f * (score - middle) / (highest - middle)) + 350;
    }

    /// <summary>Round scores in this range, at most four.</summary>
    public static IEnumerable<int> MarksBetween(int lowest, int highest)
    {
        // 1, 2, 5, 10, 20 and so on.
        var step = 1;
        while ((highest - lowest) / step > 3) step = $"{step}"[0] == '2' ? step * 5 / 2 : step * 2;
        for (var mark = (lowest + step - 1) / step * step; mark <= highest; mark += step) yield return mark;
    }

    /// <summary>What a present still holds.</summary>
    public static SystemAwardItem[][] PrizeAt(int milestone) =>
        ToyCarRacingActivityController.Current?.GetUserModel() is { } race && race.awardsGotLog[milestone] != Paid
            ? [race.prizeStyles.Of(race.personalAwardConfs[milestone].awards)]
            : [];

    public void PlayLevel() => PlayLevel(ShowStartBoxReason.fromToyCarRacingActivity);

    public override void ClosePanel() => PopupPanelManager.Current?.HideToyCarRacingActivityMainUI(this);

    protected override void OnCreated()
    {
        base.OnCreated();
        Subscriptions.Of(this).On<RewardBoxSourceType>(OpenGiftView.OPEN_GIFT_VIEW_CLOSED, OnGotAwards);
    }

    protected override void Fill(ToyCarRacingActivityUserModel race)
    {
        for (var i = 0; i < giftBoxes.Length; i++)
        {
            giftNums[i].Text = $"{race.personalAwardConfs[i].score}";
            ShowMilestone(i, race.awardsGotLog[i]);
        }

        progressBar.SetValueImmedia(ProgressOf(race.score, race.personalAwardConfs.Select(milestone => milestone.score)));
        foreach (var (i, mark) in progressBarSeprators.Index()) mark.SetActive(race.awardsGotLog[i] != NotEarned);
        scoreLabel.Text = StringUtil.FormatNum(race.score);

        race.RefreshNPCs();
        int[] scores = [race.score, .. race.npcs.Take(ToyCarRacingActivityController.NPC_COUNT).Select(npc => npc.score)];
        var (lowest, highest) = (scores.Min(), scores.Max());
        int[] marks = lowest == highest ? [] : [.. MarksBetween(lowest, highest)];
        foreach (var (i, mark) in roadMarks.Index())
        {
            mark.Object.SetActive(i < marks.Length);
            if (i < marks.Length) mark.Show(marks[i], PlaceOf(marks[i], lowest, highest));
        }

        var rivals = 0;
        foreach (var car in cars)
        {
            var rival = car.id == race.carId ? null : race.npcs[rivals++ % race.npcs.Count];
            playerHeadIconFrames[car.id - 1].SetActive(rival == null);
            headIcons[car.id - 1].Sprite = rival switch
            {
                null => myHeadIcon.Sprite,
                { headPicPath.Length: > 0 } => EventParts.LoadPicture(rival.headPicPath),
                _ => AssetStore.Current.Sprite("portraits/heads/" + Neighbours[(rivals - 1) % Neighbours.Length]),
            };
            var score = rival?.score ?? race.score;
            car.Show(race, score, PlaceOf(score, lowest, highest));
        }
    }

    protected override void OnShowEffectDone()
    {
        base.OnShowEffectDone();
        if (Race == null) return;
        foreach (var car in cars) car.StartRace();
        Race.isMainUIRaceStarted = true;
        Race.lastMainUIShowScore = Race.score;
        CheckSendAwards();
    }

    private void ShowMilestone(int index, int state)
    {
        giftChecks[index].SetActive(state == Paid);
        giftBoxes[index].Play(state == Earned ? "strike" : "still1", true);
        if (index == giftBoxes.Length - 1)
            promise.Show(state == Paid ? null : Race!.prizeStyles.StyleOf(Race.personalAwardConfs[index].awards));
    }

    /// <summary>One present at a time: the next comes when its view has closed.</summary>
    private void CheckSendAwards()
    {
        for (var i = 0; i < giftBoxes.Length; i++)
        {
            if (ToyCarRacingActivityController.Current?.CheckSendAwards(i, giftBoxes[i].Object) != true) continue;
            ShowMilestone(i, Paid);
            return;
        }
    }

    private void OnGotAwards(RewardBoxSourceType sourceType)
    {
        if (sourceType == RewardBoxSourceType.ToyCarActivity && Object.IsActive && !IsShowingOrHiding()) CheckSendAwards();
    }
}
