namespace Velkit.Actions;

/// <summary>Scales the birth size of all particles of a tree, counted from the size they have at the start.</summary>
public sealed class KKScaleParticleTo(float duration, float startScale, float endScale) : KKFiniteTimeAction(duration)
{
    public float StartScale { get; } = startScale;

    public float EndScale { get; } = endScale;

    public override CustomActionState StartAction(SceneObject? target) => new KKScaleToParticleState(this, target);

    private sealed class KKScaleToParticleState(KKScaleParticleTo action, SceneObject? target)
        : KKFiniteTimeActionState(action, target)
    {
        private readonly KKScaleParticleTo _scale = action;
        private readonly float _originSize = target.Exists() ? target.GetParticleStartSize() : -1;

        public override void Update(float time)
        {
            if (Target.Exists() && _originSize >= 0)
                Target.SetParticleSize((_scale.StartScale + ((_scale.EndScale - _scale.StartScale) * time)) * _originSize);
        }
    }
}
