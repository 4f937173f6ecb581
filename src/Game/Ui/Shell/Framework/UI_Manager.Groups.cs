namespace OrvelCore;

/// <content>Named groups through which one window tells others that something happened.</content>
public sealed partial class UI_Manager
{
    private readonly Dictionary<string, List<(SceneObject Owner, Action<string> Handler)>> _refreshGroups = [];

    /// <summary>Joins a group for as long as the owner exists.</summary>
    public void RegisterRefreshEvent(SceneObject owner, Action<string> handler, string eventGroupName)
    {
        if (!_refreshGroups.TryGetValue(eventGroupName, out var group)) _refreshGroups[eventGroupName] = group = [];
        group.Add((owner, handler));
    }

    public void RegisterRefreshEvent(UI_Base owner, Action<string> handler, string eventGroupName) =>
        RegisterRefreshEvent(owner.Object, handler, eventGroupName);

    /// <summary>Dissolves a group.</summary>
    public void UnRegisterRefreshEvent(string eventGroupName) => _refreshGroups.Remove(eventGroupName);

    /// <summary>Takes an owner out of all groups.</summary>
    public void UnRegisterRefreshEvent(SceneObject eventOwnerObj)
    {
        foreach (var group in _refreshGroups.Values) group.RemoveAll(member => member.Owner == eventOwnerObj);
    }

    public void UnRegisterRefreshEvent(UI_Base eventOwnerObj) => UnRegisterRefreshEvent(eventOwnerObj.Object);

    public void InvokeRefreshEvent(string invokeParameter, string targetEventGroupName)
    {
        if (!_refreshGroups.TryGetValue(targetEventGroupName, out var group)) return;
        group.RemoveAll(static member => !member.Owner.Exists());
        foreach (var (_, handler) in group.ToArray()) handler(invokeParameter);
    }
}
