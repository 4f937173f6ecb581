namespace orvel.game;

/// <summary>Takes the camera to a thing, a person or a place, over its span.</summary>
public sealed class CameraMoveToTarget : TimelineItem
{
    /// <summary>The id of what it looks at; empty for <see cref="CameraLocalPos"/>.</summary>
    public string Target { get; set; } = "";

    public Vector2 CameraLocalPos { get; set; }

    /// <summary>How far beside its target it looks, in world units.</summary>
    public Vector2 Offset { get; set; }

    /// <summary>An instant move waits for the end of the span.</summary>
    public CameraMoveMode _mode { get; set; }

    public override void Trigger()
    {
        if (MapManager.Current is not { } map) return;
        var place = map.GetMapEnviromentObject(Target)?.Middle ?? map.GetMapCharactorObject(Target)?.Object.Position ?? map.FindPlace(Target)?.Position;
        if (place is { } seen) CameraLocalPos = new Vector2(seen.X, seen.Y) + Offset;
        if (_mode == CameraMoveMode.Smooth) map.mapCamera.MoveToLocalPosition(CameraLocalPos, Duration);
    }

    public override void EndSpan() => MapManager.Current?.mapCamera.MoveToLocalPosition(CameraLocalPos, -1);
}
