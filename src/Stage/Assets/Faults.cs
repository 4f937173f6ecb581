namespace Stage;

/// <summary>Gathers the mistakes in sources, so that one build tells of all of them.</summary>
public sealed class Faults
{
    private readonly List<ContentException> _found = [];

    public bool IsEmpty => _found.Count == 0;

    public IReadOnlyList<ContentException> All => _found;

    public void Add(ContentException fault)
    {
        if (!_found.Exists(known => known.Message == fault.Message)) _found.Add(fault);
    }

    /// <summary>Runs work that may throw one mistake or several, and keeps them.</summary>
    public void Catch(Action work)
    {
        try
        {
            work();
        }
        catch (ContentException fault)
        {
            Add(fault);
        }
        catch (AggregateException many) when (many.Flatten().InnerExceptions.All(fault => fault is ContentException))
        {
            foreach (var fault in many.Flatten().InnerExceptions) Add((ContentException)fault);
        }
    }

    public void ThrowIfAny()
    {
        if (!IsEmpty) throw _found is [var only] ? only : new AggregateException(_found);
    }
}
