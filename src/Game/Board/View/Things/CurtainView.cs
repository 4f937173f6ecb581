namespace orvel.game;

/// <summary>A curtain before three by three cells. It follows its model when that opens or closes, and sways when hit.</summary>
public sealed class CurtainView : Component
{
    private const double ShortestInterval = 0.2;

    private SkeletonRenderer? _cloth;
    private double _lastShake = double.NegativeInfinity;
    private bool _isOpen;

    public required CurtainModel Model { get; init; }

    private bool IsAtRest => _cloth?.CurrentAnimation is not ("open" or "close");

    /// <summary>A hit in the middle is felt only by a closed curtain.</summary>
    public void Shake(bool onlyWhenClosed)
    {
        if (World.Clock.Real - _lastShake <= ShortestInterval) return;
        _lastShake = World.Clock.Real;
        if (IsAtRest && !(_isOpen && onlyWhenClosed)) _cloth?.Play(_isOpen ? "shank_2" : "shank_1");
    }

    protected override void OnCreated()
    {
        _cloth = Object.GetComponentInChildren<SkeletonRenderer>(true);
        _isOpen = Model.isOpen;
        _cloth?.Play(Rest);
    }

    protected override void OnUpdate(float delta)
    {
        if (_cloth == null || _isOpen == Model.isOpen) return;
        _isOpen = Model.isOpen;
        _cloth.Play(_isOpen ? "open" : "close");
        SoundManager.Instance?.PlaySoundCurtains();
        _cloth.Queue(Rest);
    }

    private string Rest => _isOpen ? "still_2" : "still_1";
}
