namespace Velkit.Actions;

/// <summary>Hides and shows an object so many times. At its end the object is as visible as it was before.</summary>
public sealed class CCBlink(float duration, uint numOfBlinks) : KKFiniteTimeAction(duration)
{
    public uint Times { get; } = numOfBlinks;

    public override CustomActionState StartAction(SceneObject? target) => new CCBlinkState(this, target);

    public override KKFiniteTimeAction Reverse() => new CCBlink(Duration, Times);

    private sealed class CCBlinkState(CCBlink action, SceneObject? target) : KKFiniteTimeActionState(action, target)
    {
        private readonly float _slice = 1f / action.Times;
        private readonly bool _wasVisible = target.getVisible();

        public override void Stop()
        {
            Target.setVisible(_wasVisible);
            base.Stop();
        }

        public override void Update(float time)
        {
            if (!IsDone) Target.setVisible(time % _slice > _slice / 2);
        }
    }
}
