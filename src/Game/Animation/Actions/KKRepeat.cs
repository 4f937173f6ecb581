/*
 * Plays the inner action Times times, with a fresh inner state for each cycle. Update splits the
 * overall progress into finished cycles and the progress within the current one.
 */
namespace Velkit.Actions;

/// <summary>Plays an action several times.</summary>
public sealed class KKRepeat(KKFiniteTimeAction action, uint times) : KKFiniteTimeAction(times * action.Duration)
{
    public KKFiniteTimeAction InnerAction { get; } = action;

    public uint Times { get; } = times;

    public override CustomActionState StartAction(SceneObject? target) => new KKRepeatState(this, target);

    public override KKFiniteTimeAction Reverse() => new KKRepeat(InnerAction.Reverse(), Times);

    private sealed class KKRepeatState(KKRepeat action, SceneObject? target) : KKFiniteTimeActionState(action, target)
    {
        private CustomActionState _inner = action.InnerAction.StartAction(target);
        private uint _finished;

        /// <summary>
        /// Counts cycles instead of time, so with 0 times the run is done at once.
        /// </summary>
        public override bool IsDone => _finished == action.Times;

        public override void Stop()
        {
            _inner.Stop();
            base.Stop();
        }

        public override void Update(float time)
        {
            var cycles = time * action.Times;
            // Loops because one long frame can pass several cycles: with 3 times, progress 0.7 is
            // 2.1 cycles, so two are finished and the third shows 0.1.
            while (_finished < action.Times && cycles >= _finished + 1)
            {
                _inner.Update(1);
                _inner.Stop();
                // Nothing is started after the last cycle, as its start could already act on the
                // object.
                if (++_finished < action.Times) _inner = action.InnerAction.StartAction(Target);
            }

            if (_finished < action.Times) _inner.Update(cycles - _finished);
        }
    }
}
