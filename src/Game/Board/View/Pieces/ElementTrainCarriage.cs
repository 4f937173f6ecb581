namespace orvel.game;

/// <summary>The engine or a car of the toy train. It looks along its track, slantwise in a bend.</summary>
public sealed class ElementTrainCarriage : Element
{
    private const float TopDepth = -0.05f;
    private const float DepthARow = 0.0002f;
    private const float BreakTime = 0.28f;
    private const float SwallowTime = 0.667f;

    private string _word = "ce";
    private bool _hasTicket;

    internal override ElementLook Look => new(
        Variant: static piece => piece.subType is 0 or 1 ? "_Head" : "_Tail",
        Pool: PoolGroup.Door, PoolIsCounted: false, Flying: static _ => new(ElementType.TrainCarriage));

    /// <summary>It stands and waits for nothing.</summary>
    public bool IsStill => CurrentAnim.StartsWith("still", StringComparison.Ordinal);

    protected override bool KeepsPose => true;

    protected override CollectFlight WayToCounter => new(
        EffectController.CURVE_COLLECTION, Delay: TimeToStation, Hold: 0.3f, HasBurst: true, Trail: CollectFlight.Sparks);

    /// <summary>Seconds until the last carriage is in.</summary>
    private float TimeToStation =>
        grid?.model?.trainModel is { win: true } train ? train.trainCarriages.Count * 0.3f : 0;

    /// <summary>The lower on the screen, the nearer, also between two cells.</summary>
    public override void AdjustZOrder(Grid grid) => SetDepth(TopDepth + (Object.LocalPosition.Y * DepthARow));

    public override void ShowStillAnim() => ShowAnim((_hasTicket ? "shake_" : "still_") + _word, true);

    public override void ShowClickAnim()
    {
        if (element is { subType: 1 } && IsStill) grid?.toyTrain?.OnClick();
    }

    public override void OnHPChange()
    {
        if (element is not { isDead: true }) return;
        ShowAnim("broken_" + _word);
        UpdateLater(BreakTime);
    }

    public override bool ShowCollectAnim(int index)
    {
        if (!base.ShowCollectAnim(index)) return false;
        SoundManager.Instance?.PlaySoundToyTrain(SoundManager.ToyTrainSoundType.Collect, TimeToStation);
        return true;
    }

    /// <summary>Turns it to one of eight directions.</summary>
    public void Face(Vector2 way)
    {
        if (way == Vector2.Zero) return;
        var slant = way.X == 0 ? "" : "45";
        _word = way.Y switch { 0 => "ce", > 0 => slant + "up", _ => slant + "down" };
        anim?.FlipX = way.X < 0;
    }

    /// <summary>Its wheels turn with the distance, once in half a cell.</summary>
    public void ShowRolling(Vector2 place, Vector2 way, float distance)
    {
        var before = _word;
        Face(way);
        Place(place.X, place.Y);
        AdjustZOrder(grid!);
        _hasTicket = false;
        if (before != _word || !CurrentAnim.StartsWith("go_", StringComparison.Ordinal)) ShowAnim("go_" + _word, true);
        if (anim?.Current() is { } wheels)
        {
            wheels.Speed = 0;
            wheels.Time = wheels.Length * (2 * distance % 1);
        }
    }

    public void ShowStop(bool hasMoved) => ShowAnim((hasMoved ? "stop_" : "hinder_") + _word);

    public void OnClick() => ShowAnim("click_" + _word);

    /// <summary>The engine swallows the ticket, and then nobody can wait to go.</summary>
    public void OnCollectTicket()
    {
        if (grid?.model?.trainModel is not { collected: false }) return;
        if (CurrentAnim.StartsWith("go_", StringComparison.Ordinal)) return;
        _hasTicket = true;
        if (element is { subType: 1 }) ShowAnim("collect_" + _word);
        else Object.RunActions(new KDelayTime(SwallowTime), new VaxoCallFunc(ShakeWithTicket));
    }

    protected override void OnAnimCompleteDelegate(SkeletonPlay play)
    {
        if (!play.Loops && !model!.isDead) ShowStillAnim();
    }

    /// <summary>Unless the train has set off in the meantime.</summary>
    private void ShakeWithTicket()
    {
        if (_hasTicket) ShowStillAnim();
    }
}
