namespace orvel.game;

/// <summary>The neighbours' tab: the way to somebody's home, the player's friends, and how many have come to visit.</summary>
public sealed class MapUISocial() : MapUIBase(BrumeEnvStatus.Social)
{
    private IReadOnlyList<FriendModel> _friends = [];
    private bool _tutoScrollToVisitButton;

    public required SlidingCard content { get; init; }

    public required CanvasGroupFade fade { get; init; }

    public required RecycledList itemHolder { get; init; }

    public required ScrollView scrollRect { get; init; }

    public required SceneObject emptyView { get; init; }

    /// <summary>Says what a visit may bring.</summary>
    public required UITextLanguage hint { get; init; }

    public required CanvasGroupFade visitorGroup { get; init; }

    public required Label visitorTotal { get; init; }

    /// <summary>Its parent is the badge.</summary>
    public required Label visitorNew { get; init; }

    private static UserModel User => GameManager.Instance.User!;

    /// <summary>For developers: so many made-up friends stand in the list. A number below 0 brings the real ones back.</summary>
    public static void SetFakeFriendsCount(int count) => World.Current.Single<Fakes>().Friends = count < 0 ? null :
    [
        .. Enumerable.Range(1, count).Select(number => new FriendModel(User)
        {
            Name = $"CheatUser_{number}",
            MaxLevel = World.Current.Chance.Int(0, 2000),
            AvatarId = World.Current.Chance.Int(1, GameConfig.AVATAR_COUNT + 1),
        }),
    ];

    /// <summary>Friends from a social network can't be removed here.</summary>
    public static void DeleteFriend(FriendModel friend)
    {
        if (friend.IsFbFriend) return;
        MailManager.current.DelFriendsMail(friend.Id);
        User.DeleteFriend(friend);
    }

    /// <summary>After a visit it is back as it was, but for what is left to find.</summary>
    public override void Show()
    {
        base.Show();
        var finds = User.GetStylesToFind().ToLookup(User.IsOnThisMap);
        hint.langKeyTail = finds[true].Any() ? ""
            : finds[false].Any() ? $".not{User.CurrentMap}"
            : User.AwaitsStyles ? ".soFar"
            : ".all";
        if (BrumeEnvController.Current!.LastStatus == BrumeEnvStatus.Visit) return;
        RefreshVisitCountView();
        RefreshFriendView();
        visitorGroup.FadeInAnim(null);
        fade.FadeInAnim(null);
        content.SlideIn(0, 0);
        if (_tutoScrollToVisitButton) scrollRect.Enabled = _tutoScrollToVisitButton = false;
    }

    public override void Hide(float delay, BrumeEnvStatus status, string cutscene, CutsceneStartType type)
    {
        base.Hide(delay, status, cutscene, type);
        _tutoScrollToVisitButton = false;
        if (!Object.IsActive) return;
        visitorGroup.FadeOutAnim(null);
        fade.FadeOutAnim(null);
        content.SlideOut(0, 0);
    }

    public void OnVisitClick() => Visit("");

    /// <summary>Not while it is on its way out.</summary>
    public void Visit(string id)
    {
        if (IsActive()) BrumeEnvController.Current!.StartVisit(id);
    }

    /// <summary>A lesson is about to point at the visit button: the list keeps still from the next showing on.</summary>
    public void VisitNeighbourTutoBegin() => _tutoScrollToVisitButton = true;

    public void TutoEnd() => scrollRect.Enabled = true;

    public void RefreshVisitCountView()
    {
        var unseen = User.NewVisitCount;
        visitorTotal.Text = StringUtil.FormatNum(User.currentVisitCount);
        visitorNew.Text = StringUtil.FormatNum(unseen);
        visitorNew.Object.Parent!.SetActive(unseen > 0);
        User.ResetlastVisitCount();
    }

    protected override void OnCreated()
    {
        itemHolder.Fill = (index, row) => row.GetComponent<MapUISocialItem>()!.Show(_friends[index]);
        Subscriptions.Of(this)
            .On<UserModel>(UserModel.FRIEND_LIST_CHANGE_EVENT, _ => RefreshFriendView())
            .On<UserModel>(UserModel.UpdateGiftSendEvent, _ => RefreshFriendView());
        base.OnCreated();
    }

    protected override void OnUpdate(float delta)
    {
        var tools = DevTools.Current;
        if (tools.IsPressed('a')) User.AddFriendModel($"testfriend{World.Chance.Int(0, 10_000_000)}");
        if (tools.IsPressed('c')) User.ClearFriendModels();
        if (tools.IsPressed('h')) Hide(BrumeEnvStatus.Cutscene, "", CutsceneStartType.Block);
        else if (tools.IsPressed('s')) Show();
    }

    private void RefreshFriendView()
    {
        _friends = World.Single<Fakes>().Friends ?? User.sortedFriend;
        itemHolder.Count = _friends.Count;
        emptyView.SetActive(_friends.Count == 0);
    }

    private sealed class Fakes
    {
        public IReadOnlyList<FriendModel>? Friends { get; set; }
    }
}
