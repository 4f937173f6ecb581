namespace orvel.game;

/// <summary>A ticket. It flies to the engine of the toy train and shrinks into its funnel.</summary>
public sealed class ElementTrainTicket() : ElementCourier(new(0, 0.5f), 0.35f)
{
    private bool _trainAnimPlayed;

    protected override void Fade(float share)
    {
        Object.SetAlpha(1 - (0.9f * share));
        childNode!.LocalScale = childNOdeInitLocalScale * (1 - (0.7f * share));
        if (!_trainAnimPlayed) grid?.toyTrain?.OnTicketCollect();
        _trainAnimPlayed = true;
    }

    protected override void Arrive() => ShowWasted();
}
