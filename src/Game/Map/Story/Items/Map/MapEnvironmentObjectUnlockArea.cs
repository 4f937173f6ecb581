namespace orvel.game;

/// <summary>Lets the grey of up to two sets of things fade, or come, over its span.</summary>
public sealed class MapEnvironmentObjectUnlockArea : TimelineItem
{
    private MapAreaObjectList[] _lists = [];

    public string MapAreaObjectListPath1 { get; set; } = "";

    public string MapAreaObjectListPath2 { get; set; } = "";

    /// <summary>True makes them grey.</summary>
    public bool TurnLock { get; set; }

    public bool Immediately { get; set; }

    public override void Initialize() => _lists =
    [
        .. ((string[])[MapAreaObjectListPath1, MapAreaObjectListPath2]).Where(path => path.Length > 0)
            .Select(path => World.Scenes.Find(path, true)?.GetComponent<MapAreaObjectList>()).OfType<MapAreaObjectList>(),
    ];

    /// <summary>A list takes the colours that it finds as the true ones, so a grey that it has laid on comes off first.</summary>
    public override void Trigger()
    {
        foreach (var list in _lists)
        {
            list.ReSetColor();
            list.InitRenderList();
        }

        UpdateTime(0);
    }

    public override void UpdateTime(float time) => Show(Immediately || Duration <= 0 ? 1 : time / Duration);

    public override void EndSpan() => Show(1);

    private void Show(float share)
    {
        foreach (var list in _lists) list.SetLock(TurnLock ? share : 1 - share);
    }
}
