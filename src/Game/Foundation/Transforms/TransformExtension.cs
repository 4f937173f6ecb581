namespace Velkit.Utils;

/// <summary>
/// Walks through an object's tree branch by branch. <see cref="SceneObject.FindBelow"/> prefers what is nearer instead.
/// </summary>
public static class TransformExtension
{
    public static SceneObject? GetChildByName(this SceneObject? trans, string name, bool recursion) =>
        Below(trans, recursion).FirstOrDefault(child => child.Name == name);

    public static SceneObject[] GetChildrenByName(this SceneObject? trans, string name, bool recursion) =>
        [.. Below(trans, recursion).Where(child => child.Name == name)];

    /// <summary>Destroys the children that the check accepts, or all. They stay in place until then.</summary>
    public static void DestoryAllChildren(
        this SceneObject trans, float delayDestoryTime = 0, Func<SceneObject, bool>? checkAction = null)
    {
        foreach (var child in trans.Children.Reverse().Where(checkAction ?? (_ => true))) child.Destroy(delayDestoryTime);
    }

    private static IEnumerable<SceneObject> Below(SceneObject? parent, bool recursion)
    {
        if (!parent.Exists()) return [];
        return recursion ? parent.Children.SelectMany(child => Below(child, true).Prepend(child)) : parent.Children;
    }
}
