/*
 * Drives an iterator: each Advance runs it to its next yield and keeps the Wait found there, which
 * holds up further steps until it is over. Being a Wait itself, a routine lets others go on once
 * it is stopped, be it by its end, Stop or a logged failure.
 */
namespace Stage;

/// <summary>A running routine. Another routine may wait for it.</summary>
public sealed class Routine : Wait
{
    private readonly IEnumerator<Wait?> _steps;
    private Wait? _waitsFor;

    internal Routine(Component owner, IEnumerator<Wait?> steps)
    {
        Owner = owner;
        _steps = steps;
    }

    public override bool IsOver => IsStopped;

    internal Component Owner { get; }

    internal bool IsStopped { get; private set; }

    internal bool AwaitsEndOfFrame => ReferenceEquals(_waitsFor, EndOfFrame);

    /// <summary>
    /// Only marks it; RoutineRunner drops it from its list after a walk.
    /// </summary>
    public void Stop() => IsStopped = true;

    internal void Advance()
    {
        if (IsStopped || _waitsFor is { IsOver: false }) return;
        _waitsFor = null;
        try
        {
            if (_steps.MoveNext()) _waitsFor = _steps.Current;
            else IsStopped = true;
        }
        catch (Exception error) when (!World.Current.Log.Rethrows)
        {
            IsStopped = true;
            Log.Error($"A routine of {Owner.GetType().Name} failed: {error}");
        }
    }
}
