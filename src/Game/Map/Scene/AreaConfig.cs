namespace orvel.game;

/// <summary>The areas of the maps and what opens them.</summary>
public sealed class AreaConfig() : RowTables("AreaConfig")
{
    public static AreaConfig Current => World.Current.Single<AreaConfig>();

    /// <summary>The last of the areas that are open without a gap from the first; empty where the first is closed.</summary>
    public string GetLastOpenArea(UserModel user) => Rows()
        .Select(area => new AreaItem(area.Key, area.Value!)).OrderBy(area => area.order)
        .TakeWhile(area => area.IsActive(user)).LastOrDefault()?.id ?? "";
}
