namespace orvel.game;

/// <content>Visits. The map stays loaded; behind the curtain it is given another player's document to show.</content>
public sealed partial class BrumeEnvController
{
    private readonly UserInfoParams _visitUserInfoParams = new(false);
    private VisitStep _visitStep;
    private UserModel? _visitUserModel;
    private string _fakeSkinKey = "";
    private Routine? _uncovering;

    private enum VisitStep
    {
        None,
        CurtainCloses,
        WaitsForHome,
        Visiting,
        Leaving,
        Failed,
    }

    /// <summary>From the wish to visit until the player is back.</summary>
    public bool IsVisitAction => _visitStep != VisitStep.None;

    /// <summary>Empty for a neighbour who is made up.</summary>
    public string VisitId { get; private set; } = "";

    public string VisitFbId { get; private set; } = "";

    public string VisitFbName { get; private set; } = "";

    public int VisitAvatarId => _visitUserModel?.avataId ?? 0;

    public VisitFriendType VisitFriendType { get; private set; }

    /// <summary>The mode to come back to; with none, the one before the visit.</summary>
    public BrumeEnvStatus VisitBackStatus { get; set; }

    /// <summary>The next visit leads to a made-up home with this style to find, and leaves the camera to the story.</summary>
    public void SetFakeSkinKey(string key) => _fakeSkinKey = key;

    /// <param name="id">Whom to visit, which needs a server; empty for anybody.</param>
    public void StartVisit(string id)
    {
        if (IsVisitAction || (id.Length > 0 && !NetworkStatus.Instance.IsConnectivityWithFailedNotice())) return;
        VisitId = id;
        _visitStep = VisitStep.CurtainCloses;
        GameServerHelper.Instance.CurrUserVisit(id);
        LoadingTips.Instance.Show(false, () =>
        {
            if (_visitStep == VisitStep.CurtainCloses) _visitStep = VisitStep.WaitsForHome;
            TryVisitNextStep();
        });
    }

    public void FinishedVisit()
    {
        if (_visitStep != VisitStep.Visiting) return;
        _visitStep = VisitStep.Leaving;
        LoadingTips.Instance.Show(false, ComeHome);
    }

    /// <summary>Behind the closed curtain, once the answer is there.</summary>
    private void TryVisitNextStep()
    {
        if (_visitStep == VisitStep.WaitsForHome && _visitUserModel is { } host) Arrive(host);
        if (_visitStep != VisitStep.Failed) return;
        LoadingTips.Instance.Hide(() =>
        {
            ResetVisitInfo();
            PopupPanelManager.Current?.ShowNetworkDisconnectivityBox();
        });
    }

    private void Arrive(UserModel host)
    {
        var map = MapManager.Current!;
        _visitStep = VisitStep.Visiting;
        map.User = host;
        if (VisitFriendType == VisitFriendType.FacebookFriend) Game.UpdateMapResouceAssetsDownloader(host, 0);
        Status = BrumeEnvStatus.Visit;
        UserInfo.Current?.Show(_visitUserInfoParams);
        SoundManager.Instance?.PlaySocialBGM();
        if (_fakeSkinKey.Length == 0) mapCamera.ViewViewPoint(map.visitMapCameraViewPoint);
        Tracker.Instance?.TrackVisitFriends(VisitFriendType, _fakeSkinKey.Length > 0);
        Uncover();
    }

    private void ComeHome()
    {
        var map = MapManager.Current!;
        map.User = Game.User!;
        Status = VisitBackStatus != BrumeEnvStatus.None ? VisitBackStatus : LastStatus;
        UserInfo.Current?.Hide(_visitUserInfoParams);
        mapCamera.SetOrthographicSizeToDefault();
        if (_fakeSkinKey.Length == 0 && map.GetMapCharactorObject(MapCharactorObject.Heroine) is { } heroine)
        {
            mapCamera.ViewTarget(heroine.Object, 0);
        }

        Uncover();
        ResetVisitInfo();
        SoundManager.Instance?.PlayMapBGM(map.User.CurrentMap);
    }

    /// <summary>Opens the curtain once everything is there that the map now shows.</summary>
    private void Uncover()
    {
        _uncovering?.Stop();
        DrawMap(false);
        _uncovering = StartRoutine(Bring());

        IEnumerator<Wait?> Bring()
        {
            for (var art = MapArt.Send(MapManager.Current!); art.MoveNext();) yield return null;
            DrawMap(true);
            LoadingTips.Instance.Hide(null);
        }
    }

    private void ResetVisitInfo()
    {
        _visitStep = VisitStep.None;
        VisitBackStatus = BrumeEnvStatus.None;
        _visitUserModel = null;
        _fakeSkinKey = "";
        Game.SaveData();
    }

    /// <summary>The server has answered, or has not in time. A home that can't be read counts as no answer.</summary>
    private void OnVisitInitEnd(CustomJSONObject? json)
    {
        if (_visitStep is not (VisitStep.CurtainCloses or VisitStep.WaitsForHome)) return;
        var isCurtainClosed = _visitStep == VisitStep.WaitsForHome;
        try
        {
            TakeVisitAnswer(json);
        }
        catch (Exception error) when (GameServerRequestItem.IsUnreadable(error))
        {
            GameDebug.LogError($"The visited home can't be read: {error.Message}");
            TakeVisitAnswer(null);
        }

        if (isCurtainClosed) TryVisitNextStep();
    }

    private void TakeVisitAnswer(CustomJSONObject? json)
    {
        var user = Game.User!;
        if (json == null && VisitId.Length > 0)
        {
            _visitStep = VisitStep.Failed;
        }
        else if (_fakeSkinKey.Length == 0 && json?.GetString("vid", "") is { Length: > 0 } id)
        {
            var host = UserModel.Create(false, json);
            host.UpdateNoticeSkin(user);
            _visitUserModel = host;
            VisitId = id;
            VisitFbId = json.GetString("vfbId", "");
            VisitFbName = json.GetString("vfbName", "");
            VisitFriendType = user.GetFriendModel(id)?.isFriendType(FriendType.QY) switch
            {
                null => VisitFriendType.ServerRandom,
                true => VisitFriendType.DefaultFriend,
                false => VisitFriendType.FacebookFriend,
            };
        }
        else
        {
            _visitUserModel = user.GenerateVisit(_fakeSkinKey);
            VisitFriendType = VisitFriendType.LocalRandom;
            VisitId = VisitFbId = VisitFbName = "";
        }
    }
}
