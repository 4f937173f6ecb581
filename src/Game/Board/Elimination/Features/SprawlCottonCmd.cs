namespace orvel.game;

/// <summary>Cotton candy swells out of a cell over the piece beside it. A creator throws it there.</summary>
public sealed class SprawlCottonCmd(CellModel source, CellModel target) : BaseCommand
{
    private const float MoveTime = 0.3f;

    /// <summary>Seconds until it lies there when it grows from a neighbour, and when it is thrown.</summary>
    private const float GrowTime = 0.45f, LaunchTime = 1;

    /// <summary>Over the piece that goes.</summary>
    private const float Depth = -0.1f;

    private IElementView? _oldView;
    private IElementView? _newView;
    private float _time = source.element is { isCottonCandy: true } ? GrowTime : LaunchTime;

    public override string ToString() => "SprawlCottonCmd";

    public override void Start()
    {
        var board = engine.currGridView;
        _oldView = board.GetElement(target.element);
        var cotton = ElementModel.CreateCottonCandy();
        cotton.SetPosition(target.row, target.col);
        target.AddElement(cotton);
        engine.level.TryAddReqItemToTargets(ItemType.Element, (int)ElementType.CottonCandy, ElementColor.None);

        _newView = board.CreateElement(cotton, true);
        board.AddItem(_newView);
        ShowSpread(new(target.col - source.col, target.row - source.row));
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        _time -= deltaTime;
        if (_time < 0) Done();
    }

    public override void Done()
    {
        if (isDone) return;
        engine.currGridView.DestroyItem(_oldView);

        // From now on it is part of the cloud that the board draws.
        engine.currGridView.UpdateCornerItemViews(new GridRange(target.row, target.col, 1, 1));
        _newView?.Object?.SetActive(false);
        base.Done();
    }

    private void ShowSpread(Vector2 way)
    {
        if (source.element is { type: ElementType.CottonCandyCreator } creator)
            engine.currGridView.GetElement(creator)?.ShowAnim("launch" + ItemView.GetDirectionalName(way, false));
        engine.sounds.PlaySound("Obstacle_Soap_Spread");
        engine.effects.ShowEffectAndDestroy(
            "Effects/Particle/CottonCandy/CottonCandy_still", new(target.col, target.row, 0), duration: 1.6f);
        if (_newView?.Object is not { } cloud) return;
        cloud.SetActive(true);
        _newView.ShowAnim("cotton_generate");
        var end = cloud.LocalPosition + new Vector3(0, 0, Depth);
        cloud.LocalPosition = end - new Vector3(way * 0.7f, 0);
        cloud.RunAction(new KKEaseSineOut(new KKMoveTo(MoveTime, end)));
    }
}
