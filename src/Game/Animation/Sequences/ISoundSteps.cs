namespace OrvelCore;

/// <summary>What steps ask of the sound manager, which makes itself known with <c>World.SetSingle&lt;ISoundSteps&gt;</c>.</summary>
public interface ISoundSteps
{
    void PlaySound(string clip, float delay, float volumeScale);
}
