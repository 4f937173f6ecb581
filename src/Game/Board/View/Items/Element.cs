namespace orvel.game;

/// <summary>
/// The view of a piece. This part makes it, chooses its rest and lets it react to taps and neighbours; others know its skins,
/// its hits, its moves and its way to the targets.
/// </summary>
public partial class Element : ItemView, IElementView
{
    /// <summary>Marks the delayed update after a hit, so that the next hit can stop it.</summary>
    public const int OnHpChangeTag = 1024;

    /// <summary>Marks a bucket's way back to rest.</summary>
    public const int ActionStillLater = 1023;

    private const string Alive = "alive";
    private const float JumpTime = 1 / 7f;

    private bool _needToPlayStillAfterDrop;
    private bool _isJumping;

    public ElementModel? element => model as ElementModel;

    /// <summary>Adds the view for a kind of piece to an object.</summary>
    public static Element Add(SceneObject view, ElementType type) => type switch
    {
        ElementType.Clock => view.AddComponent<ElementClock>(),
        ElementType.CuckooClock => view.AddComponent<ElementCuckooClock>(),
        ElementType.Fairy => view.AddComponent<ElementFairy>(),
        ElementType.TrainCarriage => view.AddComponent<ElementTrainCarriage>(),
        ElementType.TrainStation => view.AddComponent<ElementTrainStation>(),
        ElementType.Lawnmower => view.AddComponent<ElementLawnmower>(),
        ElementType.Table => view.AddComponent<ElementTable>(),
        ElementType.Telephone => view.AddComponent<ElementTelephone>(),
        ElementType.Door => view.AddComponent<ElementDoor>(),
        ElementType.Key => view.AddComponent<ElementKey>(),
        ElementType.TrainTicket => view.AddComponent<ElementTrainTicket>(),
        ElementType.Lamp => view.AddComponent<ElementLamp>(),
        ElementType.Statue => view.AddComponent<ElementStatue>(),
        ElementType.Button => view.AddComponent<ElementButton>(),
        ElementType.Umbrella => view.AddComponent<ElementUmbrella>(),
        ElementType.MarkedJelly => view.AddComponent<ElementMarkedJelly>(),
        _ => view.AddComponent<Element>(),
    };

    /// <summary>A piece that does nothing just now, and may idle.</summary>
    public bool IsResting =>
        element is { isDead: false, isMoving: false, isElimLocked: false } && Object.IsActive && !_onHpChangeLater
        && !KeepsPose
        && anim?.Current() is null or { Loops: false, HasCompleted: true } or { Loops: false, Animation: "still" };

    /// <summary>Its pose tells something, such as what is left of it: idling would spoil that.</summary>
    protected virtual bool KeepsPose => Type == ElementType.Bomb;

    protected bool needToPlayStillAfterClick { get; set; }

    protected ElementType Type => element?.type ?? ElementType.None;

    public override void UpdateHolder(Grid grid) =>
        MoveTo(grid, Type == ElementType.Lock ? GridHolderType.Locks : GridHolderType.Elements);

    /// <summary>Back from a flight, upright and as large as its cell.</summary>
    void IElementView.UpdateHolder()
    {
        if (grid == null) return;
        Object.StopAllActions();
        GetComponent<RotionController>()?.Enabled = false;
        (Object.LocalAngle, Object.LocalScale) = (0, Vector3.One);
        UpdateHolder(grid);
    }

    public override void UpdateView()
    {
        base.UpdateView();
        ShowStillAnim();
    }

    /// <summary>The resting animation for the state of the model.</summary>
    public virtual void ShowStillAnim()
    {
        if (element is not { } piece) return;
        var countdown = piece.triggerCD;
        switch (piece.type)
        {
            case ElementType.Bomb or ElementType.Climber or ElementType.Alternater:
                ShowAnim(AnimPrefix + "still", true);
                break;
            case ElementType.JamJar or ElementType.BubbleNozzle:
                ShowAnim(countdown > 1 ? "still_0" : countdown == 1 ? "still_2" : "still_3", true);
                break;
            case ElementType.PopcornBucket:
                ShowAnim(countdown > 0 ? "still" : "still_3", countdown <= 0);
                break;
            case ElementType.ColorCopier:
                // All mirrors move in step.
                ShowAnim("Mirror_still", true, (float)(World.Clock.Now % Math.Max(anim?.Duration("Mirror_still") ?? 0, 0.01f)));
                break;
            case ElementType.MiceBox:
                if (grid?.model?.GetCellAt(piece.position) is not { MouseState: MouseState.MouseMoving }) ShowAnim("still");
                break;
            case ElementType.FlyMob when piece.hp == 1:
                ShowAnim("stun_A", true);
                break;
            case ElementType.FlyMob:
                ShowAnim(LookChance.Int(0, 100) < 15 ? "idle" : "still");
                break;
            default:
                ShowAnim("still", piece.type is ElementType.MusicNote or ElementType.CottonCandyCreator or ElementType.EndlessWell
                    or ElementType.FireWork or ElementType.Fairy or ElementType.Lollipop or ElementType.FairyDestination);
                break;
        }
    }

    /// <summary>A tap on the piece.</summary>
    public virtual void ShowClickAnim()
    {
        var cell = grid?.model?.GetCellAt(row, col);
        switch (Type)
        {
            case ElementType.CupCake or ElementType.PopcornBucket or ElementType.EndlessWell or ElementType.Alternater:
            case ElementType.Climber when CurrentAnim != "Balloon_fly_up":
                ShowAnim(AnimPrefix + "click");
                break;
            case ElementType.Lock or ElementType.Clock or ElementType.CuckooClock:
                ShowAnim("click");
                break;
            case ElementType.AntiqueBox when model!.hp == 1 && cell?.collectionModel is { type: CollectionType.Antique }:
                ShowAnim("antiquebox_click");
                break;
            case ElementType.MiceBox when cell is { HasMice: true }:
                ShowAnim("MiceBox_click");
                break;
        }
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
        zOffset = Type == ElementType.CottonCandyCreator ? -0.01f : 0;
        _onHpChangeLater = false;

        // What the board's mask never cuts off fades at the frame.
        if (grid != null && element is { IsGridUnMasked: true }) Object.AddComponent<EdgeFade>().Width = 0.6f;

        // The board draws cotton candy as one cloud.
        if (Type == ElementType.CottonCandy && grid != null) Object.SetActive(false);
        (AnimPrefix, needToPlayStillAfterClick, _needToPlayStillAfterDrop) = Type switch
        {
            ElementType.Bomb => ("Bomb_", false, true),
            ElementType.CupCake => ("Cake_", false, false),
            ElementType.ColorCopier => ("Mirror_", false, true),
            ElementType.Climber => ("Balloon_", true, true),
            ElementType.Alternater => ("safe_", true, true),
            ElementType.MusicNote or ElementType.FireWork => ("", false, true),
            ElementType.EndlessWell or ElementType.CuckooClock => ("", true, false),
            _ => ("", false, false),
        };
    }

    protected override void PostInitView()
    {
        // Special pieces never rest, and no two of them move in step.
        if (Type != ElementType.Bomb || anim is not { } skeleton || !skeleton.Has(Alive)) return;
        var life = skeleton.Play(Alive, true, track: 1);
        life.Time = LookChance.Float(0, life.Length);
    }

    protected override void OnAnimCompleteDelegate(SkeletonPlay play)
    {
        if ((_needToPlayStillAfterDrop && play.Animation.Contains("dropped", StringComparison.Ordinal))
            || (needToPlayStillAfterClick && play.Animation.EndsWith("click", StringComparison.Ordinal))) ShowStillAnim();
    }

    /// <summary>What is only seen draws from numbers of its own, so that it changes nothing on the board.</summary>
    protected Chance LookChance => World.Single<ParticleChance>().Numbers;
}
