namespace Stage;

/// <summary>Steps all routines of a world once a frame, in the order they were started.</summary>
public sealed class RoutineRunner
{
    private readonly List<Routine> running = [];

    internal RoutineRunner()
    {
    }

    internal Routine Start(Component owner, IEnumerator<Wait?> steps)
    {
        var routine = new Routine(owner, steps);
        routine.Advance();
        if (!routine.IsStopped) running.Add(routine);
        return routine;
    }

    internal void StopAll(Component owner)
    {
        foreach (var routine in running)
        {
            if (routine.Owner == owner) routine.Stop();
        }
    }

    internal void Step() => Walk(endOfFrame: false);

    internal void StepEndOfFrame() => Walk(endOfFrame: true);

    private void Walk(bool endOfFrame)
    {
        // Routines started meanwhile have already made their first step.
        var count = running.Count;
        for (var i = 0; i < count; i++)
        {
            if (running[i].AwaitsEndOfFrame == endOfFrame) running[i].Advance();
        }

        running.RemoveAll(static routine => routine.IsStopped);
    }
}
