namespace orvel.game;

/// <summary>The player's car on the Play buttons.</summary>
public sealed class ToyCarRacingActivityLvBtnDeco : ActivityMapPlayBtnDeco
{
    private string _madeFrom = "";

    public override ActivityType GetActivityType() => ActivityType.ToyCarEvent;

    /// <summary>Its decoration is a template and no picture, and the next race may bring another car.</summary>
    public override void UpdateView()
    {
        var path = GetAssetPath();
        isCanShow = ActivityManager.Instance.GetIsShowLvBtnDeco(GetActivityType()) && AssetUtility.LoadAsset(path) != null;
        var isNew = isCanShow && path != _madeFrom;
        if (isNew) _madeFrom = path;
        foreach (var anchor in (Image?[])[normalBtnDeco, bonusBtnDeco])
        {
            if (anchor == null) continue;
            anchor.Enabled = false;
            anchor.Object.SetActive(isCanShow);
            if (!isNew) continue;
            if (anchor.Object.Children is [var old]) old.DestroyNow();
            anchor.Object.AddCopy(path);
        }
    }

    protected override string GetAssetPath() => ToyCarRacingActivityController.Current?.GetUserModel() is { HasJoined: true } race
        ? ToyCarRacingActivityController.BTN_DECO_TEMPLETE + race.carId
        : "";
}
