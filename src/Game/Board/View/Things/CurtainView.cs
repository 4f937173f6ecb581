namespace orvel.game;

/// <summary>A curtain before three by three cells. It follows its model when that opens or closes, and sways when hit.</summary>
public sealed class CurtainView : Component
{
    private const double ShortestInterval = 0.2;

    private SkeletonRenderer? cloth;
    private double lastShake = double.NegativeInfinity;
    private bool isOpen;

    public required CurtainModel Model { get; init; }

    private bool IsAtRest => cloth?.CurrentAnimation is not ("open" or "close");

    /// <summary>A hit in the middle is felt only by a closed curtain.</summary>
    public void Shake(bool onlyWhenClosed)
    {
        if (World.Clock.Real - lastShake <= ShortestInterval) return;
        lastShake = World.Clock.Real;
        if (IsAtRest && !(isOpen && onlyWhenClosed)) cloth?.Play(isOpen ? "shank_2" : "shank_1");
    }

    protected override void OnCreated()
    {
        cloth = Object.GetComponentInChildren<SkeletonRenderer>(true);
        isOpen = Model.isOpen;
        cloth?.Play(Rest);
    }

    protected override void OnUpdate(float delta)
    {
        if (cloth == null || isOpen == Model.isOpen) return;
        isOpen = Model.isOpen;
        cloth.Play(isOpen ? "open" : "close");
        SoundManager.Instance?.PlaySoundCurtains();
        cloth.Queue(Rest);
    }

    private string Rest => isOpen ? "still_2" : "still_1";
}
