namespace orvel.game;

/// <summary>What every event saves of one run. An event adds its own keys to the same record.</summary>
public abstract class ActivityUserModel
{
    /// <summary>When the player's run began, in Unix seconds; 0 before that.</summary>
    public long startTime { get; set; }

    /// <summary>Seconds.</summary>
    public double timeLeft { get; set; }

    /// <summary>The moment up to which the countdown has been counted.</summary>
    public long lastRefreshTime { get; set; }

    public bool isClosed { get; set; }

    public bool isCompleted { get; set; }

    public bool isOpenCutsceneTriggered { get; set; }

    public bool isOpenCutsceneFinished { get; set; }

    public bool isCloseCutsceneFinished { get; set; }

    public bool hasSentMail { get; set; }

    protected CustomJSONObject data { get; private set; } = CustomJSONObject.CreateDict();

    public virtual void Reset() => Read(CustomJSONObject.CreateDict());

    public virtual CustomJSONObject SerializeToJson()
    {
        data.Set("startTime", startTime);
        data.Set("timeLeft", timeLeft);
        data.Set("lastRefreshTime", lastRefreshTime);
        data.Set("isClosed", isClosed);
        data.Set("isCompleted", isCompleted);
        data.Set("isOpenCutsceneTriggered", isOpenCutsceneTriggered);
        data.Set("isOpenCutsceneFinished", isOpenCutsceneFinished);
        data.Set("isCloseCutsceneFinished", isCloseCutsceneFinished);
        data.Set("hasSentMail", hasSentMail);
        return data;
    }

    public virtual void DeserializeFromJson(CustomJSONObject? json)
    {
        if (json is { isDict: true }) Read(json);
        else Reset();
    }

    private void Read(CustomJSONObject json)
    {
        data = json;
        startTime = json.GetLong("startTime", 0);
        timeLeft = json.GetDouble("timeLeft", 0);
        lastRefreshTime = json.GetLong("lastRefreshTime", 0);
        isClosed = json.GetBool("isClosed", false);
        isCompleted = json.GetBool("isCompleted", false);
        isOpenCutsceneTriggered = json.GetBool("isOpenCutsceneTriggered", false);
        isOpenCutsceneFinished = json.GetBool("isOpenCutsceneFinished", false);
        isCloseCutsceneFinished = json.GetBool("isCloseCutsceneFinished", false);
        hasSentMail = json.GetBool("hasSentMail", false);
    }
}
