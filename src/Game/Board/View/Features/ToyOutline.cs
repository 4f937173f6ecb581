namespace orvel.game;

/// <summary>
/// A ribbon over the ice round a toy, which tells the player the cells that matter. It goes when the toy is lifted out.
/// </summary>
internal sealed class ToyOutline : Component
{
    private const float FadeTime = 0.3f;

    private SceneObject? _hidingPlace;

    public required SceneObject Toy { get; init; }

    /// <summary>The ribbon for a toy that lies on its board.</summary>
    public static SceneObject Create(CollectionModel model, SceneObject toy)
    {
        var outline = new SceneObject("ToyOutline") { LocalPosition = toy.LocalPosition };
        outline.AddComponent(new SpriteRenderer(AssetStore.Current.Sprite("board/toyRibbon"))
        {
            Shape = SpriteShape.Sliced,
            Size = new(model.colSpan, model.rowSpan),
        });
        outline.AddComponent(new ToyOutline { Toy = toy, _hidingPlace = toy.Parent });
        return outline;
    }

    protected override void OnUpdate(float delta)
    {
        if (Toy.Exists() && Toy.Parent == _hidingPlace) return;
        Enabled = false;
        Object.RunActions(new KKSpawn(new KKFadeTo(FadeTime, 0), new KKScaleTo(FadeTime, 1.15f)), new KDestroy());
    }
}
