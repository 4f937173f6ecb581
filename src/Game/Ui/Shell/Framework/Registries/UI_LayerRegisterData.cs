namespace OrvelCore;

/// <summary>The layers, from back to front.</summary>
public sealed class UI_LayerRegisterData : RegisterData<UI_LayerRegisterAtomData>
{
    public const string DataFileName = "UI_LayerRegisterData.asset";

    public static string TemplatePath => PathOf(DataFileName);

    public static UI_LayerRegisterData? getData() => Load<UI_LayerRegisterData>(TemplatePath);

    public bool IsDataRegisted(string registName) => dataList_.Exists(layer => layer.registName_ == registName);

    /// <summary>Adds a layer in front of the others, unless there is one of this name.</summary>
    public void AddNewAtomData(string registName, string des, int order)
    {
        if (!IsDataRegisted(registName)) dataList_.Add(new(registName, des, order));
    }
}
