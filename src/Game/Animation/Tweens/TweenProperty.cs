namespace Velkit.Actions;

/// <summary>Something of an object that can be read and changed bit by bit.</summary>
public sealed record TweenProperty(Func<SceneObject, Vector3> Read, Action<SceneObject, Vector3> Write)
{
    public static readonly TweenProperty LocalPosition =
        new(thing => thing.LocalPosition, (thing, value) => thing.LocalPosition = value);

    public static readonly TweenProperty Position = new(thing => thing.Position, (thing, value) => thing.Position = value);

    public static readonly TweenProperty LocalRotation =
        new(thing => thing.LocalEuler, (thing, value) => thing.LocalEuler = value) { IsAngle = true };

    public static readonly TweenProperty Rotation =
        new(thing => thing.Euler, (thing, value) => thing.Euler = value) { IsAngle = true };

    public static readonly TweenProperty LocalScale = new(thing => thing.LocalScale, (thing, value) => thing.LocalScale = value);

    /// <summary>Of the object's canvas group; only x counts.</summary>
    public static readonly TweenProperty GroupAlpha = new(
        thing => new(thing.GetComponent<CanvasGroup>()?.Alpha ?? 1),
        (thing, value) =>
        {
            if (thing.GetComponent<CanvasGroup>() is { } group) group.Alpha = value.X;
        });

    /// <summary>Angles take the short way to where they are told to go.</summary>
    public bool IsAngle { get; init; }
}
