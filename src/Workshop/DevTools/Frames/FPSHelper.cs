namespace orvel.game;

/// <summary>
/// Measures how many frames a second the game makes: over the last frames, and over a named stretch such as a scene.
/// </summary>
public sealed class FPSHelper : Singleton<FPSHelper>
{
    /// <summary>Told with the name of a stretch when it ends, while its figures can still be read.</summary>
    public const string EVENT_RECORD_FINISH = "FPSHelper_event_record_finish";

    private const int CacheFPSCount = 60;
    private const float WarnFPSLine = 100 / 3f;
    private const float ErrorFPSLine = 1;

    private readonly List<float> _samples = new(CacheFPSCount);
    private int _next;
    private string _eventType = "";

    public float CurrFPS { get; private set; }

    public float CacheAverageFPS { get; private set; }

    public float CacheMinFPS { get; private set; } = float.MaxValue;

    public float CacheMaxFPS { get; private set; }

    public float EventTimeCount { get; private set; }

    public ulong EventFrameCount { get; private set; }

    public ulong EventWarnFPSCount { get; private set; }

    public ulong EventErrorFPSCount { get; private set; }

    public bool IsEventRecord() => _eventType.Length > 0;

    public float EventAverageFPS() => IsEventRecord() ? EventFrameCount / EventTimeCount : 0;

    /// <summary>Begins a stretch and ends the one before. An empty name only ends.</summary>
    public void StartEventRecord(string type)
    {
        EndEventRecord();
        _eventType = type;
    }

    public void EndEventRecord()
    {
        if (!IsEventRecord()) return;
        EventManager.ExecuteEvent(EVENT_RECORD_FINISH, _eventType);
        EventTimeCount = 0;
        EventFrameCount = EventWarnFPSCount = EventErrorFPSCount = 0;
        _eventType = "";
    }

    protected override void OnCreated() => DevTools.Current.StretchBegins = StartEventRecord;

    protected override void OnUpdate(float delta)
    {
        // The game's own delta is cut short, and would hide the worst frames.
        delta = (float)(World.Clock.RealDelta * World.Clock.Scale);
        CurrFPS = 1 / delta;
        if (_next < _samples.Count) _samples[_next] = CurrFPS;
        else _samples.Add(CurrFPS);
        _next = (_next + 1) % CacheFPSCount;
        CacheAverageFPS = _samples.Average();
        CacheMinFPS = _samples.Min();
        CacheMaxFPS = _samples.Max();

        if (!IsEventRecord()) return;
        EventFrameCount++;
        EventTimeCount += delta;
        if (CurrFPS < WarnFPSLine) EventWarnFPSCount++;
        if (CurrFPS < ErrorFPSLine) EventErrorFPSCount++;
    }
}
