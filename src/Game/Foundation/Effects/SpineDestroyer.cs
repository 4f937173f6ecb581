namespace orvel.game;

/// <summary>Plays one animation of its object's skeleton and then destroys the object.</summary>
public sealed class SpineDestroyer : Component
{
    public string animationName { get; set; } = "";

    protected override void OnFirstFrame()
    {
        if (animationName.Length == 0 || GetComponent<SkeletonRenderer>() is not { } skeleton) return;
        skeleton.ClearTracks();
        skeleton.Play(animationName).Completed += OnEnd;
    }

    private void OnEnd(SkeletonPlay play) => Object.Destroy();
}
