/*
 * Runs the start as a chain in which each stage begins the next: launch the game, wait for missing
 * bundles, then prepare letters, pools and the map scene. LaunchActionFinished ends it by making
 * the title ready. The stages share one progress bar, which the download fills by itself and which
 * then starts again from zero.
 */
namespace orvel.game;

/// <content>What goes on behind the picture before the player may press Play.</content>
public sealed partial class Launcher
{
    private const string DownloadCountKey = "LaunchDownloadResouceTimeCount";

    /// <summary>
    /// How far the bar is when the pools are filled, the home's scene is asked for, and the map begins to load.
    /// </summary>
    private const float PoolsDone = 0.15f, SceneAsked = 0.2f, SceneThere = 0.25f;

    /// <summary>More would be felt as a jerk of the bar.</summary>
    private const int LettersAtOnce = 60;

    public required RandomLoadingTips _randomLoadingTips { get; init; }

    private IEnumerator<Wait?> StartLauchAction()
    {
        UIManager.Instance.ShowUILoadingOverlay();
        yield return null;
        // Subscribed before the launch, so that a completion raised during it is heard. A retry
        // repeats only GameManagerLaunch and so adds no second handler.
        Game.LaunchComplete += GameManagerLaunchFinished;
        GameManagerLaunch();
    }

    private void GameManagerLaunch() => Game.Launch(_ =>
    {
        // The overlay goes so that the question can be seen and answered.
        UIManager.Instance.HideUILoadingOverlay();
        question.Ask(Game.StartProblem, "common.quit", GameManager.QuitGame, "common.retry", GameManagerLaunch);
    });

    private void GameManagerLaunchFinished()
    {
        // Without this a later completion would start the download stage again.
        Game.LaunchComplete -= GameManagerLaunchFinished;
        StartRoutine(DownloadResouce());
    }

    /// <summary>Waits for the bundles without which the home can't be shown.</summary>
    private IEnumerator<Wait?> DownloadResouce()
    {
        loadingTips.Object.SetActive(true);
        var bundles = AssetBundleManager.Instance;
        string[] names = [.. RoomAbInfo.NeededBy(Game.User!).Select(name => name.ToLowerInvariant())];
        if (bundles.HasMissingAssets(true, names))
        {
            _randomLoadingTips.Enabled = false;
            _randomLoadingTips.CycleEffect?.SetBaseText(LangConfig.Current.GetLangByKey("common.downloading"));
            Preferences.Current.SetInt(DownloadCountKey, Preferences.Current.GetInt(DownloadCountKey) + 1);
            // The list is taken once, so finished files still count and the total stays fixed,
            // while the condition asks afresh each frame.
            for (var missing = bundles.GetMissingAssets(true, names); bundles.HasMissingAssets(true, names);)
            {
                // Progress is weighted by size: 30 half done and 10 done give 25 / 40 = 0.625. The
                // floor of 1 prevents division by zero.
                loadingTips.SetValueImmedia(
                    missing.Sum(file => file.DownloadProgress * file.size) / Math.Max(1, missing.Sum(file => file.size)));
                yield return null;
            }
        }

        _randomLoadingTips.Enabled = true;
        Game.HasDownloadSmallNecessaryAssetBundle = true;
        StartRoutine(LoadMapSceneSync());
    }

    private IEnumerator<Wait?> LoadMapSceneSync()
    {
        loadingTips.SetValueImmedia(0);
        foreach (var letters in LangConfig.Current.UsedLetters().Chunk(LettersAtOnce))
        {
            Lettering.Current.Prepare(new(letters));
            yield return null;
        }

        if (GameObjectPoolManager.instance is { } pools)
        {
            // OnSceneLoad runs once, as the initialiser. Comparing with exactly 1 works because
            // the manager assigns that value at its end, even for an empty list.
            for (pools.OnSceneLoad(PoolPlace.Map); pools.preloadProgress != 1;)
            {
                loadingTips.SetValueImmedia(pools.preloadProgress * PoolsDone);
                yield return null;
            }
        }

        LevelStart.GetReady(Game.User!.LevelStatus.Level);
        yield return null;
        var load = World.Scenes.LoadInBackground(nameof(SceneType.AreaScene), true);
        loadingTips.SetValueTween(SceneAsked);
        yield return Wait.Until(() => load.IsDone);
        // A progress of exactly 1 still waits, as does a map that doesn't exist yet.
        while (MapManager.Current is not { LoadResouceProgress: > 1 })
        {
            // Maps the map's progress onto the rest of the bar: 0.4 gives 0.25 + 0.4 * 0.75 =
            // 0.55.
            loadingTips.SetValueTween(float.Lerp(SceneThere, 1, MapManager.Current?.LoadResouceProgress ?? 0));
            yield return null;
        }

        loadingTips.SetValueTween(1);
        LaunchActionFinished();
    }
}
