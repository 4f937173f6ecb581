namespace orvel.game;

/// <summary>Whether the player has rated the game, and whether it is time to ask.</summary>
public sealed class PlayerRateStatus : IUserRecord
{
    /// <summary>How often the player said yes.</summary>
    public int Times { get; set; }

    /// <summary>Whichever task is finished next makes the question due.</summary>
    public bool TriggerOnAnyTaskFinished { get; set; }

    public bool NeedPopUpBox { get; set; }

    public void Reset() => (Times, TriggerOnAnyTaskFinished, NeedPopUpBox) = (0, false, false);

    public CustomJSONObject SerializeToJson(UserDataSerializeType type)
    {
        var json = CustomJSONObject.CreateDict();
        json.Add("playerRateTimes", Times);
        json.Add("triggerOnTask", TriggerOnAnyTaskFinished);
        json.Add("needPopUpBox", NeedPopUpBox);
        return json;
    }

    public void DeserializeFromJson(CustomJSONObject? json, UserDataDeserializeType type)
    {
        if (json is not { isDict: true }) return;
        Times = json.GetInt("playerRateTimes", 0);
        TriggerOnAnyTaskFinished = json.GetBool("triggerOnTask", false);
        NeedPopUpBox = json.GetBool("needPopUpBox", false);
    }
}
