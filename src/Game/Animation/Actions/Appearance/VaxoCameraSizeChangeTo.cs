/*
 * Moves the camera's size evenly from its value at the start of the run to SizeEnd: from 5 to 3,
 * half way gives 4.
 */
namespace Velkit.Actions;

/// <summary>Changes how much a camera shows while the object lives.</summary>
public sealed class VaxoCameraSizeChangeTo(float duration, float size, Camera camera) : KKFiniteTimeAction(duration)
{
    public float SizeEnd { get; } = size;

    public override CustomActionState StartAction(SceneObject? target) => new VaxoCameraSizeChangeToState(this, target);

    private sealed class VaxoCameraSizeChangeToState(VaxoCameraSizeChangeTo action, SceneObject? target)
        : KKFiniteTimeActionState(action, target)
    {
        private readonly Camera _camera = action.Camera;
        /// <summary>
        /// The camera must exist when the run starts, as its size is read here without a check.
        /// </summary>
        private readonly float _start = action.Camera.Size;
        private readonly float _end = action.SizeEnd;

        public override void Update(float time)
        {
            // The target is only a condition: once it is gone, the camera keeps the size it had
            // last.
            if (Target.Exists() && _camera.Exists()) _camera.Size = _start + ((_end - _start) * time);
        }
    }

    private Camera Camera { get; } = camera;
}
