namespace orvel.game;

/// <summary>Plays any scene of the home, with all that the game would have brought there before it.</summary>
internal static class SceneStage
{
    private const string Everyday = "Cutscenes/";
    private const string Bird = "Activity_Bird_";

    /// <summary>The scene whose path ends in this name; null where there is none.</summary>
    public static SceneScript.Scene? Find(string name) =>
        AssetStore.Current.ReadBundle(SceneScript.Folder)
            .SelectMany(file => new SceneScript(file.Item1, file.Item2, HomePlan.Current).Scenes)
            .FirstOrDefault(scene => scene.Path.EndsWith("/" + name, StringComparison.Ordinal));

    /// <summary>Brings its event, or the people who have met for it. None where there is no such scene.</summary>
    public static Cutscene? Play(string path)
    {
        var name = path[(path.LastIndexOf('/') + 1)..];
        var holdsEvent = Enum.GetValues<ActivityType>().Any(type => Bring(type, path));
        Gather(name);
        BringBirds(name);
        return CutsceneManager.Current!.Play(
            path.StartsWith(Everyday, StringComparison.Ordinal) ? path[Everyday.Length..] : path,
            holdsEvent ? CutsceneStartType.Event : CutsceneStartType.Task, false);
    }

    /// <summary>Whoever is greeted must come flying, and a farewell needs those who leave.</summary>
    private static void BringBirds(string scene)
    {
        if (!scene.StartsWith(Bird, StringComparison.Ordinal)) return;
        var area = MapManager.Current!.bonusLevelMapAnimalArea!;
        area.DestroyBonusBirds();
        foreach (var kind in Enum.GetValues<BirdType>())
        {
            if (scene == Bird + "End") area.AddMapBird(kind, MapAnimalGenerateSource.BonusLevel);
            else if (scene == Bird + kind)
            {
                area.AddMapBird(kind, MapAnimalGenerateSource.BonusLevel)!.Object.Name = BonusDataManager.NewBird;
            }
        }
    }

    private static bool Bring(ActivityType type, string path)
    {
        if (ActivityManager.Instance.GetController(type, true) is not StagedActivityController staged || !staged.Owns(path))
        {
            return false;
        }

        if (staged.GetActivityStatus() != ActivityStatus.Started) SampleEvent.Run<StagedActivityController>(type);
        staged.CheckNoBlockMapSceneAutoShow(GameManager.Instance.User!.CurrentMap);
        return true;
    }

    /// <summary>A scene of everyday life begins where its people stand when they have met.</summary>
    private static void Gather(string scene)
    {
        var map = MapManager.Current!;
        var point = map.Object.GetComponentsInChildren<MapPoint>(true)
            .Find(point => point.MapPointItem?.CutsceneIds.Contains(scene) == true);
        if (point == null) return;
        foreach (var (who, stance) in point.places) map.GetMapCharactorObject(who)?.FadeOverTo(stance);
        map.mapCamera.ViewPosition(point.Object.Position, 0);
    }
}
