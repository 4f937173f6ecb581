/*
 * Gives taps, windows, rewards and live events their sound effects. Most cues pass a clip name to
 * PlaySound, several button cues share one click, and the food truck cues load their clips by path
 * through PlaySoundBundle. Some cues are also called inside the class, by the handlers of control
 * clicks and wallet changes.
 */
namespace orvel.game;

/// <content>Cues of the interface, of rewards and of live events.</content>
public sealed partial class SoundManager
{
    /// <summary>Clicks on controls are heard by themselves; this is for everything else that is tapped.</summary>
    public void ButtonOn() => PlaySound(ButtonClick);

    /// <summary>
    /// Shares its clip with ButtonOn, so an off within 0.1 seconds of an on isn't heard.
    /// </summary>
    public void ButtonOff() => PlaySound(ButtonClick);

    public void SetButtonOn() => ButtonOn();

    public void SetButtonOff() => ButtonOff();

    public void ToggleButtonOn() => ButtonOn();

    public void PropButtonSelect() => ButtonOn();

    public void MapLevelButtonOn() => ButtonOn();

    public void WindowOpen() => PlaySound("UI_Popup_Open");

    public void WindowClose() => PlaySound("UI_Popup_Close");

    public void PopupWindowDown() { }

    public void PopupWindowUp() { }

    public void UnlockLevel() { }

    public void StarStamp1() { }

    public void StarStamp2() { }

    public void StarStamp3() { }

    public void GetRequireStar() { }

    /// <summary>The curtain between two scenes.</summary>
    public void WallPaperTransition() => PlaySound("VFX_WallpaperTransition");

    /// <summary>The sound that an animation names.</summary>
    public void PlayAnimStateSoundEffect(string sound) => PlaySound(sound);

    /// <summary>
    /// Coins that follow each other quickly form a rising run: the second sounds two semitones
    /// higher. OnWalletCue doesn't call this one.
    /// </summary>
    public void GainCoins() => PlaySound("Economy_Coins_Gain");

    /// <summary>
    /// OnWalletCue calls this when the ledger reports spent coins.
    /// </summary>
    public void SpendCoins() => PlaySound("Economy_Coins_Spend");

    public void GainLife() => PlaySound("Economy_Hearts_Gain");

    public void GainStar() => PlaySound("Economy_Stars_Gain");

    public void SpendStar() => PlaySound("Economy_Stars_Spend");

    public void GetDiamonds() { }

    public void OpenGiftBox() => PlaySound("VFX_OpenGiftBox");

    public void OpenDailyChest() => OpenGiftBox();

    public void Hammering() => PlaySound("Hammering Ver 1");

    public void YouDidIt() => PlaySound("VO-You did it");

    /// <summary>
    /// The file is loaded at the call; only its start waits 1.45 seconds.
    /// </summary>
    public void PlayIceCreanDrop() => PlaySoundBundle("Other/Addon/DailyEventFoodTruck/Ice_Cream_Drop_SFX.wav", 1.45f);

    public void PlayIceCreanRewardFlyIn() => PlaySoundBundle("Other/Addon/DailyEventFoodTruck/Reward_Fly_In.wav");
}
