namespace OrvelCore;

/// <summary>Which windows open with which scene.</summary>
public sealed class UI_SceneRegisterData : RegisterData<UI_SceneRegisterAtomData>
{
    public const string DataFileName = "UI_SceneRegisterData.asset";

    public static string TemplatePath => PathOf(DataFileName);

    public static UI_SceneRegisterData? getData() => Load<UI_SceneRegisterData>(TemplatePath);

    public bool IsSceneRegisted(string scene) => dataList_.Exists(record => record.scenePath_ == scene);

    /// <summary>Adds a scene without windows and returns its record; none where it has one already.</summary>
    public UI_SceneRegisterAtomData? AddNewSceneRegisterAtomData(string scene)
    {
        if (IsSceneRegisted(scene))
        {
            Log.Error("已注册场景");
            return null;
        }

        dataList_.Add(new(scene));
        return dataList_[^1];
    }
}
