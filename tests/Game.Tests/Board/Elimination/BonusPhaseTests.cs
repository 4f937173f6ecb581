/*
 * Plays the finale of a won level and checks the coins it pays. The board gets a line piece and a
 * colour bomb in its bottom row, the level is won by CheatWin, and ShowGrandFinalBoom runs until
 * the board settles. WonLevel stands in as the engine's level play: it collects the special pieces
 * that were hit and adds up the coins, which must agree.
 */
namespace Game.Tests.Board.Elimination;

public sealed class BonusPhaseTests
{
    [Theory]
    [InlineData(8)]
    [InlineData(0)]
    public void Moves_left_become_special_pieces_and_those_coins(int moves)
    {
        var row = string.Join(' ', Enumerable.Repeat("o", 8)) + '\n';
        using var board = new TextBoard(
            $"{string.Concat(Enumerable.Repeat(row, 7))}- o o o o o o *", "r b g y p", 3,
                """{ "r": 1 }""", moves);
        LevelSetConfig.Current.InitValue("BombReward", CustomJSON.Deserialize("[50,40,20,30]", false)!);
        LevelSetConfig.Current.PassLevelReward = 30;
        var play = new WonLevel();
        board.Engine.levelPlay = play;
        board.Level.CheatWin();

        board.Engine.StartRoutine(board.Engine.ShowGrandFinalBoom());
        board.World.Step(1 / 60.0);
        board.Settle();

        Assert.Equal(0, board.Level.moves);
        // The pattern also catches a cell without a piece, so the board must be full again and
        // hold no special piece.
        Assert.DoesNotContain(board.Grid.AllCells(), cell => cell.element is not { isBomb: false });
        Assert.True(play.Fired.Count(piece => piece.isCrossBomb) >= Math.Min(moves, 5));
        // Two planted pieces plus one for each move: at least 10 with eight moves left. Cascades
        // may add more.
        Assert.True(play.Fired.Count >= 2 + moves);
        Assert.Equal(30 + play.Fired.Sum(CoinsFor), play.Coins);
    }

    /// <summary>
    /// Mirrors the BombReward list set in the test, whose order is colour bomb, cross, line,
    /// square; the two must change together.
    /// </summary>
    private static int CoinsFor(ElementModel piece) => piece switch
    {
        { isColorBomb: true } => 50,
        { isCrossBomb: true } => 40,
        { isSquareBomb: true } => 30,
        _ => 20,
    };

    private sealed class WonLevel : ILevelPlay
    {
        public int Coins { get; private set; }

        public LevelPlayStep PlayStep => LevelPlayStep.JammingTime;

        /// <summary>Every special piece that was hit, the planted ones and those that cascades made.</summary>
        public HashSet<ElementModel> Fired { get; } = [];

        public void OnCollectElementForCarEvent(ElementModel element, float delayTime)
        {
            if (element.isBomb) Fired.Add(element);
        }

        /// <summary>
        /// Sets the sum instead of adding, so coins paid before this call would be lost and the
        /// total would not match.
        /// </summary>
        public void ShowCashReward(int baseGold) => Coins = baseGold;

        public void AddCash(int cash) => Coins += cash;
    }
}
