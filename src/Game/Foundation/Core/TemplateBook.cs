namespace orvel.game;

/// <summary>
/// A group of templates. Write a subclass beside what it builds, and register every path with the code that puts the
/// object together; the program finds the book by itself.
/// </summary>
public abstract class TemplateBook
{
    public abstract void Register(TemplateSet templates);

    /// <summary>Makes all templates of the game known to a world.</summary>
    public static void RegisterAll(World world)
    {
        foreach (var book in ReflectionUtils.OneOfEach<TemplateBook>(world.Single<DevTools>().Assemblies))
        {
            book.Register(world.Templates);
        }
    }
}
