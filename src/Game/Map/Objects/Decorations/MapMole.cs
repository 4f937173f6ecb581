/*
 * Build hangs a clickable parent with a sprite child on the hills, and a click sends that child
 * through one timed run of flattening, waiting and rising.
 */
namespace orvel.game;

/// <summary>Looks out behind a molehill. Clicked, it ducks, and comes up again when all is quiet.</summary>
public sealed class MapMole : Component
{
    public const string Home = "molehills";

    private const float DuckSeconds = 0.12f, HiddenSeconds = 1.1f, RiseSeconds = 0.35f;
    private static readonly Vector3 Place = new(0.45f, 0.26f, 0);

    /// <summary>
    /// The latest run; while it is unfinished, further clicks do nothing, not even the sound.
    /// </summary>
    private CustomActionState? _ducks;

    private SceneObject Look { get; init; } = null!;

    public static void Build(SceneObject hills, string layer, int order)
    {
        var mole = new SceneObject("Mole", hills) { LocalPosition = Place };
        var look = new SceneObject("Look", mole);
        var drawing = AssetStore.Current.Sprite("home/outside/mole");
        look.AddComponent(new SpriteRenderer(drawing) { SortingLayer = layer, Order = order });
        mole.AddComponent(new BoxCollider { Offset = new(0, 0.2f), Size = new(1.1f, 1.1f), TakesPointer = true });
        mole.AddComponent(new MapMole { Look = look });
    }

    protected override void OnCreated() => EventTriggerListener.Get(Object).onClick += _ => Duck();

    private void Duck()
    {
        if (_ducks is { IsDone: false }) return;
        SoundManager.Instance?.PlaySound("House_Plant");
        // Only the child is scaled, so the parent's collider keeps its size while the mole is
        // down. The run takes 0.12 + 1.1 + 0.35 = 1.57 seconds.
        _ducks = Look.RunActions(
            new KKScaleTo(DuckSeconds, 1, 0, 1),
            new KDelayTime(HiddenSeconds),
            new KKEaseBackOut(new KKScaleTo(RiseSeconds, 1, 1, 1)));
    }
}
