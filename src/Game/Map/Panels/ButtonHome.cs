/*
 * Ties the mark's animations to the user's NewTaskAvailable flag: enabling the button brings the
 * mark in while the flag is set, and a click clears the flag, sends the mark out and has the new
 * task popup told to hide.
 */
namespace orvel.game;

/// <summary>The mark on the button to the tasks: it springs up for a task that the player has not seen yet.</summary>
public sealed class ButtonHome : Component
{
    public const string CAUSION_ANIM_IN = "in", CAUSION_ANIM_STILL = "still", CUASION_ANIM_OUT = "out";

    private const float WaitBeforeIn = 0.25f;

    public required SkeletonRenderer caution { get; init; }

    public void OnClick()
    {
        if (GameManager.Instance.User is not { NewTaskAvailable: true } user) return;
        user.NewTaskAvailable = false;
        // Drops an entrance that is still waiting, which would otherwise bring the mark in after
        // the click.
        StopRoutines();
        caution.Play(CUASION_ANIM_OUT);
        ModelBinder<string>.Invoke(NewTaskPopup.HIDE_NEW_TASK_POPUP);
    }

    protected override void OnCreated() => GetComponent<Button>()!.Clicked += OnClick;

    protected override void OnEnabled()
    {
        // Shrunk first, so that nothing is seen during the wait, or at all without a new task.
        caution.Object.LocalScale = Vector3.Zero;
        if (GameManager.Instance?.User is not { NewTaskAvailable: true }) return;
        After(WaitBeforeIn, () =>
        {
            caution.Object.LocalScale = Vector3.One;
            caution.Play(CAUSION_ANIM_IN);
            caution.Queue(CAUSION_ANIM_STILL, true);
        });
    }
}
