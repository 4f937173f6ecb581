/*
 * Runs its actions side by side for as long as the longest one takes. The constructor pads the
 * shorter ones to that length, so the state can hand the same progress to each child.
 */
namespace Velkit.Actions;

/// <summary>Like a spawn, for a list of any length, an empty one included.</summary>
public sealed class KKParallel : KKFiniteTimeAction
{
    /// <summary>
    /// An empty list yields 0, which the base turns into its smallest duration. The base runs
    /// first, so Duration is ready for the padding.
    /// </summary>
    public KKParallel(params KKFiniteTimeAction[] actions)
        : base(actions.Select(action => action.Duration).DefaultIfEmpty().Max()) =>
        Actions = Array.ConvertAll(actions, action => Lengthen(action, Duration));

    public KKFiniteTimeAction[] Actions { get; }

    public override CustomActionState StartAction(SceneObject? target) => new KKParallelState(this, target);

    public override KKFiniteTimeAction Reverse() => new KKParallel(Array.ConvertAll(Actions, action => action.Reverse()));

    /// <summary>
    /// Beside a 3-second action, a 1-second one gets a 2-second delay; otherwise the shared
    /// progress would stretch it to 3 seconds.
    /// </summary>
    internal static KKFiniteTimeAction Lengthen(KKFiniteTimeAction action, float duration) =>
        action.Duration < duration ? new KKSequence(action, new KDelayTime(duration - action.Duration)) : action;

    private sealed class KKParallelState(KKParallel action, SceneObject? target) : KKFiniteTimeActionState(action, target)
    {
        private readonly CustomActionState[] _states = Array.ConvertAll(action.Actions, child => child.StartAction(target));

        public override void Stop()
        {
            foreach (var state in _states) state.Stop();
            base.Stop();
        }

        public override void Update(float time)
        {
            foreach (var state in _states) state.Update(time);
        }
    }
}
