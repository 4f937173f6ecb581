namespace orvel.game;

/// <summary>Somebody in the truck's queue: he moves up, takes his ice cream and walks off with it.</summary>
public sealed class IcecreamCarCustomer : Component
{
    public const string idleAnim = "dengdai", deliverAnim = "na", walkAnim = "zou_1", walkWithIceAnim = "zou_2";

    /// <summary>He walks a world unit a second; the animation is drawn for 1.2 metres.</summary>
    private const float Pace = 1 / (1.2f * Ground.Metre);

    private const float FadeSeconds = 0.5f;

    public enum ECustomerState
    {
        Freeze,
        Wait,
        ChangeWaitPoint,
        Gohome,
    }

    /// <summary>Seen from the front, and from behind. Unmirrored, both look left.</summary>
    public required SkeletonRenderer dataAsset { get; init; }
    public required SkeletonRenderer dataBeiAsset { get; init; }

    public required SceneObject speakPoint { get; init; }

    /// <summary>The key of what he asks for.</summary>
    public required string order { get; init; }

    /// <summary>The key of what the seller says to that, if he can't leave it at an ice cream.</summary>
    public string answer { get; init; } = "";

    public ECustomerState state { get; private set; }
    public SceneObject? WaitPoint { get; private set; }
    public SceneObject? NextWaitPoint { get; private set; }

    private IcecreamCar Car => Object.GetComponentInParent<IcecreamCar>()!;

    public void Init(SceneObject waitPoint)
    {
        if (Car.CheckWaitPointCustomer(waitPoint) != null)
        {
            GameDebug.LogError("此处已有顾客在等候" + waitPoint.Name);
            return;
        }

        WaitPoint = waitPoint;
        Object.Position = waitPoint.Position;
        Object.SetAlpha(1);
        Car.ComeToWaitPoint(this, waitPoint);
        SetState(ECustomerState.Wait);
    }

    public void SetState(ECustomerState newState)
    {
        if (newState == state) return;

        // First, since whoever arrives at a place may go on to the next one at once.
        state = newState;
        switch (newState)
        {
            case ECustomerState.Freeze:
                Leave();
                Object.StopAllActions();
                Object.SetActive(false);
                break;
            case ECustomerState.Wait:
                NextWaitPoint = Car.GetNextWaitPoint(WaitPoint!);
                PlayAnimation(idleAnim, NextWaitPoint == null, true);
                CheckNextWaitPoint();
                break;
            case ECustomerState.ChangeWaitPoint:
                Leave();
                Car.ComeToWaitPoint(this, WaitPoint = NextWaitPoint!);
                Object.RunActions(
                    Walk(Object.Position, WaitPoint.Position), new VaxoCallFunc(() => SetState(ECustomerState.Wait)));
                PlayAnimation(walkAnim, false, true);
                break;
            case ECustomerState.Gohome:
                GoHome();
                break;
        }
    }

    public void CheckNextWaitPoint()
    {
        if (NextWaitPoint == null) return;
        if (Car.CheckWaitPointCustomer(NextWaitPoint) == null) SetState(ECustomerState.ChangeWaitPoint);
        else Object.RunActions(new KDelayTime(World.Chance.Float(0.3f, 1.5f)), new VaxoCallFunc(CheckNextWaitPoint));
    }

    /// <param name="clipName">It starts anew, also where it plays already.</param>
    /// <param name="bei">True shows him from behind.</param>
    /// <param name="dir">Whether he looks right while he walks towards us with his ice cream.</param>
    public void PlayAnimation(string clipName, bool bei, bool dir)
    {
        var spine = bei ? dataBeiAsset : dataAsset;
        dataAsset.Object.SetActive(!bei);
        dataBeiAsset.Object.SetActive(bei);
        var stands = clipName is idleAnim or deliverAnim;
        var isMirrored = stands || (dir && !bei);
        if (stands || bei || clipName == walkWithIceAnim) spine.Object.LocalScale = new(isMirrored ? -1 : 1, 1, 1);
        spine.ClearTracks();
        spine.Play(clipName, clipName != deliverAnim).Speed = stands ? 1 : Pace;
        if (clipName == walkWithIceAnim) spine.Play("hold", true, 1);
    }

    public void DeliverIceCream() => PlayAnimation(deliverAnim, true, true);

    public void Reset() => SetState(ECustomerState.Freeze);

    public void Pause()
    {
        speakPoint.StopBubbles();
        CustomActionManager.Instance.OrNull()?.PauseTarget(Object);
        dataAsset.Speed = dataBeiAsset.Speed = 0;
    }

    public void Resume()
    {
        CustomActionManager.Instance.OrNull()?.ResumeTarget(Object);
        dataAsset.Speed = dataBeiAsset.Speed = 1;
    }

    protected override void OnCreated() => dataBeiAsset.Completed += play =>
    {
        if (play.Animation == deliverAnim) SetState(ECustomerState.Gohome);
    };

    private static KKMoveTo Walk(Vector3 from, Vector3 to) => new(Vector3.Distance(from, to), to, true);

    private void Leave()
    {
        speakPoint.StopBubbles();
        Car.LeaveWaitPoint(WaitPoint);
        WaitPoint = null;
    }

    /// <summary>A step away from the counter, then along the truck to one of its ends.</summary>
    private void GoHome()
    {
        var walksAway = World.Chance.Int(0, 100) < 50;
        var aside = WaitPoint!.Position + Ground.ToWorld(-Vector3.UnitX);
        var exit = Ground.ToWorld(
            Ground.FromWorld((walksAway ? Car.EndPoint2 : Car.EndPoint1).Position) with { X = Ground.FromWorld(aside).X });
        var last = Walk(aside, exit);
        PlayAnimation(walkWithIceAnim, false, false);
        Object.RunActions(
            Walk(WaitPoint.Position, aside),
            new VaxoCallFunc(() => PlayAnimation(walkWithIceAnim, walksAway, true)),
            new KKSpawn(last, new KKSequence(new KDelayTime(last.Duration - FadeSeconds), new KKSpineFadeOut(FadeSeconds))),
            new VaxoCallFunc(Reset));
        Leave();
    }
}
