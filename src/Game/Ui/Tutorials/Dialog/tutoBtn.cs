namespace orvel.game;

/// <summary>
/// What steps show things with: the dark, a falcon that speaks, a picture, an arrow and a hand. All steps share one.
/// </summary>
public sealed partial class tutoBtn : Component
{
    public const float UP_OFFSET_Y = -100;
    public const float DOWN_OFFSET_Y = 10;

    private const float Dimmed = 0.6156f, Clear = 0.01f;
    private const float LowMask = 625;
    private const int Top = 1, Bottom = 2, Beside = 10;

    private NPCView? _currActiveNPCView;
    private float _maskPosY = -LowMask;
    private TutorLayer? _layer;

    public required NPCView[] npcViews { get; init; }

    /// <summary>Holds the speech, wherever on the screen that stands.</summary>
    public required TutorPanel BottomPanel { get; init; }

    public required TutorPanel CenterPanel { get; init; }

    public required Image SourceImge { get; init; }

    public required TutorMaskHelper Mask { get; init; }

    /// <summary>Unseen; keeps fingers from what lies behind the canvas while it catches them.</summary>
    public required Image Collider { get; init; }

    /// <summary>Holds what is lifted out of the dark.</summary>
    public required SceneObject ActiveLayer { get; init; }

    /// <summary>Takes any tap, also on what is lifted.</summary>
    public required SceneObject OverBox { get; init; }

    public required SceneObject ContinueText { get; init; }

    public required Label DebugCurrentMaxLv { get; init; }

    public SceneObject MaskLayer => Mask.Object;

    public Action? touchDown { get; set; }

    /// <summary>Called once. Without it, taps go through the speech to what is behind it.</summary>
    public Action? onBottomPanelClick
    {
        get;
        set
        {
            field = value;
            BottomPanel.GetComponent<CanvasGroup>()!.CatchesPointer = value != null;
        }
    }

    private static Vector2 Design =>
        CameraAdapter.Main is { } adapter
            ? new(adapter.designWidth, adapter.designHeight)
            : new(Screen.Design.Y, Screen.Design.X);

    public static void OnPress() => TutorManager.Instance.TutoDone();

    public static void OnClose() => TutorManager.Instance.TutoDone();

    public void InitLayer(TutorLayer layer)
    {
        _layer = layer;
        if (CameraAdapter.Main is { } adapter)
        {
            _maskPosY = adapter.designHeight - (adapter.cameraSize.Height * adapter.pixelsPerUnit) - LowMask;
        }
    }

    /// <summary>The step is over: nothing of it is left on the screen or on the board.</summary>
    public void PutAway()
    {
        _layer = null;
        Arrow.SetActive(false);
        SetHandVis(false);
        ShowCenterPanel(false);
        SetBottomPanelPos(0);
        Mask.ResetUIMask();
        TutorMaskHelper.ClearMaskHolder();
        Object.SetActive(false);
    }

    /// <param name="isMask">Without it the dark is there, but can't be seen.</param>
    /// <param name="seconds">How long it takes at least to grow.</param>
    public void SetMakeVis(bool isMask, float seconds = 0)
    {
        MaskLayer.SetActive(true);
        Mask.SetMaskedMainAlpha(isMask ? Dimmed : Clear, seconds);
        TutorMaskHelper.ClearMaskHolder();
    }

    public void SetMaskSize(int type) => MaskLayer.LocalPosition = new(0, type == 2 ? _maskPosY : 0, 0);

    /// <summary>Counts from 1; any other number shows nobody.</summary>
    public void SetNpcWithId(int id)
    {
        _currActiveNPCView = npcViews.ElementAtOrDefault(id - 1);
        foreach (var view in npcViews) view.SetActive(view == _currActiveNPCView);
    }

    public void Remind()
    {
        if (!BottomPanel.Object.IsActive || _currActiveNPCView?.npc is not { } speaker) return;
        speaker.StopAllActions();
        speaker.LocalScale = Vector3.One;
        speaker.RunActions(new KKScaleTo(0.12f, 1.1f, 1.1f, 1), new KKEaseBackOut(new KKScaleTo(0.3f, 1, 1, 1)));
    }

    /// <param name="isTutor">True where it is a ready text and no key.</param>
    public void SetContent(string str, bool isTutor)
    {
        if (_currActiveNPCView?.text is not { } text) return;
        text.langKey = str;
        text.Refresh(isTutor || str.Length == 0);
    }

    public void SetTitle(string str)
    {
        if (str.Length > 0) GameDebug.LogError($"[{Object.Name}] A tutorial step can't have a title: \"{str}\".");
    }

    public void SetTutorImage(string name) => SourceImge.Sprite = AssetUtility.CreateTutorImage(name) ?? SourceImge.Sprite;

    public void ShowCenterPanel(bool isShow)
    {
        CenterPanel.PutAway();
        if (!isShow) return;
        CenterPanel.Object.SetActive(true);
        CenterPanel.SlideIn(PopupPanelType.TutoBtn_Center_Panel, PopupPanelWayType.SLIDE_DOWN);
    }

    public void ShowBottomPanel(bool isShow) => BottomPanel.Object.SetActive(isShow);

    /// <summary>
    /// Brings the speech in at the top (1), at the bottom (2), beside what is bright (10) or in the middle; 0 hides it.
    /// </summary>
    /// <param name="posOffset">Upward, in per cent of the upright design's height. Beside what is bright, its sign chooses the
    /// side.</param>
    public void SetBottomPanelPos(int posId, float posOffset = 0)
    {
        const float Spread = 1.14f;
        const float Gap = 0.5f;
        BottomPanel.StopAnim();
        ShowBottomPanel(posId != 0);
        if (posId == 0) return;

        var panel = BottomPanel.Object;
        var rect = BottomPanel.Object.GetUiRect();
        var (anchor, y) = (posId, posOffset) switch
        {
            (Top, _) or (Beside, < 0) => (1f, UP_OFFSET_Y),
            (Bottom, _) or (Beside, > 0) => (0f, DOWN_OFFSET_Y),
            _ => (0.5f, 0f),
        };
        var x = rect.AnchoredPosition.X;
        rect.AnchorMin = new(0, anchor);
        rect.AnchorMax = new(1, anchor);
        rect.Pivot = new(0.5f, anchor);
        rect.AnchoredPosition = new(x, y);
        if (posId == Beside && posOffset != 0 && _layer is { MaxY: > float.MinValue } layer)
            panel.Position =
                panel.Position with { Y = posOffset > 0 ? (layer.MaxY * Spread) + Gap : (layer.MinY * Spread) - Gap };
        rect.AnchoredPosition += new Vector2(0, posOffset / 100 * Design.Y);
        if (posId == Top) LeaveLevelNameFree();
        BottomPanel.UpdateOriginalPos();
        BottomPanel.SlideIn(PopupPanelType.TutoBtn_Bottom_Panel, PopupPanelWayType.SLIDE_LEFT);
    }

    /// <summary>Where the level's sign lies above the board, the speech covers its lower part and not half of the name.</summary>
    private void LeaveLevelNameFree()
    {
        if (LevelTopBar.Current?.Object.GetUiRect().WorldRect is not { } sign || sign.Width < sign.Height) return;
        var speech = BottomPanel.Object;
        speech.Position += new Vector3(0, sign.Y - speech.GetUiRect().WorldRect.Y, 0);
    }

    public void SetContinueVis(bool isVis)
    {
        ContinueText.StopAllActions();
        ContinueText.SetActive(isVis);
        if (!isVis) return;
        ContinueText.Hide();
        ContinueText.RunActions(new KDelayTime(0.8f), new KKFadeIn(0.4f));
    }

    /// <summary>In per cent of the design: aside from where it is, and above the speech.</summary>
    public void SetContinuePos(float posX, float posY) => ContinueText.LocalPosition = new(
        ContinueText.LocalPosition.X + (posX / 100 * Design.X), BottomPanel.Object.LocalPosition.Y + (posY / 100 * Design.Y), 0);

    /// <summary>Tells developers which level the player is at.</summary>
    public void DebugSetCurrentMaxLv()
    {
        DebugCurrentMaxLv.Object.SetActive(GameManager.Instance.IsCheat());
        DebugCurrentMaxLv.Text = $"{GameManager.Instance.User?.CurrMaxLevel + 1}";
    }

    public void OnButoBtnShow() => _layer?.OnButoBtnShow();

    protected override void OnCreated()
    {
        EventTriggerListener.Get(Object).onClick = OnPressDown;
        EventTriggerListener.Get(BottomPanel.Object).onClick = OnBottomPanelClick;
        BottomPanel.OnShowDone += OnButoBtnShow;
        CenterPanel.OnShowDone += OnButoBtnShow;
    }

    private void OnPressDown(SceneObject go) => touchDown?.Invoke();

    private void OnBottomPanelClick(SceneObject go)
    {
        var once = onBottomPanelClick;
        onBottomPanelClick = null;
        once?.Invoke();
    }
}
