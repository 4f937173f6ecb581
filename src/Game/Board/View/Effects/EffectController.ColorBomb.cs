namespace orvel.game;

/// <content>A colour bomb at work.</content>
public sealed partial class EffectController
{
    private const string Laser = "Effects/Spine/SpecialEffect/SpineColorLaser";
    private const string Charge = "Effects/Spine/SpecialEffect/ColorBomb_";

    public SceneObject? ShowColorBombCharge(SceneObject bomb, BombType partner)
    {
        var charge = ShowEffectAndDestroy(
            Charge + (partner == BombType.None ? "yuansu" : "zhadan"), new(0, 0, 0.5f), parent: bomb);
        charge?.ShowSpineAnim("charge", true);
        return charge;
    }

    public SceneObject? ShowColorLaser(SceneObject bomb, Vector2 offset)
    {
        var beam = ShowEffectAndDestroy(Laser, new(0, 0, 0.4f), parent: bomb);
        beam?.GetComponent<SpineColorLaser>()?.StartFly(offset);
        return beam;
    }
}
