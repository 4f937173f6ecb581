/*
 * Sets people walking between two places on a WalkGrid of their own, without a map. Build loads
 * the config, lays a pond out of triggers and a tinted sprite, and hands all walkers the same
 * grid. AddWalker is public and can serve other scenes; it starts an endless routine on the
 * person, which also drives the steps.
 */
namespace orvel.game;

/// <summary>
/// People cross a lawn to and fro, passing each other: one runs, one wades through a pond, and one swims in it.
/// </summary>
public sealed class CrowdDemo : Demo
{
    private static readonly Rect Pond = new(0.5f, -4.5f, 3, 4);

    public override Color Background => Color.Hex("#86c84c");

    /// <summary>Somebody who belongs to no map, and walks between two places for ever.</summary>
    public static MapCharactorObject AddWalker(
        string id, WalkGrid grid, Vector2 from, Vector2 to, string moveAnim = "", float speed = 0)
    {
        var person = AssetUtility.InstantiatePrefab($"{MapManager.CharactorsPath}/{id}")!.GetComponent<MapCharactorObject>()!;
        person.walker.Grid = grid;
        person.Stance = new(from, 0);
        person.StartRoutine(ToAndFro());
        return person;

        IEnumerator<Wait?> ToAndFro()
        {
            // The swap runs after each finished walk, so the captured from and to trade places and
            // the next round leads back.
            for (; ; (from, to) = (to, from))
            {
                // At least one frame passes in each round, even when a walk is over at once;
                // otherwise the endless loop could hang the game.
                yield return null;
                // The facing is that of the way back: from (-5, 2) to (1, 2) it is taken from (-6,
                // 0), so the walker ends up looking where the next round goes.
                person.MoveTo(new(to, Ground.FacingOf(from - to)), null);
                person.SetCurrCharactorMoveAnimConfigItem(moveAnim);
                person.SetSpeed(speed);
                for (; person.IsMovingStatus(); person.Step()) yield return null;
            }
        }
    }

    public override void Build()
    {
        GameConfig.Instance.LoadNow();
        var pond = new SceneObject("Pond") { Position = Ground.At(Pond.Center.X, Pond.Center.Y, 0.1f) };
        pond.AddComponent(new FloorTrigger { Size = Pond.Size, Radius = -0.2f });
        pond.AddComponent<WaterTrigger>();
        new SceneObject("Water", pond)
        {
            LocalRotation = Ground.Rotation * Angles.FromEuler(new(90, 0, 0)),
            LocalScale = new(Pond.Size * Ground.Metre / Sprite.White.Size, 1),
        }
            .AddComponent(new SpriteRenderer(Sprite.White) { Tint = Color.Hex("#49b9d6"), SortingLayer = "Background" });

        var grid = new WalkGrid(new(-10, -10, 20, 20));
        // Both ends lie in the pond, while the next walker starts outside it at x -1 and ends
        // inside at 1.4.
        AddWalker("C1", grid, new(2.5f, -4), new(2.5f, -1), "Swim");
        AddWalker("C100", grid, new(-1, -3), new(1.4f, -3));
        AddWalker("C3", grid, new(-5, 2), new(1, 2));
        AddWalker("C7", grid, new(1, 2), new(-5, 2));
        AddWalker("C16", grid, new(-2, 4), new(-2, -5), speed: 2.6f);
        AddWalker("C4", grid, new(-4, -1), new(0, 3));
    }
}
