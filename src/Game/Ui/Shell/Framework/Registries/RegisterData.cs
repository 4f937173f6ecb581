namespace OrvelCore;

/// <summary>An authored list that the window manager reads once. It is kept as a template and never put into a scene.</summary>
/// <typeparam name="TAtom">One record of the list.</typeparam>
public abstract class RegisterData<TAtom> : Component
{
    public const string DataFilePath = "Resources/ORVELData";

    public List<TAtom> dataList_ { get; } = [];

    /// <summary>The template path of a registry's file.</summary>
    protected static string PathOf(string fileName) =>
        $"{DataFilePath["Resources/".Length..]}/{Path.GetFileNameWithoutExtension(fileName)}";

    protected static T? Load<T>(string path) where T : class =>
        World.Current.Templates.Knows(path) ? World.Current.Templates.Get(path)?.GetComponent<T>() : null;
}
