namespace OrvelCore;

/// <summary>Base of the plain objects of which a game has one, made at their first use.</summary>
public abstract class SingletonHideInHierarchy<T> where T : class, new()
{
    public static T GetInstance() => World.Current.Single<T>();
}
