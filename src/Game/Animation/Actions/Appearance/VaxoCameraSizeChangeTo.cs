namespace Velkit.Actions;

/// <summary>Changes how much a camera shows while the object lives.</summary>
public sealed class VaxoCameraSizeChangeTo(float duration, float size, Camera camera) : KKFiniteTimeAction(duration)
{
    public float SizeEnd { get; } = size;

    public override CustomActionState StartAction(SceneObject? target) => new VaxoCameraSizeChangeToState(this, target);

    private sealed class VaxoCameraSizeChangeToState(VaxoCameraSizeChangeTo action, SceneObject? target)
        : KKFiniteTimeActionState(action, target)
    {
        private readonly Camera camera = action.Camera;
        private readonly float start = action.Camera.Size;
        private readonly float end = action.SizeEnd;

        public override void Update(float time)
        {
            if (Target.Exists() && camera.Exists()) camera.Size = start + ((end - start) * time);
        }
    }

    private Camera Camera { get; } = camera;
}
