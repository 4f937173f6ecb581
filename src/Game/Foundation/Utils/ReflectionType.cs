namespace orvel.game;

/// <summary>
/// Which classes stand behind an interface. A feature gets its section of the player's document by being listed here.
/// </summary>
public static class ReflectionType
{
    public static readonly IReadOnlyDictionary<Type, IReadOnlySet<Type>> InterfaceTypes = new Dictionary<Type, IReadOnlySet<Type>>
    {
        [typeof(IDataModel)] = new HashSet<Type>
        {
            typeof(WishingTreeModel), typeof(ActivityUserDataModel), typeof(CharacterInfoUserModel),
            typeof(DailyPassLevelCountUserModel),
        },
    };
}
