namespace OrvelCore;

/// <summary>Out of moves: what is still missing, and more moves for coins or a video.</summary>
public sealed class PopUp_AddFiveStep : UI_WindowBase
{
    public const string NAME = "PopUp_AddFiveStep";

    /// <summary>Who has done more than this share of the targets gets no moves for a video.</summary>
    private const float NearlyDone = 0.8f;

    private AddMovesData? _addMovesData;
    private int _curLevel;

    public Button VideoAdsButton { get; set; } = null!;

    public Button PlayButton { get; set; } = null!;

    public Label moneyCostLabel { get; set; } = null!;

    /// <summary>Holds the moves and what comes with them.</summary>
    public SceneObject Add5Info { get; set; } = null!;

    public SceneObject Add5Icon { get; set; } = null!;

    /// <summary>The pattern of what comes with the moves.</summary>
    public SystemAwardItemView AwardItem { get; set; } = null!;

    public Require[] Requires { get; set; } = [];

    public Button CloseButton { get; set; } = null!;

    public Label PlusText { get; set; } = null!;

    private static LevelController Play => LevelController.Current!;

    private static GameManager Game => GameManager.Instance;

    public override void Init()
    {
        _curLevel = Game.currLevel;
        CloseButton.Clicked += GiveUp;
        PlayButton.Clicked += Buy;
        VideoAdsButton.Clicked += () => IPublisherServices.Current?.ShowVideo(FreeVideo, OnAdEventCallBack);
        UpdateRequires();
        UpdateFailedTime();
    }

    private void UpdateRequires()
    {
        var targets = Play.level.targets;
        for (var i = 0; i < Requires.Length; i++)
        {
            Requires[i].Object.SetActive(i < targets.Count);
            if (i < targets.Count) Requires[i].InitView(RequireType.LevelAddFive, targets[i]);
        }

        checkShowFreeVideo(targets.Sum(target => target.numElim), targets.Sum(target => target.numReq));
    }

    private void checkShowFreeVideo(int achive, int total)
    {
        var needsNoHelp = achive / (float)total > NearlyDone || Game.CurrLevelStatus is { FreeVideoCount: > 0 };
        if (!needsNoHelp && IPublisherServices.Current?.HasVideo(FreeVideo) == true) return;
        VideoAdsButton.Object.SetActive(false);
        PlayButton.Object.LocalPosition = PlayButton.Object.LocalPosition with { X = 0 };
    }

    private void UpdateFailedTime()
    {
        _addMovesData = AddMovesConfig.Instance.GetAddMovesData(Play.levelLog.failedCount);
        Add5Info.SetActive(_addMovesData != null);
        PlayButton.IsInteractable = VideoAdsButton.IsInteractable = _addMovesData != null;
        if (_addMovesData == null)
        {
            ShowLog($"No moves are on offer after {Play.levelLog.failedCount} failures.");
            return;
        }

        moneyCostLabel.Text = $"{_addMovesData.Cost}";
        Add5Icon.GetComponentInChildren<Label>()!.Text = $"+{_addMovesData.AddMove}";
        var awards = _addMovesData.AddBoosters.Where(static award => award.num > 0).ToArray();
        PlusText.Object.SetActive(awards.Length > 0);
        AwardItem.Object.SetActive(awards.Length > 0);
        for (var i = 0; i < awards.Length; i++)
        {
            var view = i == 0 ? AwardItem : AwardItem.Object.Copy(Add5Info).GetComponent<SystemAwardItemView>()!;
            view.UpdateView(awards[i]);
            view.awardBottomText!.Object.SetActive(awards[i].num > 1);
        }
    }

    private void GiveUp()
    {
        StatisticsManager.Instance.startUploadLevelFailedVer(_curLevel);
        Play.GiveUp();
        SceneChangeCover.Leave(Game.ReturnFromLevel);
        Leave();
    }

    private void Buy()
    {
        if (Game.User!.Cash < _addMovesData!.Cost)
        {
            PopUp_Shop.OpenForMoreCoins();
            return;
        }

        Game.User.ReduceCash(_addMovesData.Cost, UseCashSourceType.AddFiveMoves);
        OnAdd5Moves(_addMovesData);
    }

    private void OnAdEventCallBack(ServiceAnswer answer)
    {
        if (answer != ServiceAnswer.Success || !this.Exists() || _addMovesData == null || IsLeaving) return;
        OnAdd5Moves(_addMovesData);
        Game.CurrLevelStatus!.FreeVideoCount++;
    }

    private void OnAdd5Moves(AddMovesData offer)
    {
        StatisticsManager.Instance.startUploadLevelRestartVer(_curLevel);
        SoundManager.Instance?.AddFiveStep();
        SoundManager.Instance?.PlayLevelContinue();
        PlayAdd5Animation(offer);
        Leave();
    }

    private void PlayAdd5Animation(AddMovesData offer)
    {
        Play.OnConfirmAddFive(offer);
        LevelTopBar.Current?.PlayAdd5Animation(Add5Icon.Position);
        Play.OnAddFiveLevelHide(offer);
    }
}
