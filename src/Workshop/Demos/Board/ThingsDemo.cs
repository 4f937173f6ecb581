/*
 * Opens a drawn board and runs a routine that hits its things round after round. A round starts
 * the engine if none is running, gathers the cells worth hitting, hits them one by one and then
 * lets LiveOn move on what changes between moves. Boards is keyed without "things/", which Names
 * puts in front and Build cuts off again.
 */
namespace orvel.game;

/// <summary>
/// Boards of everything that is no sweet, such as "things/layers"; each second and a half all of it is hit.
/// </summary>
internal sealed partial class ThingsDemo(string name) : Demo
{
    public static IEnumerable<string> Names => Boards.Keys.Select(name => "things/" + name);

    public override void Build() => new SceneObject("player").AddComponent(new DemoPlayer
    {
        Begin = player => player.StartRoutine(HitAll(DemoBoard.OpenDrawing(Boards[name["things/".Length..]]))),
    });

    private static IEnumerator<Wait?> HitAll(Engine engine)
    {
        while (true)
        {
            yield return Wait.Seconds(1.5);
            if (!engine.isRoundRunning) engine.Run();
            var things = engine.grid.AllCells().Where(cell => cell is
                { element.type: not (ElementType.Jelly or ElementType.TrainCarriage) }
                or { addition: not null } or { obstacle: not null });
            // An element that several cells share is hit once, as it is the key; a cell without an
            // element is its own key. The query is lazy, so ToList settles the list before the
            // first hit.
            foreach (var cell in things.DistinctBy(cell => (object?)cell.element ?? cell).ToList()) Hit(engine, cell);
            LiveOn(engine);
        }
    }

    /// <summary>What happens between moves.</summary>
    private static void LiveOn(Engine engine)
    {
        engine.grid.NextTelephone();
        engine.grid.trainModel.ticketCount++;
        foreach (var cell in engine.grid.AllCells())
        {
            if (cell.element is { type: ElementType.Lawnmower } mower) mower.AddTarget();
            // A curtain is switched only from the cell at its own position, so one that several
            // cells report does not switch more than once.
            if (cell.Curtain is { } curtain && curtain.position == cell.pos) curtain.SwitchState();
        }
    }

    private static void Hit(Engine engine, CellModel cell)
    {
        var wanted = cell.element is { isUmbrella: true, umbrellaColorsToGet: { Count: > 0 } colors }
            ? colors.First()
            : cell.element?.color ?? ElementColor.None;
        if (cell.element is { type: ElementType.Umbrella or ElementType.Lock })
            engine.EliminateCell(cell, ElimSource.Side, sideElimData: new SideElimData(wanted, cell.pos));
        else engine.EliminateCell(cell, ElimSource.None);
    }
}
