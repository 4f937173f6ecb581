/*
 * Lays content out in a grid of titled cells. Build picks an Add method by the start of the path,
 * and that method only collects a name and a call for each picture, animation or effect. Once
 * their number is known, Build works out the columns, makes the cells and runs each call with its
 * cell and the room inside it. Animations and effects then go on in routines of their own.
 */
namespace orvel.game;

/// <summary>
/// Shows content as it is, for those who draw it: all pictures of "art/FOLDER", all animations of "skeletons/NAME" in each
/// of its skins, or the effect "particles/NAME", again and again.
/// </summary>
internal sealed class ContentDemo(string path) : Demo
{
    private const float Width = 1860, Height = 1020;

    private readonly List<(string Name, Action<SceneObject, Vector2> Fill)> _cells = [];

    public override void Build()
    {
        // Cuts at the first slash only, so "skeletons/pieces/sweets" gives "pieces/sweets".
        // Without a slash IndexOf gives -1, the name is the whole path, and no case below matches.
        var name = path[(path.IndexOf('/') + 1)..];
        if (path.StartsWith("art/", StringComparison.Ordinal)) AddPictures(name);
        else if (path.StartsWith("skeletons/", StringComparison.Ordinal)) AddAnimations(name);
        else if (path.StartsWith("particles/", StringComparison.Ordinal)) AddEffect(name);
        // An unknown kind, a missing name and an empty folder all end here, since the Add methods
        // add nothing rather than throw. The sums below also need at least one cell.
        if (_cells.Count == 0)
        {
            throw new ArgumentException($"There is nothing at \"{path}\". Write art/FOLDER, skeletons/NAME or particles/NAME.");
        }

        // Takes the number of columns whose cells come closest to 1.1 times as wide as high; the
        // logarithm makes twice too wide count as much as twice too narrow. With 6 cells, 3
        // columns give 620 by 510, a ratio of 1.22, and win over 4 columns with 465 by 510, a
        // ratio of 0.91.
        var columns = Enumerable.Range(1, _cells.Count).MinBy(count =>
            MathF.Abs(MathF.Log(Width / count / (Height / MathF.Ceiling(_cells.Count / (float)count)) / 1.1f)));
        var size = new Vector2(Width / columns, Height / MathF.Ceiling(_cells.Count / (float)columns));
        var canvas = new SceneObject("UI").AddComponent<Canvas>().Object;
        for (var i = 0; i < _cells.Count; i++)
        {
            var cell = new SceneObject(_cells[i].Name, canvas);
            var x = (((i % columns) + 0.5f) * size.X) - (Width / 2);
            // The origin is in the middle and y grows upwards, so the first row is at the top.
            var y = (Height / 2) - (((i / columns) + 0.5f) * size.Y);
            cell.GetUiRect().Place(x, y, size.X, size.Y);
            var title = new SceneObject("title", cell).AddComponent<Label>();
            title.Rect.AnchorAt(0.5f, 0).Place(0, 16, size.X - 8, 30);
            title.Text = _cells[i].Name;
            title.Size = 26;
            title.Color = Color.White;
            title.Fits = true;
            _cells[i].Fill(cell, size - new Vector2(20, 50));
        }
    }

    private static IEnumerator<Wait?> Repeat(SkeletonRenderer skeleton, string animation)
    {
        while (true)
        {
            // With several skins the first is left out; a lone skin is shown.
            foreach (var skin in skeleton.Skins.Skip(skeleton.Skins.Count > 1 ? 1 : 0))
            {
                skeleton.Skin = skin.Name;
                skeleton.Play(animation);
                // Waits a quarter of a second past the end, and half a second at least: 1 second
                // becomes 1.25, and 0.1 becomes 0.5.
                yield return Wait.Seconds(Math.Max(0.5, skeleton.Duration(animation) + 0.25));
            }
        }
    }

    private static IEnumerator<Wait?> PlayAgain(ParticleSystem system)
    {
        while (true)
        {
            yield return Wait.Until(() => !system.IsPlaying);
            yield return Wait.Seconds(0.4);
            system.Play();
        }
    }

    private void AddPictures(string folder)
    {
        foreach (var sprite in AssetStore.Current.SpritesBelow(folder))
        {
            // Drops the folder and its slash from the title.
            _cells.Add((sprite.Name[(folder.Length + 1)..], (cell, room) =>
            {
                var image = new SceneObject("image", cell).AddComponent(new Image(sprite) { Shape = SpriteShape.Simple });
                // A sprite takes 100 units of the canvas for each unit of its size, and is shrunk
                // to fit but never enlarged. In a room of 600 by 460, a sprite of 8 by 4 would be
                // 800 by 400; the scale is 0.75, and it is placed at 600 by 300.
                var scale = Math.Min(1, Math.Min(room.X / sprite.Size.X, room.Y / sprite.Size.Y) / 100);
                image.Object.GetUiRect().Place(0, 15, sprite.Size.X * 100 * scale, sprite.Size.Y * 100 * scale);
            }));
        }
    }

    private void AddAnimations(string name)
    {
        if (!AssetStore.Current.HasSkeleton(name)) return;
        foreach (var animation in AssetStore.Current.Skeleton(name).Animations.Keys)
        {
            _cells.Add((animation, (cell, _) =>
            {
                var skeleton =
                    new SceneObject("skeleton", cell).AddComponent(new SkeletonRenderer { Skeleton = name });
                skeleton.StartRoutine(Repeat(skeleton, animation));
            }));
        }
    }

    private void AddEffect(string name)
    {
        if (!AssetStore.Current.HasParticles(name)) return;
        _cells.Add((name, (cell, _) =>
        {
            var system = new SceneObject("effect", cell).AddComponent(new ParticleSystem { Effect = name });
            system.Object.LocalScale = new(2, 2, 1);
            system.StartRoutine(PlayAgain(system));
        }));
    }
}
