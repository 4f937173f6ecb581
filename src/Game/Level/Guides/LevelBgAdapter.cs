namespace orvel.game;

/// <summary>Keeps the decorations of the background in the corners of the screen, whatever its shape.</summary>
public sealed class LevelBgAdapter : Component
{
    private const float DESIGN_SCREEN_RATIO = 16f / 9;
    private const float LONGEST_SCREEN_RATIO = 2.1653333f;
    private const float SHORTEST_SCREEN_RATION = 4f / 3;

    private (float HalfHeight, float Aspect) _adaptedTo;

    /// <summary>Each belongs to the corner that its signs name: (-1, -1) is the lower left.</summary>
    public required IReadOnlyList<(Vector2 Corner, LevelBgCorner Decoration)> Corners { get; init; }

    public void Adapt(Camera camera)
    {
        var screen = new Vector2(camera.HalfHeight * camera.Aspect, camera.HalfHeight);
        var isLong = camera.Aspect > DESIGN_SCREEN_RATIO;
        var end = isLong ? LONGEST_SCREEN_RATIO : SHORTEST_SCREEN_RATION;
        var share = Math.Clamp((camera.Aspect - DESIGN_SCREEN_RATIO) / (end - DESIGN_SCREEN_RATIO), 0, 1);
        foreach (var (corner, decoration) in Corners) decoration.Place(corner * screen, isLong, share);
    }

    protected override void OnLateUpdate(float delta)
    {
        if (Camera.Main is not { } camera || _adaptedTo == (camera.HalfHeight, camera.Aspect)) return;
        _adaptedTo = (camera.HalfHeight, camera.Aspect);
        Adapt(camera);
    }
}
