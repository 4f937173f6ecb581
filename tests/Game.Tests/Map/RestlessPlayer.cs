using System.Numerics;
using orvel.game;
using Stage;

namespace Game.Tests.Map;

/// <summary>
/// Taps, drags, holds, resizes the window, tries to close it and presses the back key without waiting for anything, on a machine
/// that stops now and then.
/// </summary>
internal sealed class RestlessPlayer(World world, Random dice)
{
    /// <summary>They leave the game or the player's hands.</summary>
    private static readonly string[] Avoided = ["GameQuitComfirmBox/Content/buttonCancel", "Cheat", "DevTools"];

    private static readonly (int Width, int Height)[] Windows = [(1920, 1080), (1024, 768), (2560, 1080), (720, 1280)];

    private readonly WorldDriver _driver = new(world);

    public void Act()
    {
        var place = Anywhere();
        switch (dice.Next(27))
        {
            case 0 or 1:
                world.Input.ReleaseKey(Key.Escape);
                break;
            case 2 or 3:
                world.Input.TurnWheel(dice.Next(-4, 5));
                break;
            case 4:
                var (width, height) = Windows[dice.Next(Windows.Length)];
                world.Screen.Resize(width, height);
                break;
            case 5:
                world.MayQuit();
                break;
            case 6:
                for (var frames = dice.Next(1, 9); frames > 0; frames--) world.Step(dice.NextDouble());
                break;
            case < 11 when !IsAvoided(place):
                for (var drag =
                    _driver.Dragging(place, dice.Next(2) == 0 ? place : Anywhere(), dice.NextDouble() * 1.5); drag.MoveNext();)
                {
                    world.Step(1 / 60.0);
                }

                break;
            default:
                if (dice.Next(5) > 0) place = AnyButton() ?? place;
                for (var taps = dice.Next(1, 3); taps > 0 && !IsAvoided(place); taps--) _driver.Tap(place);
                break;
        }

        _driver.Wait(dice.Next(3) == 0 ? 0.7 : 0.05);
    }

    /// <summary>Where a tap would reach some button.</summary>
    public Vector2? AnyButton()
    {
        List<Vector2> places =
        [
            .. from root in world.Scenes.All.SelectMany(scene => scene.Roots)
               from control in root.GetComponentsInChildren<Control>()
               where control.Object is { IsActive: true, UiRect: not null }
               let place = _driver.Locate(control.Object)
               where IsOnScreen(place) && world.Pointers.Topmost(place)?.IsBelow(control.Object) == true && !IsAvoided(place)
               select place,
        ];
        return places.Count > 0 ? places[dice.Next(places.Count)] : null;
    }

    /// <summary>What slides away can't be reached any more, and no curtain covers it there.</summary>
    private bool IsOnScreen(Vector2 place) =>
        place is { X: >= 0, Y: >= 0 } && place.X < world.Screen.Width && place.Y < world.Screen.Height;

    private Vector2 Anywhere() => new(dice.Next(world.Screen.Width), dice.Next(world.Screen.Height));

    private bool IsAvoided(Vector2 at) => world.Pointers.Topmost(at)?.Path is { } path && Array.Exists(Avoided, path.Contains);
}
