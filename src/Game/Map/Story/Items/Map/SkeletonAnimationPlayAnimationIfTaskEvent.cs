/*
 * Chooses the animation from the player's task states at the moment the base class asks for it on
 * Trigger.
 */
namespace orvel.game;

/// <summary>Plays the animation that fits how far two tasks are. The second task wins.</summary>
public sealed class SkeletonAnimationPlayAnimationIfTaskEvent : SkeletonItem
{
    public string animNameDefault { get; set; } = "";

    public string taskId1 { get; set; } = "";

    public string animNameIfFinished1 { get; set; } = "";

    public string taskId2 { get; set; } = "";

    public string animNameIfFinished2 { get; set; } = "";

    protected override string Animation
    {
        get
        {
            // Asked first, so with both tasks finished animNameIfFinished2 is taken, even if it is
            // empty and thus plays nothing.
            if (IsFinished(taskId2)) return animNameIfFinished2;
            return IsFinished(taskId1) ? animNameIfFinished1 : animNameDefault;
        }
    }

    /// <summary>
    /// Without a user no task counts as finished.
    /// </summary>
    private static bool IsFinished(string task) => GameManager.Instance.User?.GetTaskInfo(task).Status == TaskStatus.Finish;
}
