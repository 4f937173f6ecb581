namespace Game.Tests.Board;

/// <summary>What the engine asks of those who show the board.</summary>
public sealed class ViewedPlayTests
{
    [Theory]
    [InlineData(3, false, null)]
    [InlineData(4, false, "small")]
    [InlineData(6, false, "middle")]
    [InlineData(8, false, "big")]
    [InlineData(8, true, null)]
    public void A_good_run_is_announced_but_never_in_a_tutorial(int matches, bool inTutor, string? announced)
    {
        using var board = new TextBoard(string.Join('\n', "RBGYPNRB"[..matches].Select(color => $"{color} {color} {color}")));
        var play = new Announcer { inTutor = inTutor };
        board.Engine.levelPlay = play;
        board.Play();
        Assert.Equal(announced == null ? [] : [announced], play.Announced);
        Assert.Equal(1, board.Engine.levelLog.continuousElim[1]);
    }

    [Fact]
    public void A_reshuffle_flies_the_pieces_to_their_cells()
    {
        using var board = new TextBoard("R B G Y P R B G Y");
        var views = new Views();
        board.Engine.currGridView = views;
        var ends = new List<BaseCommand>();
        var shuffle = new ShuffleCmd([board[0, 0], board[0, 4]]);
        shuffle.DoneEvent += ends.Add;
        shuffle.Start();
        board.World.Run(3.1);
        Assert.Empty(ends);
        board.World.Run(0.2);
        Assert.Single(ends);
        Assert.Equal([new(0, 0, 0), new(4, 0, 0)], views.All.Values.Select(view => view.Object.LocalPosition));
    }

    [Fact]
    public void A_board_plays_the_same_with_its_views_and_they_stand_where_their_pieces_are()
    {
        Assert.Equal(Play(isSeen: false), Play(isSeen: true));

        static string Play(bool isSeen)
        {
            using var board = new TextBoard("""
                ? ? ? ? ? ? ?
                ? # ? ? . * ?
                ? ? ?%2 ? ? ? ?
                ? ? ?~ ? | ? ?
                ? ? ? . ? ? ?
                ? + ? ? ? ? ?
                """, "RBGYP", 7);
            if (isSeen) Show(board);
            for (var move = 0; move < 12; move++)
            {
                if (board.Engine.GetAllSwapablePairs(board.Grid.activeRange) is not { } pairs) break;
                board.Engine.DoSwapping(pairs[0]);
                board.Engine.currGridView.GetElement(pairs[0].activeCell.element)?.ResetPosition();
                board.Engine.currGridView.GetElement(pairs[0].passiveCell.element)?.ResetPosition();
                board.Settle();
                if (isSeen) Assert.All(board.Grid.AllCells(), cell => AssertStandsRight(board.Engine, cell));
            }

            return board.ToString();
        }

        static void Show(TextBoard board)
        {
            AssetStore.Use(FileAssetStore.Find());
            TemplateBook.RegisterAll(board.World);
            new SceneObject("camera").AddComponent(new Camera());
            AssetUtility.InstantiatePrefab("Level/Board")!.GetComponent<LevelBoard>()!.Open(board.Engine);
            board.World.Step(1 / 60.0);
        }

        static void AssertStandsRight(Engine engine, CellModel cell)
        {
            if (cell.element == null) return;
            var place = engine.currGridView.GetElement(cell.element)!.Object!.LocalPosition;
            Assert.Equal((cell.col, cell.row), (MathF.Round(place.X, 3), MathF.Round(place.Y, 3)));
        }
    }

    private sealed class Announcer : ILevelPlay
    {
        public List<string> Announced { get; } = [];

        public bool inTutor { get; init; }

        public float ShowCombAnim(string name)
        {
            Announced.Add(name);
            return 0;
        }
    }

    private sealed class Views : IBoardView
    {
        public Dictionary<ElementModel, PieceView> All { get; } = [];

        public IElementView? GetElement(ElementModel? element)
        {
            if (element == null) return null;
            if (!All.TryGetValue(element, out var view)) All[element] = view = new PieceView();
            return view;
        }
    }

    private sealed class PieceView : IElementView
    {
        public SceneObject Object { get; } = new("piece") { LocalPosition = new(1, 0, 0) };
    }
}
