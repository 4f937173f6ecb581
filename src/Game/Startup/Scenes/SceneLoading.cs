namespace orvel.game;

/// <summary>
/// What every loading screen does: it loads the scene that the game manager goes to, fills the pools of its place, reads the
/// boards of a level, and then lets the scene in.
/// </summary>
public static class SceneLoading
{
    private const float SceneShare = 0.3f;
    private const float LevelPoolShare = 0.68f;
    private const float AlmostReady = 0.9f;

    /// <summary>The steps of it, one a frame. The screen is told how far it is, from 0 to 1.</summary>
    public static IEnumerator<Wait?> OnProgress(Action<float> show)
    {
        var game = GameManager.Instance;
        var sounds = SoundManager.Instance;
        if (game.isLevelScene) sounds?.PlayLevelStartMelody();
        var load = World.Current.Scenes.LoadInBackground(game.CurrSceneType.ToString());
        load.AllowActivation = false;
        while (load.Progress < AlmostReady)
        {
            show(load.Progress * SceneShare);
            yield return null;
        }

        show(SceneShare);
        var pools = GameObjectPoolManager.instance;
        if (game.isLevelEditorScene) pools?.ClearExceptGlobal();
        if (pools != null && (game.isMapScene || game.isLevelScene))
        {
            var share = game.isMapScene ? SceneShare : LevelPoolShare;
            if (game.isMapScene) sounds?.OnSceneSwitched(SceneType.AreaScene);
            pools.OnSceneLoad(game.isMapScene ? PoolPlace.Map : PoolPlace.Level);
            while (pools.preloadProgress != 1)
            {
                show(load.Progress * (SceneShare + (share * pools.preloadProgress)));
                yield return null;
            }
        }

        if (game.isLevelScene) sounds?.OnSceneSwitched(SceneType.PlayScene);
        else sounds?.StopBGMusic();

        // The map goes on to load its rooms and tells the rest of the way itself.
        if (!game.isMapScene)
        {
            if (game.isLevelScene) GameConfig.Instance.GetLevelWithSeeds(game.currLevel);
            show(1);
            yield return null;
        }

        load.AllowActivation = true;
    }
}
