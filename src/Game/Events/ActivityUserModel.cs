namespace orvel.game;

/// <summary>What every event saves of one run. An event adds its own fields to the same record.</summary>
public abstract class ActivityUserModel
{
    private CustomJSONObject _record = CustomJSONObject.CreateDict();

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

    public PrizeStyles prizeStyles { get; } = new();

    /// <summary>It has begun, and the player has yet to see how it ends.</summary>
    public virtual bool HasMoreToShow => startTime > 0 && !isCloseCutsceneFinished;

    public virtual void Reset() => Read(CustomJSONObject.CreateDict());

    /// <summary>
    /// See <see cref="IUserRecord.ForgetFuture"/>. The run's own clock is left: setting it back must not make a run longer.
    /// </summary>
    public virtual void ForgetFuture(long now)
    {
    }

    public virtual CustomJSONObject SerializeToJson()
    {
        KeepFields(new(_record, true));
        return _record;
    }

    public void DeserializeFromJson(CustomJSONObject? json)
    {
        if (json is { isDict: true }) Read(json);
        else Reset();
    }

    /// <summary>Each line both writes and reads.</summary>
    protected virtual void KeepFields(SavedFields saved)
    {
        startTime = saved.Keep("startTime", startTime);
        timeLeft = saved.Keep("timeLeft", timeLeft);
        lastRefreshTime = saved.Keep("lastRefreshTime", lastRefreshTime);
        isClosed = saved.Keep("isClosed", isClosed);
        isCompleted = saved.Keep("isCompleted", isCompleted);
        isOpenCutsceneTriggered = saved.Keep("isOpenCutsceneTriggered", isOpenCutsceneTriggered);
        isOpenCutsceneFinished = saved.Keep("isOpenCutsceneFinished", isOpenCutsceneFinished);
        isCloseCutsceneFinished = saved.Keep("isCloseCutsceneFinished", isCloseCutsceneFinished);
        hasSentMail = saved.Keep("hasSentMail", hasSentMail);
        saved.Keep(ActivityUserDataModel.StylesKey, prizeStyles);
    }

    private void Read(CustomJSONObject json)
    {
        _record = json;
        KeepFields(new(json, false));
    }
}
