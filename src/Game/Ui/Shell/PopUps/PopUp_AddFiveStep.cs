namespace OrvelCore;

/// <summary>Out of moves: what is still missing, and more moves for coins or a video.</summary>
public sealed class PopUp_AddFiveStep : UI_WindowBase
{
    public const string NAME = "PopUp_AddFiveStep";

    private const string FreeVideo = "freevideo";

    /// <summary>Who has done more than this share of the targets gets no moves for a video.</summary>
    private const float NearlyDone = 0.8f;

    private AddMovesData? _addMovesData;
    private bool _isOver;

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

    private static LevelController Play => LevelController.Current!;

    private static GameManager Game => GameManager.Instance;

    public override void Init()
    {
        CloseButton.Clicked += GiveUp;
        PlayButton.Clicked += Buy;
        VideoAdsButton.Clicked += Watch;
        UpdateRequires();
        UpdateFailedTime();
        SoundManager.Instance?.PlayAdd5MovesBGM();
    }

    public override bool GoBack() => Press(CloseButton);

    private void UpdateRequires()
    {
        var targets = Play.level.targets;
        for (var i = 0; i < Requires.Length; i++)
        {
            Requires[i].Object.SetActive(i < targets.Count);
            if (i < targets.Count) Requires[i].InitView(RequireType.LevelAddFive, targets[i]);
        }

        var share = targets.Sum(target => target.numElim) / (float)targets.Sum(target => target.numReq);
        if (share <= NearlyDone && Game.CurrLevelStatus is { FreeVideoCount: 0 } && IPublisherServices.Current?.HasVideo(FreeVideo) == true) return;
        VideoAdsButton.Object.SetActive(false);
        PlayButton.Object.LocalPosition = PlayButton.Object.LocalPosition with { X = 0 };
    }

    private void UpdateFailedTime()
    {
        _addMovesData = AddMovesConfig.Instance.GetAddMovesData(Play.levelLog.failedCount);
        Add5Info.SetActive(_addMovesData != null);
        PlayButton.IsInteractable = _addMovesData != null;
        AwardItem.Object.SetActive(false);
        if (_addMovesData == null) return;
        moneyCostLabel.Text = $"{_addMovesData.Cost}";
        Add5Icon.GetComponentInChildren<Label>()!.Text = $"+{_addMovesData.AddMove}";
        foreach (var award in _addMovesData.AddBoosters.Where(award => award.num > 0))
        {
            var item = AwardItem.Object.Copy(Add5Info);
            item.SetActive(true);
            var view = item.GetComponent<SystemAwardItemView>()!;
            view.UpdateView(award);
            view.awardBottomText!.Object.SetActive(award.num > 1);
        }
    }

    private void GiveUp()
    {
        if (!End()) return;
        StatisticsManager.Instance.startUploadLevelFailedVer(Game.currLevel);
        Leave();
        Play.OnAddFiveLevelHide(null);
    }

    private void Buy()
    {
        if (Game.User!.Cash < _addMovesData!.Cost)
        {
            PopUp_Shop.OpenForMoreCoins();
            return;
        }

        if (!End()) return;
        Game.User.ReduceCash(_addMovesData.Cost, UseCashSourceType.AddFiveMoves);
        AddMoves(_addMovesData);
    }

    private void Watch() => IPublisherServices.Current?.ShowVideo(FreeVideo, answer =>
    {
        if (answer != ServiceAnswer.Success || !this.Exists() || _addMovesData == null || !End()) return;
        AddMoves(_addMovesData);
        Game.CurrLevelStatus!.FreeVideoCount++;
    });

    private void AddMoves(AddMovesData offer)
    {
        StatisticsManager.Instance.startUploadLevelRestartVer(Game.currLevel);
        IWindowSounds.Current.AddFiveStep();
        IWindowSounds.Current.PlayLevelContinue();
        Play.OnConfirmAddFive(offer);
        LevelTopBar.Current?.PlayAdd5Animation(Add5Icon.Position);
        Play.OnAddFiveLevelHide(offer);
        Leave();
    }

    /// <summary>The player decides once.</summary>
    private bool End()
    {
        if (_isOver) return false;
        return _isOver = true;
    }
}
