namespace orvel.game;

/// <summary>What a run of the egg hunt keeps.</summary>
public sealed class EasterDayActivityUserModel : ActivityUserModel
{
    /// <summary>The eggs of the set that is being collected.</summary>
    public int eggsCount { get; set; }

    /// <summary>The count before its last change: five just after a set.</summary>
    public int lastEggsCount { get; set; }

    /// <summary>When the eggs were last hidden, in Unix seconds.</summary>
    public long lastPutEggsTime { get; set; }

    /// <summary>The look of each egg of the set; empty where there has been none.</summary>
    public string[] eggsSkin { get; private set; } = ReadSkins("");

    public override void Reset() => DeserializeFromJson(CustomJSONObject.CreateDict());

    public override CustomJSONObject SerializeToJson()
    {
        base.SerializeToJson();
        data.Set("eggsCount", eggsCount);
        data.Set("lastEggsCount", lastEggsCount);
        data.Set("lastPutEggTime", lastPutEggsTime);
        data.Set("eggsSkin", string.Join('|', eggsSkin));
        return data;
    }

    public override void DeserializeFromJson(CustomJSONObject? json)
    {
        base.DeserializeFromJson(json);
        eggsCount = Math.Clamp(data.GetInt("eggsCount", 0), 0, EasterDayActivityController.MAX_EGG - 1);
        lastEggsCount = data.GetInt("lastEggsCount", 0);
        lastPutEggsTime = data.GetLong("lastPutEggTime", 0);
        eggsSkin = ReadSkins(data.GetString("eggsSkin", ""));
    }

    private static string[] ReadSkins(string saved) =>
        [.. Enumerable.Range(0, EasterDayActivityController.MAX_EGG).Select(i => saved.Split('|').ElementAtOrDefault(i) ?? "")];
}
