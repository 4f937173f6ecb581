/*
 * Flips each alternator that was unchained when the command was built, then waits about a second
 * for its animation. Done redraws the views and runs once only, because it returns early when
 * isDone is set.
 */
namespace orvel.game;

/// <summary>Open alternators close, closed ones open. Closed, they can't be hit. Chained ones stay as they are.</summary>
public sealed class SwitchAlternaterStateCmd(CellModel[] cells) : BaseCommand
{
    private readonly List<ElementModel> _switching = [.. cells.Where(cell => !cell.HasChain).Select(cell => cell.element!)];
    private float _timeCount = 1;

    public override string ToString() => "SwitchAlternaterStateCmd";

    public override void Start()
    {
        foreach (var alternator in _switching)
        {
            // Swaps 0 and 1: a piece at 1 becomes 0, so it is invincible and plays "close".
            alternator.subType = 1 - alternator.subType;
            alternator.isInvincible = alternator.subType == 0;
            if (engine.currGridView.GetElement(alternator) is { } view)
                view.ShowAnim(view.AnimPrefix + (alternator.isInvincible ? "close" : "open"));
        }
    }

    public override void Update(float deltaTime)
    {
        _timeCount -= deltaTime;
        if (_timeCount < 0) Done();
    }

    public override void Done()
    {
        if (isDone) return;
        // A view may be gone by now, hence the null check.
        foreach (var alternator in _switching) engine.currGridView.GetElement(alternator)?.UpdateView();
        base.Done();
    }
}
