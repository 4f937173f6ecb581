/*
 * Finds windows by exact name in the inherited list, which getData fetches from a template; it
 * gives null where that template is unknown or lacks this component.
 */
namespace OrvelCore;

/// <summary>The windows that can be opened.</summary>
public sealed class UI_WindowRegisterData : RegisterData<UI_WindowRegisterAtomData>
{
    public const string DataFileName = "UI_WindowRegisterData.asset";

    /// <summary>
    /// PathOf cuts the leading folder and the extension, which gives
    /// ORVELData/UI_WindowRegisterData.
    /// </summary>
    public static string TemplatePath => PathOf(DataFileName);

    public static UI_WindowRegisterData? getData() => Load<UI_WindowRegisterData>(TemplatePath);

    public UI_WindowRegisterAtomData? getWindowRegisterAtomData(string name) =>
        dataList_.Find(window => window.registName_ == name);

    public bool IsDataRegisted(string registName) => getWindowRegisterAtomData(registName) != null;

    /// <summary>Adds a window, unless there is one of this name.</summary>
    public void AddNewAtomData(string registName, string des, string template)
    {
        if (!IsDataRegisted(registName)) dataList_.Add(new(registName, des, template));
    }
}
