/*
 * Shows a colour bomb loading up and then firing its beams, all as children of the bomb's object.
 * Both methods return the effect, or null if none came, and give no duration of their own.
 */
namespace orvel.game;

/// <content>A colour bomb at work.</content>
public sealed partial class EffectController
{
    private const string Laser = "Effects/Spine/SpecialEffect/SpineColorLaser";
    private const string Charge = "Effects/Spine/SpecialEffect/ColorBomb_";
    private const int LaserDepths = 256;

    private int _lasersShot;

    public SceneObject? ShowColorBombCharge(SceneObject bomb, BombType partner)
    {
        // Without a special partner the charge uses one asset, with any partner the other; the
        // skin then tells the partners apart.
        var charge = ShowEffectAndDestroy(
            Charge + (partner == BombType.None ? "yuansu" : "zha"), new(0, 0, 0.5f), parent: bomb);
        charge?.GetComponent<SkeletonRenderer>()?.Skin = partner switch
        {
            BombType.Horizontal => "heng",
            BombType.Vertical => "shu",
            BombType.Square => "shizi",
            BombType.Cross => "zhadan",
            _ => "alone",
        };
        charge?.ShowSpineAnim("charge", true);
        return charge;
    }

    public SceneObject? ShowColorLaser(SceneObject bomb, Vector2 offset)
    {
        // Each lies behind those before it, also those of other bombs, or they would flicker where they cross.
        _lasersShot = (_lasersShot + 1) % LaserDepths;
        // Depths run from 0.2 to just under 0.45, so every beam stays before the charge at 0.5.
        var beam = ShowEffectAndDestroy(Laser, new(0, 0, 0.2f + (0.25f * _lasersShot / LaserDepths)), parent: bomb);
        beam?.GetComponent<SpineColorLaser>()?.StartFly(offset);
        return beam;
    }
}
