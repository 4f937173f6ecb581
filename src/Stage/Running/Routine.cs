namespace Stage;

/// <summary>A running routine. Another routine may wait for it.</summary>
public sealed class Routine : Wait
{
    private readonly IEnumerator<Wait?> steps;
    private Wait? waitsFor;

    internal Routine(Component owner, IEnumerator<Wait?> steps)
    {
        Owner = owner;
        this.steps = steps;
    }

    public override bool IsOver => IsStopped;

    internal Component Owner { get; }

    internal bool IsStopped { get; private set; }

    internal bool AwaitsEndOfFrame => ReferenceEquals(waitsFor, EndOfFrame);

    public void Stop() => IsStopped = true;

    internal void Advance()
    {
        if (IsStopped || waitsFor is { IsOver: false }) return;
        waitsFor = null;
        try
        {
            if (steps.MoveNext()) waitsFor = steps.Current;
            else IsStopped = true;
        }
        catch (Exception error) when (!World.Current.Log.Rethrows)
        {
            IsStopped = true;
            Log.Error($"A routine of {Owner.GetType().Name} failed: {error}");
        }
    }
}
