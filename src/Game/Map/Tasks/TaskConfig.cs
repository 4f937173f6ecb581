namespace orvel.game;

/// <summary>The tasks of the house.</summary>
public sealed class TaskConfig() : RowTables("TaskConfig")
{
    public static TaskConfig Current => World.Current.Single<TaskConfig>();
}
