namespace orvel.game;

/// <summary>A piece that gives moves: it flies to the counter. In the bonus phase there are no moves left to give.</summary>
public sealed class ElimAddStepElemCmd(ElementModel piece) : ElimElementCmd(piece, -1)
{
    public override string ToString() => "ElimAddStepElemCmd";

    public override void Done()
    {
        if (isDone) return;
        if (engine.levelPlay.PlayStep != LevelPlayStep.JammingTime) engine.level.moves += element.subType;
        engine.effects.FlyMovesToCounter(view, engine.level.moves);
        base.Done();
    }
}
