namespace orvel.game;

/// <summary>The view of what lies over a piece: a pretzel, a bubble, a chain, a container or ice.</summary>
public class Obstacle : ItemView, IObstacleView
{
    private const float JumpTime = 1 / 7f;
    private const float JumpHeight = 0.05f;
    private const float JumpScale = 1.08f;

    /// <summary>Seconds from a hit until a pretzel shows what is left.</summary>
    private const float BreakTime = 1;

    private bool _isJumping;

    public ObstacleModel? obstacle => model as ObstacleModel;

    private ObstacleType Type => obstacle?.type ?? ObstacleType.None;

    public override void UpdateHolder(Grid grid) => MoveTo(grid, GridHolderType.Obstacles);

    public override void UpdateAnimSkin(string? animName = null, bool loop = false, float startTime = 0) => SetAnimSkin(
        Type switch
        {
            ObstacleType.Pretzel or ObstacleType.Container or ObstacleType.IceBlock => $"{Type}_{model!.hp}",
            ObstacleType.Bubble => "Bubble",
            ObstacleType.Chain => "ColorChain_" + (int)obstacle!.color,
            _ => null,
        },
        animName,
        loop,
        startTime);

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

    public void ShowStillAnim()
    {
        if (Type == ObstacleType.Pretzel) ShowAnim("Pretzel1_still");
        else if (Type != ObstacleType.Chain) ShowAnim("still");
    }

    public void ShowHintAnim(Vector2 direction)
    {
        if (Type == ObstacleType.Bubble) ShowAnim("hint" + GetDirectionalName(direction, false), true);
    }

    /// <summary>A wall blocks the swap.</summary>
    public void ShowBorderBlockAnim(Vector2 direction) => ShowAnim("move3" + GetDirectionalName(direction, false));

    public void ShowFallingAnim(Vector2 direction) => ShowAnim("falling" + GetDirectionalName(direction, false));

    public void ShowDroppedAnim(Vector2 direction) => ShowAnim("dropped" + GetDirectionalName(direction, false));

    public void OnClick()
    {
        if (Type == ObstacleType.Pretzel) ShowAnim($"Pretzel{model!.hp}_click");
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

    /// <summary>A bubble bursts without a hit.</summary>
    public void ShowDisappearAnim()
    {
        if (Type == ObstacleType.Bubble) OnHPChange();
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
        if (broken.type != ObstacleType.Pretzel)
        {
            base.OnHPChange();
            return;
        }

        ShowAnim($"Pretzel{broken.hp + 1}_break");
        Object.StopAction(Element.OnHpChangeTag);
        Object.RunAction(
            new KKSequence(new KDelayTime(BreakTime), new VaxoCallFunc(base.OnHPChange)) { Tag = Element.OnHpChangeTag });
    }

    public override bool ShowCollectAnim(int index)
    {
        if (index < 0 || grid?.scene is not { } scene) return false;
        if (Type == ObstacleType.Bubble)
        {
            if (AssetUtility.CreateBubble() is not { } bubble) return false;
            bubble.Position = Object.Position;
            scene.effects.ItemFlyToTarget(bubble, index, scene.effects.uiEffectsHolder, 0.4f);
            return true;
        }

        if (AssetUtility.CreateFlyingTargetByTargetModel(scene.level.targets[index], null) is not { } copy) return false;
        copy.Position = Object.Position;
        copy.LocalScale = new(0.9f, 0.9f, 1);
        scene.effects.ItemFlyToTargetByAnimCurve(copy, index, inform: true);
        return true;
    }
}
