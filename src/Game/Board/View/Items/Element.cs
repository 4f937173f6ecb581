namespace orvel.game;

/// <summary>
/// The view of a piece. This part makes it, chooses its rest and lets it react to taps and neighbours; others know its hits, its
/// moves and its way to the targets. Whatever differs from kind to kind is said by the kinds' own classes.
/// </summary>
public partial class Element : ItemView, IElementView
{
    /// <summary>Marks the delayed update after a hit, so that the next hit can stop it.</summary>
    public const int OnHpChangeTag = 1024;

    private const float JumpTime = 1 / 7f;

    private bool _isJumping;

    public ElementModel? element => model as ElementModel;

    /// <summary>A piece that does nothing just now, and may idle.</summary>
    public bool IsResting =>
        element is { isDead: false, isMoving: false, isElimLocked: false } && Object.IsActive && !_onHpChangeLater
        && !KeepsPose
        && anim?.Current() is null or { Loops: false, HasCompleted: true } or { Loops: false, Animation: "still" };

    /// <summary>What is only seen draws from numbers of its own, so that it changes nothing on the board.</summary>
    protected Chance LookChance => World.Single<ParticleChance>().Numbers;

    public override void UpdateHolder(Grid grid) => MoveTo(grid, GridHolderType.Elements);

    /// <summary>Back from a flight, upright and as large as its cell.</summary>
    void IElementView.UpdateHolder()
    {
        if (grid == null) return;
        Object.StopAllActions();
        GetComponent<RotionController>()?.Enabled = false;
        Object.LocalAngle = 0;
        Object.LocalScale = Vector3.One;
        UpdateHolder(grid);
    }

    public override void UpdateView()
    {
        base.UpdateView();
        ShowStillAnim();
    }

    public override void UpdateAnimSkin(string? animName = null, bool loop = false, float startTime = 0)
    {
        if (element is { } piece) SetAnimSkin(SkinOf(piece), animName, loop, startTime);
    }

    /// <summary>Lets a box tell whether it hides something, where it has no board to ask.</summary>
    public void ShowHiding(bool hides)
    {
        if (element is { } piece) SetAnimSkin(SkinOf(piece, hides));
    }

    /// <summary>The resting animation for the state of the model.</summary>
    public virtual void ShowStillAnim() => ShowAnim("still");

    /// <summary>A tap on the piece.</summary>
    public virtual void ShowClickAnim()
    {
    }

    /// <summary>A blast beside it throws it up.</summary>
    public virtual void ShowJump(bool toLeft, float jumpHeightScale) => Jump(0.16f * jumpHeightScale, 1.1f);

    public virtual void PlayAffectedAni() => ShowAnim("affected", setUpPose: false);

    /// <summary>Moves it away from the viewer, or with less than 0 nearer.</summary>
    public void QuickChangeZ(float offset) => SetDepth(Object.LocalPosition.Z + offset);

    /// <summary>Stops everything that plays.</summary>
    public void StopAnim() => anim?.ClearTracks();

    /// <summary>Throws its art up by so many cells and lets it swell. False while it is in the air already.</summary>
    protected bool Jump(float height, float swell)
    {
        if (_isJumping || childNode is not { } art) return false;
        _isJumping = true;
        var up = new Vector3(0, height, 0);
        art.RunActions(
            new KKSpawn(new KKMoveBy(JumpTime, up), new KKScaleBy(JumpTime, swell)),
            new KKSpawn(new KKMoveBy(JumpTime, -up), new KKScaleBy(JumpTime, 1 / swell)),
            new VaxoCallFunc(() => _isJumping = false));
        return true;
    }

    protected override void InitView()
    {
        base.InitView();
        zOffset = 0;
        _onHpChangeLater = false;

        // What the board's mask never cuts off fades at the frame.
        if (grid != null && element is { IsGridUnMasked: true }) Object.AddComponent<EdgeFade>().Width = 0.6f;
    }

    protected override void OnAnimCompleteDelegate(SkeletonPlay play)
    {
        var isBack = (needToPlayStillAfterDrop && play.Animation.Contains("dropped", StringComparison.Ordinal))
            || (needToPlayStillAfterClick && play.Animation.EndsWith("click", StringComparison.Ordinal));
        if (isBack) ShowStillAnim();
    }

    /// <summary>The cell that it lies in; none for a piece off the board.</summary>
    protected CellModel? CellOf(ElementModel piece) => grid?.model?.GetCellAt(piece.position);
}
