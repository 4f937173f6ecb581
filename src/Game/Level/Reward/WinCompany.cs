namespace orvel.game;

/// <summary>
/// Who rejoices beside the star of a won level: by turns everybody whom the player has met, the newest first. The heroine has the
/// first wins, and the last. Whoever takes part has a skeleton of his own for it.
/// </summary>
public static class WinCompany
{
    /// <summary>The person's id.</summary>
    public static string Now
    {
        get
        {
            var level = GameManager.Instance.CurrLevelStatus?.Level ?? 0;
            string[] met = [.. CharacterInfoUserModel.Current.unlockedCharacters.Keys.Where(CanRejoice)];
            return met.Length == 0 || level == GameConfig.Instance.LastReleasedLevel
                ? MapCharactorObject.Heroine
                : met[^(1 + (level % met.Length))];
        }
    }

    public static string SkeletonOf(string person) => "level/joy/" + person.ToLowerInvariant();

    private static bool CanRejoice(string person) => AssetStore.Current.HasSkeleton(SkeletonOf(person));
}
