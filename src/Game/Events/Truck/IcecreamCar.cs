/*
 * Runs the queue at the truck on the map. RefreshCustomer clears it and calls ComeACustomer for
 * each newcomer, who reports through ComeToWaitPoint and LeaveWaitPoint, so that _waitCustomers
 * knows who has which place. Once the head place is taken, CheckWaitCustom plays the making
 * animation; its events let the customer order and receive, and its end looks for the next one.
 * Customers move up by themselves as places come free. OnUpdate pauses truck and customers
 * together while a box, a loading screen or another scene is in front.
 */
namespace orvel.game;

/// <summary>The truck on the map. It serves the head of its queue, and calls out its wares while nobody is there.</summary>
public sealed class IcecreamCar : Vehicle
{
    /// <summary>The places of a map at which it parks, and at which its picture stands if that is somewhere else.</summary>
    public const string foodTruckPos = "TruckPlace", foodTruckSpinPos = "TruckSpinPlace";

    public const string SpineName_MakeIceCream = "enter";
    public const string SpineName_StillSpineName = "stillC";

    /// <summary>
    /// A place without an entry and one with null are both free. A place is taken as soon as a
    /// customer sets out for it, not when he arrives.
    /// </summary>
    private Dictionary<SceneObject, IcecreamCarCustomer?> _waitCustomers = [];

    public static IcecreamCar? instance => World.Current.TryGetSingle<IcecreamCar>(out var truck) ? truck : null;

    /// <summary>The places of the queue, its head first.</summary>
    public required SceneObject[] WaitPoints { get; init; }

    public required IcecreamCarCustomer[] CustomerPool { get; init; }

    /// <summary>Where customers leave who come towards us, and who walk away.</summary>
    public required SceneObject EndPoint1 { get; init; }
    public required SceneObject EndPoint2 { get; init; }

    public required SceneObject speakPoint { get; init; }

    /// <summary>The keys of what the seller calls.</summary>
    public required string[] sBubbleContex { get; init; }

    public bool IceCreamDoing { get; private set; }

    public bool Playing { get; private set; } = true;

    protected override string Parking => foodTruckPos;

    protected override float Facing => 180;

    public static bool IsCanClick() => MapManager.Current?.IsPause() != true;

    /// <summary>Makes a new queue. Customers come only to the house.</summary>
    public void RefreshCustomer(int count)
    {
        // Off the house map a request for customers leaves the queue as it is, while 0 empties it
        // on any map.
        if (count > 0 && GameManager.Instance.User?.CurrentMap != MapType.House) return;
        // Must be cleared before anyone comes, or CheckWaitCustom would return at once and the
        // first customer would not be served.
        IceCreamDoing = false;
        PlayStillAnim();
        for (var i = CustomerPool.Length - 1; i >= 0; i--) CustomerPool[i].Reset();
        for (var i = 0; i < count; i++) ComeACustomer();
    }

    public override void PlayStillAnim() => spine.Play(SpineName_StillSpineName, true);

    public void ComeACustomer()
    {
        // Find takes the free place nearest the head. With no free place or no idle customer the
        // call does nothing, so a count above either number is cut short.
        if (Array.Find(WaitPoints, point => CheckWaitPointCustomer(point) == null) is not { } free
            || GetFreezeCuststoms() is not [_, ..] idle)
        {
            return;
        }

        var customer = idle[World.Chance.Int(0, idle.Count)];
        customer.Object.SetActive(true);
        customer.Init(free);
        if (!Playing) customer.Pause();
    }

    public List<IcecreamCarCustomer> GetFreezeCuststoms() =>
        [.. CustomerPool.Where(customer => customer.state == IcecreamCarCustomer.ECustomerState.Freeze)];

    public IcecreamCarCustomer? CheckWaitPointCustomer(SceneObject waitPoint) => _waitCustomers.GetValueOrDefault(waitPoint);

    public IcecreamCarCustomer? GetWaitCuststom() => WaitPoints is [var head, ..] ? CheckWaitPointCustomer(head) : null;

    /// <summary>
    /// The place at index 2 leads to index 1. The head gives -1, for which ElementAtOrDefault
    /// returns null, and an unknown place gives null as well.
    /// </summary>
    public SceneObject? GetNextWaitPoint(SceneObject waitPoint) =>
        WaitPoints.ElementAtOrDefault(Array.IndexOf(WaitPoints, waitPoint) - 1);

    public void ComeToWaitPoint(IcecreamCarCustomer customer, SceneObject waitPoint)
    {
        _waitCustomers[waitPoint] = customer;
        CheckWaitCustom();
    }

    public void LeaveWaitPoint(SceneObject? waitPoint)
    {
        // A customer walking home has given up his place already, so his later Reset passes null.
        if (waitPoint != null) _waitCustomers[waitPoint] = null;
    }

    public void CheckWaitCustom()
    {
        if (IceCreamDoing) return;
        IceCreamDoing = GetWaitCuststom() != null;
        // The making plays once, so that its completion can end it; the still animation loops.
        spine.Play(IceCreamDoing ? SpineName_MakeIceCream : SpineName_StillSpineName, !IceCreamDoing);
    }

    public void Pause()
    {
        Playing = false;
        spine.Speed = 0;
        foreach (var customer in CustomerPool) customer.Pause();
        speakPoint.StopBubbles();
    }

    public void Resume()
    {
        Playing = true;
        spine.Speed = 1;
        foreach (var customer in CustomerPool) customer.Resume();
    }

    protected override void OnCreated()
    {
        World.SetSingle(this);
        Subscriptions.Of(this).On(BrumeEnvController.BeforeEnterMapAnimEvent, OnEnterMap)
            .On<Cutscene, CutsceneStartType>(CutsceneManager.CutsceneStartEvent, OnCutsceneStarted)
            .Until(World.RemoveSingle<IcecreamCar>);
        spine.Happened += HandleEvent;
        spine.Completed += OnAnimationCompleted;
        OnEnterMap();
    }

    /// <summary>
    /// A copied truck starts with an empty table of its own, with no place taken.
    /// </summary>
    protected override void OnCopied() => _waitCustomers = [];

    protected override void OnFirstFrame()
    {
        CheckWaitCustom();
        // The delay is drawn once, when the action is made, so a truck keeps the same pause
        // between its tries.
        Object.RepeatForever(new KDelayTime(World.Chance.Int(10, 20)), new VaxoCallFunc(TryBubble));
    }

    protected override void OnUpdate(float delta)
    {
        var shouldPlay = !LoadingTips.IsLoading && !UIBoxOverlay.HasBox() && GameManager.Instance.isMapScene;
        if (shouldPlay == Playing) return;
        if (shouldPlay) Resume();
        else Pause();
    }

    private void OnEnterMap()
    {
        if (MapManager.Current is { } map)
        {
            if (map.FindPlace(foodTruckPos) is { } parking) Object.Position = parking.Position;
            // Without a place of its own the picture stands at the truck, which must therefore be
            // moved first.
            spine.Object.Position = (map.FindPlace(foodTruckSpinPos) ?? Object).Position;
            GetComponent<SortingGroup>()!.Order = HomePlan.Current.OrderAt(map.MapKey, HomePlan.FromWorld(Object.Position));
        }

        RefreshCustomer(0);
    }

    /// <summary>What was called out before a scene is no longer to the point.</summary>
    private void OnCutsceneStarted(Cutscene cutscene, CutsceneStartType startType)
    {
        if (!startType.IsBlocking()) return;
        speakPoint.StopBubbles();
        foreach (var customer in CustomerPool) customer.speakPoint.StopBubbles();
    }

    private void HandleEvent(SkeletonPlay trackEntry, string e)
    {
        if (GetWaitCuststom() is not { } customer) return;
        if (e == "order")
        {
            speakPoint.StopBubbles();
            Say(customer.speakPoint, customer.order);
        }

        if (e != "deliver") return;
        // He keeps the head place until his own taking animation has ended and he walks home.
        customer.DeliverIceCream();
        if (customer.answer.Length > 0) Say(speakPoint, customer.answer);
    }

    private void OnAnimationCompleted(SkeletonPlay play)
    {
        // Other animations may complete too, but only the making frees the seller for the next
        // customer.
        if (play.Animation != SpineName_MakeIceCream) return;
        IceCreamDoing = false;
        CheckWaitCustom();
    }

    private void TryBubble()
    {
        if (spine.CurrentAnimation != SpineName_StillSpineName) return;
        Say(speakPoint, sBubbleContex[World.Chance.Int(0, sBubbleContex.Length)]);
    }

    private void Say(SceneObject mouth, string key)
    {
        if (!GameManager.Instance.IsActiveMapScene() || !Playing || !Object.IsActive || CutsceneManager.IsBlocking) return;
        mouth.Bubble<SpeechBubble>()?.Speak(0, key, true, false);
    }
}
