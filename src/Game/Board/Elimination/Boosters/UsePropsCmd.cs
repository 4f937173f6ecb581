/*
 * Start shows the picture, Update counts its time down, and Engine.TriggerProp then queues the
 * command that does the work for a cross or a colour bomb.
 */
namespace orvel.game;

/// <summary>Shows a booster over its cell, then lets it take effect.</summary>
public sealed class UsePropsCmd(CellModel target, PropsType propType) : BaseCommand
{
    private float _timeLeft = propType switch
    {
        PropsType.Spoon => GameConfig.PROP_SPOON_TIME,
        PropsType.Cross => GameConfig.PROP_CROSS_TIME,
        PropsType.ColorBomb => GameConfig.PROP_COLOR_TIME,
        PropsType.Add5Moves => GameConfig.PROP_ADD_5_MOVES,
        _ => 0,
    };

    public override string ToString() => "UsePropsCmd";

    public override void Start() => BoosterLook.Show(engine, propType, target);

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        _timeLeft -= deltaTime;
        // A kind that has no time of its own starts at zero and passes here on its first Update.
        if (_timeLeft > 0) return;
        engine.TriggerProp(target, propType);
        Done();
    }
}
