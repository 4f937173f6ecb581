namespace orvel.game;

/// <summary>Shows new jam on a cell once the time has come.</summary>
public sealed class SprawlJamCmd(CellModel cell, float delay) : BaseCommand
{
    private float _timeCount;

    public override string ToString() => "SprawlJamCmd";

    public override void Update(float deltaTime)
    {
        _timeCount += deltaTime;
        if (_timeCount >= delay) Done();
    }

    public override void Done()
    {
        if (isDone) return;
        engine.currGridView.AddJamView(cell);
        engine.effects.ShowJamSpreadEffect(cell.row, cell.col);
        base.Done();
    }
}
