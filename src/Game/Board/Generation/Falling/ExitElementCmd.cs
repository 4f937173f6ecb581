namespace orvel.game;

/// <summary>A piece leaves the board through an exit. Its view shows itself and flies to its target on its own.</summary>
public sealed class ExitElementCmd(ElementModel element, int targetIndex) : BaseCommand
{
    /// <summary>Seconds for which the piece shows itself before it flies.</summary>
    private const float ShowTime = 0.5f;

    private const float FadeTime = 0.3f;
    private const float TrailAfterglow = 0.5f;
    private const string Trail = "Effects/Particle/target/Chandelier_Flying";

    public override string ToString() => "ExitElementCmd";

    public override void Start()
    {
        engine.sounds.MusicExit();
        if (engine.currGridView.GetElement(element) is not { Object: { } piece } view) return;
        engine.currGridView.RemoveFromMap(view);

        // The next pieces fall into its cell meanwhile, and pass behind it.
        engine.currGridView.SetBetweenItemTopAndEffect(piece);
        view.ShowStillAnim();
        view.ShowAnim("show");
        piece.RunActions(new KDelayTime(ShowTime), new VaxoCallFunc(() => FlyToTarget(piece)));
    }

    public override void Update(float deltaTime) => Done();

    private void FlyToTarget(SceneObject piece)
    {
        if (targetIndex < 0)
        {
            piece.RunActions(new KKSpineFadeOut(FadeTime), new KDestroy());
            return;
        }

        if (engine.effects.ShowEffectAndDestroy(Trail, new(element.col, element.row, 0)) is { } trail)
            engine.effects.ExitElementFlyToTargetByCurve(trail, targetIndex, TrailAfterglow, false);
        engine.effects.ExitElementFlyToTargetByCurve(piece, targetIndex, 0, true);
    }
}
