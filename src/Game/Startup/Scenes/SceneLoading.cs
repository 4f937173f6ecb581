namespace orvel.game;

/// <summary>
/// What every loading screen does: it loads the scene that the game manager goes to, fills the pools of its place, reads the
/// boards of a level, and then lets the scene in.
/// </summary>
public static class SceneLoading
{
    private const float LevelPoolsDone = 0.98f;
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
            show(load.Progress * ProgressScene.sceneInitProgress);
            yield return null;
        }

        show(ProgressScene.sceneInitProgress);
        if (game.isLevelEditorScene) GameObjectPoolManager.instance?.ClearExceptGlobal();
        if (game.isMapScene) sounds?.OnSceneSwitched(SceneType.AreaScene);
        if ((game.isMapScene || game.isLevelScene) && GameObjectPoolManager.instance is { } pools)
        {
            var end = game.isMapScene ? ProgressScene.mapSceneActiveProgress : LevelPoolsDone;
            pools.OnSceneLoad(game.isMapScene ? PoolPlace.Map : PoolPlace.Level);
            while (pools.preloadProgress != 1)
            {
                show(load.Progress * float.Lerp(ProgressScene.sceneInitProgress, end, pools.preloadProgress));
                yield return null;
            }
        }

        if (game.isLevelScene)
        {
            sounds?.OnSceneSwitched(SceneType.PlayScene);
            show(LevelPoolsDone);
            yield return null;
            GameConfig.Instance.GetLevelWithSeeds(game.currLevel);
        }

        // The map goes on to load its rooms and tells the rest of the way itself.
        if (!game.isMapScene)
        {
            show(1);
            yield return null;
        }

        if (!game.isLevelScene) sounds?.StopBGMusic();
        load.AllowActivation = true;
    }
}
