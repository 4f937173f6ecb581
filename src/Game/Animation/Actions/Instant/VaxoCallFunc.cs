/*
 * Runs a delegate from the state's Update by way of Execute, which derived actions override to
 * pass other arguments.
 */
namespace Velkit.Actions;

/// <summary>Calls back, once a run, whether or not the object still exists.</summary>
public class VaxoCallFunc(Action? callFunction = null) : CustomActionInstant
{
    public Action? CallFunction { get; set; } = callFunction;

    public override CustomActionState StartAction(SceneObject? target) => new VaxoCallFuncState(this, target);

    protected virtual void Execute(SceneObject? target) => CallFunction?.Invoke();

    private sealed class VaxoCallFuncState(VaxoCallFunc action, SceneObject? target) : CustomActionInstantState(action, target)
    {
        private VaxoCallFunc? _pending = action;

        public override void Update(float time)
        {
            // Cleared before the call, so that a callback that throws or leads back into Update
            // can't fire twice in one run.
            var call = _pending;
            _pending = null;
            call?.Execute(Target);
        }
    }
}
