namespace orvel.game;

/// <summary>
/// Base of every box. Its class says with <see cref="BoxAttribute"/> which template it is made from;
/// <see cref="PopupPanelManager"/> opens and closes it. Override the steps of showing and hiding, and call their base.
/// </summary>
public abstract partial class PopupPanel : Component, IEscape
{
    public const string UI_VIEW_SHOW_START = "UI_VIEW_SHOW_START";
    public const string UI_VIEW_SHOW_FINISHED = "UI_VIEW_SHOW_FINISHED";

    private readonly List<UIElementEffect> _uiEffects = [];
    private Vector3 _originalPos;
    private Vector3 _originalScale;
    private bool _showing;
    private bool _hiding;
    private bool _hasHiddenBars;

    /// <summary>Raised when it has come in, also where that was cut short.</summary>
    public event Action? OnShowDone;

    /// <summary>Raised when it has gone.</summary>
    public event Action? OnHideDone;

    /// <summary>What moves and fades; the whole box where the template says nothing.</summary>
    public SceneObject mainContent { get; set; } = null!;

    /// <summary>The counters that are seen while it is open.</summary>
    public UserInfoParams userInfoParams { get; set; } = new();

    /// <summary>What it was opened, or is being closed, with.</summary>
    protected PopupPanelAnimInfo? AnimInfo { get; private set; }

    /// <summary>It was opened in front of everything, so that a lesson neither covers it nor holds its back key.</summary>
    public bool IsOverLessons => GetComponent<Canvas>() is { StandsAlone: true, Order: > UIOrder.Tutorials };

    public bool IsShowing() => _showing;

    public bool IsHiding() => _hiding;

    /// <summary>True while it moves: buttons should wait.</summary>
    public bool IsShowingOrHiding() => _showing || _hiding;

    /// <summary>Ends what moves and takes another request.</summary>
    public void SetAnimInfo(PopupPanelAnimInfo info)
    {
        StopAnim();
        AnimInfo = info;
    }

    /// <summary>Asks the top bar for the box's counters, or takes that back.</summary>
    public void SetUserInfo(bool isShown)
    {
        if (isShown) UserInfo.Current?.Show(userInfoParams);
        else UserInfo.Current?.Hide(userInfoParams);
    }

    public void ShowPopupPanel(PopupPanelAnimInfo info)
    {
        SetAnimInfo(info);
        Object.SiblingIndex = int.MaxValue;
        info.InvokeOnLoadDone(this);
        Tracker.Instance?.TrackPanelOpen(info.trackV1.ToString(), info.trackV4);
        OnShowEffectStart();
        CollectEffects();
        foreach (var effect in _uiEffects) effect.ShowAnim();
        PlayShowEffect(GetEffectTypeByWayType(info.wayType));
    }

    /// <summary>Does nothing while it is on its way out already.</summary>
    public void HidePopupPanel(PopupPanelAnimInfo info)
    {
        if (_hiding) return;
        StopAnim();
        if (_hiding || IsDestroyed) return;
        AnimInfo = info;
        Tracker.Instance?.TrackPanelClose(info.trackV1.ToString(), (int)info.trackV3, info.trackV4);
        OnHideEffectStart();
        CollectEffects();
        foreach (var effect in _uiEffects) effect.HideAnim();
        PlayHideEffect(GetEffectTypeByWayType(info.wayType));
    }

    /// <summary>Closes a box whose scene is going away.</summary>
    public void CloseAtOnce()
    {
        if (!Object.ActiveSelf) return;
        HidePopupPanel(PopupPanelManager.CreateDefaultPopupPanelAnimInfo(GetType()));
        StopAnim();
    }

    /// <summary>Takes the present place as the one where the box rests.</summary>
    public void UpdateOriginalPos() => _originalPos = mainContent.LocalPosition;

    public void UpdateOriginalScale() => _originalScale = mainContent.LocalScale;

    /// <summary>Does what the back key means here. A box that says nothing else stays open and swallows the key.</summary>
    public virtual bool CanEscape()
    {
        if (TutorManager.isTutorAct && !IsOverLessons) return false;
        OnEscape();
        return true;
    }

    /// <summary>The back key was pressed, and no lesson holds it back.</summary>
    protected virtual void OnEscape()
    {
    }

    /// <summary>A tap beside the box.</summary>
    protected virtual void BoxOverlayClick()
    {
    }

    protected virtual PopupEffectType GetEffectTypeByWayType(PopupPanelWayType wayType) => wayType switch
    {
        PopupPanelWayType.Normal => PopupEffectType.JELLY,
        PopupPanelWayType.Recover => PopupEffectType.FADE,
        PopupPanelWayType.SLIDE_UP => PopupEffectType.SLIDE_UP,
        PopupPanelWayType.SLIDE_DOWN => PopupEffectType.SLIDE_DOWN,
        PopupPanelWayType.SLIDE_LEFT => PopupEffectType.SLIDE_LEFT,
        PopupPanelWayType.SLIDE_RIGHT => PopupEffectType.SLIDE_RIGHT,
        _ => PopupEffectType.NONE,
    };

    /// <summary>It is about to come: the place to fill in what it shows.</summary>
    protected virtual void OnShowEffectStart()
    {
        _showing = true;
        Object.SetActive(true);
        PlayShowEffectSound();
        if (BlackBar.Current is { IsShow: true } bars)
        {
            _hasHiddenBars = true;
            bars.Hide();
        }

        SetUserInfo(true);
        EventManager.ExecuteEvent(UI_VIEW_SHOW_START, Object.Name);
    }

    protected virtual void PlayShowEffectSound() => SoundManager.Instance?.WindowOpen();

    protected virtual void OnShowEffectDone()
    {
        _showing = false;
        OnShowDone?.Invoke();
        EventManager.ExecuteEvent(UI_VIEW_SHOW_FINISHED, Object.Name);
    }

    protected virtual void OnHideEffectStart()
    {
        _hiding = true;
        PlayHideEffectSound();

        // Bars that the scene itself has sent away, as for the choice of a style, stay away.
        if (_hasHiddenBars) BlackBar.Current?.Show();
        _hasHiddenBars = false;
    }

    protected virtual void PlayHideEffectSound() => SoundManager.Instance?.WindowClose();

    /// <summary>It has gone. A box that is kept waits for its next opening, any other is destroyed.</summary>
    protected virtual void OnHideEffectDone()
    {
        _hiding = false;
        SetUserInfo(false);
        Object.SetActive(false);
        OnHideDone?.Invoke();
        if (AnimInfo?.popupPanelType is { } type && UIManager.Instance?.GetCacheGameObject(type) != null)
        {
            StopAnim();
            AnimInfo = null;
        }
        else
        {
            Object.Destroy();
        }
    }

    protected override void OnCreated()
    {
        Object.Name = Object.Name.Replace("(Clone)", "");
        mainContent ??= Object;
        UpdateOriginalPos();
        UpdateOriginalScale();
        Object.GetOrAddComponent<UIBoxOverlayInfo>().BoxOverlayClick ??= BoxOverlayClick;
        _canvasGroupFade = mainContent.GetOrAddComponent<CanvasGroupFade>();
    }

    protected override void OnDestroyed()
    {
        if (!GameManager.GameIsActive) return;
        SetUserInfo(false);
        StopAnim();
        AnimInfo = null;
    }

    private void CollectEffects()
    {
        _uiEffects.Clear();
        _uiEffects.AddRange(Object.GetComponentsInChildren<UIElementEffect>());
    }
}
