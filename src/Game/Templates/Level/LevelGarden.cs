namespace orvel.game;

/// <summary>The picture behind the board. It goes along with the camera and covers windows of every shape.</summary>
internal static class LevelGarden
{
    public static void Build(SceneObject camera) =>
        new SceneObject("Background", camera) { LocalPosition = new(0, 0, 50) }.AddComponent(new ScreenCover
        {
            picture = (SpriteRenderer)new SceneObject("Garden", camera) { LocalPosition = new(0, 0, 50) }
                .AddComponent(new SpriteRenderer(AssetStore.Current.Sprite("scenes/garden")) { SortingLayer = "Background" }),
        });
}
