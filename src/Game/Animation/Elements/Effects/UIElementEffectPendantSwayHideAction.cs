/*
 * Chains three turns, each given as an offset from the angles read at the start, so the last one
 * ends there.
 */
namespace orvel.game;

/// <summary>Swings once more before it goes.</summary>
public sealed class UIElementEffectPendantSwayHideAction : UIElementEffectActionList
{
    public float act1Time { get; set; }

    protected override KKFiniteTimeAction Build(SceneObject target)
    {
        var angles = target.LocalEuler;
        return new KKSequence(TurnTo(act1Time, angles, -7.5f), TurnTo(0.2f, angles, 16.9f), TurnTo(0.26666668f, angles, 0));
    }
}
