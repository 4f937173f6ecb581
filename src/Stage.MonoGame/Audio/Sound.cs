using Microsoft.Xna.Framework.Audio;

namespace Stage.MonoGame;

/// <summary>What a voice plays. All calls may throw what the sound card throws.</summary>
internal abstract class Sound : IDisposable
{
    /// <summary>The volume at which the sound card plays it as loud as it can.</summary>
    public virtual float HighestVolume => 1;

    public abstract SoundEffectInstance Open(bool loops);

    /// <summary>To be called in each frame. False once everything has been heard.</summary>
    public abstract bool GoOn(SoundEffectInstance instance, bool loops);

    /// <summary>A voice has ended, or won't begin.</summary>
    public virtual void Leave()
    {
    }

    public abstract void Dispose();
}

/// <summary>Lies on the sound card, for any number of voices.</summary>
internal sealed class WholeSound(SoundEffect effect) : Sound
{
    /// <summary>
    /// The card only knows how to play softer, and some sounds are wanted louder than they were made. So all lie there louder
    /// by as much, which leaves their peaks a little below what can be.
    /// </summary>
    public const float Raised = 1.5f;

    public override float HighestVolume => Raised;

    public override SoundEffectInstance Open(bool loops)
    {
        var instance = effect.CreateInstance();
        instance.IsLooped = loops;
        return instance;
    }

    public override bool GoOn(SoundEffectInstance instance, bool loops)
    {
        if (instance.IsLooped != loops) instance.IsLooped = loops;
        return instance.State != SoundState.Stopped;
    }

    public override void Dispose() => effect.Dispose();
}
