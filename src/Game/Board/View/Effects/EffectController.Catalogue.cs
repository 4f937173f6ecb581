namespace orvel.game;

/// <content>The effects that the board asks for by name, each with its sound.</content>
public sealed partial class EffectController
{
    public const string ActivityBomb = Particles + "activity/activity_bomb";

    private const string Particles = "Effects/Particle/";
    private const string Born = Particles + "bomb/bomb";

    /// <summary>Lets a hit on a cover be seen and heard that left so many hit points.</summary>
    public void PlayBreakObstacleEffect(Obstacle view, int hp)
    {
        if (SoundManager.Instance is { } sounds) view.PlayHitSound(sounds, hp);
        Show(view, view.BurstOf(hp));
    }

    public void PlayCrushAdditionEffect(Addition view) => Show(view, view.CrushBurst);

    public void PlayAddAdditionEffect(Addition view) => Show(view, view.SpreadBurst);

    public void PlayComplexBornEffect(IElementView? view)
    {
        if (view is not Element { element: { } piece } made || !made.Exists()) return;
        if (piece.isFish) SoundManager.Instance?.CreateQuadBomb();
        if (piece.isBomb)
        {
            if (piece.isStripedBomb) SoundManager.Instance?.CreateStripedBomb();
            else if (piece.isSquareBomb) SoundManager.Instance?.CreateSquareBomb();
            else if (piece.isCrossBomb) SoundManager.Instance?.CreateCrossBomb();
            else if (piece.isColorBomb) SoundManager.Instance?.CreateColorBomb();
            ShowEffectAndDestroy(Born, new(0, 0, -0.001f), duration: 1, parent: made.Object);
        }

        made.ShowBombAnim();
    }

    /// <summary>The light in which a special piece is born, without the piece.</summary>
    public void ShowBombFormEffect(int row, int col, SceneObject? parent = null) =>
        ShowEffectAndDestroy(Born, new(col, row, 0), duration: 1, parent: parent);

    /// <summary>A puff of smoke at a place of the world.</summary>
    public void RequireFlyDisposeElim(Vector3 targetPos, float scaleTo) =>
        ShowEffectAndDestroy(
            Particles + "cloud/cloud", gridEffectsHolder.WorldToLocal(targetPos) with { Z = 0 }, duration: 5, scale: scaleTo);

    /// <summary>Marks a new special piece while the balloon race counts them.</summary>
    public void ShowCollectBombEffetForActivity(IElementView? view)
    {
        if (view is Element piece && counters is { CountsSpecialPieces: true })
            ShowEffectAndDestroy(ActivityBomb, new(0, 0, -0.1f), duration: 1.5f, parent: piece.Object);
    }

    /// <summary>An event's effect over a sweet that counts for it. Without a delay they come a little apart, by chance.</summary>
    public void ShowCollectJellyEffectForToyCarActivity(Element view, string effPath, float delayTime) => ShowEffectAndDestroy(
        effPath, view.Object.LocalPosition - new Vector3(0, 0, 0.1f),
        delayTime > 0 ? delayTime : LookChance.Float(0, 0.2f), 1.35f);

    /// <summary>Jam stays where it is, so a target that asks for it counts at once.</summary>
    public void ShowJamSpreadEffect(int row, int col)
    {
        ShowCell(Particles + "jam/jam_spread", row, col, 5);
        SoundManager.Instance?.SprawJam();
        var target = Engine.Instance.level.GetTargetIndexByItem(ItemType.Jam, 0, ElementColor.None);
        Announce(target, 0);
        Arrive(target, null);
    }

    public void ShowSplashHoneyEffect(int row, int col, float angle)
    {
        for (var side = -1; side <= 1; side += 2)
        {
            var splash = ShowEffectAndDestroy(
                "Level/Effect/HoneyExplode", new(col, row, 0), duration: 1.08f, scale: 0.61f, rotation: angle);
            if (splash == null) continue;
            splash.LocalScale = splash.LocalScale with { X = splash.LocalScale.X * side };
            splash.ShowSpineAnim("honey_jar_horizontal");
        }
    }

    public void ShowShuffleElim(Vector3 position) =>
        ShowEffectAndDestroy("Level/Grid/shuffle_top", position, duration: 2.5f, scale: 0.6f,
            sortingLayer: GridDisplayData.AboveGrid_SortingLayer);

    public void ShowShuffleHoleElim(Vector3 position) =>
        ShowEffectAndDestroy(
            "game/particles/Restart", position, duration: 4, scale: 0.6f, sortingLayer: GridDisplayData.AboveGrid_SortingLayer);

    private SceneObject? ShowCell(string path, int row, int col, float duration, float scale = 1) =>
        ShowEffectAndDestroy(path, new(col, row, 0), duration: duration, scale: scale);

    private void Show(ItemView view, Burst? burst)
    {
        if (burst == null) return;
        if (!World.Templates.Knows(burst.Path) && AssetStore.Current.HasParticles(burst.Path))
            World.Templates.Register(burst.Path, root => root.AddComponent(new ParticleSystem { Effect = burst.Path }));
        ShowAt(view, burst.Path, burst.Seconds, burst.Delay);
    }

    /// <summary>Shows an effect over the middle of an item, the larger the larger that is.</summary>
    public void ShowAt(ItemView view, string path, float duration, float delay = 0)
    {
        // Large pieces stand on their lower left cell.
        var place = view.Object.LocalPosition;
        var (width, height) = view.model is { } item ? (item.colSpan, item.rowSpan) : (1, 1);
        var middle = new Vector3(place.X + ((width - 1) / 2f), place.Y + ((height - 1) / 2f), 0);
        ShowEffectAndDestroy(path, middle, delay, duration, (1 + Math.Max(width, height)) / 2f);
    }
}
