/*
 * Replaces the engine's partners, the level play and the board view, to check what the engine asks
 * of them and that showing a board does not change its play. Two small recorders keep the
 * announcements and the piece views asked for. The random test instead plays each seed twice,
 * without views and with the real level scene, and compares the results.
 */
namespace Game.Tests.Board;

/// <summary>What the engine asks of those who show the board.</summary>
public sealed class ViewedPlayTests
{
    private static readonly FileAssetStore Assets = FileAssetStore.Find();

    [Theory]
    [InlineData(3, false, null)]
    [InlineData(4, false, "small")]
    [InlineData(6, false, "middle")]
    [InlineData(8, false, "big")]
    [InlineData(8, true, null)]
    public void A_good_run_is_announced_but_never_in_a_tutorial(int matches, bool inTutor, string? announced)
    {
        // Each letter becomes a row of three equal pieces, so the number of letters is the number
        // of matches on the board: 3 gives "r r r", "b b b" and "g g g".
        using var board = new TextBoard(string.Join('\n', "rbgypnrb"[..matches].Select(color => $"{color} {color} {color}")));
        var play = new Announcer { inTutor = inTutor };
        board.Engine.levelPlay = play;
        board.Play();
        Assert.Equal(announced == null ? [] : [announced], play.Announced);
        // The run is logged in every case, also when it is too short to be announced or takes
        // place in a tutorial.
        Assert.Equal(1, board.Engine.levelLog.continuousElim[1]);
    }

    [Fact]
    public void A_reshuffle_flies_the_pieces_to_their_cells()
    {
        using var board = new TextBoard("r b g y p r b g y");
        var views = new Views();
        board.Engine.currGridView = views;
        var ends = new List<BaseCommand>();
        var shuffle = new ShuffleCmd([board[0, 0], board[0, 4]]);
        shuffle.DoneEvent += ends.Add;
        shuffle.Start();
        // The command is still running at 3.1 s and has ended, exactly once, by 3.3 s.
        board.World.Run(3.1);
        Assert.Empty(ends);
        board.World.Run(0.2);
        Assert.Single(ends);
        Assert.Equal([new(0, 0, 0), new(4, 0, 0)], views.All.Values.Select(view => view.Object.LocalPosition));
    }

    [Fact]
    public void Random_boards_play_the_same_with_their_views_which_stand_where_their_pieces_are()
    {
        // Seeds 1 to 50 are each played both ways. A view that changed the course of play would
        // make the two results differ.
        for (var seed = 1ul; seed <= 50; seed++) Assert.Equal(RandomPlay.Play(seed, 8), RandomPlay.Play(seed, 8, Show));

        static void Show(TextBoard board)
        {
            AssetStore.Use(Assets);
            TemplateBook.RegisterAll(board.World);
            new SceneObject("camera").AddComponent(new Camera());
            AssetUtility.InstantiatePrefab("Level/Board")!.GetComponent<LevelBoard>()!.Open(board.Engine);

            // Who plays a level tells the board what its camera shows. Here nobody does.
            board.Engine.camera = NoViews.Instance;
            board.World.Step(1 / 60.0);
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
            // One view is kept per element, so the command and the test look at the same object.
            if (!All.TryGetValue(element, out var view)) All[element] = view = new PieceView();
            return view;
        }
    }

    private sealed class PieceView : IElementView
    {
        public SceneObject Object { get; } = new("piece") { LocalPosition = new(1, 0, 0) };
    }
}
