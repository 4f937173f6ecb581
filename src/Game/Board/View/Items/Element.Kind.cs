namespace orvel.game;

/// <content>
/// What a kind of piece says for itself, in its class in Board/View/Pieces. A kind that says nothing rests in "still", breaks
/// without a sign, and flies to its counter at once.
/// </content>
public partial class Element
{
    /// <summary>What there is to know of its look before there is a view of it.</summary>
    internal virtual ElementLook Look => new();

    /// <summary>Its pose tells something, such as what is left of it: idling would spoil that.</summary>
    protected virtual bool KeepsPose => false;

    /// <summary>It rests again after a tap.</summary>
    protected virtual bool needToPlayStillAfterClick => false;

    /// <summary>It rests again after a fall.</summary>
    protected virtual bool needToPlayStillAfterDrop => false;

    /// <summary>Seconds that "eliminate" plays after a hit before what is left is seen; 0 for kinds that show no hit.</summary>
    protected virtual float ElimTime => 0;

    /// <summary>What it plays when it goes.</summary>
    protected virtual string ElimAnim => AnimPrefix + "eliminate";

    protected virtual string FallingPrefix => AnimPrefix;

    protected virtual string HintPrefix => "";

    /// <summary>Stands between the name and the direction of a swap.</summary>
    protected virtual string MoveMood => "";

    /// <summary>Its way to the counter of a target.</summary>
    protected virtual CollectFlight WayToCounter => new();

    /// <summary>What flies off it at a hit, by what is left of it.</summary>
    public virtual Burst? BurstOf(ElementModel piece) => null;

    /// <summary>What a hit sounds like, by what is left of it.</summary>
    public virtual void PlayHitSound(SoundManager sounds, ElementModel piece)
    {
    }

    /// <summary>The skin for the state of a piece; none where it keeps the one it has.</summary>
    protected virtual string? SkinOf(ElementModel piece) => null;

    /// <summary>The skin of a box that hides something or nothing; none for all others.</summary>
    protected virtual string? SkinOf(ElementModel piece, bool hides) => null;

    /// <summary>Starts the reaction to a lost hit point and gives the seconds that it takes.</summary>
    protected virtual float ReactToHit(ElementModel piece)
    {
        if (ElimTime > 0) ShowElimAnim();
        return ElimTime;
    }
}
