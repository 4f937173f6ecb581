/*
 * Makes one instance of each type that ReflectionUtils finds for IDataModel, sorts them by
 * priority and hands each one the user. Later calls run over that same list in that order, and
 * only the main key tells the sections apart in the JSON.
 */
namespace orvel.game;

/// <summary>The sections of features in one document, in the order in which they are written.</summary>
public sealed class DataModelSet
{
    private readonly List<IDataModel> _models;

    public DataModelSet(UserModel user)
    {
        var types = ReflectionUtils.GetTypesByInterface(typeof(IDataModel));
        _models = [.. types.Select(type => (IDataModel)Activator.CreateInstance(type)!).OrderBy(model => model.GetPriority())];
        foreach (var model in _models) model.SetUserModel(user);
    }

    public T? Get<T>() where T : class, IDataModel => _models.OfType<T>().FirstOrDefault();

    public void Reset() => _models.ForEach(model => model.Reset());

    public void ChangeUID() => _models.ForEach(model => model.ChangeUID());

    public void Serialize(CustomJSONObject json, UserDataSerializeType type)
    {
        foreach (var model in _models)
        {
            var key = model.GetMainKey();
            // The first section written under a key wins: a later model with the same key is
            // logged and not even asked to serialize.
            if (json.dict!.ContainsKey(key)) GameDebug.LogErrorFormat("[UserModel] The {0} key already exist.", key);
            else if (model.SerializeToJson(type) is { } section) json.Add(key, section);
        }
    }

    public void Deserialize(CustomJSONObject json, UserDataDeserializeType type)
    {
        foreach (var model in _models)
        {
            // A model whose key is missing is not called, so it keeps its present state.
            if (json.TryGet(model.GetMainKey(), out var section)) model.DeserializeFromJson(section, type);
        }
    }
}
