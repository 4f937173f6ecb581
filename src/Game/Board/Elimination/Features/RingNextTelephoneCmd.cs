namespace orvel.game;

/// <summary>The call goes on to the next telephone. Their views see by themselves whose turn it is.</summary>
public sealed class RingNextTelephoneCmd : BaseCommand
{
    private float waitTime = 0.7f;

    public override string ToString() => "RingNextTelephoneCmd";

    public override void Start() => engine.grid.NextTelephone();

    public override void Update(float deltaTime)
    {
        waitTime -= deltaTime;
        if (waitTime <= 0) Done();
    }
}
