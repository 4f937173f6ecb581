/*
 * Checks how EditorMapEnvTools numbers the parts a home is drawn of. The test hangs seven
 * renderers below one hall, has setEnvOrder work from the root, and reads the results back in the
 * order the renderers were added.
 */
namespace Game.Tests.Workshop;

public sealed class LayoutTests
{
    [Fact]
    public void What_a_home_is_drawn_of_is_ordered_by_kind_and_by_texture()
    {
        using var world = new World { Log = { Rethrows = true } };
        var root = new SceneObject("BrumeEnv");
        var hall = new SceneObject("Hall", root);
        var own = Picture("own");
        var common = Picture("brumeenv_common_2");
        Renderer[] drawn =
        [
            Add(new MeshRenderer()), Add(new SkeletonRenderer()), Add(new SpriteRenderer { Sprite = own }),
            Add(new SpriteRenderer { Sprite = Picture("other") }),
            Add(new SpriteRenderer { Sprite = own }), Add(new SpriteRenderer { Sprite = common }),
            Add(new SpriteRenderer { Sprite = own, Order = -1 }),
        ];
        EditorMapEnvTools.setEnvOrder(root);
        // An order of -1 is kept. Both sprites of "own" share 30000 while the next texture gets
        // 30001; brumeenv_common_2 falls to 20300, and only its object is switched off.
        Assert.Equal([20400, 20100, 30000, 30001, 30000, 20300, -1], drawn.Select(thing => thing.Order));
        Assert.Equal([common], drawn.Where(thing => !thing.Object.ActiveSelf).Select(thing => ((SpriteRenderer)thing).Sprite));
        // The path starts below the root, whose name is left out.
        Assert.Equal("Hall/thing/leg", EditorMapEnvTools.GetPath(drawn[0].Object, "leg"));

        Renderer Add(Renderer renderer) => new SceneObject("thing", hall).AddComponent(renderer);
        static Sprite Picture(string texture) =>
            new(texture, new Texture(texture, 1, 1, () => new byte[4]), new(0, 0, 1, 1), new(0.5f), 1);
    }
}
