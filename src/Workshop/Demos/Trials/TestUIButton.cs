namespace orvel.game;

/// <summary>Starts an animation from a button, and shows its first pose in the same frame.</summary>
public sealed class TestUIButton : Component
{
    private SkeletonRenderer? _skeleton;

    public required SceneObject obj { get; init; }

    public string animation { get; init; } = "IceLayer1_blank";

    public void OnClick()
    {
        Log.Info("Button click: " + Object.Name);
        _skeleton ??= obj.GetComponentInChildren<SkeletonRenderer>();
        if (_skeleton is not { } skeleton) return;
        skeleton.ClearTrack(0);
        skeleton.Play(animation);
        skeleton.Advance(0);
    }
}
