using System.Globalization;
using System.Numerics;

namespace Stage;

/// <summary>
/// Plays a world as a player would, frame by frame and without a screen: for tests and scripts. A target is a point "X,Y"
/// of the 1920 × 1080 design, counted from its upper left corner as in a picture of it, an object's name, or enough of its
/// path to be unique.
/// </summary>
public sealed class WorldDriver(World world)
{
    private const double Frame = 1 / 60.0;

    public World World { get; } = world;

    /// <summary>Runs whole frames of 1/60 s.</summary>
    public void Wait(double seconds) => World.Run(seconds);

    /// <summary>Waits for a condition for at most so many seconds; false where it never came true.</summary>
    public bool Until(Func<bool> condition, double seconds = 10)
    {
        for (var frames = seconds / Frame; frames >= 0; frames--)
        {
            if (condition()) return true;
            World.Step(Frame);
        }

        return condition();
    }

    /// <summary>Waits until a target is there and can be tapped.</summary>
    public bool Until(string target, double seconds = 10) => Until(() => CanTap(target), seconds);

    public void Tap(string target) => Tap(Locate(target));

    /// <summary>A finger goes down and up at a point in pixels.</summary>
    public void Tap(Vector2 pixels) => Play(Tapping(pixels));

    /// <summary>A finger goes from one target to another in so many seconds.</summary>
    public void Drag(string from, string to, double seconds = 0.2) => Play(Dragging(Locate(from), Locate(to), seconds));

    /// <summary>A tap as a routine, for those who don't step the world themselves.</summary>
    public IEnumerator<Wait?> Tapping(Vector2 pixels)
    {
        World.Input.TouchDown(0, pixels);
        yield return null;
        World.Input.TouchUp(0, pixels);
        yield return null;
    }

    /// <summary>A drag between two points in pixels as a routine.</summary>
    public IEnumerator<Wait?> Dragging(Vector2 start, Vector2 end, double seconds = 0.2)
    {
        var begin = World.Clock.Unscaled;
        World.Input.TouchDown(0, start);
        yield return null;
        for (var share = 0f; share < 1;)
        {
            share = (float)Math.Min(1, (World.Clock.Unscaled - begin) / seconds);
            World.Input.TouchMove(0, Vector2.Lerp(start, end, share));
            yield return null;
        }

        World.Input.TouchUp(0, end);
        yield return null;
    }

    /// <summary>Whether an active object bears this name.</summary>
    public bool IsThere(string target) => FindAll(target).Count > 0;

    /// <summary>The active object that a target names; an error where there is none or more than one.</summary>
    public SceneObject Find(string target)
    {
        var found = FindAll(target);
        return found.Count switch
        {
            0 => throw new ArgumentException($"There is no active object \"{target}\"."),
            1 => found[0],
            _ => throw new ArgumentException(
                $"\"{target}\" can be {string.Join(" or ", found.Take(4).Select(thing => thing.Path))}. Write more of the path."),
        };
    }

    /// <summary>True when the target is on the screen, nothing lies over it, and a player has had time to see it.</summary>
    public bool CanTap(string target)
    {
        if (IsPoint(target, out _)) return true;
        if (FindAll(target) is not [var thing]) return false;
        var place = Locate(thing);
        if (place.X < 0 || place.Y < 0 || place.X > World.Screen.Width || place.Y > World.Screen.Height) return false;
        var topmost = World.Pointers.Topmost(place);
        return (topmost?.IsBelow(thing) ?? thing.UiRect == null) && World.Pointers.IsMeant(place);
    }

    /// <summary>Where a target is on the screen, in pixels.</summary>
    public Vector2 Locate(string target) =>
        IsPoint(target, out var point)
            ? World.Screen.FromDesign(point with { Y = Screen.Design.Y - point.Y })
            : Locate(Find(target));

    public Vector2 Locate(SceneObject thing)
    {
        var camera = Canvas.Of(thing)?.Viewer
            ?? World.Drawing.MainCamera
            ?? throw new InvalidOperationException("The world has no camera.");
        var middle = thing.UiRect?.Rect.Center ?? Vector2.Zero;
        return camera.WorldToScreen(thing.LocalToWorld(new(middle, 0)));
    }

    private void Play(IEnumerator<Wait?> frames)
    {
        while (frames.MoveNext()) World.Step(Frame);
    }

    private static bool IsPoint(string target, out Vector2 point)
    {
        point = default;
        return target.Split(',') is [var x, var y]
            && float.TryParse(x, CultureInfo.InvariantCulture, out point.X)
            && float.TryParse(y, CultureInfo.InvariantCulture, out point.Y);
    }

    private List<SceneObject> FindAll(string target)
    {
        World.MakeCurrent();
        var found = new List<SceneObject>();
        foreach (var root in World.Scenes.All.SelectMany(scene => scene.Roots)) Collect(root, target, found);
        return found;
    }

    private static void Collect(SceneObject thing, string target, List<SceneObject> found)
    {
        if (!thing.IsActive) return;
        if (thing.Name == target || (target.Contains('/') && PathEndsWith(thing, target.AsSpan().TrimStart('/'))))
        {
            found.Add(thing);
        }
        for (var i = 0; i < thing.Children.Count; i++) Collect(thing.Children[i], target, found);
    }

    /// <summary>
    /// Name by name from the end: this is asked of every object, often in every frame, and putting their paths together is slow.
    /// </summary>
    private static bool PathEndsWith(SceneObject thing, ReadOnlySpan<char> end)
    {
        var name = thing.Name.AsSpan();
        if (end.Length <= name.Length) return name.EndsWith(end) && (end.Length == name.Length || name[^(end.Length + 1)] == '/');
        return end.EndsWith(name)
            && end[^(name.Length + 1)] == '/'
            && thing.Parent is { } parent
            && PathEndsWith(parent, end[..^(name.Length + 1)]);
    }
}
