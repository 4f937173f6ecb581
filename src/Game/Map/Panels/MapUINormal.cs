namespace orvel.game;

/// <summary>
/// What the player has before him at home: Play, the tasks, settings and the edit mode. It makes way for every box.
/// </summary>
public sealed class MapUINormal() : MapUIBase(BrumeEnvStatus.Normal)
{
    private bool _hasBox;

    public required Label levelNum { get; init; }

    /// <summary>What the Play button wears: the number of the next level, or the bird of the bonus levels.</summary>
    public required SceneObject ButtonPlay { get; init; }

    public required SceneObject ButtonPlayBonus { get; init; }

    /// <summary>On the button to the tasks, while the player has the stars for one or a build is done.</summary>
    public required SceneObject taskSign { get; init; }

    /// <summary>On the same button, while the gift for spent stars waits to be opened.</summary>
    public required SceneObject giftSign { get; init; }

    /// <summary>On the button to the garden path, while its gift waits there.</summary>
    public required SceneObject levelGiftSign { get; init; }

    /// <summary>On the settings, while support has answered.</summary>
    public required SkeletonRenderer newMessageAnim { get; init; }

    /// <summary>On the sea chart, until it has shown a map that has opened.</summary>
    public required SceneObject newMapSign { get; init; }

    /// <summary>On the brush, while something here has a style that the player has not looked at.</summary>
    public required SceneObject newStyleSign { get; init; }

    public required UIElementEffect[] effects { get; init; }

    private static UserModel User => GameManager.Instance.User!;

    /// <summary>Nothing has been set off yet that takes the panel away.</summary>
    private bool IsReady => IsActive() && !_hasBox && !IsHideAnimation();

    public static int GetPlayLevelID() => BonusDataManager.isBonus ? BonusDataManager.GetBonusLevel() : User.LevelStatus.Level;

    public override void Show()
    {
        base.Show();
        UpdateView();
        _hasBox = UIBoxOverlay.HasBox();
        if (BrumeEnvController.Current is not { IsSettled: false }) Array.ForEach(effects, static effect => effect.ShowAnim());
    }

    public override void Hide(BrumeEnvStatus status, string cutscene, CutsceneStartType type) =>
        Hide(PlayHideAnimation(), status, cutscene, type);

    public void OnHomeClick()
    {
        if (!IsReady) return;
        UIManager.Instance.backBlockTime = 1;
        Hide(BrumeEnvStatus.Task, "", CutsceneStartType.None);
    }

    public void OnPlayClick()
    {
        if (!IsReady) return;
        if (TutorManager.isTutorAct) TutorManager.Instance.TutoDone();
        PopupPanelManager.Current?.ShowStartBox(
            GetPlayLevelID(), PopupPanelWayType.Normal, ShowStartBoxReason.fromMapButton, onLoadFailed: Show);
        if (!IsHideAnimation()) PlayHideAnimation();
    }

    public void OnSettingClick()
    {
        if (!IsReady) return;
        PlayHideAnimation();
        PopupPanelManager.Current?.ShowSettingBox();
    }

    public void OnEditorClick()
    {
        if (IsReady) BrumeEnvController.Current!.Status = BrumeEnvStatus.Editer;
    }

    public void OnWorldMapClick()
    {
        if (!IsReady) return;
        UIManager.Instance.backBlockTime = 1;
        PopupPanelManager.Current?.ShowWorldMap();
        if (!IsHideAnimation()) PlayHideAnimation();
    }

    public void OnLevelSelectClick()
    {
        if (IsReady) GameManager.Instance.GotoLevelSelectDirect();
    }

    protected override void OnCreated()
    {
        Subscriptions.Of(this)
            .On(UIBoxOverlay.UIBoxOverlayInfoChangedEvent, OnUIBoxOverlayInfoChangedEvent)
            .On(BrumeEnvController.SettledEvent, OnSettled)
            .On(ModelPropKey.UserLevel, UpdateView)
            .On(ModelPropKey.UserStar, UpdateView)
            .On(MapBuildingInfoObject.BuildDoneEvent, UpdateView);
        BubbleExtension.MakeWayFor(ButtonPlay.Parent!.GetUiRect());
        BubbleExtension.MakeWayFor(levelGiftSign.GetUiRect());
        base.OnCreated();
    }

    protected override void OnUpdate(float delta) =>
        newMessageAnim.Object.SetActive(CustomerSupport.IsInstantiated && CustomerSupport.Instance.hasNewMessage);

    private bool IsShowAnimation() => Array.Exists(effects, static effect => effect.IsShowAction);

    private bool IsHideAnimation() => Array.Exists(effects, static effect => effect.IsHideAction);

    private void UpdateView()
    {
        if (GameManager.Instance.User == null) return;
        levelNum.Text = $"{User.CurrMaxLevel + 1}";
        ButtonPlayBonus.SetActive(BonusDataManager.isBonus);
        ButtonPlay.SetActive(!ButtonPlayBonus.ActiveSelf);
        newMapSign.SetActive(BrumeEnvController.newOpenMap.Length > 0);
        var marks = MapManager.Current?.Object.GetComponentsInChildren<MapIndicatorObject>();
        newStyleSign.SetActive(marks?.Any(mark => mark.HasNews) == true);
        giftSign.SetActive(User.StarInfo.HasGift);
        levelGiftSign.SetActive(StarGift.IsReady(User));
        taskSign.SetActive(User.GetTasks(TaskStatus.Active)
            .Exists(id => TaskConfig.Current.GetItem(id)!.starCost <= User.StarInfo.Star)
            || User.GetTasks(TaskStatus.Build).Exists(id => User.GetTaskInfo(id).SpeedUpCost == 0));
    }

    private float PlayHideAnimation() => effects.Max(effect => effect.HideAnim());

    private void OnSettled()
    {
        if (IsActive() && !UIBoxOverlay.HasBox()) Show();
    }

    private void OnUIBoxOverlayInfoChangedEvent()
    {
        if (!IsActive() || UIBoxOverlay.HasBox() == _hasBox) return;
        _hasBox = !_hasBox;
        if (_hasBox && !IsHideAnimation()) PlayHideAnimation();
        else if (!_hasBox && !IsShowAnimation()) Show();
    }
}
