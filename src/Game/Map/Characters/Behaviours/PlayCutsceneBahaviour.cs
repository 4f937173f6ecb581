namespace orvel.game;

/// <summary>Plays a scene to its end.</summary>
public sealed class PlayCutsceneBahaviour(Timeline cutscene) : IBehaviour
{
    public void Execute() => cutscene.Play();

    public void Interrupt() => cutscene.Stop();

    public bool IsDone() => cutscene.State == TimelineState.Inactive;
}
