/*
 * Turns the progress of a roll, given as distances in cells, into places, facings, sizes and sound
 * for the whole train. Init must come first, as it sets the grid, model and wheels that the rest
 * relies on. BeginRoll then fixes the start of the roll, ShowRolling is called for a carriage with
 * its distance so far, and ShowStop ends it. The couplings are not driven by these calls but
 * follow the carriages in OnLateUpdate.
 */
namespace orvel.game;

/// <summary>
/// Shows the toy train of a board as a whole: its carriages on their track, their couplings, and the sound of the wheels. What
/// stands in its way shrinks before the engine and grows again behind the last car.
/// </summary>
public sealed class GridToyTrain : Component, ITrainView
{
    private const float TicketDelay = 0.2f;

    /// <summary>Couplings hang low, and behind the carriages.</summary>
    private static readonly Vector3 CouplingOffset = new(0, -0.2f, 0.01f);

    private readonly List<ElementTrainCarriage> _carriages = [];
    private readonly List<SceneObject> _couplings = [];
    private Grid _grid = null!;
    private ToyTrainModel _model = null!;
    private AudioSource _wheels = null!;

    /// <summary>The place of the head on the track when the roll began, and the cells of the roll.</summary>
    private int _start, _cells;
    /// <summary>
    /// Kept from the head's last report, because the tail's call to MakeWay needs it too.
    /// </summary>
    private float _headDistance;
    private int _carriagesIn;

    private List<CellModel> Track => _model.trainTracks;

    private ElementTrainStation? Station => _grid.GetElement(Track[^1].element) as ElementTrainStation;

    public void Init(Grid grid, ToyTrainModel model)
    {
        _grid = grid;
        _model = model;
        _wheels = Object.AddComponent<AudioSource>();
        _wheels.Loops = true;
        _wheels.FadeSeconds = 0.1f;
        _carriages.AddRange(model.trainCarriages.Select(grid.GetElement).OfType<ElementTrainCarriage>());
        for (var i = 0; i < _carriages.Count; i++)
        {
            _carriages[i].Face(Facing(Track.IndexOf(model.trainCarriagesCells[i])));
            _carriages[i].ShowStillAnim();
            // A coupling belongs to the gap before a carriage, so three carriages have two, and
            // coupling i joins carriages i and i + 1.
            if (i > 0) _couplings.Add(CreateCoupling());
        }
    }

    public void BeginRoll(int cells)
    {
        // The model has already moved when the roll is shown, so the start is counted back: a head
        // now at index 7 after 3 cells began at 4.
        _start = Track.IndexOf(_model.GetTrainHeadCell()!) - cells;
        _cells = cells;
        _headDistance = 0;
        if (_model.win) Station?.TrainRollBegin();
        if ((cells == 0 && !_model.win) || SoundManager.Instance is not { } sounds) return;
        if (GameManager.Instance.User is not { SoundEnabled: true }) return;
        _wheels.Clip = sounds.GetCatchedAudioClip(sounds.toyTrainForwardName);
        SetMovingSoundVolume(0);
        _wheels.Play();
    }

    public void ShowRolling(int carriage, float distance, float speed)
    {
        // Carriages follow one cell apart. With a start of 4, carriage 2 at distance 1.5 is at
        // 3.5, halfway between cells 3 and 4.
        var along = _start - carriage + distance;
        // Stopping at the last but one keeps cell + 1 on the track, which therefore needs two
        // cells or more. A carriage still before the first cell gets a negative share below and is
        // placed on the straight line leading to it.
        var cell = Math.Clamp((int)along, 0, Track.Count - 2);
        var view = _carriages[carriage];
        view.ShowRolling(At(cell) + ((At(cell + 1) - At(cell)) * (along - cell)), Facing((int)MathF.Round(along)), distance);
        if (_model.win && cell == Track.Count - 2) DriveIn(view, carriage, along - cell);
        if (carriage == 0) _headDistance = distance;
        var isTail = carriage == _carriages.Count - 1;
        // A carriage may raise the volume but not lower it; only the tail sets it either way, so
        // the sound can fade as the train slows.
        if (isTail || speed * 0.7f > _wheels.Volume - 0.3f) SetMovingSoundVolume(speed);
        // Only the tail passes a distance, since pieces may grow again only behind it; the head's
        // call just shrinks them.
        if (isTail || carriage == 0) MakeWay(isTail ? distance : null);
    }

    public void ShowStop(int carriage)
    {
        _carriages[carriage].ShowStop(_cells > 0);
        if (carriage == _carriages.Count - 1) _wheels.Stop();
    }

    public void SetMovingSoundVolume(float volume) => _wheels.Volume = 0.3f + (0.7f * Math.Clamp(volume, 0, 1));

    public void OnTicketCollect() => InTurn(TicketDelay, static carriage => carriage.OnCollectTicket());

    public void OnClick() => InTurn(0, static carriage => carriage.OnClick());

    protected override void OnLateUpdate(float delta)
    {
        for (var i = 0; i < _couplings.Count; i++)
        {
            var isCoupled = _carriages[i].Exists() && _carriages[i].model is { isDead: false };
            _couplings[i].SetActive(isCoupled);
            if (!isCoupled) continue;
            var front = _carriages[i].Object.LocalPosition;
            var back = _carriages[i + 1].Object.LocalPosition;
            // Points from the rear carriage to the front one, giving both the angle and the length
            // to which the coupling is stretched. This runs late in the frame so that it sees the
            // carriages' new places.
            var way = new Vector2(front.X - back.X, front.Y - back.Y);
            _couplings[i].LocalPosition = ((front + back) / 2) + CouplingOffset;
            _couplings[i].LocalAngle = float.RadiansToDegrees(MathF.Atan2(way.Y, way.X));
            _couplings[i].LocalScale = new(way.Length() * AssetUtility.ArtScale, AssetUtility.ArtScale, 1);
        }
    }

    /// <summary>
    /// The size is applied to the initial scale, not the current one, so repeated calls do not add
    /// up.
    /// </summary>
    private static void Shrink(Element piece, float size) =>
        piece.childNode?.LocalScale = piece.childNOdeInitLocalScale * new Vector3(new Vector2(Math.Clamp(size, 0, 1)), 1);

    private void InTurn(float delay, Action<ElementTrainCarriage> react)
    {
        foreach (var (i, carriage) in _carriages.Index().Where(entry => entry.Item.Exists()))
        {
            carriage.Object.RunActions(
                new KDelayTime(delay + (i * TrainRollingCmd.CARRIAGE_ANIM_DELAY)), new VaxoCallFunc(() => react(carriage)));
        }
    }

    private void DriveIn(ElementTrainCarriage view, int carriage, float share)
    {
        Shrink(view, 1 - (0.35f * share));
        // The counter lets each carriage be announced once, when it is halfway in: carriage 0
        // passes while the count is 0 and is turned back at 1. This relies on the carriages
        // arriving in order.
        if (share < 0.5f || _carriagesIn > carriage) return;
        _carriagesIn++;
        Station?.OneCarriageIn();
    }

    /// <summary>The pieces that the train passes stand behind it in the model, and are still seen before it.</summary>
    private void MakeWay(float? tailDistance)
    {
        for (var passed = 0; passed < _cells; passed++)
        {
            // This is the cell the tail leaves in that step: with a start of 4 and three
            // carriages, step 0 gives index 2.
            if (_grid.GetElement(Track[_start + passed + 1 - _carriages.Count].element) is not { } piece) continue;
            if (tailDistance - passed is float behind and > 0.5f)
            {
                piece.ResetPosition();
                // Grows from 0.1 when the tail is half a cell past to full size at 0.95. The piece
                // is first moved to its model place, which also keeps it out of the shrinking
                // branch.
                Shrink(piece, (2 * (behind - 0.5f)) + 0.1f);
            }
            else if (piece.Object.LocalPosition is var place && (place.X != piece.col || place.Y != piece.row))
            {
                // Only pieces not yet at their model place shrink: at full size until the head
                // begins their step, and gone when it is halfway through.
                Shrink(piece, 1 - (2 * (_headDistance - passed)));
            }
        }
    }

    private Vector2 At(int index)
    {
        var cell = Track[Math.Clamp(index, 0, Track.Count - 1)];
        return new(cell.col, cell.row);
    }

    /// <summary>
    /// Spans the cells on both sides, so a corner gives a diagonal, and the length is not always 1.
    /// At the ends one neighbour is clamped, and the Min keeps an index past the end from giving a
    /// zero vector.
    /// </summary>
    private Vector2 Facing(int index) => At(index + 1) - At(Math.Min(index, Track.Count - 1) - 1);

    private SceneObject CreateCoupling()
    {
        var coupling = new SceneObject("Coupling", _grid.GetHolder(GridHolderType.Elements));
        coupling.AddComponent(new SpriteRenderer(AssetStore.Current.Sprite("obstacles/train/coupling")));
        _grid.scene?.gridMask.MaskGameObject(coupling);
        return coupling;
    }
}
