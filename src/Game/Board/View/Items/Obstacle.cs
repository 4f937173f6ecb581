namespace orvel.game;

/// <summary>The view of what lies over a piece. Each kind has a class in Board/View/Pieces that says how it differs.</summary>
public class Obstacle : ItemView, IObstacleView
{
    private const float JumpTime = 1 / 7f;
    private const float JumpHeight = 0.05f;
    private const float JumpScale = 1.08f;

    private bool _isJumping;

    public ObstacleModel? obstacle => model as ObstacleModel;

    /// <summary>Adds the view for a kind of cover to an object.</summary>
    public static Obstacle Create(SceneObject view, ObstacleType type) => type switch
    {
        ObstacleType.Pretzel => view.AddComponent<ObstaclePretzel>(),
        ObstacleType.Bubble => view.AddComponent<ObstacleBubble>(),
        ObstacleType.Chain => view.AddComponent<ObstacleChain>(),
        ObstacleType.Container => view.AddComponent<ObstacleContainer>(),
        ObstacleType.IceBlock => view.AddComponent<ObstacleIceBlock>(),
        _ => view.AddComponent<Obstacle>(),
    };

    /// <summary>What flies off it at a hit that leaves so many hit points.</summary>
    public virtual Burst? BurstOf(int hp) => null;

    /// <summary>What such a hit sounds like.</summary>
    public virtual void PlayHitSound(SoundManager sounds, int hp)
    {
    }

    public override void UpdateHolder(Grid grid) => MoveTo(grid, GridHolderType.Obstacles);

    public override void UpdateAnimSkin(string? animName = null, bool loop = false, float startTime = 0)
    {
        if (obstacle is { } cover) SetAnimSkin(SkinOf(cover), animName, loop, startTime);
    }

    public override void UpdateView()
    {
        base.UpdateView();
        ShowStillAnim();
    }

    /// <summary>On the piece that the player drags, or on the other one.</summary>
    public void ShowMoveAnim(bool active, Vector2 direction, float startTime = 0) =>
        ShowAnim((active ? "move0" : "move1") + GetDirectionalName(direction, !active), startTime: startTime);

    public void ShowBubbleMove(Vector2 direction, float startTime) =>
        ShowAnim("move2" + GetDirectionalName(direction, true), startTime: startTime);

    public virtual void ShowStillAnim() => ShowAnim("still");

    public virtual void ShowHintAnim(Vector2 direction)
    {
    }

    /// <summary>A wall blocks the swap.</summary>
    public void ShowBorderBlockAnim(Vector2 direction) => ShowAnim("move3" + GetDirectionalName(direction, false));

    public void ShowFallingAnim(Vector2 direction) => ShowAnim("falling" + GetDirectionalName(direction, false));

    public void ShowDroppedAnim(Vector2 direction) => ShowAnim("dropped" + GetDirectionalName(direction, false));

    public virtual void OnClick()
    {
    }

    public void ShowBlownFrom(Vector2 start, float seconds)
    {
        grid?.SetBetweenItemTopAndEffect(Object);
        var end = Object.LocalPosition;
        Place(start.X, start.Y);
        Object.LocalScale = new(0.1f, 0.1f, 1);
        Object.RunAction(new KKSpawn(
            new KKEaseExponentialOut(new KKMoveBy(seconds, end - Object.LocalPosition)),
            new KKScaleTo(Math.Min(0.3f, seconds), 1)));
        grid?.scene?.effects.ShowEffectAndDestroy(
            "Effects/Particle/Bubble/bubble_flying_far", Vector3.Zero, duration: seconds, parent: Object);
    }

    /// <summary>It goes without a hit.</summary>
    public virtual void ShowDisappearAnim()
    {
    }

    public virtual void ShowJump()
    {
        if (_isJumping || childNode is not { } art) return;
        _isJumping = true;
        OnClick();
        art.RunActions(
            new KKSpawn(new KKMoveBy(JumpTime, new(0, JumpHeight, 0)), new KKScaleBy(JumpTime, JumpScale)),
            new KKSpawn(new KKMoveBy(JumpTime, new(0, -JumpHeight, 0)), new KKScaleBy(JumpTime, 1 / JumpScale)),
            new VaxoCallFunc(() => _isJumping = false));
    }

    public override void OnHPChange()
    {
        if (obstacle is not { } broken) return;
        grid?.scene?.effects.PlayBreakObstacleEffect(this, broken.hp);
        var delay = ReactToHit(broken);
        if (delay <= 0)
        {
            base.OnHPChange();
            return;
        }

        Object.StopAction(Element.OnHpChangeTag);
        Object.RunAction(
            new KKSequence(new KDelayTime(delay), new VaxoCallFunc(base.OnHPChange)) { Tag = Element.OnHpChangeTag });
    }

    public override bool ShowCollectAnim(int index)
    {
        if (index < 0 || grid?.scene is not { } scene) return false;
        if (AssetUtility.CreateFlyingTargetByTargetModel(scene.level.targets[index], null) is not { } copy) return false;
        copy.Position = Object.Position;
        copy.LocalScale = new(0.9f, 0.9f, 1);
        scene.effects.ItemFlyToTargetByAnimCurve(copy, index, inform: true);
        return true;
    }

    /// <summary>The skin for the state of a cover; none where it keeps the one it has.</summary>
    protected virtual string? SkinOf(ObstacleModel cover) => null;

    /// <summary>Starts the reaction to a hit and gives the seconds until what is left is seen.</summary>
    protected virtual float ReactToHit(ObstacleModel cover) => 0;
}
