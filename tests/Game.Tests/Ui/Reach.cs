using System.Numerics;

namespace Game.Tests.Ui;

/// <summary>Finds buttons that can be seen, but not clicked, since something lies over them.</summary>
public static class Reach
{
    public static TheoryData<int, int> Windows => new() { { 1280, 800 }, { 1000, 1000 }, { 800, 1100 }, { 540, 960 } };

    public static IEnumerable<string> DeadButtons(string name, SceneObject root)
    {
        var driver = new WorldDriver(root.World);
        foreach (var button in root.GetComponentsInChildren<Button>())
        {
            var thing = button.Object;
            if (!button.CanBeUsed || !IsSeen(thing)) continue;
            var place = driver.Locate(thing);
            if (!Rect.Around(driver.World.Screen.Size / 2, driver.World.Screen.Size).Contains(place)) continue;
            var above = driver.World.Pointers.Topmost(place);
            if (above?.IsBelow(thing) != true) yield return $"{name}: {thing.Path} lies under {above?.Path}";
        }
    }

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
