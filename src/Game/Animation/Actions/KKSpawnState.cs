/*
 * Starts both runs on the same target while it is being built, then hands each the same progress.
 * The second is updated last, so its value stands where both set the same property outright.
 */
namespace Velkit.Actions;

/// <summary>Two actions running side by side. Both start with it.</summary>
public sealed class KKSpawnState(KKSpawn action, SceneObject? target) : KKFiniteTimeActionState(action, target)
{
    public CustomActionState ActionStateOne { get; } = action.ActionOne.StartAction(target);

    public CustomActionState ActionStateTwo { get; } = action.ActionTwo.StartAction(target);

    public override void Stop()
    {
        ActionStateOne.Stop();
        ActionStateTwo.Stop();
        base.Stop();
    }

    public override void Update(float time)
    {
        ActionStateOne.Update(time);
        ActionStateTwo.Update(time);
    }
}
