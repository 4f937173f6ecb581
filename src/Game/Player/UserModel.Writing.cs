using System.Globalization;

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
        json.Add("dataVersion", dataVersion);
        json.Add("skins", JsonSets.Write(_skins, skin => skin.SerializeToJson(type)));
        json.Add("starInfo", StarInfo.SerializeToJson(type));
        json.Add("levelStatus", LevelStatus.SerializeToJson(type));
        json.Add("bonusData", BonusLevels.SerializeToJson(type));
        json.Add("energyStatus", EnergyStatus.SerializeToJson(type));
        json.Add("cash", _cash);
        json.Add("starAwardIndex", _starAwardIndex);
        json.Add("props", JsonSets.Write(_props, num => Math.Max(0, num)));
        json.Add("purchaseRecords", JsonSets.Write(_purchaseRecords.Select(record => record.SerializeToJson())));
        var gotGift = got1stConnGiftClient || got1stConnGiftServer == Got1stConnGiftState.Got;
        json.Add(type == UserDataSerializeType.ServerFull ? "got1stFbConnGift" : "got1stConnGiftClient", gotGift);
        if (type == UserDataSerializeType.Local) json.Add("lastMap", (int)LastMap);
        json.Add("passedTutorIndex", JsonSets.Write(_passedTutorIndexSet));
        json.Add("completedTutorialIds", JsonSets.Write(_completedTutorialIds));
        json.Add("events", JsonSets.Write(_events, played => played));
        json.Add("tasks",
            JsonSets.Write(_tasks.Where(task => task.Value.Status != TaskStatus.Unactive), task => task.SerializeToJson()));
        json.Add("tasksUpdate", TaskUpdate.SerializeToJson());
        json.Add("skinGroups", JsonSets.Write(_skinGroups, group => group.SerializeToJson()));
        json.Add("objNames", JsonSets.Write(_objNames, name => name));
        json.Add("adsPaid", adsPaid);
        json.Add("adsPaid1", adsPaid1);
        json.Add("avatarId", _avatarId);
        if (CurrUser)
        {
            json.Add("PurchaseData", PurchaseDataManager.Current.SerializeToJson());
            json.Add("versionRewards", JsonSets.Write(VersionRewardsList));
        }

        if (type == UserDataSerializeType.ServerFull)
        {
            json.Add("maxRoom", AreaConfig.Current.GetLastOpenArea(this));
            json.Add("dirtyPayload", _dirtyPayload);
        }
        else
        {
            WriteLocal(json);
        }

        SerializeDataModels(json, type);
        return json;
    }

    private static string Text(double seconds) => seconds.ToString("R", CultureInfo.InvariantCulture);

    private void WriteLocal(CustomJSONObject json)
    {
        const UserDataSerializeType Type = UserDataSerializeType.Local;
        json.Add("syncNum", SyncNum);
        json.Add("syncIsDirty", SyncIsDirty);
        json.Add("installTime", InstallTime);
        json.Add("loginPlatform", (int)LoginPlatform);
        json.Add("todayOnlineTime", Text(TodayOnlineTime));
        json.Add("lastLoginTime", Text(LastLoginTime));
        json.Add("loginTime", Text(LoginTime));
        json.Add("musicEnabled", _musicEnabled);
        json.Add("soundEnabled", _soundEnabled);
        json.Add("uiTutorIndex", UiTutorIndex);
        json.Add("tutorIndex", TutorIndex);
        json.Add("lastDailyRewardTime", Text(LastDailyRewardTime));
        json.Add("lastAutoShowFacebookConnnectBoxTime", Text(LastAutoShowFacebookConnnectBoxTime));
        json.Add("lastAutoShowSendFriendEnergyBoxTime", Text(LastAutoShowSendFriendEnergyBoxTime));
        json.Add("dailyBonus", dailybonus.SerializeToJson(Type));
        json.Add("newTaskAvailable", NewTaskAvailable);
        json.Add("getFriendListLastAccectTime", getFriendListLastAccectTime);
        json.Add("nextTimeResetGetFriendListTime", nextTimeResetGetFriendListTime);
        json.Add("currentVisitCount", currentVisitCount);
        json.Add("Ad_viewCount", Ad_viewCount);
        json.Add("visitOtherCount", visitOtherCount);
        json.Add("lastVisitCount", lastVisitCount);
        json.Add("loadingTipsStatus", loadingTipsStatus.SerializeToJson(Type));
        json.Add("fbName", FbName);
        json.Add("playerRate", RateStatus.SerializeToJson(Type));
        json.Add("changeDevIds", JsonSets.Write(_changeDevIds));
        json.Add("friendModels", JsonSets.Write(_friendModels, friend => friend.SerializeToJson()));
        if (OfflinelevelLog != null) json.Add("offlinelevelLog", OfflinelevelLog.SerializeToJson());
        if (OpenWin != null) json.Add("openWin", OpenWin.SerializeToJson());
        json.Add("mailData", MailManager.current.SerializeToJson());
        json.Add("taskLastAndNewState", taskLastAndNewState.SerializeToJson(Type));
        json.Add("videoAdsModel", videoAdsModel.SerializeToJson(Type));
        json.Add("DiamondShopGiftData", PromotionDaily.Instance.SerializeToJson(Type));
    }
}
