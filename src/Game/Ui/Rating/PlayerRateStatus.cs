namespace orvel.game;

/// <summary>Whether the player has rated the game, and whether it is time to ask.</summary>
public sealed class PlayerRateStatus : SavedSection
{
    /// <summary>How often the player said yes.</summary>
    public int Times { get; set; }

    /// <summary>Whichever task is finished next makes the question due.</summary>
    public bool TriggerOnAnyTaskFinished { get; set; }

    public bool NeedPopUpBox { get; set; }

    public override void Reset()
    {
        Times = 0;
        TriggerOnAnyTaskFinished = false;
        NeedPopUpBox = false;
    }

    protected override void KeepFields(SavedFields saved)
    {
        Times = saved.Keep("playerRateTimes", Times);
        TriggerOnAnyTaskFinished = saved.Keep("triggerOnTask", TriggerOnAnyTaskFinished);
        NeedPopUpBox = saved.Keep("needPopUpBox", NeedPopUpBox);
    }
}
