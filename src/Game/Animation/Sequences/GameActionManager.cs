namespace OrvelCore;

/// <summary>Finds the named sequences that windows and buttons play. The first of equal names or descriptions wins.</summary>
public sealed class GameActionManager : SingletonHideInHierarchy<GameActionManager>
{
    private readonly Dictionary<string, GameAction> byName = [];
    private readonly Dictionary<string, GameAction> byDescription = [];
    private readonly List<string> descriptions = [];
    private GameActions? data;

    public GameActions GameActionsData
    {
        get
        {
            if (data == null) InitWhenGameActionRefresh();
            return data!;
        }
    }

    /// <summary>Loads everything again.</summary>
    public void InitWhenGameActionRefresh()
    {
        data = GameActions.getData();
        byName.Clear();
        byDescription.Clear();
        descriptions.Clear();
        foreach (var action in data.m_Actions)
        {
            if (!byName.TryAdd(action.m_Name, action)) Log.Error("GameAction 名称重复:" + action.m_Name);
            if (byDescription.TryAdd(action.m_Description, action)) descriptions.Add(action.m_Description);
            else Log.Error("GameAction 描述重复:" + action.m_Description);
        }
    }

    public GameAction? GetActionByName(string name) => GameActionsData.m_Actions.Count > 0 ? byName.GetValueOrDefault(name) : null;

    public GameAction? GetActionByDescription(string des) =>
        GameActionsData.m_Actions.Count > 0 ? byDescription.GetValueOrDefault(des) : null;

    public bool IsActionNameNotRegisted(string name) => GetActionByName(name) == null;

    public bool IsActionDescriptionNotRegisted(string description) => GetActionByDescription(description) == null;

    public IReadOnlyList<string> GetAllActionsDescription()
    {
        if (GameActionsData.m_Actions.Count == 0) InitWhenGameActionRefresh();
        return descriptions;
    }

    /// <summary>Adds a sequence for this run of the program; null where its name or description is taken.</summary>
    public GameAction? AddGameAction(string name, string des, ActionSequence? clone = null)
    {
        if (!IsActionNameNotRegisted(name) || !IsActionDescriptionNotRegisted(des)) return null;
        var action = new GameAction(name, des, clone);
        GameActionsData.m_Actions.Add(action);
        byName[name] = byDescription[des] = action;
        descriptions.Add(des);
        return action;
    }

    public bool DeleteGameActionByName(string name) => Delete(GetActionByName(name));

    public bool DeleteGameActionByDescription(string des) => Delete(GetActionByDescription(des));

    private bool Delete(GameAction? action)
    {
        if (action == null) return false;
        GameActionsData.m_Actions.Remove(action);
        if (byName.GetValueOrDefault(action.m_Name) == action) byName.Remove(action.m_Name);
        if (byDescription.GetValueOrDefault(action.m_Description) != action) return true;
        byDescription.Remove(action.m_Description);
        descriptions.Remove(action.m_Description);
        return true;
    }
}
