namespace orvel.game;

/// <summary>Holds its skeleton at rest, with some slots emptied. Those that it lacks are passed over.</summary>
public sealed class UmbrellaTest : Component
{
    public string[] slots { get; init; } = [.. Enumerable.Range(1, 7).Select(i => $"yusan5_{i}s")];

    protected override void OnUpdate(float delta)
    {
        if (GetComponent<SkeletonRenderer>() is not { } skeleton) return;
        skeleton.ToSetupPose();
        foreach (var slot in slots) skeleton.Show(slot, null);
    }
}
