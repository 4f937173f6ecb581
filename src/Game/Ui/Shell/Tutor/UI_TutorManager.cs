namespace OrvelCore;

/// <summary>Leads the player through windows, one tour at a time and each step once.</summary>
public sealed class UI_TutorManager : Singleton<UI_TutorManager>
{
    private UI_TutorLayer? _layer;

    public IReadOnlyList<UI_TutorAtomBaseData>? CurrentRunningTutorData_ { get; private set; }

    /// <summary>The step that plays; -1 before the first.</summary>
    public int CurrentRunningDataIndex_ { get; private set; } = -1;

    /// <summary>A tour whose window has gone with its scene is over.</summary>
    public bool IsTutoring() => CurrentRunningTutorData_ != null && _layer.Exists();

    /// <summary>Begins the tour that belongs to a level.</summary>
    public void RunTutorWithIndex(int index) => RunTutorWithName($"Level{index}");

    public void RunTutorWithName(string name)
    {
        if (IsTutoring())
        {
            Log.Warning("当前教学未结束,新教学未能正常进行!");
            return;
        }

        if (UI_TutorData.Current.GetTutorAtomData(name) is not { } tour) return;
        if (tour.Count == 0)
        {
            Log.Warning("当前教学内容为空,新教学未能正常进行!");
            return;
        }

        _layer = UI_Manager.Instance.CreateAndAddWindowByName<UI_TutorLayer>(UI_TutorLayer.NAME, WindowLayer.Tutor);
        if (_layer == null) return;
        CurrentRunningDataIndex_ = -1;
        CurrentRunningTutorData_ = tour;
        GoNextTutor();
    }

    /// <summary>Ends the step that plays and begins the next one. Behind the last one the tour is over.</summary>
    public void GoNextTutor()
    {
        if (!IsTutoring()) return;
        var tour = CurrentRunningTutorData_!;
        if (CurrentRunningDataIndex_ >= 0) tour[CurrentRunningDataIndex_].OnEndTutor(_layer!);
        if (++CurrentRunningDataIndex_ < tour.Count) tour[CurrentRunningDataIndex_].OnBeginTutor(_layer!);
        else EndCurrentTutor();
    }

    /// <summary>Ends the tour wherever it is, and uncovers the screen.</summary>
    public void EndCurrentTutor()
    {
        CurrentRunningTutorData_ = null;
        CurrentRunningDataIndex_ = -1;
        if (_layer.Exists()) _layer.Close();
        _layer = null;
    }
}
