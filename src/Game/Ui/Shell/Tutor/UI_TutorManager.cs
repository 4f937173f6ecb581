namespace OrvelCore;

/// <summary>Leads the player through windows, one tour at a time and each step once.</summary>
public sealed class UI_TutorManager : Singleton<UI_TutorManager>
{
    private UI_TutorAtomData? _running;
    private int _index = -1;

    public UI_TutorData? UI_TutorData_ { get; private set; }

    public UI_TutorLayer? UI_TutorLayer_ { get; private set; }

    public bool IsTutoring() => _running != null;

    public UI_TutorAtomData? GetCurrentRunningTutorData() => _running;

    /// <summary>The step that plays; -1 before the first.</summary>
    public int GetCurrentRunningDataIndex() => _index;

    /// <summary>Begins the tour that belongs to a level.</summary>
    public void RunTutorWithIndex(int index) => RunTutorWithName($"Level{index}");

    public void RunTutorWithName(string name)
    {
        if (IsTutoring())
        {
            Log.Warning("当前教学未结束,新教学未能正常进行!");
            return;
        }

        if (UI_TutorLayer_ == null || UI_TutorData_?.GetTutorAtomData(name) is not { } tour) return;
        if (tour.GetDataCount() == 0)
        {
            Log.Warning("当前教学内容为空,新教学未能正常进行!");
            return;
        }

        _running = tour;
        _index = -1;
        GoNextTutor();
    }

    /// <summary>Ends the step that plays and begins the next one. Behind the last one the tour is over.</summary>
    public void GoNextTutor()
    {
        if (_running is not { } tour) return;
        StopRoutines();
        tour.GetDataByIndex(_index)?.OnEndTutor(UI_TutorLayer_!);
        _index++;
        if (tour.GetDataByIndex(_index) is { } next) next.OnBeginTutor(UI_TutorLayer_!);
        else EndCurrentTutor();
    }

    public void GoNextAfter(float seconds) => After(seconds, GoNextTutor);

    /// <summary>Ends the tour wherever it is, and uncovers the screen.</summary>
    public void EndCurrentTutor()
    {
        if (_running is not { } tour) return;

        // A control that went on listening would drive the next tour on.
        tour.GetDataByIndex(_index)?.OnEndTutor(UI_TutorLayer_!);
        _running = null;
        _index = -1;
        StopRoutines();
        UI_TutorLayer_!.Close();
    }

    protected override void OnCreated()
    {
        UI_TutorLayer_ = World.Templates.Create(UI_TutorLayer.NAME, Object)?.GetComponent<UI_TutorLayer>();
        UI_TutorLayer_?.Object.SetActive(false);
        UI_TutorData_ = UI_TutorData.GetData();
        if (UI_TutorData_ == null) Log.Error("教学数据初始化失败,教学模块将无法正常使用");
        if (UI_TutorLayer_ == null) Log.Error("教学层初始化失败,教学模块将无法正常使用");
        World.Scenes.Changing += EndCurrentTutor;
    }

    protected override void OnDestroyed()
    {
        World.Scenes.Changing -= EndCurrentTutor;
        base.OnDestroyed();
    }
}
