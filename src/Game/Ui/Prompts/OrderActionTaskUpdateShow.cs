namespace orvel.game;

/// <summary>Gives back the stars of tasks that have become cheaper or gone.</summary>
public sealed class OrderActionTaskUpdateShow() : OnceAtRest(IOrderActionType.TaskUpdatePanel)
{
    protected override bool Show() => GameManager.Instance.User!.TaskUpdate.Show();
}
