namespace Velkit.Utils;

/// <summary>Collects components from a part of a tree.</summary>
public static class GameObjectExtension
{
    /// <summary>Adds what it finds to the list, parents before their children.</summary>
    /// <param name="thing">Where the walk begins.</param>
    /// <param name="found">Takes the components.</param>
    /// <param name="includeSelf">False begins with the children.</param>
    /// <param name="adds">Which components are wanted; all unless given.</param>
    /// <param name="goesOn">
    /// Asked with each object's component, or with none: false leaves out everything below that object.
    /// </param>
    public static void GetComponentsInChildrenByRecursion<T>(
        this SceneObject thing, List<T> found, bool includeSelf, Func<T, bool>? adds = null, Func<T?, bool>? goesOn = null)
        where T : class
    {
        if (includeSelf)
        {
            var own = thing.GetComponent<T>();
            if (own != null && adds?.Invoke(own) != false) found.Add(own);
            if (goesOn?.Invoke(own) == false) return;
        }

        foreach (var child in thing.Children) child.GetComponentsInChildrenByRecursion(found, true, adds, goesOn);
    }
}
