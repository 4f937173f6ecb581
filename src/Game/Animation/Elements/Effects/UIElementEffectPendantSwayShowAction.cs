/*
 * Waits, tips the target 22.2 degrees about z in no time, then turns it by way of -6.5, 5.55 and
 * -3.7 back to the angles read when the sequence was built.
 */
namespace orvel.game;

/// <summary>Swings in as if hung on a hook.</summary>
public sealed class UIElementEffectPendantSwayShowAction : UIElementEffectActionList
{
    public float delayTime { get; set; }

    protected override KKFiniteTimeAction Build(SceneObject target)
    {
        var angles = target.LocalEuler;
        return new KKSequence(
            new KDelayTime(delayTime),
            new KKRotateTo(0, angles + new Vector3(0, 0, 22.2f)),
            TurnTo(0.2f, angles, -6.5f),
            TurnTo(0.26666668f, angles, 5.55f),
            TurnTo(0.23333333f, angles, -3.7f),
            TurnTo(0.26666668f, angles, 0));
    }
}
