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
        private CustomActionState inner = action.InnerAction.StartAction(target);
        private uint finished;

        public override bool IsDone => finished == action.Times;

        public override void Stop()
        {
            inner.Stop();
            base.Stop();
        }

        public override void Update(float time)
        {
            var cycles = time * action.Times;
            while (finished < action.Times && cycles >= finished + 1)
            {
                inner.Update(1);
                inner.Stop();
                if (++finished < action.Times) inner = action.InnerAction.StartAction(Target);
            }

            if (finished < action.Times) inner.Update(cycles - finished);
        }
    }
}
