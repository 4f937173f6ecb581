namespace orvel.game;

/// <summary>The blast of a square of magic-mirror pieces: it hits nothing, but keeps the empty cells round it closed.</summary>
public sealed class ElimSquareMagicMirrorCmd(MatchInfo matchInfo) : BaseCommand
{
    private const int Power = 2;

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        var middle = matchInfo.complexFixedCell ?? matchInfo.matchCells[0];
        engine.effects.ShowSquareWithSquare(new(middle.col, middle.row, 0), ElementColor.MagicMirror, Power);
        engine.sounds.SquareSquareBombExplode();
        foreach (var cell in engine.GetAdjacentCells(middle.row, middle.col, Power, 0, null, false, false, 1))
            engine.SetCellRecvDelayTime(cell, GameConfig.SQUARE_EXPLODE_RECV_DELAY);
        engine.StartSideEliminate();
        Done();
    }
}
