namespace orvel.game;

/// <summary>The party on its beach: the three castles, the guests' clothes, where Lunetta works, and the grill.</summary>
public sealed class BeachPartyActivityMapController : Component
{
    public const string Path = BeachPartyEvent.Folder + "BeachParty_Map";

    private const int BeachClothes = 2;
    private const float CollapseDelay = 2.2f;
    private const string Cook = "C10";

    /// <summary>World units from the grill within which the cook puts the skewers on.</summary>
    private const float CooksReach = 1;

    private static readonly string[] CharactorsName = ["C1", "C3", "C6", "C7", "C10", "C16"];

    /// <summary>The scene after the first win, the second and so on. From the last entry on, the last two take turns.</summary>
    private static readonly int[] ApplauseCutSceneIndex = [1, 1, 2, 3, 3, 4, 4, 5, 6];

    private static readonly int[] LastApplauseCutsene = [6, 7];

    private Routine? _watch;

    public static BeachPartyActivityMapController? Current =>
        World.Current.TryGetSingle<BeachPartyActivityMapController>(out var beach) ? beach : null;

    public required Sandcastle[] castles { get; init; }

    public required SkeletonRenderer barbecueRackSpine { get; init; }

    public bool hasMeat { get; private set; }

    /// <summary>Sets it up on the map that is loaded, with which it goes.</summary>
    public static BeachPartyActivityMapController? Create()
    {
        if (Current == null && MapManager.Current is { } map) AssetUtility.LoadAsset(Path)?.Copy(map.Object);
        return Current;
    }

    public void BeforeEnterLoadingAnim(int totalWins)
    {
        var map = MapManager.Current!;
        PlayStillAnim(totalWins);
        UpdateLunettaIdlePoint(map, totalWins);
        foreach (var name in CharactorsName)
        {
            if (map.GetMapCharactorObject(name) is { } guest) guest.SetSkin(BeachClothes);
            else GameDebug.LogError($"角色{name}在MapManager找不着");
        }

        map.mapCamera.ViewTarget((Array.Find(castles, castle => !castle.IsFinished) ?? castles[1]).Object, 0);
    }

    /// <summary>The camera waits with the castle that a win lets grow.</summary>
    public void AwaitRise(int period)
    {
        castles[period].AwaitRise();
        MapManager.Current!.mapCamera.ViewTarget(castles[period].Object, 0);
    }

    public void PlayStillAnim(int totalWins)
    {
        foreach (var castle in castles) castle.Stand(totalWins - BeachActivityConfig.Current.CountLevelsBefore(castle.Period));
    }

    /// <summary>
    /// Shows the castles as they were before the level, and lets the unfinished one come down during the scene.
    /// </summary>
    public void PlayBrokeCutScene(int totalWinsBefore, int period)
    {
        PlayStillAnim(totalWinsBefore);
        PlayScene($"E_Seasoanl_Summer_Fail{period + 1}");
        After(CollapseDelay, castles[period].Collapse);
    }

    /// <summary>Returns the number of the scene, which is to be handed in as the last one next time.</summary>
    public int PLayApplauseCutScene(int winIndex, int last)
    {
        var number = ApplauseCutSceneIndex[Math.Min(winIndex, ApplauseCutSceneIndex.Length - 1)];
        if (number == LastApplauseCutsene[0]) number = World.Chance.OtherThan(LastApplauseCutsene, last);
        PlayScene($"E_Seasonal_Summer_Victory{number}");
        PlayBarbecueStillAnim(false);
        return number;
    }

    public void PlayBarbecueStillAnim(bool withMeat)
    {
        barbecueRackSpine.Play(withMeat ? "still2" : "still", true);
        SetMeat(withMeat);
    }

    public void PlayBarbecueEnterAnim(bool withMeat)
    {
        barbecueRackSpine.Play(withMeat ? "enter2" : "enter");
        barbecueRackSpine.Queue(withMeat ? "still2" : "still", true);
        SetMeat(withMeat);
    }

    protected override void OnCreated()
    {
        World.SetSingle(this);
        Subscriptions.Of(this).Until(World.RemoveSingle<BeachPartyActivityMapController>);
    }

    private static void PlayScene(string name) =>
        CutsceneManager.Current?.Play(BeachPartyEvent.Cutscenes + name, CutsceneStartType.Event, false);

    private static void UpdateLunettaIdlePoint(MapManager map, int totalWins)
    {
        var rows = BeachActivityConfig.Current.lunettaStandPoints;
        var hers = rows.ElementAtOrDefault(totalWins) ?? [];
        foreach (var id in rows.SelectMany(row => row).Distinct())
        {
            if (map.GetPoint(id) is { } point) point.Enable = hers.Contains(id);
            else GameDebug.LogError($"lunetta闲置点{id}在MapManager里不存在");
        }

        // The map has put her down already, at any castle.
        if (hers is not [var first, ..] || map.GetMapCharactorObject(MapCharactorObject.Heroine) is not { } lunetta) return;
        lunetta.ResetAnim();
        map.GetPoint(first)?.InitCharactors(lunetta);
    }

    private void SetMeat(bool withMeat)
    {
        hasMeat = withMeat;
        _watch?.Stop();
        _watch = withMeat ? null : StartRoutine(WaitForCook());
    }

    private IEnumerator<Wait?> WaitForCook()
    {
        var cook = MapManager.Current?.GetMapCharactorObject(Cook);
        do yield return null;
        while (!cook.Exists()
            || cook.IsPuase()
            || Vector3.Distance(cook.Object.Position, barbecueRackSpine.Object.Position) >= CooksReach);
        _watch = null;
        PlayBarbecueEnterAnim(true);
    }
}
