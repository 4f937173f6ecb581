namespace orvel.game;

/// <summary>
/// After the last main level come the bonus levels, in any order and without end. Each win brings a bird, from the end of the
/// story on. When there are new main levels, the birds leave a present and fly south.
/// </summary>
public sealed partial class BonusDataManager
{
    /// <summary>The name of the object of a bird that is still to be seen arriving.</summary>
    public const string NewBird = "NewBird";

    public const int Offered = 1, Accepted = 2;

    /// <summary>More would sit on top of each other, and each costs time.</summary>
    public const int MostInSight = 12;

    public static BonusDataManager Instance => World.Current.Single<BonusDataManager>();

    public static LevelStatus BonusLevelStatus => State.Status;

    public static int GameBonusBoxState => State.GameBonusBoxState;

    /// <summary>The offer says that everything is won, and so it waits until the player has seen the end.</summary>
    public static bool IsOffering =>
        GameBonusBoxState < Accepted
            && Game.User!.CurrMaxLevel >= LastLevel
            && Game.User.HasSeenTheEnd
            && GetBonusLevel() != BonusLevelState.None;

    /// <summary>The Play button leads to a bonus level.</summary>
    public static bool isBonus => Game.User?.CurrMaxLevel >= LastLevel && GetBonusLevel() != BonusLevelState.None;

    /// <summary>The bird that is arriving, while it is greeted.</summary>
    public static MapBird? Newcomer =>
        MapManager.Current?.bonusLevelMapAnimalArea?.Birds.FirstOrDefault(bird => bird.Object.Name == NewBird);

    private static GameManager Game => GameManager.Instance;

    private static BonusLevelState State => Game.User!.BonusLevels;

    private static int LastLevel => GameConfig.Instance.LastReleasedLevel;

    /// <summary>The one that is next; -1 where there are none. It stays the same until it is won.</summary>
    public static int GetBonusLevel()
    {
        var all = GameConfig.Instance.GetBonusLevelList();
        var left = State.bonusLevelIds;
        var status = State.Status;
        if (all.Count == 0) return BonusLevelState.None;
        while (left.Count > 0 && !GameConfig.Instance.IsBonusLevel(left[^1])) left.RemoveAt(left.Count - 1);
        if (left.Count == 0)
        {
            left.AddRange(all.Reverse().Select(level => level.id));
            DataUtil.ShuffleList(left, 0, left.Count - 1);
        }

        // A level that has just been won keeps its record until its scene is left.
        if (status.Level != left[^1] && !(status.IsPass && Game.CurrLevelStatus == status)) status.Reset(left[^1]);
        return left[^1];
    }

    /// <summary>The state only ever rises.</summary>
    public static void setBonusState(int state) => State.GameBonusBoxState = Math.Max(State.GameBonusBoxState, state);

    public static void CutsceneEnterBonus()
    {
        setBonusState(Accepted);
        Game.MarkUserDataSyncIsDirty();
        PlayCutScene("Activity_Bird");
    }

    /// <summary>Only the first win of a level in a round brings a bird.</summary>
    public void PassBonusLevel(int level)
    {
        if (State.bonusLevelIds.LastIndexOf(level) is var index && index < 0) return;
        State.bonusLevelIds.RemoveAt(index);
        State.WaitingBirdIndex = State.BonusBirds.Count;
        State.BonusBirds.Add(RandomType());
        Game.MarkUserDataSyncIsDirty();
    }

    /// <summary>Once at every arrival on a map: offers the bonus levels, puts the birds there, or sees them off.</summary>
    public void CheckBonusState()
    {
        if (GetBonusLevel() == BonusLevelState.None) return;
        if (State.maxLevel == BonusLevelState.None)
        {
            if (Game.User!.CurrMaxLevel < LastLevel || !Game.User.HasSeenTheEnd) return;
            setBonusState(Offered);
            State.maxLevel = LastLevel;
            Game.MarkUserDataSyncIsDirty();
        }
        else if (State.maxLevel < LastLevel)
        {
            EndPeriod();
            return;
        }
        else
        {
            var waiting = State.WaitingBirdIndex;
            State.WaitingBirdIndex = BonusLevelState.None;
            PlaceBirds(waiting);
            if (waiting != BonusLevelState.None)
            {
                // Who plays from the garden path may not have answered the offer yet. It waits for the next arrival.
                PlayCutScene($"Activity_Bird_{State.BonusBirds[waiting]}");
                return;
            }
        }

        if (IsOffering && EventCutsceneTrigger.Current is not { HasGreeted: true })
        {
            PopupPanelManager.Current?.ShowGameBonusBoxUI();
        }
    }

    /// <summary>A map other than the house may have a scene of its own, which bears its name.</summary>
    private static void PlayCutScene(string name)
    {
        if (Game.User!.CurrentMap is var map and not MapType.House && World.Current.Templates.Knows($"Cutscenes/{name}_{map}"))
        {
            name += $"_{map}";
        }

        CutsceneManager.Current?.Play(name, CutsceneStartType.Event, true);
    }

    private static void PlaceBirds(int newOne)
    {
        var area = MapManager.Current?.bonusLevelMapAnimalArea;
        area?.DestroyBonusBirds();
        foreach (var i in BirdsInSight())
        {
            if (area == null) GameDebug.LogError("MapAnimalArea is null !");
            else if (area.AddMapBird(State.BonusBirds[i], MapAnimalGenerateSource.BonusLevel) is { } bird && i == newOne)
            {
                bird.Object.Name = NewBird;
            }
        }
    }

    /// <summary>
    /// As many of each kind as there is room for, the newest first, so that the one that arrives is among them. The others are
    /// out and about.
    /// </summary>
    private static IEnumerable<int> BirdsInSight() =>
        Enumerable.Range(0, State.BonusBirds.Count).Reverse()
            .GroupBy(static bird => State.BonusBirds[bird])
            .SelectMany(static kind => kind.Select(static (bird, newer) => (bird, newer)))
            .OrderBy(static found => found.newer).Select(static found => found.bird)
            .Take(MostInSight).OrderDescending();

    private void EndPeriod()
    {
        AwardList.Clear();
        PlaceBirds(BonusLevelState.None);
        if (State.BonusBirds.Count > 0)
        {
            AwardList.AddRange(
                RandomSkin() ?? [new(SysteItemType.Diamond, "1", BonusGoldNum) { trackSource = TrackGotSource.LevelEndBonus }]);
            Game.User!.GetAward(AwardList);
            PlayCutScene("Activity_Bird_End");
        }

        State.Clear();
        Game.MarkUserDataSyncIsDirty();
    }
}
