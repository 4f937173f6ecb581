/*
 * Runs the panel over a visited home and its short-lived cards. Show reads the host from
 * BrumeEnvController, which has to know the visit by then, and OnBackClick asks it to end the
 * visit. Each FoundUnlockSkinEvent brings up one card, which OnUpdate sends away after its time.
 * Cards are kept in a queue and used again, and Show and Hide both clear them, so none outlives a
 * visit.
 */
namespace orvel.game;

/// <summary>What lies over a neighbour's home: the host's name, the way back, and a card for each style that is found.</summary>
public sealed class MapUIVisit() : MapUIBase(BrumeEnvStatus.Visit), IEscape
{
    /// <summary>Comes with the id of the piece whose mark was clicked.</summary>
    public const string FoundUnlockSkinEvent = "MapUIVisitFoundUnlockSkinEvent";

    /// <summary>Comes with true when the panel shows, and with false when the visit is left.</summary>
    public const string ActiveUpdateEvent = "MapUIVisitActiveUpdateEvent";

    private const float UnlockTipStayTime = 2, UnlockTipHideAnimTime = 0.5f;
    private const int MostTips = 4;

    /// <summary>
    /// Oldest first, and it holds the hidden cards as well as the one on view.
    /// </summary>
    private Queue<SceneObject> _unlockItemList = [];
    private SceneObject? _currentUnlockItem;
    /// <summary>
    /// Seconds the current card still has, counted down from UnlockTipStayTime.
    /// </summary>
    private float _lastTime;

    public required Label userName { get; init; }

    public required HeadIcon userIcon { get; init; }

    public required SceneObject addFriendButton { get; init; }

    /// <summary>The pattern of the cards.</summary>
    public required MapVisitUnlockSkinItem unlockItem { get; init; }

    private static BrumeEnvController Env => BrumeEnvController.Current!;

    public override void Show()
    {
        base.Show();
        ClearTips();

        // Who is made up can't answer.
        addFriendButton.SetActive(Env.VisitFriendType == VisitFriendType.ServerRandom);
        // Without a network name the map's user gives it, who is the host during a visit.
        userName.Text = Env.VisitFbName.Length > 0 ? Env.VisitFbName : MapManager.Current!.User.PlayerName;
        userIcon.SetFaceBookId(Env.VisitFbId, Env.VisitAvatarId);
        EventManager.ExecuteEvent(ActiveUpdateEvent, true);
    }

    public override void Hide(float delay, BrumeEnvStatus status, string cutscene, CutsceneStartType type)
    {
        base.Hide(delay, status, cutscene, type);
        ClearTips();
    }

    public void OnBackClick()
    {
        SoundManager.Instance?.ButtonOff();
        // Listeners hear of the leaving before the curtain begins to close. FinishedVisit itself
        // ignores a second call, as the visit is then no longer in its Visiting step.
        EventManager.ExecuteEvent(ActiveUpdateEvent, false);
        Env.FinishedVisit();
    }

    public void OnAddClick()
    {
        GameServerHelper.Instance.RequestFriend(Env.VisitId);
        Tracker.Instance?.AddFriends(AddFriendSource.RandomVisitAddButton, SocialAction.Send);
        addFriendButton.SetActive(false);
        PromptInfo.Current?.ShowPrompt(LangConfig.Current.GetLangByKey("AddFriendSendedToast"));
    }

    /// <summary>
    /// Escape does the same as the back button, and true is the answer in every case.
    /// </summary>
    public bool CanEscape()
    {
        OnBackClick();
        return true;
    }

    protected override void OnCreated()
    {
        Subscriptions.Of(this).On<string>(FoundUnlockSkinEvent, FoundUnlockSkin);
        base.OnCreated();
    }

    protected override void OnUpdate(float delta)
    {
        if (_currentUnlockItem == null) return;
        _lastTime -= delta;
        if (_lastTime <= 0) HideUnlockTip();
    }

    private void FoundUnlockSkin(string id)
    {
        // Sends off the card still on view, so that two quick finds don't lie on top of each
        // other.
        HideUnlockTip();
        var pattern = unlockItem.Object;
        // Up to four cards are copied from the pattern; the fifth find takes back the first card,
        // the sixth the second.
        var tip = _unlockItemList.Count >= MostTips ? _unlockItemList.Dequeue() : pattern.Copy(pattern.Parent);
        // A card used again may still be flying off. Without this stop, its last action would hide
        // it in the middle of its new showing; place and scale are reset because the flight
        // changed them.
        tip.StopAllActions();
        tip.Position = pattern.Position;
        tip.LocalScale = pattern.LocalScale;
        tip.SiblingIndex = int.MaxValue;
        tip.SetActive(true);
        tip.GetComponent<MapVisitUnlockSkinItem>()!.Show(id);
        _unlockItemList.Enqueue(tip);
        _currentUnlockItem = tip;
        _lastTime = UnlockTipStayTime;
    }

    private void HideUnlockTip()
    {
        if (_currentUnlockItem is not { } tip) return;
        // Cleared before the flight starts, so that OnUpdate doesn't send the same card off again
        // in the next frame.
        _currentUnlockItem = null;
        tip.StopAllActions();
        // Rises by 450 while shrinking to half its size, both within half a second, and is
        // switched off only after that. It stays in the queue for a later find.
        tip.RunActions(
            new KKSpawn(new KKMoveTo(UnlockTipHideAnimTime, tip.LocalPosition + new Vector3(0, 450, 0)),
                new KKScaleTo(UnlockTipHideAnimTime, 0.5f, 0.5f, 1)),
            new VaxoCallFunc(() => tip.SetActive(false)));
    }

    private void ClearTips()
    {
        foreach (var tip in _unlockItemList) tip.Destroy();
        _unlockItemList = [];
        _currentUnlockItem = null;
    }
}
