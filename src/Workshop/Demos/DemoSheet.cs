namespace orvel.game;

/// <summary>Cards in a grid, each with a name and a small stage. Every round clears the stages and plays them afresh.</summary>
internal sealed class DemoSheet
{
    private const float Gap = 8;
    private const float CaptionHeight = 44;
    private const int Ghosts = 20;

    private readonly Canvas _canvas = new SceneObject("UI").AddComponent<Canvas>();
    private readonly int _columns;
    private readonly Vector2 _cell;
    private readonly float _seconds;
    private int _count;

    /// <param name="columns">Cards in a row.</param>
    /// <param name="cards">How many there will be.</param>
    /// <param name="seconds">The length of a round.</param>
    public DemoSheet(int columns, int cards, float seconds)
    {
        _columns = columns;
        _seconds = seconds;
        _cell = (Screen.Design - new Vector2(2 * Gap)) / new Vector2(columns, (cards + columns - 1) / columns);
    }

    /// <summary>Something to move about.</summary>
    public static SceneObject Sweet(SceneObject stage, string sprite, Vector2 at = default, float size = 64) =>
        stage.AddImage("sweet", AssetStore.Current.Sprite(sprite), at.X, at.Y, size, size).Object;

    /// <summary>A box in small, as windows are.</summary>
    public static SceneObject Box(SceneObject stage)
    {
        var box = stage.AddImage("box", HouseStyle.Art("button_green"), 0, 0, 170, 100).Object;
        box.AddComponent<CanvasGroup>();
        Sweet(box, "ui/icon_star", new(0, 4), 56);
        return box;
    }

    /// <summary>Leaves pale copies of a sweet at even steps of time, to show pace and bend.</summary>
    public static void Trace(SceneObject sweet, float seconds) => sweet.Parent!.Repeat(Ghosts, new VaxoCallFunc(() =>
    {
        if (!sweet.Exists()) return;
        var ghost = sweet.Copy(sweet.Parent);
        ghost.setOpacity(0.22f);
        ghost.SiblingIndex = sweet.SiblingIndex;
    }), new KDelayTime(seconds / Ghosts));

    /// <summary>Adds a card. The call gets an empty stage, with its origin in the middle, at the start of every round.</summary>
    public void Add(string name, Action<SceneObject> play)
    {
        var place = _cell * new Vector2((_count % _columns) + 0.5f, (_count / _columns) + 0.5f);
        var size = _cell - new Vector2(Gap);
        _count++;
        var card = _canvas.Object.AddInset(
            name, place.X + Gap - (Screen.Design.X / 2), (Screen.Design.Y / 2) - Gap - place.Y, size.X, size.Y).Object;
        card.AddComponent(new Mask { Padding = new(4) });
        card.AddText("caption", name, 0, (CaptionHeight - size.Y) / 2, size.X - 24, CaptionHeight - 8, 24);
        _canvas.StartRoutine(Rounds(card, play));
    }

    private IEnumerator<Wait?> Rounds(SceneObject card, Action<SceneObject> play)
    {
        // The components of a scene come to life when all of it is built.
        yield return null;
        while (true)
        {
            var stage = card.AddBox("stage", 0, (CaptionHeight / 2) - Gap);
            play(stage);
            yield return Wait.Seconds(_seconds);
            stage.DestroyNow();
        }
    }
}
