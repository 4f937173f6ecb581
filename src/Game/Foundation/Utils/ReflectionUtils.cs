namespace orvel.game;

/// <summary>Questions about families of types.</summary>
public static class ReflectionUtils
{
    /// <summary>An instance of every class of these assemblies that derives from <typeparamref name="T"/>.</summary>
    public static IEnumerable<T> OneOfEach<T>(params IEnumerable<System.Reflection.Assembly> assemblies) =>
        assemblies.SelectMany(assembly => assembly.GetTypes())
            .Where(type => type.IsSubclassOf(typeof(T)) && !type.IsAbstract)
            .Select(type => (T)Activator.CreateInstance(type)!);

    /// <summary>What <see cref="ReflectionType"/> lists for an interface.</summary>
    public static IReadOnlySet<Type> GetTypesByInterface(Type interfaceType) =>
        ReflectionType.InterfaceTypes.GetValueOrDefault(interfaceType) ?? new HashSet<Type>();

    public static bool IsSubType(Type source, Type target) =>
        target.IsInterface ? target.IsAssignableFrom(source) : source.IsSubclassOf(target);

    /// <summary>Leaves out those that have the interface and are the base of another one.</summary>
    public static HashSet<Type> FilterLeafNodeTypes(IReadOnlyCollection<Type> types, Type interfaceType) =>
        [.. types.Where(type => !IsSubType(type, interfaceType) || !types.Any(other => other.IsSubclassOf(type)))];
}
