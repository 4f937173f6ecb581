namespace Velkit;

/// <summary>
/// Base of the managers of which a game has one. The first use finds the component in the loaded scenes or makes it on an
/// object that outlives them.
/// </summary>
public abstract class Singleton<T> : Component where T : Singleton<T>, new()
{
    /// <summary>
    /// The one component. Null for good once it was destroyed, which includes quitting: who may be called that late asks
    /// <see cref="IsInstantiated"/> or tests with <c>Exists()</c>.
    /// </summary>
    public static T Instance => World.Current.Single<Registration>().Get()!;

    public static bool IsInstantiated => World.CurrentOrNull is { } world && world.Single<Registration>().Known.Exists();

    public static T GetInstance() => Instance;

    protected override void OnDestroyed() => World.Single<Registration>().IsOver = true;

    private sealed class Registration
    {
        public T? Known { get; private set; }

        public bool IsOver { get; set; }

        public T? Get()
        {
            if (IsOver) return null;
            if (Known.Exists()) return Known;

            var found = World.Current.Scenes.All.SelectMany(scene => scene.Roots)
                .SelectMany(root => root.GetComponentsInChildren<T>()).Take(2).ToArray();
            if (found.Length > 1)
            {
                GameDebug.LogError("[Singleton] Something went really wrong - there should never be more than 1 singleton! " +
                    "Reopening the scene might fix it.");
            }

            // The component's own creation may already ask for it, so it is known before it lives.
            Known = found.FirstOrDefault();
            if (Known != null) return Known;
            var name = $"(singleton) {typeof(T).FullName}";
            World.Current.Scenes.CreateLasting(name, thing => thing.AddComponent(Known = new T()));
            return Known;
        }
    }
}
