namespace orvel.game;

/// <summary>
/// Things that act between moves or when they are hit often enough, such as "features/clocks": small moves are made again
/// and again. Drawn like the boards of <see cref="ThingsDemo"/>.
/// </summary>
internal sealed class FeatureDemo(string name) : Demo
{
    private const string Mobs = "mobs";

    private static readonly Dictionary<string, string> Boards = new()
    {
        ["clocks"] = """
            ? ? ? ? ? ? ?
            ? ? ? ? ? ? ?
            ? ? ? ? ? ? ?
            ? Clock1:11#1 ? CuckooClock1 ? Clock1:2#7 ?
            Telephone1:1 ? Telephone1:3 ? Telephone1:2 ? CuckooClock2
            """,
        ["switches"] = """
            ? ? ColorCopier ? ? ColorCopier ?
            ColorCopier ? ? ? ? ? ?
            ? ? ? ? ? ? ColorCopier
            ? ? ?/Curtain ? ? ? ?
            Alternater:1 Mushroom:1 ? ? ? Mushroom:2 ?
            Alternater:0 Mushroom:1 Mushroom:2 ? ? ? ?
            """,
        ["belts"] = """
            ? ? ? ? ? ? ?
            ? ?/Belt1:4 ?/Belt4:4 ?/Belt4:4/IceLayer2 ?/Belt4:4/Rug1 ?/Belt4:2 ?
            ? ?/Belt1:1 ? ? ? ?/Belt2:2/Jam ?
            ? ?/Belt3:1 ?/Belt3:3 ?/Belt3:3 ?/Belt3:3/Rug2 ?/Belt2:3 ?
            ? ? ? ? ? ? ?
            """,
        ["climbers"] = """
            ? ? ? ? ? ? ?
            ? ? ? ? ? ? ?
            ? Climber#1 ? ? ? ? ?
            ? ? ? ? ? Climber#3 ?
            ? ? ? Climber#2 ? Climber#4 ?
            """,
        ["train"] = """
            ? ? TrainTicket ? ? TrainTicket ?
            ? TrainTicket ? TrainTicket TrainTicket ? TrainTicket
            TrainCarriage/Track8:16 TrainCarriage/Track8:16 ?/Track8:4 ? ? ? ?
            ? TrainTicket ?/Track2:16 ?/Track8:16 TrainStation/Track8:16 TrainTicket ?
            TrainTicket ? ? TrainTicket ? TrainTicket ?
            """,
        ["mowers"] = """
            ? ? ? ? ? ? ?
            Lawnmower3#1> ? ? ? ? ? ?
            ? ? ? ? ? ? ?
            ? ? ? ? ? ? Lawnmower3#2<
            ? ? ? Lawnmower3#3^ ? ? ?
            """,
        ["jam"] = """
            ? ? ? ? ? ? ?
            ? HoneyJar1:1 ? ? ? HoneyJar1:2 ?
            ? ? ? ? ? ? ?
            ? JamJar103 ? JamJar101 ? JamJar101 ?
            ? ? ?/Jam ?/Jam ?/Jam ? ?
            """,
        ["popcorn"] = """
            ? ? ? ? ? ? ?
            ? ? ?/Bubble1 ? ? ? ?
            ? ? ? ? ? ? ?
            ? PopcornBucket101 ? BubbleNozzle101 ? PopcornBucket101 ?
            BubbleNozzle101 ? ? ? ? ? BubbleNozzle101
            """,
        ["cotton"] = """
            ? ? ? ? ? ? ?
            ? ? ? ? ? ? ?
            ? ? ? ? ? ? ?
            ? ? ? CottonCandyCreator ? ? ?
            ? ? ? ? ? ? ?
            """,
        [Mobs] = """
            ? ? ? ? ? ? ?
            ? ? FlyMob2#1 ? ? ? ?
            ? ? ? ? ? FlyMob2#2 ?
            ? ? ? ? ? ? ?
            ? ? ? FlyMob2#3 ? ? ?
            """,
    };

    public static IEnumerable<string> Names => Boards.Keys.Select(name => "features/" + name);

    public override void Build() => new SceneObject("player").AddComponent(new DemoPlayer
    {
        Begin = player =>
        {
            var board = name["features/".Length..];
            var engine = DemoBoard.OpenCells(ThingsDemo.Cells(Boards[board]), ""","maxActiveFlyMobNum":5""");
            player.StartRoutine(board == Mobs ? LetMobsFly(engine) : player.PlayOn(0.5f, humbly: true));
        },
    });

    /// <summary>No move sends them out.</summary>
    private static IEnumerator<Wait?> LetMobsFly(Engine engine)
    {
        yield return Wait.Seconds(0.5);
        engine.level.flyMobCreateList.AddRange([ElementColor.Yellow, ElementColor.Purple]);
        engine.CreateAlternateFlyMobs(true);
        while (true)
        {
            yield return Wait.Seconds(1);
            if (!engine.isRoundRunning) engine.Run();
            engine.FlyMobsAction();
        }
    }
}
