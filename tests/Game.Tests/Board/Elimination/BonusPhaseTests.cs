namespace Game.Tests.Board;

public sealed class BonusPhaseTests
{
    [Theory]
    [InlineData(8)]
    [InlineData(0)]
    public void MovesLeftBecomeSpecialPiecesAndThoseCoins(int moves)
    {
        var row = string.Join(' ', Enumerable.Repeat("?", 8)) + '\n';
        using var board = new TextBoard(
            $"{string.Concat(Enumerable.Repeat(row, 7))}- ? ? ? ? ? ? *", "RBGYP", 3,
                """[{"type":3,"subType":1,"color":1,"num":1}]""", moves);
        LevelSetConfig.Current.InitValue("BombReward", CustomJSON.Deserialize("[50,40,20,30]", false)!);
        LevelSetConfig.Current.PassLevelReward = 30;
        var play = new WonLevel();
        board.Engine.levelPlay = play;
        board.Level.CheatWin();

        board.Engine.StartRoutine(board.Engine.ShowGrandFinalBoom());
        board.World.Step(1 / 60.0);
        board.Settle();

        Assert.Equal(0, board.Level.moves);
        Assert.DoesNotContain(board.Grid.AllCells(), cell => cell.element is not { isBomb: false });
        var planted = (Math.Min(moves, 5) * 40) + (Math.Max(moves - 5, 0) * 30);
        Assert.InRange(play.Coins, 30 + 20 + 50 + planted, 10000);
    }

    private sealed class WonLevel : ILevelPlay
    {
        public int Coins { get; private set; }

        public LevelPlayStep PlayStep => LevelPlayStep.JammingTime;

        public void ShowCashReward(int baseGold) => Coins = baseGold;

        public void AddCash(int cash) => Coins += cash;
    }
}
