namespace orvel.game;

/// <summary>Where in the game something was done with friends.</summary>
public enum SocialTrackSource
{
    AutoLogin,
    LauncherLogin,
    SocialPanel,
    SendGiftPanel,
    AskGiftPanel,
    RoomCompletePanel,
    SettingPanel,
}
