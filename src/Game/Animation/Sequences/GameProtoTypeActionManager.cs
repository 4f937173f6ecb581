namespace OrvelCore;

/// <summary>The kinds of steps that an editor of sequences can offer, by name.</summary>
public sealed class GameProtoTypeActionManager : SingletonHideInHierarchy<GameProtoTypeActionManager>
{
    private readonly Dictionary<string, Func<ActionBase>> _registGameActionCreateDic = [];

    /// <summary>A later registration of a name replaces the earlier one.</summary>
    public void RegistGameAction(string actionName, Func<ActionBase> delegateFunc) =>
        _registGameActionCreateDic[actionName] = delegateFunc;

    public IReadOnlyDictionary<string, Func<ActionBase>> GetRegistGameActionCreateDic() => _registGameActionCreateDic;
}
