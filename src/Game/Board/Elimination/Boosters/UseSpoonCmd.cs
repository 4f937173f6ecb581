/*
 * Update counts the picture's time down, readies the cell with Begin in the frame where it runs
 * out, and from the next frame on hits once per frame until HitOnce returns false.
 */
namespace orvel.game;

/// <summary>The spoon booster: after its picture it clears one cell.</summary>
public sealed class UseSpoonCmd(CellModel cell) : ClearingCmd(cell, ElimSource.Spoon)
{
    private float _timeLeft = GameConfig.PROP_SPOON_TIME;

    public override string ToString() => "UseSpoonCmd";

    public override void Start() => BoosterLook.Show(engine, PropsType.Spoon, Cell);

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        if (_timeLeft <= 0)
        {
            if (!HitOnce()) Done();
            return;
        }

        _timeLeft -= deltaTime;
        if (_timeLeft > 0) return;
        engine.camera.StartShake(0);
        Begin();
        engine.sounds.UsePropSpoon();
    }

    protected override int HandleSpecialElement(ElementModel element)
    {
        // The colour survives TurnInto, so the hit that follows makes the new bomb fire as a
        // striped piece.
        if (element is { IsJellyOrMarkedJelly: true, color: ElementColor.MagicMirror })
        {
            element.TurnInto(ElementType.Bomb, (int)BombType.Horizontal);
        }
        else if (element.type == ElementType.TrainCarriage)
        {
            engine.UseSpoonOnTrain();
            // Zero hits allowed: the engine deals with the train as a whole, and this carriage is
            // not hit here.
            return 0;
        }

        return base.HandleSpecialElement(element);
    }
}
