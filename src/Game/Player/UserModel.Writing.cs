/*
 * Turns the player into a document that DeserializeFromJson can read back. SerializeToJson writes
 * the common part, then the extras for the server or, for any other type, the local part by
 * WriteLocal, and the data models last. KeepLocal works both ways: WriteLocal has it write and
 * ReadLocal has it read, so a simple local field needs a single line there. A field that is
 * written elsewhere needs its own line in a reader, under the same key. Some parts come from
 * shared managers and not from this object.
 */
namespace orvel.game;

// The written form. Readers go by the keys; the order stays as it always was.
public sealed partial class UserModel
{
    public CustomJSONObject SerializeToJson(UserDataSerializeType type)
    {
        var json = CustomJSONObject.CreateDict();
        json.Add("devId", devId);
        json.Add("fbId", fbId);
        json.Add("configVersion", ConfigVersion);
        // The current version, since the fields are written in its form. With a lower number
        // UpdateJson would run its old steps over them.
        json.Add("dataVersion", dataVersion);
        json.Add("skins", JsonSets.Write(_skins, skin => skin.SerializeToJson(type)));
        json.Add("starInfo", StarInfo.SerializeToJson(type));
        json.Add("levelStatus", LevelStatus.SerializeToJson(type));
        json.Add("bonusData", BonusLevels.SerializeToJson(type));
        json.Add("energyStatus", EnergyStatus.SerializeToJson(type));
        json.Add("cash", _cash);
        json.Add("starAwardIndex", _starAwardIndex);
        // A stock of -2 is written as 0, so what was missing is forgotten once the document is
        // read back.
        json.Add("props", JsonSets.Write(_props, num => Math.Max(0, num)));
        json.Add("purchaseRecords", JsonSets.Write(_purchaseRecords.Select(record => record.SerializeToJson())));
        // Either side's word is enough. The local save stores the joined answer, so a gift that
        // only the server knew of is known to the client too after the next load.
        var gotGift = got1stConnGiftClient || got1stConnGiftServer == Got1stConnGiftState.Got;
        json.Add(type == UserDataSerializeType.ServerFull ? "got1stFbConnGift" : "got1stConnGiftClient", gotGift);
        // For Local alone, whereas WriteLocal below runs for any type but ServerFull. ReadLocal
        // takes a missing map as 0.
        if (type == UserDataSerializeType.Local) json.Add("lastMap", (int)LastMap);
        json.Add("passedTutorIndex", JsonSets.Write(_passedTutorIndexSet));
        json.Add("completedTutorialIds", JsonSets.Write(_completedTutorialIds));
        json.Add("events", JsonSets.Write(_events, played => played));
        // Unactive tasks are left out to no loss: ResetTasks makes a fresh record for each
        // configured task before the stored ones are read.
        json.Add("tasks",
            JsonSets.Write(_tasks.Where(task => task.Value.Status != TaskStatus.Unactive), task => task.SerializeToJson()));
        json.Add("tasksUpdate", TaskUpdate.SerializeToJson());
        json.Add("skinGroups", JsonSets.Write(_skinGroups, group => group.SerializeToJson()));
        json.Add("objNames", JsonSets.Write(_objNames, name => name));
        // Written for the server as well, but it is ReadLocal that takes these two back;
        // ReadWallet and ReadProgress do not.
        json.Add("adsPaid", adsPaid);
        json.Add("adsPaid1", adsPaid1);
        json.Add("avatarId", _avatarId);
        // Matches ReadProgress, which takes these two in for the current player only.
        if (CurrUser)
        {
            json.Add("PurchaseData", PurchaseDataManager.Current.SerializeToJson());
            json.Add("versionRewards", JsonSets.Write(VersionRewardsList));
        }

        if (type == UserDataSerializeType.ServerFull)
        {
            // Worked out anew at each writing. ReadProgress does not take it back.
            json.Add("maxRoom", AreaConfig.Current.GetLastOpenArea(this));
            // What UpdateServerDirtyPayload moved out goes back under a key of its own, not mixed
            // into the props and tasks above.
            json.Add("dirtyPayload", _dirtyPayload);
        }
        else
        {
            WriteLocal(json);
        }

        SerializeDataModels(json, type);
        return json;
    }

    /// <summary>What belongs to this machine and is saved as it is. Each line both writes and reads.</summary>
    private void KeepLocal(SavedFields saved)
    {
        // The present value goes in and the result is assigned, whichever way the call runs. The
        // setters therefore run on writing too, and must bear being given the value they have.
        SyncIsDirty = saved.KeepOrLeave("syncIsDirty", SyncIsDirty);
        InstallTime = saved.KeepOrLeave("installTime", InstallTime);
        // Saved as a number, so the members of PlatformType have to keep theirs or old saves name
        // another platform.
        LoginPlatform = (PlatformType)saved.KeepOrLeave("loginPlatform", (int)LoginPlatform);
        // The times that are held as double go through KeepOrLeaveText. A field should stay with
        // its method, so that existing saves can still be read.
        TodayOnlineTime = saved.KeepOrLeaveText("todayOnlineTime", TodayOnlineTime);
        LastLoginTime = saved.KeepOrLeaveText("lastLoginTime", LastLoginTime);
        LoginTime = saved.KeepOrLeaveText("loginTime", LoginTime);
        // The setter passes over an equal value. A load that does change the switch tells the
        // current player's listeners.
        MusicEnabled = saved.KeepOrLeave("musicEnabled", MusicEnabled);
        SoundEnabled = saved.KeepOrLeave("soundEnabled", SoundEnabled);
        UiTutorIndex = saved.KeepOrLeave("uiTutorIndex", UiTutorIndex);
        TutorIndex = saved.KeepOrLeave("tutorIndex", TutorIndex);
        LastDailyRewardTime = saved.KeepOrLeaveText("lastDailyRewardTime", LastDailyRewardTime);
        LastAutoShowFacebookConnnectBoxTime =
            saved.KeepOrLeaveText("lastAutoShowFacebookConnnectBoxTime", LastAutoShowFacebookConnnectBoxTime);
        LastAutoShowSendFriendEnergyBoxTime =
            saved.KeepOrLeaveText("lastAutoShowSendFriendEnergyBoxTime", LastAutoShowSendFriendEnergyBoxTime);
        // The result is not assigned here, so on reading the object itself has to take the values
        // in. The same goes for loadingTipsStatus and RateStatus.
        saved.Keep("dailyBonus", dailybonus);
        NewTaskAvailable = saved.KeepOrLeave("newTaskAvailable", NewTaskAvailable);
        getFriendListLastAccectTime = saved.KeepOrLeave("getFriendListLastAccectTime", getFriendListLastAccectTime);
        nextTimeResetGetFriendListTime = saved.KeepOrLeave("nextTimeResetGetFriendListTime", nextTimeResetGetFriendListTime);
        currentVisitCount = saved.KeepOrLeave("currentVisitCount", currentVisitCount);
        Ad_viewCount = saved.KeepOrLeave("Ad_viewCount", Ad_viewCount);
        visitOtherCount = saved.KeepOrLeave("visitOtherCount", visitOtherCount);
        lastVisitCount = saved.KeepOrLeave("lastVisitCount", lastVisitCount);
        saved.Keep("loadingTipsStatus", loadingTipsStatus);
        FbName = saved.Keep("fbName", FbName);
        saved.Keep("playerRate", RateStatus);
    }

    private void WriteLocal(CustomJSONObject json)
    {
        const UserDataSerializeType Type = UserDataSerializeType.Local;
        // Local documents carry it, the server's form does not; ReadWallet makes a missing one -1.
        json.Add("syncNum", SyncNum);
        KeepLocal(new(json, true));
        json.Add("changeDevIds", JsonSets.Write(_changeDevIds));
        // Leaving out an empty set loses nothing, since ReadLocal clears its counts before it
        // looks for the key.
        if (_timesSeen.Count > 0) json.Add("timesSeen", JsonSets.Write(_timesSeen, times => times));
        json.Add("friendModels", JsonSets.Write(_friendModels, friend => friend.SerializeToJson()));
        // Without a log there is no key, and ReadLocal then leaves the log that it finds in
        // memory.
        if (OfflinelevelLog != null) json.Add("offlinelevelLog", OfflinelevelLog.SerializeToJson());
        if (OpenWin != null) json.Add("openWin", OpenWin.SerializeToJson());
        // Comes from a shared manager, like DiamondShopGiftData below. ReadLocal gives both back
        // only for the current player.
        json.Add("mailData", MailManager.current.SerializeToJson());
        // Only WriteLocal writes this state, which is why ReadProgress resets it on a server
        // override.
        json.Add("taskLastAndNewState", taskLastAndNewState.SerializeToJson(Type));
        json.Add("videoAdsModel", videoAdsModel.SerializeToJson(Type));
        json.Add("DiamondShopGiftData", PromotionDaily.Instance.SerializeToJson(Type));
    }
}
