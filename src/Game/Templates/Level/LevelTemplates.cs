namespace orvel.game;

/// <summary>What appears over the board now and then: the combo announcement and the arrows of falling directions.</summary>
public sealed class LevelTemplates : TemplateBook
{
    /// <summary>The word is drawn in canvas units, the board counts cells.</summary>
    private const float WordScale = 0.01f;

    public override void Register(TemplateSet templates)
    {
        templates.Register("Level/Grid/SpineCombo", BuildCombo);
        templates.Register("Level/Grid/arrow_down", root => root.AddComponent(
            new SpriteRenderer(AssetStore.Current.Sprite("level/arrow_down")) { SortingLayer = GridDisplayData.AboveGrid_SortingLayer }));
    }

    private static void BuildCombo(SceneObject root)
    {
        var cloud = (SkeletonRenderer)new SceneObject("cloud", root).AddComponent(
            new SkeletonRenderer { Skeleton = "level/combo", SortingLayer = GridDisplayData.AboveGrid_SortingLayer, Order = 200 });
        var rider = new SceneObject("rider", root);
        rider.AddComponent(new BoneFollower { Skeleton = cloud, Bone = "word", FollowsSize = true });
        var word = rider.AddHeadline("word", "", 0, 0, 500, 130, 104);
        word.Object.LocalScale = new(WordScale, WordScale, 1);
        word.SortingLayer = GridDisplayData.AboveGrid_SortingLayer;
        word.Order = 201;
        root.AddComponent(new ComboAnim { wordSpine = cloud, wordText = word });
    }
}
