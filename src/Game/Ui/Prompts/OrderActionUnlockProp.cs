namespace orvel.game;

/// <summary>Hands over the booster that the level just won has opened.</summary>
public sealed class OrderActionUnlockProp() : OnceAtRest(IOrderActionType.UnlockProp)
{
    protected override bool Show()
    {
        if (GameManager.Instance is not { LastSceneType: SceneType.PlayScene, User: { LevelStatus.IsLastPass: true } user })
        {
            return false;
        }

        if (PropClaimInfo.For(user.CurrMaxLevel) is not { } booster) return false;
        PopupPanelManager.Current?.ShowPropClaimBox(booster, PopupPanelWayType.Normal);
        return true;
    }
}
