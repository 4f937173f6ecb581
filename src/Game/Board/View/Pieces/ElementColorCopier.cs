/*
 * Gives a mirror its one skin and burst, and starts its still loop at a time taken from the world
 * clock.
 */
namespace orvel.game;

/// <summary>A mirror that turns into the colour that hits it.</summary>
public sealed class ElementColorCopier : Element
{
    private const string Still = "Mirror_still";

    internal override ElementLook Look => new(Pool: PoolGroup.ColorCopier);

    public override string AnimPrefix => "Mirror_";

    protected override bool needToPlayStillAfterDrop => true;

    protected override float ElimTime => GameConfig.ELIMINATE_TIME;

    public override Burst BurstOf(ElementModel piece) => new("Effects/Particle/Mirror/Mirror_1");

    /// <summary>All mirrors move in step.</summary>
    public override void ShowStillAnim()
    {
        // The lower bound keeps the remainder below from dividing by zero when there is no
        // skeleton.
        var length = Math.Max(anim?.Duration(Still) ?? 0, 0.01f);
        // With a loop of 2 seconds and the clock at 7, it starts at 1 second.
        ShowAnim(Still, true, (float)(World.Clock.Now % length));
    }

    protected override string SkinOf(ElementModel piece) => "Mirror";
}
