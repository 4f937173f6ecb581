/*
 * Takes a piece of carpet through its states. BeginScroll starts it with no corner joined,
 * ScrollPart2 joins one half and ScrollDown joins all four corners; the shared smooth grid is told
 * after each change. Once the model is dead, the view leaves the map and that grid, and
 * ShowCollectAnim either flies it to a counter or plays its end on the spot. Both ways finish in
 * Destoryed, which releases the art and the object.
 */
namespace orvel.game;

/// <summary>
/// The view of a piece of red carpet. Laid carpet is drawn by the joined pieces of the board's <see cref="RedCarpetSmoothGrid"/>;
/// its own art shows only while it goes.
/// </summary>
public sealed class RedCarpetAddition : Addition, ICarpetView
{
    private const float EliminateTime = 0.6f;

    private float _stateTime;

    public enum State
    {
        None,
        Still,
        ScrollingPart1,
        ScrollingPart2,
        Eliminate,
        Destoryed,
    }

    public State state { get; private set; }

    private RedCarpetSmoothGrid? Joins => grid?.redCarpetSmoothGrid;

    public void SetState(State next)
    {
        // Asking for the current state again changes nothing, so the timer runs on and eliminate
        // does not restart.
        if (state == next) return;
        state = next;
        _stateTime = 0;
        switch (next)
        {
            case State.Still or State.ScrollingPart1:
                // Still joins all four corners and ScrollingPart1 none. They are set before the
                // grid is told, so that it draws the new shape.
                leftUpActive = leftDownActive = rightUpActive = rightDownActive = next == State.Still;
                Joins?.UpdateView(model!.position);
                break;
            case State.Eliminate:
                ShowAnim("eliminate");
                // The particles are an object of their own and last 2, well past the 0.6 after
                // which this view goes.
                grid?.scene?.effects.ShowEffectAndDestroy(
                    "Effects/Particle/carpet/carpet_eliminate", new(col, row, 0), duration: 2);
                break;
            case State.Destoryed:
                ReleaseArt();
                Object.Destroy();
                break;
        }
    }

    /// <summary>A roll lays it out over the cell.</summary>
    public void BeginScroll()
    {
        if (state is not (State.Still or State.ScrollingPart1 or State.ScrollingPart2)) SetState(State.ScrollingPart1);
    }

    /// <summary>The roll has passed the middle: the side that it came from is joined.</summary>
    public void ScrollPart2(bool leftToRight)
    {
        if (state != State.ScrollingPart1) return;
        if (leftToRight) rightUpActive = rightDownActive = true;
        else leftUpActive = leftDownActive = true;
        Joins?.UpdateView(model!.position);
        SetState(State.ScrollingPart2);
    }

    public void ScrollDown()
    {
        // The roll may finish after the piece has died or the view is gone; neither may be laid
        // again.
        if (this.Exists() && model is { isDead: false }) SetState(State.Still);
    }

    public override void UpdateAnimSkin(string? animName = null, bool loop = false, float startTime = 0)
    {
    }

    public override void OnHPChange()
    {
        // A hit that leaves points changes nothing here; only death takes the view out.
        if (model is not { isDead: true }) return;
        OnRecycled();
        grid?.RemoveFromMap(this);
        Joins?.RemoveView(model.position);
    }

    public override bool ShowCollectAnim(int index)
    {
        childNode?.SetActive(true);
        if (index < 0 || grid?.scene is not { } scene)
        {
            // With no counter the carpet ends in place, and OnUpdate destroys it when the time is
            // up.
            SetState(State.Eliminate);
            return false;
        }

        ShowAnim("flying");
        // The view itself flies, not a copy, so it is destroyed only when the flight calls back.
        // Its state is not Eliminate meanwhile, so the timer cannot cut the flight short.
        scene.effects.ItemFlyToTargetByAnimCurve(Object, index, callBack: () => SetState(State.Destoryed), inform: true);
        return true;
    }

    protected override void InitView()
    {
        base.InitView();
        SetState(State.None);
        Joins?.AddView(model!.position, this);
    }

    protected override void OnUpdate(float delta)
    {
        _stateTime += delta;
        if (state == State.Eliminate && _stateTime > EliminateTime) SetState(State.Destoryed);
    }
}
