namespace orvel.game;

/// <summary>Asks how far a task is.</summary>
public sealed class UserModelConditionTask : UserModelCondition
{
    public string task { get; init; } = "";

    public TaskStatus status { get; init; }

    public override bool IsSatisfy(UserModel? user) => user?.GetTaskInfo(task).Status == status;
}
