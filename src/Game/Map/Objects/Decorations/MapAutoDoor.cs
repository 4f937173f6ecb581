namespace orvel.game;

/// <summary>A door that knows its state: a second visitor does not make it open again.</summary>
public sealed class MapAutoDoor : MapDoor
{
    private const string Closed = "Door_Close", Opening = "Door_Opening", Open = "Door_Open", Closing = "Door_Closeing";

    private SkeletonRenderer? Leaf => Object.GetComponentInChildren<SkeletonRenderer>();

    public bool IsAnims(params string[] states) => Leaf is { } leaf && states.Contains(leaf.Current()?.Animation ?? Closed);

    public void OpenDoor()
    {
        if (IsAnims(Closed, Closing)) Swing(Opening, Open);
    }

    public void CloseDoor()
    {
        if (IsAnims(Open, Opening)) Swing(Closing, Closed);
    }

    protected override void OnCountChanged(int count)
    {
        if (count > 0) OpenDoor();
        else CloseDoor();
    }

    /// <summary>Whoever is there when it comes back is news.</summary>
    protected override void OnDisabled() => LastCharactorsCount = -1;

    private void Swing(string way, string end)
    {
        if (Leaf is not { } leaf || !leaf.Has(way)) return;
        leaf.Play(way);
        leaf.Queue(end, true);
    }
}
