/*
 * Finds the IDataModel types by reflection, makes one model of each and lets them read, write and
 * reset their own sections of the player's document. Init fills the list that the other methods
 * walk through in order of priority. Looking up a model and resetting call Init themselves;
 * reading, writing and changing the id work on whatever models exist by then.
 */
namespace orvel.game;

// The sections that features keep in the document without it knowing what they hold.
public sealed partial class UserModel
{
    private readonly List<IDataModel> _dataModels = [];

    /// <summary>Makes the models of this document, once.</summary>
    public void Init()
    {
        if (_dataModels.Count > 0) return;
        var types = ReflectionUtils.GetTypesByInterface(typeof(IDataModel));
        // Each type needs a public constructor without parameters, or this throws and the list
        // stays empty.
        var models = types.Select(type => (IDataModel)Activator.CreateInstance(type)!).ToList();
        foreach (var model in models) model.SetUserModel(this);
        // Lower priorities come first, and equal ones keep the order in which they were found.
        // Every model knows its user before any is asked for its priority.
        _dataModels.AddRange(models.OrderBy(model => model.GetPriority()));
    }

    /// <summary>The model of exactly this type, or none.</summary>
    public IDataModel? GetDataModel(Type type)
    {
        Init();
        // Asking for a base class or an interface finds nothing, even if a model derives from it.
        return _dataModels.Find(model => model.GetType() == type);
    }

    public T? GetDataModel<T>() where T : class, IDataModel => GetDataModel(typeof(T)) as T;

    private void SerializeDataModels(CustomJSONObject json, UserDataSerializeType type)
    {
        foreach (var model in _dataModels)
        {
            var key = model.GetMainKey();
            if (json.dict!.ContainsKey(key))
            {
                GameDebug.LogErrorFormat("qzx [UserModel] The {0} key already exist.", key);
                return;
            }

            // A model that returns null leaves no key behind.
            if (model.SerializeToJson(type) is { } section) json.Add(key, section);
        }
    }

    private void DeserializeDataModels(CustomJSONObject json, UserDataDeserializeType type)
    {
        foreach (var model in _dataModels)
        {
            // A model whose section is missing isn't called and keeps its present state.
            if (json.TryGet(model.GetMainKey(), out var section)) model.DeserializeFromJson(section, type);
        }
    }

    private void ResetDataModels()
    {
        Init();
        foreach (var model in _dataModels) model.Reset();
    }

    /// <summary>
    /// ChangeUID calls this before it raises its event, so listeners meet models that have already
    /// changed.
    /// </summary>
    private void ChangeDataModelsUID() => _dataModels.ForEach(model => model.ChangeUID());
}
