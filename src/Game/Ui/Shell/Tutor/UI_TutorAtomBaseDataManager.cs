namespace OrvelCore;

/// <summary>The kinds of steps that an author's menu can offer.</summary>
public sealed class UI_TutorAtomBaseDataManager : SingletonHideInHierarchy<UI_TutorAtomBaseDataManager>
{
    private readonly Dictionary<string, Func<UI_TutorAtomBaseData>> _factories = [];

    public void RegistTutorAtomBaseData(string name, Func<UI_TutorAtomBaseData> factory) => _factories[name] = factory;

    public IReadOnlyDictionary<string, Func<UI_TutorAtomBaseData>> GetRegistCreateTutorAtomBaseDataDic() => _factories;
}
