namespace orvel.game;

/// <summary>The objects that a screen offers to tutorial steps, by name.</summary>
public sealed class TutorObj(string sceneName)
{
    public string SceneName { get; } = sceneName;

    public Dictionary<string, SceneObject> tutorDict { get; } = [];

    public bool isObjectExist() => tutorDict.Count > 0;

    /// <summary>The object of this name, while it is still there.</summary>
    public SceneObject? Find(string key) => tutorDict.GetValueOrDefault(key) is { IsDestroyed: false } thing ? thing : null;

    /// <summary>Files an object; none takes the name away.</summary>
    public void AddObject(string key, SceneObject? obj)
    {
        tutorDict.Remove(key);
        if (obj != null) tutorDict[key] = obj;
    }
}
