namespace orvel.game;

/// <summary>
/// Draws the curtain over a change of scenes, with a picture and a progress bar on it. Nothing below it can be touched
/// meanwhile.
/// </summary>
public sealed class LoadingTips : Component
{
    public const string TemplatePath = "Startup/LoadingTips";

    private const string PicShowAnimName = "in";
    private const string PicHideAnimName = "out";

    /// <summary>Seconds of play after which a level's curtain changes.</summary>
    private const long SkinChangeTime = 72000;
    private const int MostChangesAtOnce = 99;

    /// <summary>How many styles the big picture has: "big_1" and so on.</summary>
    private const int MaxBigPic = 1;

    private LoadingAnimBase? _anim;
    private bool _isShut;
    private bool[] _showMidPic = [];
    private int _lastPicIndex = -1;
    private LoadingAnimType _currLoadingAnimType;
    private Action? _animFinish;
    private bool _showProgress;

    /// <summary>The one curtain of the game, hung up at its first use.</summary>
    public static LoadingTips Instance
    {
        get
        {
            var slot = World.Current.Single<Slot>();
            if (slot.Curtain.Exists()) return slot.Curtain;
            var thing = World.Current.Templates.Create(TemplatePath)!;
            World.Current.Scenes.KeepAlways(thing);
            return slot.Curtain = thing.GetComponent<LoadingTips>()!;
        }
    }

    /// <summary>The curtain is being closed, or is closed.</summary>
    public static bool IsLoading => World.Current.Single<Slot>().Curtain is { isLoading: true };

    /// <summary>It is closed, until its cloth begins to open: the pictures on it leave before that.</summary>
    public static bool IsShut => World.Current.Single<Slot>().Curtain is { _isShut: true };

    /// <summary>The same until it is open: what lies behind it can't be seen yet.</summary>
    public static bool IsInSight => World.Current.Single<Slot>().Curtain.OrNull() is { Object.ActiveSelf: true };

    public SceneObject Holder { get; set; } = null!;

    public ProgressBar ProgressBar { get; set; } = null!;

    public bool isLoading { get; private set; }

    /// <summary>The next closing is part of a change of language: every text is refreshed behind the curtain.</summary>
    public bool sendLangChangeEvent { get; set; }

    /// <summary>The curtain in use, hung up anew for each closing.</summary>
    private LoadingAnimBase Anim
    {
        get
        {
            if (_anim.Exists()) return _anim;
            var thing = AssetUtility.InstantiatePrefab(_currLoadingAnimType.ToString())!;
            thing.SetParent(Holder, false);
            _anim = thing.GetComponent<LoadingAnimBase>()!;
            _anim.SetCallback(ShowFinish, HideFinish);
            return _anim;
        }
    }

    /// <summary>Closes the curtain and calls back once nothing of the scene can be seen.</summary>
    public void Show(bool progress, Action? finished, LoadingAnimType type = LoadingAnimType.LoadingAnim)
    {
        if (type != _anim?.LoadingType) DropAnim();
        _currLoadingAnimType = type;
        _animFinish = finished;
        _showProgress = progress;
        isLoading = true;
        Object.SetActive(true);
        ProgressBar.Object.SetActive(false);
        SetLoadingScreenSkin();
        Anim.Play(true);
        SoundManager.Instance?.WallPaperTransition();
        ChoosePictures();
    }

    /// <summary>Opens the curtain and calls back once it is open. Does nothing where it is not closed.</summary>
    public void Hide(Action? finished)
    {
        isLoading = false;
        if (!Object.ActiveSelf) return;
        _animFinish = finished;
        ArtDelivery.Settle();
        ProgressBar.Object.SetActive(false);
        var leaving = Anim.MidPic.Where(picture => picture.Object.ActiveSelf).Select(picture => picture.Play(PicHideAnimName));
        if (leaving.ToArray() is [var first, ..]) first.Completed += _ => Open();
        else Open();

        void Open()
        {
            _isShut = false;
            Anim.Play(false);
        }
    }

    public void SetProgress(float value) => ProgressBar.SetValueTween(value);

    public void SetProgressFinished(Action? progressFinished) => ProgressBar.finishedCallback = progressFinished;

    /// <summary>Any style but the first and the given one.</summary>
    public int GetRandomSkinIndex(int oldIndex)
    {
        var count = Anim.GetSkinCount();
        var index = World.Chance.Int(1, count);
        if (index != oldIndex) return index;
        return index + 1 < count ? index + 1 : 1;
    }

    protected override void OnCreated() => Object.SetActive(false);

    private void ShowFinish()
    {
        _isShut = true;
        if (sendLangChangeEvent)
        {
            sendLangChangeEvent = false;
            EventManager.ExecuteEvent(UITextLanguage.CHANGE_UI_LANG_CONTENT_EVENT);
        }

        ProgressBar.Object.SetActive(_showProgress);
        ProgressBar.SetValueImmedia(0);
        foreach (var (picture, _) in Anim.MidPic.Zip(_showMidPic).Where(pair => pair.Second))
        {
            picture.Object.SetActive(true);
            picture.Play(PicShowAnimName);
        }

        InvokeAnimFinish();
    }

    /// <summary>Only the big picture will show, in another style than last time. The beach has its own.</summary>
    private void ChoosePictures()
    {
        _showMidPic = [.. Anim.MidPic.Select((_, index) => index == 0)];
        foreach (var picture in Anim.MidPic) picture.Object.SetActive(false);
        if (Anim.MidPic is not [var big, ..]) return;
        var index = World.Chance.Int(0, MaxBigPic);
        _lastPicIndex = index == _lastPicIndex ? (index + 1) % MaxBigPic : index;
        var isAtBeach = BeachPartyEvent.IsOnBeach;
        big.Skin = isAtBeach && _currLoadingAnimType == LoadingAnimType.LoadingAnim ? "beach" : $"big_{_lastPicIndex + 1}";
        big.ToSetupPose();
    }

    private void HideFinish()
    {
        Object.SetActive(false);
        DropAnim();
        InvokeAnimFinish();
    }

    private void InvokeAnimFinish()
    {
        var finished = _animFinish;
        _animFinish = null;
        finished?.Invoke();
    }

    private void DropAnim()
    {
        _anim.OrNull()?.Object.Destroy();
        _anim = null;
    }

    /// <summary>A level keeps its curtain from attempt to attempt, and the way back to the map shows the same.</summary>
    private void SetLoadingScreenSkin()
    {
        var game = GameManager.Instance;
        if (game.User is not { loadingTipsStatus: var status }
            || !(game.isLevelScene || (game.LastSceneType == SceneType.PlayScene && game.isMapScene)))
        {
            Anim.SetSkin(-1);
            return;
        }

        if (game is { isLevelScene: true, CurrLevelStatus: { } level })
        {
            if (level.PlayCount == 0) Choose(status, 1);
            else if (level.PlayTime > status.SkinChangedTimes * SkinChangeTime) ChangeInTime(status, level);
        }

        if (status.SkinIndex < 0) Choose(status, 1);
        Anim.SetSkin(status.SkinIndex);
    }

    private void ChangeInTime(LoadingTipsSkinStatus status, LevelStatus level)
    {
        var changes = status.SkinChangedTimes;
        var last = changes + MostChangesAtOnce + 1;
        while (changes < last && level.PlayTime > changes * SkinChangeTime) changes++;
        if (changes >= last - 1)
        {
            level.PlayTime = 0;
            changes = 1;
        }

        Choose(status, changes);
    }

    private void Choose(LoadingTipsSkinStatus status, int changedTimes)
    {
        status.SkinIndex = GetRandomSkinIndex(status.SkinIndex);
        status.SkinChangedTimes = changedTimes;
    }

    private sealed class Slot
    {
        public LoadingTips? Curtain { get; set; }
    }
}
