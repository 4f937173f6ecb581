namespace orvel.game;

/// <summary>Effects over the board that clear up after themselves.</summary>
public static class GameUtils
{
    /// <summary>Shows an effect for a time.</summary>
    /// <param name="targetPos">Where, in the holder's units unless it is said to be the world's.</param>
    /// <param name="path">Its template.</param>
    /// <param name="duration">Seconds until it goes back to its pool; a negative number leaves it there.</param>
    /// <param name="Done">Called just before it goes.</param>
    /// <param name="handler">What it hangs in; the uppermost layer of the board unless given.</param>
    /// <param name="isWorld">The place is one of the world.</param>
    public static void ShowParticle(
        Vector3 targetPos, string path, float duration, Action? Done = null, SceneObject? handler = null, bool isWorld = false)
    {
        handler ??= LevelController.Current?.currGridView?.GetHolder(GridHolderType.Guides);
        if (AssetUtility.InstantiatePrefab(path) is not { } effect) return;
        effect.SetParent(handler, false);
        if (isWorld) effect.Position = targetPos;
        else effect.LocalPosition = targetPos with { Z = GameConfig.PARTICLE_ZOREDER };
        if (duration >= 0) effect.RunActions(new KDelayTime(duration), new VaxoCallFunc(() => Done?.Invoke()), new KDestroy());
    }
}
