namespace orvel.game;

/// <content>From scene to scene.</content>
public sealed partial class GameManager
{
    private SceneType _levelOrigin = SceneType.Orvel_LevelSelect;

    /// <summary>Gives back what a designer's trial has cost.</summary>
    private Action? _refundTrial;

    public SceneType CurrSceneType { get; private set; } = SceneType.MenuScene;

    /// <summary>The scene before; none until the first change.</summary>
    public SceneType LastSceneType { get; private set; }

    /// <summary>
    /// Set by every change through a loading scene, and cleared when the curtain of <see cref="ChangeScene"/> is open.
    /// </summary>
    public bool HasProgressScene { get; private set; }

    /// <summary>
    /// One scene is being left and the next can't be seen yet. The title waits behind its curtain without leaving
    /// anything.
    /// </summary>
    public bool IsChangingScene => LoadingTips.IsLoading || (!isLauncherScene && SceneChangeCover.IsCovering);

    /// <summary>
    /// Nothing of the scene can be seen, and a stutter disturbs nobody. Until the title comes, the window shows a single colour.
    /// </summary>
    public static bool IsSceneCovered => LoadingTips.IsShut || SceneChangeCover.IsClosed || Launcher.IsCovering
        || World.Current.Scenes.Active.Name == FirstScene.Name;

    /// <summary>How often the map was entered in this run.</summary>
    public ulong intoMapCount { get; private set; }

    public bool isLauncherScene => CurrSceneType == SceneType.MenuScene;

    public bool isMapScene => CurrSceneType == SceneType.AreaScene;

    public bool isLevelScene => CurrSceneType == SceneType.PlayScene;

    public bool isLevelEditorScene => CurrSceneType == SceneType.LevelEditorScene;

    /// <summary>The level was started from the editor.</summary>
    public bool IsTryingLevel => isLevelScene && _levelOrigin == SceneType.LevelEditorScene;

    /// <summary>The level was started from the home, and so uses the game's own boxes in place of the shell's windows.</summary>
    public bool IsLevelFromHome => _levelOrigin == SceneType.AreaScene;

    public bool IsActiveMapScene() => isMapScene && !HasProgressScene;

    /// <summary>Changes the scene behind the curtain, or at once.</summary>
    public void ChangeScene(SceneType type, bool loading)
    {
        Enter(type);
        if (!loading)
        {
            LoadLevelBefore();
            World.Scenes.Load(type.ToString());
            return;
        }

        HasProgressScene = true;
        DevTools.Current.StretchBegins?.Invoke(nameof(SceneType.ProgressScene));
        LoadingTips.Instance.Show(true, ChangeSceneLoadingShowFinished);
    }

    /// <summary>Changes the scene through the shell's loading window, or at once.</summary>
    public void GoToScene(SceneType type, bool loading)
    {
        Enter(type);
        if (loading)
        {
            HasProgressScene = true;
            DevTools.Current.StretchBegins?.Invoke(nameof(SceneType.Orvel_Loading));
        }

        LoadLevelBefore();
        if (loading) StopLevelActions();
        World.Scenes.Load((loading ? SceneType.Orvel_Loading : type).ToString());
    }

    /// <summary>Puts the scene that is being left in order. A level that was won makes way for the next one.</summary>
    public void ExitScene()
    {
        DevTools.Current.StretchBegins?.Invoke("");
        IsLevelUnseen = false;
        OrderActionManager.ClearActions();
        if (isMapScene) TutorManager.UnRegist("map");
        if (!isLevelScene || CurrLevelStatus is not { } status) return;
        TutorManager.UnRegist("level");
        status.IsLastPass = status.IsPass;
        if (status.IsPass && status.IsMainLevel()) status.Reset(status.Level + 1);
        if (status.IsPass && status.IsBonusLevel()) status.Reset(BonusDataManager.GetBonusLevel());
        if (status.IsPass && status.IsBeachActivityLevel())
        {
            status.Reset(ActivityManager.Instance.GetLevelId(LevelGroupType.BeachActivity));
        }

        CurrLevelStatus = null;
    }

    public void GotoMapScene()
    {
        ExitScene();
        intoMapCount++;
        if (!isLauncherScene || BrumeEnvController.Current is not { } home)
        {
            ChangeScene(SceneType.AreaScene, true);
            return;
        }

        // The title has loaded the home behind its picture.
        CurrSceneType = SceneType.AreaScene;
        SoundManager.Instance?.OnSceneSwitched(SceneType.AreaScene);
        LoadLevelBefore();
        home.mapCamera.camera.Enabled = true;
        World.Scenes.SwitchTo(nameof(SceneType.AreaScene));
        home.InitScene(true);
        ScientificRevenueManager.Init();
        DeepLink.Instance.Activate();
    }

    /// <param name="asPractice">The player chose a level that isn't the next one.</param>
    public void GotoLevelScene(int level, bool asPractice = false)
    {
        RememberOrigin();
        ExitScene();
        BeginLevel(level, asPractice);
        GoToScene(SceneType.PlayScene, true);
    }

    /// <summary>Plays a level, behind the curtain that outlives scenes.</summary>
    public void GoToPlayScene(int level)
    {
        ExitScene();
        GotoLevelSceneDirect(level);
    }

    /// <summary>Plays a level without being taught.</summary>
    public void TestLevelSeed(int level)
    {
        GameDebug.Log(nameof(TestLevelSeed));
        TutorManager.Instance.active = false;
        DevTools.Current.Recorder?.active = false;
        GotoLevelScene(level);
    }

    /// <summary>Plays a level without tidying up the scene before: for the developers' list.</summary>
    public void GotoLevelSceneDirect(int level)
    {
        RememberOrigin();
        BeginLevel(level);
        ChangeScene(SceneType.PlayScene, true);
    }

    public void GotoLevelSelectDirect()
    {
        ExitScene();
        GoToScene(SceneType.Orvel_LevelSelect, true);
    }

    /// <summary>Leaves the level for the scene that it was started from.</summary>
    public void ReturnFromLevel()
    {
        if (_levelOrigin == SceneType.AreaScene) GotoMapScene();
        else if (_levelOrigin == SceneType.LevelEditorScene) GotoLevelEditorScene();
        else GotoLevelSelectDirect();
    }

    /// <summary>The same where the level can still be seen. The home and the editor come behind a curtain of their own.</summary>
    public void LeaveLevel()
    {
        if (_levelOrigin is not (SceneType.AreaScene or SceneType.LevelEditorScene)) SceneChangeCover.Leave(ReturnFromLevel);
        else if (!IsChangingScene) ReturnFromLevel();
    }

    public void GotoLevelEditorScene()
    {
        ExitScene();
        TutorManager.Instance.active = true;
        ChangeScene(SceneType.LevelEditorScene, true);
    }

    public void GotoLauncherScene()
    {
        ExitScene();
        ChangeScene(SceneType.MenuScene, false);
    }

    /// <summary>
    /// The record of the level that is next in its row, or one that is played once more. A designer's trial counts for no row.
    /// </summary>
    public LevelStatus GetLevelStatus(int level, bool asPractice = false)
    {
        if (isLevelEditorScene || IsTryingLevel) return new(User!, level, LevelGroupType.Other);
        if (User!.LevelStatus.Level == level) return User.LevelStatus;
        if (User.BonusLevels.Status.Level == level) return User.BonusLevels.Status;
        return ActivityManager.Instance.GetLevelStatus(level)
            ?? new LevelStatus(User, level, LevelGroupType.Other) { IsPractice = asPractice };
    }

    /// <summary>The loading scene is over and the new one can be seen.</summary>
    public void OnProgressSceneFinish() => HasProgressScene = false;

    private void Enter(SceneType type)
    {
        if (type != SceneType.PlayScene)
        {
            User?.EnergyStatus.TakeBackPaidAhead();
            _refundTrial?.Invoke();
            _refundTrial = null;
        }

        LastSceneType = CurrSceneType;
        CurrSceneType = type;
    }

    private void BeginLevel(int level, bool asPractice = false)
    {
        if (isLevelEditorScene) _refundTrial = User!.KeepWallet();
        CurrLevelStatus = GetLevelStatus(level, asPractice);
        IsLevelUnseen = true;
        World.Single<News>().ForgetBegun();
    }

    private void RememberOrigin()
    {
        if (!isLevelScene) _levelOrigin = CurrSceneType;
    }

    private void ChangeSceneLoadingShowFinished()
    {
        LoadLevelBefore();
        StopLevelActions();
        World.Scenes.Load(nameof(SceneType.ProgressScene));
    }

    /// <summary>What has to be done before any scene goes.</summary>
    private void LoadLevelBefore()
    {
        if (LastSceneType == SceneType.AreaScene) MapManager.Current?.CashAreas();
        SetSceneTimeStatus(-1);
        UserInfo.Current?.Reset();
        SaveData();
    }

    private void StopLevelActions()
    {
        if (!IsCheat() || LastSceneType != SceneType.PlayScene || !isLevelEditorScene) return;
        CustomActionManager.Instance.RemoveAllActions();
        UserInfo.Current?.EndFades();
    }
}
