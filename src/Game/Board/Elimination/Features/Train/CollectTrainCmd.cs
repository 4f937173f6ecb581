namespace orvel.game;

/// <summary>The train leaves the board, into the station or where a booster hit it, and counts for its target.</summary>
public sealed class CollectTrainCmd(ToyTrainModel train) : BaseCommand
{
    /// <summary>Seconds for a cell on the way into the station, and until a train that was hit is gone.</summary>
    private const float CellTime = 0.3f;

    private readonly List<IElementView> _goingViews = [];
    private float _time, _duration;
    private bool _hasCounted;

    public override string ToString() => "CollectTrainCmd";

    public override void Start()
    {
        if (!train.IsActive())
        {
            Done();
            return;
        }

        train.collected = true;
        engine.sounds.PlaySound("Toy_Train_Arrive");
        var station = train.win ? train.trainTracks[^1].element : null;
        _duration = station != null ? CellTime * train.trainCarriages.Count : CellTime;
        for (var i = 0; i < train.trainCarriages.Count; i++)
        {
            Clear(train.trainCarriages[i], train.trainCarriagesCells[i]);
            if (engine.currGridView.GetElement(train.trainCarriages[i]) is not { } view) continue;
            _goingViews.Add(view);
            if (station != null) view.FlyTo(station, CellTime * (i + 1));
            else view.OnHPChange();
        }

        if (station == null) CountForTarget();
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        _time += deltaTime;

        // The engine is in the station by then, and flies to the target from there.
        if (_time >= CellTime && !_hasCounted) CountForTarget();
        if (_time < _duration) return;
        _goingViews.ForEach(view => engine.currGridView.DestroyItem(view));
        Done();
    }

    private void CountForTarget()
    {
        _hasCounted = true;
        var targetIndex = engine.CountForTarget(ItemType.Element, (int)ElementType.TrainCarriage, ElementColor.None);
        if (targetIndex >= 0) engine.currGridView.GetElement(train.GetTrainHead())?.ShowCollectAnim(targetIndex);
    }

    private void Clear(ElementModel carriage, CellModel cell)
    {
        carriage.hp = 0;
        cell.OnEliminateElement();
        engine.SetCellRecvDelayTime(cell, _duration);
    }
}
