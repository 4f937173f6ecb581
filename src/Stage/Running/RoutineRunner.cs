/*
 * Start makes a routine's first step at once and lists it only if it has not ended. Step and
 * StepEndOfFrame share that list: the second takes those waiting for EndOfFrame, the first the
 * others.
 */
namespace Stage;

/// <summary>Steps all routines of a world once a frame, in the order they were started.</summary>
public sealed class RoutineRunner
{
    private readonly List<Routine> _running = [];

    internal RoutineRunner()
    {
    }

    internal Routine Start(Component owner, IEnumerator<Wait?> steps)
    {
        var routine = new Routine(owner, steps);
        routine.Advance();
        if (!routine.IsStopped) _running.Add(routine);
        return routine;
    }

    /// <summary>
    /// Marks without removing, because a component's routine may call this during Walk, where a
    /// shorter list would upset the indexes.
    /// </summary>
    internal void StopAll(Component owner)
    {
        foreach (var routine in _running)
        {
            if (routine.Owner == owner) routine.Stop();
        }
    }

    internal void Step(FrameTimes? times) => Walk(endOfFrame: false, times);

    internal void StepEndOfFrame(FrameTimes? times) => Walk(endOfFrame: true, times);

    private void Walk(bool endOfFrame, FrameTimes? times)
    {
        // Routines started meanwhile have already made their first step.
        var count = _running.Count;
        for (var i = 0; i < count; i++)
        {
            if (_running[i].AwaitsEndOfFrame != endOfFrame) continue;
            var since = times == null ? 0 : ProcessorTime.Now();
            _running[i].Advance();
            times?.Count(_running[i].Owner, since);
        }

        // Removal waits until the loop is done, so that count and i stay valid while routines stop
        // themselves or each other.
        _running.RemoveAll(static routine => routine.IsStopped);
    }
}
