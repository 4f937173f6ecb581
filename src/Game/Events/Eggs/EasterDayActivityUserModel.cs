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

    public override void ForgetFuture(long now) => lastPutEggsTime = Math.Min(lastPutEggsTime, now);

    protected override void KeepFields(SavedFields saved)
    {
        base.KeepFields(saved);
        eggsCount = Math.Clamp(saved.Keep("eggsCount", eggsCount), 0, EasterDayActivityController.MAX_EGG - 1);
        lastEggsCount = saved.Keep("lastEggsCount", lastEggsCount);
        lastPutEggsTime = saved.Keep("lastPutEggTime", lastPutEggsTime);
        eggsSkin = ReadSkins(saved.Keep("eggsSkin", string.Join('|', eggsSkin)));
    }

    private static string[] ReadSkins(string saved) =>
        [.. Enumerable.Range(0, EasterDayActivityController.MAX_EGG).Select(i => saved.Split('|').ElementAtOrDefault(i) ?? "")];
}
