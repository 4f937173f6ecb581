/*
 * Makes the list in GameActionsData searchable by name and by description. The first access loads
 * the list and fills two dictionaries and a list of descriptions; adding and deleting here keep
 * all of them in step. Code that changes m_Actions directly has to call InitFindDic afterwards.
 */
namespace OrvelCore;

/// <summary>Finds the named sequences that windows and buttons play. The first of equal names or descriptions wins.</summary>
public sealed class GameActionManager : SingletonHideInHierarchy<GameActionManager>
{
    private readonly Dictionary<string, GameAction> _byName = [];
    private readonly Dictionary<string, GameAction> _byDescription = [];
    private readonly List<string> _descriptions = [];
    private GameActions? _data;

    public GameActions GameActionsData
    {
        get
        {
            if (_data == null) InitWhenGameActionRefresh();
            return _data!;
        }
    }

    /// <summary>Loads everything again.</summary>
    public void InitWhenGameActionRefresh()
    {
        // Has to be set before InitFindDic, which reads GameActionsData: on the first load a null
        // here would make the getter call this method again without end. The set is a fresh one,
        // so sequences added during the run are dropped.
        _data = GameActions.getData();
        InitFindDic();
    }

    /// <summary>Makes the look-ups anew from the list of sequences.</summary>
    public void InitFindDic()
    {
        _byName.Clear();
        _byDescription.Clear();
        _descriptions.Clear();
        foreach (var action in GameActionsData.m_Actions)
        {
            // Name and description are registered apart, so an action whose name is taken can
            // still be found by its description.
            if (!_byName.TryAdd(action.m_Name, action)) Log.Error("GameAction 名称重复:" + action.m_Name);
            if (_byDescription.TryAdd(action.m_Description, action)) _descriptions.Add(action.m_Description);
            else Log.Error("GameAction 描述重复:" + action.m_Description);
        }
    }

    /// <summary>
    /// Reading GameActionsData first loads the look-ups if need be, so they are filled before the
    /// search.
    /// </summary>
    public GameAction? GetActionByName(string name) =>
        GameActionsData.m_Actions.Count > 0 ? _byName.GetValueOrDefault(name) : null;

    public GameAction? GetActionByDescription(string des) =>
        GameActionsData.m_Actions.Count > 0 ? _byDescription.GetValueOrDefault(des) : null;

    public bool IsActionNameNotRegisted(string name) => GetActionByName(name) == null;

    public bool IsActionDescriptionNotRegisted(string description) => GetActionByDescription(description) == null;

    public IReadOnlyList<string> GetAllActionsDescription()
    {
        if (GameActionsData.m_Actions.Count == 0) InitWhenGameActionRefresh();
        // This is the live list, in order of registration, so later adds and deletes show up in
        // it.
        return _descriptions;
    }

    /// <summary>Adds a sequence for this run of the program; null where its name or description is taken.</summary>
    public GameAction? AddGameAction(string name, string des, ActionSequence? clone = null)
    {
        // Both keys must be free before anything is changed; the assignments below can therefore
        // not push out another action.
        if (!IsActionNameNotRegisted(name) || !IsActionDescriptionNotRegisted(des)) return null;
        var action = new GameAction(name, des, clone);
        GameActionsData.m_Actions.Add(action);
        _byName[name] = _byDescription[des] = action;
        _descriptions.Add(des);
        return action;
    }

    public bool DeleteGameActionByName(string name) => Delete(GetActionByName(name));

    public bool DeleteGameActionByDescription(string des) => Delete(GetActionByDescription(des));

    private bool Delete(GameAction? action)
    {
        if (action == null) return false;
        GameActionsData.m_Actions.Remove(action);
        // With equal names the entry belongs to the first action, so it goes only if it points to
        // the one being deleted.
        if (_byName.GetValueOrDefault(action.m_Name) == action) _byName.Remove(action.m_Name);
        // The description is registered for another action, which keeps its entry and its place in
        // the list; the deletion itself has already succeeded.
        if (_byDescription.GetValueOrDefault(action.m_Description) != action) return true;
        _byDescription.Remove(action.m_Description);
        _descriptions.Remove(action.m_Description);
        return true;
    }
}
