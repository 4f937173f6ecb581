namespace orvel.game;

/// <summary>
/// A duckling's hiding point, which lies somewhere else on each map. Ducklings hide only on the player's newest one.
/// </summary>
public sealed class FindDucksMapItem : Component
{
    public required SceneObject houseDuck { get; init; }
    public required SceneObject islandDuck { get; init; }

    public MapType currentMap { get; set; }

    /// <summary>Where the duckling sits on that map. It carries the collider.</summary>
    public SceneObject Holder => (currentMap == MapType.House ? houseDuck : islandDuck).Children[0];

    public static void CreateMapDuck(SceneObject holder)
    {
        var duck = AssetUtility.LoadAsset(DuckTemplates.Hidden(KKRandom.GetRandomInt(0, 1)))?.Copy(holder);
        if (KKRandom.GetRandomInt(0, 1) == 1) duck?.LocalScale *= new Vector3(-1, 1, 1);
    }

    public void AutoShowDuckByMapType()
    {
        houseDuck.SetActive(currentMap == MapType.House);
        islandDuck.SetActive(currentMap == MapType.Island);
    }

    public void SetVisiable(bool visible)
    {
        Object.SetActive(visible && GameManager.Instance.User?.CurrentTopMap == currentMap);
        if (Object.ActiveSelf && Holder.Children.Count == 0) CreateMapDuck(Holder);
    }
}
