/*
 * Plays one of several small boards over and over, so that what happens between moves can be
 * watched. Names offers each key of Boards with the prefix "features/", and Build cuts that prefix
 * off again to find the drawing. The board opens when the player begins, after which DemoPlayer
 * makes moves without end. The mobs board is the exception: LetMobsFly drives its engine directly,
 * and no pieces are swapped.
 */
namespace orvel.game;

/// <summary>
/// Things that act between moves or when they are hit often enough, such as "features/clocks": small moves are made again
/// and again.
/// </summary>
internal sealed class FeatureDemo(string name) : Demo
{
    /// <summary>
    /// Both a key of Boards and the value that Build compares with to choose LetMobsFly, so the two
    /// can't drift apart.
    /// </summary>
    private const string Mobs = "mobs";

    /// <summary>
    /// Each line is a row of seven cells parted by spaces, the last line being the lowest row, and
    /// slashes join several marks on one cell. In "belts" the arrows form a closed ring, with a
    /// double mark such as ^&gt; at each corner to join the two directions, so one changed arrow
    /// breaks the ring. A key given twice would silently replace the earlier board.
    /// </summary>
    private static readonly Dictionary<string, string> Boards = new()
    {
        ["clocks"] = """
            o      o      o      o      o      o      o
            o      o      o      o      o      o      o
            o      o      o      o      o      o      o
            o      Cl:r11 o      Ck     o      Cl:k2  o
            Te:1   o      Te:3   o      Te:2   o      Ck2
            """,
        ["switches"] = """
            o    o    Cp   o    o    Cp   o
            Cp   o    o    o    o    o    o
            o    o    o    o    o    o    Cp
            o    o    o/Cc o    o    o    o
            Al:1 Mu:1 o    o    o    Mu:2 o
            Al   Mu:1 Mu:2 o    o    o    o
            """,
        ["belts"] = """
            o        o        o        o        o        o        o
            o        o/^>     o/>      o/>/i2   o/>/Ru:r o/>v     o
            o        o/^      o        o        o        o/v/j    o
            o        o/<^     o/<      o/<      o/</Ru:b o/v<     o
            o        o        o        o        o        o        o
            """,
        ["climbers"] = """
            o    o    o    o    o    o    o
            o    o    o    o    o    o    o
            o    Cm:r o    o    o    o    o
            o    o    o    o    o    Cm:g o
            o    o    o    Cm:b o    Cm:y o
            """,
        ["train"] = """
            o     o     Tt    o     o     Tt    o
            o     Tt    o     Tt    Tt    o     Tt
            Tc/=> Tc/=> o/=>v o     o     o     o
            o     Tt    o/=v> o/=>  Ts/=> Tt    o
            Tt    o     o     Tt    o     Tt    o
            """,
        ["mowers"] = """
            o      o      o      o      o      o      o
            Lm3:r> o      o      o      o      o      o
            o      o      o      o      o      o      o
            o      o      o      o      o      o      Lm3:b<
            o      o      o      Lm3:g^ o      o      o
            """,
        ["jam"] = """
            o     o     o     o     o     o     o
            o     Hj:1  o     o     o     Hj:2  o
            o     o     o     o     o     o     o
            o     Jj103 o     Jj101 o     Jj101 o
            o     o     o/j   o/j   o/j   o     o
            """,
        ["popcorn"] = """
            o     o     o     o     o     o     o
            o     o     o/Bb  o     o     o     o
            o     o     o     o     o     o     o
            o     Pb101 o     Bn101 o     Pb101 o
            Bn101 o     o     o     o     o     Bn101
            """,
        ["cotton"] = """
            o  o  o  o  o  o  o
            o  o  o  o  o  o  o
            o  o  o  o  o  o  o
            o  o  o  Fs o  o  o
            o  o  o  o  o  o  o
            """,
        [Mobs] = """
            o     o     o     o     o     o     o
            o     o     Fm2:r o     o     o     o
            o     o     o     o     o     Fm2:b o
            o     o     o     o     o     o     o
            o     o     o     Fm2:g o     o     o
            """,
    };

    public static IEnumerable<string> Names => Boards.Keys.Select(name => "features/" + name);

    public override void Build() => new SceneObject("player").AddComponent(new DemoPlayer
    {
        Begin = player =>
        {
            // The shelf hands over whatever name the other demos don't claim, so an unknown one
            // fails here: the lookup below throws when the key is missing.
            var board = name["features/".Length..];
            var engine = DemoBoard.OpenDrawing(Boards[board], """{ "maxActiveFlyMobNum": 5 }""");
            // The humblest swap is chosen so that the board is cleared slowly and its things stay
            // in view for longer.
            player.StartRoutine(board == Mobs ? LetMobsFly(engine) : player.PlayOn(0.5f, humbly: true));
        },
    });

    /// <summary>No move sends them out.</summary>
    private static IEnumerator<Wait?> LetMobsFly(Engine engine)
    {
        yield return Wait.Seconds(0.5);
        // Two colours join the three Fm2 marks of the drawing, which makes five, the same number
        // as the maxActiveFlyMobNum given in Build.
        engine.level.flyMobCreateList.AddRange([ElementColor.Yellow, ElementColor.Purple]);
        engine.CreateAlternateFlyMobs(true);
        while (true)
        {
            yield return Wait.Seconds(1);
            // A round is started only when none is running, but the mobs are told to act every
            // second in either case. The loop has no end of its own.
            if (!engine.isRoundRunning) engine.Run();
            engine.FlyMobsAction();
        }
    }
}
