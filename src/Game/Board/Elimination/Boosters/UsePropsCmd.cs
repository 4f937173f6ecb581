namespace orvel.game;

/// <summary>Shows a booster over its cell, then lets it take effect.</summary>
public sealed class UsePropsCmd(CellModel target, PropsType propType) : BaseCommand
{
    private float _timeLeft = propType switch
    {
        PropsType.Cross => 0.8f,
        PropsType.ColorBomb => 0.4f,
        PropsType.Add5Moves => 0.1f,
        _ => 0,
    };

    public override string ToString() => "UsePropsCmd";

    public override void Start() => BoosterLook.Show(engine, propType, target);

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        _timeLeft -= deltaTime;
        if (_timeLeft > 0) return;
        engine.TriggerProp(target, propType);
        Done();
    }
}
