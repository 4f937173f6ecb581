namespace Velkit;

/// <summary>Remembers the scene's component of a type. Never makes one.</summary>
public static class SingleObject
{
    public static T? Get<T>() where T : Component
    {
        var slot = World.Current.Single<Slot<T>>();
        if (!slot.Found.Exists()) slot.Found = World.Current.Scenes.FindComponent<T>();
        return slot.Found;
    }

    private sealed class Slot<T>
    {
        public T? Found { get; set; }
    }
}
