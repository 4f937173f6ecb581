/*
 * Lays a stored document over the player in memory. DeserializeFromJson first lifts the document
 * to the current version, so that the readers need to know only the current keys, then reads the
 * wallet, the progress and, for a save of this machine, the local part. A server's copy first
 * loses the ids that this version does not know; they wait in _dirtyPayload until SerializeToJson
 * hands them back. Collections such as boosters, purchases and events are emptied and filled
 * again, while friends and changed device ids are only added to. Several shared managers are
 * filled for CurrUser alone.
 */
namespace orvel.game;

// Reading documents of any version. What is missing stays as it is unless a value is named.
public sealed partial class UserModel
{
    /// <summary>Reads a document over this one.</summary>
    public void DeserializeFromJson(CustomJSONObject? curJson, UserDataDeserializeType type)
    {
        if (curJson is not { isDict: true } json)
        {
            // A missing or null document is no error and changes nothing. A list, a number or a
            // text is logged, and changes nothing either.
            if (curJson is { isNull: false }) GameDebug.LogError("qzx [UserModel] JsonData is not a dictionary.");
            return;
        }

        var isLocal = type == UserDataDeserializeType.Local;
        // Has to come first: the readers look for booster names and UTC times that older documents
        // get only here. The caller's own document is changed by it.
        UpdateJson(json);
        // Has to run before ReadWallet, which would otherwise take the unknown props into the
        // stock.
        if (!isLocal) UpdateServerDirtyPayload(json);
        ReadWallet(json, type);
        ReadProgress(json, type);
        if (isLocal) ReadLocal(json);
        DeserializeDataModels(json, type);
        if (CurrUser) ScientificRevenueManager.InitDate();
        // Raised last, so that listeners find the whole document read. A local load does not raise
        // it.
        if (CurrUser && !isLocal) EventManager.ExecuteEvent(ServerOverriderEvent);
    }

    /// <summary>Moves what this version does not know out of a server's copy, to give it back unchanged.</summary>
    public void UpdateServerDirtyPayload(CustomJSONObject serverJS)
    {
        // What an earlier copy left here is dropped, so only the unknown ids of the latest copy go
        // back.
        _dirtyPayload = CustomJSONObject.CreateDict();
        // UpdateJson has already named the numbered boosters of version 0, so an id that still
        // reads as a number is none that this version can use.
        Move("props", id => int.TryParse(id, out _));
        Move("tasks", id => TaskConfig.Current.GetItem(id) == null);
        MarkSync();

        void Move(string key, Func<string, bool> isStrange)
        {
            // The list is complete before anything is removed, since the loop below takes members
            // out of the very object that is searched here.
            var members = JsonSets.Members(serverJS.Get(key)).Where(member => isStrange(member.Key)).ToList();
            if (members.Count == 0) return;
            _dirtyPayload.Add(key, JsonSets.Write(members, value => value));
            foreach (var (id, _) in members) serverJS.Get(key)!.Remove(id);
        }
    }

    private void ReadWallet(CustomJSONObject json, UserDataDeserializeType type)
    {
        // A document of the ServerFull form is written without this number and so gives -1.
        SyncNum = json.GetInt("syncNum", -1);
        // Goes through the setter: a number below 0 becomes 0, and the current player's listeners
        // hear of it at once.
        CashBase = json.GetInt("cash", 0);
        StarAwardIndex = json.GetInt("starAwardIndex", 0);
        EnergyStatus.DeserializeFromJson(json.Get("energyStatus"), type);
        _props.Clear();
        // Written straight into the dictionary and not by SetPropBase, so no booster listener is
        // told.
        foreach (var (id, num) in JsonSets.Members(json.Get("props"))) _props[id] = num.i;
        _purchaseRecords.Clear();
        foreach (var record in json.Get("purchaseRecords")?.list ?? [])
        {
            if (record != null) _purchaseRecords.Add(new(record));
        }

        if (CurrUser && type == UserDataDeserializeType.ServerOverride)
        {
            // Levels and tasks are not read yet at this point; listeners find the new purchases
            // beside the old progress.
            EventManager.ExecuteEvent(PurchaseRecord.PurchaseRecordUpdateEvent);
        }
    }

    private void ReadProgress(CustomJSONObject json, UserDataDeserializeType type)
    {
        var stored = json.Get("skins");
        // Statuses that exist are filled in place and not made anew, so whoever holds one sees the
        // new values.
        foreach (var (id, skin) in JsonSets.Members(stored)) GetSkinStatus(id).DeserializeFromJson(skin, type);
        foreach (var (id, skin) in _skins)
        {
            // A status that the document leaves out is reset. Without any "skins" that happens to
            // all of them.
            if (stored?.dict?.ContainsKey(id) != true) skin.Reset();
        }

        StarInfo.DeserializeFromJson(json.Get("starInfo"), type);
        LevelStatus.DeserializeFromJson(json.Get("levelStatus"), type);
        if (CurrUser) BonusLevels.DeserializeFromJson(json.Get("bonusData"), type);
        ReadTasks(json, type);
        // The ServerFull form does not carry this state, so on an override it starts over.
        if (type == UserDataDeserializeType.ServerOverride) taskLastAndNewState.Reset();
        else taskLastAndNewState.DeserializeFromJson(json.Get("taskLastAndNewState"));

        Refill(_passedTutorIndexSet, JsonSets.Numbers(json.Get("passedTutorIndex")));
        Refill(_completedTutorialIds, JsonSets.Numbers(json.Get("completedTutorialIds")));
        _events.Clear();
        foreach (var (name, played) in JsonSets.Members(json.Get("events"))) _events[name] = played.b;
        _skinGroups.Clear();
        foreach (var (id, group) in JsonSets.Members(json.Get("skinGroups")))
        {
            (_skinGroups[id] = new(id)).DeserializeFromJson(group);
        }

        _objNames.Clear();
        foreach (var (key, name) in JsonSets.Members(json.Get("objNames"))) _objNames[key] = name.s;

        _avatarId = json.GetInt("avatarId", _avatarId);
        if (!CurrUser) return;
        // The current player is not left with avatar 0 but gets one by chance. Other players keep
        // the 0.
        if (_avatarId == 0) _avatarId = KKRandom.GetRandomInt(1, GameConfig.AVATAR_COUNT);
        PurchaseDataManager.Current.DeserializeFromJson(json.Get("PurchaseData"));
        VersionRewardsList.Clear();
        VersionRewardsList.AddRange(JsonSets.Texts(json.Get("versionRewards")));
    }

    private void ReadTasks(CustomJSONObject json, UserDataDeserializeType type)
    {
        // A stored status alone never takes a task back.
        ResetTasks();
        TaskUpdate.ClearData();
        if (CurrUser) TaskUpdate.DeserializeFromJson(json.Get("tasksUpdate"));
        // Stored ids that have no configured task are gathered here and stay out of _tasks;
        // MergeData receives them.
        var removed = new List<TaskInfo>();
        foreach (var (id, task) in JsonSets.Members(json.Get("tasks")))
        {
            // ResetTasks has made a record for each configured task. SerializeToJson leaves out
            // unactive ones, so a task that is missing here just keeps its fresh record.
            var record = _tasks.GetValueOrDefault(id);
            if (record == null) removed.Add(record = new(this, id));
            record.DeserializeFromJson(task);
        }

        // Runs once the stored records are all in, and before MergeData and the achievements are
        // handed the player.
        foreach (var task in _tasks.Values) task.AmendmentActiveStatus(true);
        if (!CurrUser) return;
        TaskUpdate.MergeData(this, removed);
        AchievementConfig.Current.TryGotAchievementIds(this);
        if (type == UserDataDeserializeType.ServerOverride) AnnounceTasks();
    }

    /// <summary>What belongs to this machine, and so stays when a server's copy is laid over the document.</summary>
    private void ReadLocal(CustomJSONObject json)
    {
        const UserDataDeserializeType Type = UserDataDeserializeType.Local;
        _fbId = json.GetString("fbId", _fbId);
        _devId = json.GetString("devId", _devId);
        // Never goes down: 12 in memory and 9 in the document leave 12.
        ConfigVersion = Math.Max(ConfigVersion, json.GetInt("configVersion", 0));
        // With false the lines of KeepLocal read; WriteLocal passes true to make them write.
        KeepLocal(new(json, false));
        videoAdsModel.DeserializeFromJson(json.Get("videoAdsModel"), Type);
        adsPaid = json.GetBool("adsPaid", adsPaid);
        adsPaid1 = json.GetBool("adsPaid1", adsPaid1);
        got1stConnGiftClient = json.GetBool("got1stConnGiftClient", false);
        LastMap = (MapType)json.GetInt("lastMap", 0);
        // Adds to the ids that are known already and drops none.
        _changeDevIds.UnionWith(JsonSets.Texts(json.Get("changeDevIds")));
        _timesSeen.Clear();
        foreach (var (scene, times) in JsonSets.Members(json.Get("timesSeen"))) _timesSeen[scene] = times.i;
        // Friends that the document does not name stay. A named one is replaced by a new object,
        // so a reference taken earlier no longer shows the current data.
        foreach (var (id, friend) in JsonSets.Members(json.Get("friendModels")))
        {
            (_friendModels[id] = new(this, id)).DeserializeFromJson(friend);
        }

        SortFriends();
        OpenWin = OpenWin.Read(json.Get("openWin"));
        if (json.TryGet("offlinelevelLog", out var log)) (OfflinelevelLog = new()).DeserializeToJson(log);
        if (!CurrUser) return;
        MailManager.current.DeserializeFromJson(json.Get("mailData"));
        PromotionDaily.Instance.DeserializeFromJson(json.Get("DiamondShopGiftData"), Type);
    }

    private static void Refill(HashSet<int> set, IEnumerable<int> numbers)
    {
        set.Clear();
        set.UnionWith(numbers);
    }
}
