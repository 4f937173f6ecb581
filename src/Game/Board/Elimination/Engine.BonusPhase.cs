namespace orvel.game;

/// <summary>A won level turns its remaining moves into special pieces, and every special piece into coins.</summary>
public sealed partial class Engine
{
    private const int CrossPieces = 5;
    private const float PlantLead = 0.3f;
    private const float PlantTime = 0.4f;
    private const float BetweenShots = 0.3f;

    /// <summary>How many special pieces the bonus plants.</summary>
    public int CountPiecesToPlant() => CellsToPlant(inRandomOrder: false).Length;

    /// <summary>
    /// The coins that the bonus brings at least: for the win, and for each special piece that is there or will be.
    /// </summary>
    public int WorthOfBonus()
    {
        FindExistBombs();
        var rules = LevelSetConfig.Current;
        var planted = Enumerable.Range(0, CountPiecesToPlant()).Sum(i => rules.GetBombReward(KindToPlant(i)));
        return rules.PassLevelReward + planted + existBombs.Sum(piece => rules.GetBombReward((BombType)piece.subType));
    }

    /// <summary>Plants a special piece for every move left, counts the moves down and sets everything off.</summary>
    public IEnumerator<Wait?> ShowGrandFinalBoom()
    {
        yield return null;
        FindExistBombs();
        List<ElementModel> bombs = [.. existBombs];
        levelPlay.ShowCashReward(LevelSetConfig.Current.PassLevelReward);

        var moves = level.moves;
        var cells = CellsToPlant(inRandomOrder: true);
        for (var i = 0; i < moves; i++)
        {
            StartRoutine(ReduceMoveAndAddScore(PlantedAt(i) + 0.2f));
            if (i < cells.Length) bombs.Add(Plant(cells[i].element!, KindToPlant(i), PlantedAt(i)));
        }

        TriggerJammingBomb(PlantedAt(cells.Length - 1) + 0.6f, bombs);
    }

    /// <summary>Takes a move after so many seconds. It is worth no score.</summary>
    public IEnumerator<Wait?> ReduceMoveAndAddScore(float delay)
    {
        yield return Wait.Seconds(delay);
        level.moves--;
    }

    /// <summary>Sets special pieces off one after the other, colour bombs first. Starts a move.</summary>
    public void TriggerJammingBomb(float startDelay, IEnumerable<ElementModel> elementBombList)
    {
        commander.AddCommand(new TriggerBombCmd(elementBombList, BetweenShots), startDelay);
        isStable = false;
    }

    /// <summary>Lists the special pieces on screen, the dearest first.</summary>
    public bool FindExistBombs()
    {
        existBombs.Clear();
        existBombs.AddRange(ActiveCells().Where(cell => cell is { obstacle: null, element.isComplex: true })
            .Select(cell => cell.element!)
            .OrderByDescending(piece => LevelSetConfig.Current.GetBombReward((BombType)piece.subType)));
        return existBombs.Count > 0;
    }

    /// <summary>Turns a piece into another with an effect, after a delay.</summary>
    public void ReplaceElementWithEffect(ElementModel rawElement, ElementModel newElement, float animTime, float delayStart) =>
        commander.AddCommand(new JammingTimeCmd(rawElement, newElement, animTime), delayStart);

    private CellModel[] CellsToPlant(bool inRandomOrder) =>
        GetActiveCells(grid, cell => cell is { obstacle: null, element.isJelly: true }, inRandomOrder, level.moves) ?? [];

    private static BombType KindToPlant(int index) => index < CrossPieces ? BombType.Cross : BombType.Square;

    private ElementModel Plant(ElementModel jelly, BombType kind, float time)
    {
        var special = ElementModel.CreateBomb(kind, jelly.color);
        levelPlay.OnCollectElementForCarEvent(jelly, time + 0.1f);
        commander.AddCommand(new JammingTimeCmd(jelly, special, PlantTime, JammingTimeCmd.Source.JammingTime), time - PlantLead);
        return special;
    }

    /// <summary>When the piece for this move is planted, in seconds: ever faster.</summary>
    private static float PlantedAt(int index)
    {
        var time = 0f;
        for (var i = 1; i <= index; i++)
        {
            var gap = GameConfig.JAMMING_TIME_MAX_TRIGGER_INTERVAL - (0.15f * i);
            time += Math.Max(GameConfig.JAMMING_TIME_MIN_TRIGGER_INTERVAL, gap);
        }

        return time;
    }
}
