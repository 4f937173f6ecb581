/*
 * Switches each curtain in the model as soon as it starts, then just lets time pass: Update adds
 * up the frames and ends the command once Duration is exceeded.
 */
namespace orvel.game;

/// <summary>Open curtains close, closed ones open. Their views follow.</summary>
public sealed class CurtainSwitchCmd(IReadOnlyList<CurtainModel> curtains) : BaseCommand
{
    private const float Duration = 1;

    private float _passedTime;

    public override string ToString() => "CurtainSwitchCmd";

    public override void Start()
    {
        foreach (var curtain in curtains) curtain.SwitchState();
    }

    public override void Update(float deltaTime)
    {
        _passedTime += deltaTime;
        if (_passedTime > Duration) Done();
    }
}
