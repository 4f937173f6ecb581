namespace orvel.game;

/// <summary>All scenes of the game. The first one is where the program starts.</summary>
public static class GameScenes
{
    public static void Register(World world) => world.Scenes.Register("Launcher", BuildLauncher);

    private static void BuildLauncher()
    {
        new SceneObject("Camera").AddComponent(new Camera { ClearColor = Color.Hex("#123a52") });
        var piece = new SceneObject("Piece") { LocalAngle = 15 };
        piece.AddComponent(new SpriteRenderer(Sprite.White) { Size = new(3, 3), Tint = Color.Hex("#ffc928") });
    }
}
