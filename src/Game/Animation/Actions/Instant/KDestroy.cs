namespace Velkit.Actions;

/// <summary>Gives the object back to its pool after a delay, or destroys it where it came from none.</summary>
public sealed class KDestroy(float delayTime = 0) : CustomActionInstant
{
    private readonly float _delayTime = delayTime;

    public override CustomActionState StartAction(SceneObject? target) => new KDestroyState(this, target);

    public override KKFiniteTimeAction Reverse() => new KDestroy(_delayTime);

    private sealed class KDestroyState(KDestroy action, SceneObject? target) : CustomActionInstantState(action, target)
    {
        private readonly float _delayTime = action._delayTime;

        public override void Update(float time)
        {
            if (Target.Exists()) AssetUtility.PoolDestroy(Target, _delayTime);
        }
    }
}
