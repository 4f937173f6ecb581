using System.Numerics;

namespace Game.Tests.Ui;

/// <summary>
/// Finds what can be seen, but not clicked, since something lies over it, or what looks so, since it stays dark under the mouse.
/// </summary>
public static class Reach
{
    public static TheoryData<int, int> Windows => new() { { 1280, 800 }, { 1000, 1000 }, { 800, 1100 }, { 540, 960 } };

    public static IEnumerable<string> DeadButtons(string name, SceneObject root)
    {
        var driver = new WorldDriver(root.World);
        foreach (var button in root.GetComponentsInChildren<Control>())
        {
            var thing = button.Object;
            if (!button.CanBeUsed || !IsSeen(thing)) continue;
            var place = driver.Locate(thing);
            if (!Rect.Around(driver.World.Screen.Size / 2, driver.World.Screen.Size).Contains(place)) continue;
            var above = driver.World.Pointers.Topmost(place);
            if (above?.IsBelow(thing) != true) yield return $"{name}: {thing.Path} lies under {above?.Path}";
            else if (!LightsUp(driver, place) && !IsGround(thing)) yield return $"{name}: {thing.Path} stays dark";
        }
    }

    private static bool LightsUp(WorldDriver driver, Vector2 place)
    {
        return LightWith(place) > LightWith(new(-9, -9)) + 0.1f;

        float LightWith(Vector2 mouse)
        {
            driver.World.Input.TouchMove(0, mouse);
            driver.Wait(0.15);
            driver.World.Drawing.Collect();
            return driver.World.Drawing.Vertices.Sum(static corner => corner.Effect.Y);
        }
    }

    /// <summary>It takes the clicks beside all that lies on it.</summary>
    private static bool IsGround(SceneObject thing) =>
        thing.GetUiRect().WorldRect.Size is var size && size.X * size.Y > 0.5f * Screen.Design.X * Screen.Design.Y;

    /// <summary>Whether the middle lies within every window that it scrolls in, and nothing has faded it out.</summary>
    private static bool IsSeen(SceneObject thing)
    {
        var middle = thing.GetUiRect().WorldRect.Center;
        for (var at = thing; at != null; at = at.Parent)
        {
            if (at.LocalScale.X == 0 || at.GetComponent<CanvasGroup>() is { Alpha: 0 } or { CatchesPointer: false }) return false;
            if (at.GetComponent<ScrollView>() != null && !at.GetUiRect().WorldRect.Contains(middle)) return false;
        }

        return true;
    }
}
