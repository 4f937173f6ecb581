namespace orvel.game;

/// <summary>
/// Runs steps one after the other. With <see cref="CharacterAI"/> it is a small life of its own, for a figure that belongs to no
/// map.
/// </summary>
public sealed class BehaviourManager : Component
{
    private readonly Queue<IBehaviour> _behaviours = new();
    private IBehaviour? _curBehaviour;

    public void Add(IBehaviour step) => _behaviours.Enqueue(step);

    public void Clear()
    {
        _behaviours.Clear();
        if (!CurBehaviourIsEmpty()) _curBehaviour!.Interrupt();
    }

    public bool IsEmpty() => _behaviours.Count == 0 && CurBehaviourIsEmpty();

    public bool CurBehaviourIsEmpty() => _curBehaviour?.IsDone() != false;

    protected override void OnUpdate(float delta)
    {
        if (!CurBehaviourIsEmpty() || !_behaviours.TryDequeue(out _curBehaviour)) return;
        _curBehaviour.Execute();
    }
}
