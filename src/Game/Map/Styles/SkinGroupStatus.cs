namespace orvel.game;

/// <summary>The three styles that a player is offered for a group of furniture: drawn once and kept.</summary>
public sealed class SkinGroupStatus
{
    public SkinGroupStatus(string id)
    {
        Id = id;
        CheckUnlockSkins();
    }

    public string Id { get; }

    public HashSet<int> UnlockSkins { get; } = [];

    /// <summary>Draws an offer unless there is a whole one.</summary>
    public void CheckUnlockSkins()
    {
        if (UnlockSkins.Count != GameConfig.SKINGROUP_INIT_COUNT)
        {
            SkinConfig.Current.GetGroupItems(Id)?.RandomIndexGroups(UnlockSkins);
        }
    }

    public CustomJSONObject SerializeToJson()
    {
        var json = CustomJSONObject.CreateDict();
        json.Add("unlockedSkins", JsonSets.Write(UnlockSkins));
        return json;
    }

    public void DeserializeFromJson(CustomJSONObject? json)
    {
        UnlockSkins.Clear();
        UnlockSkins.UnionWith(JsonSets.Numbers(json?.Get("unlockedSkins")).Take(GameConfig.SKINGROUP_INIT_COUNT));
        CheckUnlockSkins();
    }

    public override string ToString() => $"[SkinGroupStatus: Id={Id}, UnlockSkins={SkinStatus.Listed(UnlockSkins)}]";
}
