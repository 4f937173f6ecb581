/*
 * Finishes inside StartAction, before the caller receives the length of 0.
 */
namespace orvel.game;

/// <summary>Is over at once.</summary>
public sealed class UIElementEffectNoneAction : UIElementEffectBaseAction
{
    public override float StartAction(SceneObject target, Action? callback)
    {
        base.StartAction(target, callback);
        FinishAction();
        return 0;
    }
}
