namespace orvel.game;

/// <summary>The call goes on to the next telephone. Their views see by themselves whose turn it is.</summary>
public sealed class RingNextTelephoneCmd : BaseCommand
{
    private float _waitTime = 0.7f;

    public override string ToString() => "RingNextTelephoneCmd";

    public override void Start() => engine.grid.NextTelephone();

    public override void Update(float deltaTime)
    {
        _waitTime -= deltaTime;
        if (_waitTime <= 0) Done();
    }
}
