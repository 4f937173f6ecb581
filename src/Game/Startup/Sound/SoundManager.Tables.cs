/*
 * Lets callers name what happens to a board feature by an enum value and plays the clip that
 * belongs to it. Each enum is paired with a table of clip names, and the value itself is the
 * index, so members and names must keep the same order and number. The chosen name goes to
 * PlaySound, which finds the clip and applies the player's switch and the limit on repeats.
 */
namespace orvel.game;

/// <content>Cues of board features with several clips, chosen by what happens.</content>
public sealed partial class SoundManager
{
    /// <summary>
    /// Explore1 is 0 and picks the first name. A value beyond the table would throw an
    /// IndexOutOfRangeException.
    /// </summary>
    private static readonly string[] _fireworkSoundNames =
        ["Firework_Explode_1_Ver_1", "Firework_Explode_2_Ver_1", "Firework_Explode_3_Ver_1"];
    private static readonly string[] _candelabraSoundNames =
        ["Candelabra_Lit_1_Ver_1", "Candelabra_Lit_2_Ver_1", "Candelabra_Ver_1"];
    private static readonly string[] _clockSoundNames =
        ["Alarm_Clock_Countdown_Ver_1", "Alarm_Clock_Extra_Moves_Ver_1", "Alarm_Clock_Match_Ver_1", "Alarm_Clock_TimeUp_Ver_1"];
    private static readonly string[] _umbrellaSoundNames =
        ["Umbrella_Select_Ver_1", "Umbrella_Match_Ver_1", "Umbrella_Explosion_Ver_1"];
    private static readonly string[] _fileSoundNames = ["Tile_Collect_Ver_2"];
    private static readonly string[] _tableSoundNames = ["Tables_Match_Ver_1", "Tables_Collected_Ver_1"];
    private static readonly string[] _lampSoundNames = ["Lamp_Turn_On_Ver_1", "Lamp_Clear_Ver_1"];
    private static readonly string[] _cuckooSoundNames =
        ["Cuckoo_Close_SFX_Ver_1", "Cuckoo_Open_SFX_Ver_1", "Cuckoo_Clear_SFX_Ver_1"];
    private static readonly string[] DoorAndKeySoundNames = ["Key_Clear_Ver_1", "Key_Hit_Door_Ver_1", "Door_Open_Ver_2"];
    private static readonly string[] StatueSoundNames = ["Statue_Clear_Ver_3", "Statue_Decrease_Ver_1"];
    private static readonly string[] TelephoneSoundNames = ["Telephone_Clear_Ver_2", "Telephone_Tap_Ver_1"];
    private static readonly string[] LawnmowerSoundNames = ["Vacuum_Charging", "Vacuum_Trigger"];
    /// <summary>
    /// The first name is also handed out by toyTrainForwardName, so the rolling clip must stay in
    /// front.
    /// </summary>
    private static readonly string[] ToyTrainSoundNames = ["Train_Forward", "Toy_Train_Arrive"];

    public enum FireworkSoundType
    {
        Explore1,
        Explore2,
        Explore3,
    }

    /// <summary>
    /// The first two candles share index 0, the third has index 1, and Fire takes the last name,
    /// "Candelabra_Ver_1".
    /// </summary>
    public enum CandelabraSoundType
    {
        LitFirstOrSecondCandle,
        LitThirdCandle,
        Fire,
    }

    /// <summary>
    /// The values run from 0 to 3 in the order of _clockSoundNames; a member put in between would
    /// shift the clips of those after it.
    /// </summary>
    public enum ClockSoundType
    {
        Countdown,
        ExtraMoves,
        Match,
        TimeUp,
    }

    public enum UmbrellaSoundType
    {
        Celected,
        Match,
        Explosion,
    }

    public enum TileSoundType
    {
        Collect,
    }

    public enum TableSoundType
    {
        Match,
        Collected,
    }

    public enum LampSoundType
    {
        TurnOn,
        ClearAndCollect,
    }

    public enum CuckooSoundType
    {
        Close,
        Open,
        Clear,
    }

    /// <summary>
    /// ClearLock is 1 and so plays "Key_Hit_Door_Ver_1", the key's hit on the door.
    /// </summary>
    public enum DoorAndKeySoundType
    {
        ClearKey,
        ClearLock,
        OpenDoor,
    }

    public enum StatueSoundType
    {
        Clear,
        Decrease,
    }

    /// <summary>
    /// Ring is 1 and plays "Telephone_Tap_Ver_1".
    /// </summary>
    public enum TelephoneSoundType
    {
        Clear,
        Ring,
    }

    public enum LawnmowerSoundType
    {
        Chargging,
        Trigger,
    }

    /// <summary>
    /// Collect is 1 and plays "Toy_Train_Arrive".
    /// </summary>
    public enum ToyTrainSoundType
    {
        Forward,
        Collect,
    }

    /// <summary>The clip of a rolling train, for a source that follows it.</summary>
    public string toyTrainForwardName => ToyTrainSoundNames[0];

    public void PlayFireworkSound(FireworkSoundType type) => PlaySound(_fireworkSoundNames[(int)type]);

    public void PlayCandelabraSound(CandelabraSoundType type) => PlaySound(_candelabraSoundNames[(int)type]);

    public void PlayClockSound(ClockSoundType type) => PlaySound(_clockSoundNames[(int)type]);

    /// <summary>
    /// A delay of zero or less plays at once. A longer one runs as an action on the manager, and
    /// the limit on repeats counts from the real start, not from this call.
    /// </summary>
    public void PlayUmbrellaSound(UmbrellaSoundType type, float delayTime = 0) =>
        PlaySound(_umbrellaSoundNames[(int)type], delayTime);

    /// <summary>
    /// Played at one and a half times the usual volume scale, before any softening within a run.
    /// </summary>
    public void PlayTileSound(TileSoundType type, float delay = 0) => PlaySound(_fileSoundNames[(int)type], delay, 1.5f);

    public void PlayTableSound(TableSoundType type, float delay = 0) => PlaySound(_tableSoundNames[(int)type], delay);

    public void PlayLampSound(LampSoundType type, float delay = 0) => PlaySound(_lampSoundNames[(int)type], delay);

    public void PlaySoundCuckoo(CuckooSoundType type, float delay = 0) => PlaySound(_cuckooSoundNames[(int)type], delay);

    public void PlaySoundDoorAndKey(DoorAndKeySoundType type, float delay = 0) =>
        PlaySound(DoorAndKeySoundNames[(int)type], delay);

    public void PlaySoundStatue(StatueSoundType type) => PlaySound(StatueSoundNames[(int)type]);

    public void PlaySoundTelephone(TelephoneSoundType type, float delay = 0) => PlaySound(TelephoneSoundNames[(int)type], delay);

    public void PlaySoundLanwmower(LawnmowerSoundType type, float delay = 0) => PlaySound(LawnmowerSoundNames[(int)type], delay);

    /// <summary>
    /// This plays the rolling clip once; a source that follows the train takes the name from
    /// toyTrainForwardName instead.
    /// </summary>
    public void PlaySoundToyTrain(ToyTrainSoundType type, float delay = 0) => PlaySound(ToyTrainSoundNames[(int)type], delay);
}
