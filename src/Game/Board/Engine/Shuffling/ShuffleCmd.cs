/*
 * Start launches one action chain for each piece view, from where the view still is to the cell
 * that now holds the piece, and ends the command after the longest chain. ShuffleAnim lifts a view
 * out of the mask and onto the Grid layer, and Land undoes both. The durations it returns must
 * match the chain, since Done is timed by them alone.
 */
namespace orvel.game;

/// <summary>
/// Shows a reshuffle whose pieces already stand in their new cells: all fly out from the middle of the board, swirl round it
/// and land. It runs beside the engine's queue, between two moves.
/// </summary>
public sealed class ShuffleCmd(IReadOnlyList<CellModel> shuffleList) : BaseCommand
{
    private const float Wait = 0.6f;
    private const float OutTime = 0.25f;
    private const float RoundTime = 1.4f;
    /// <summary>
    /// The last three moves in ShuffleAnim added up; a change to one there must be made here too.
    /// </summary>
    private const float SettleTime = 0.06f + 0.23f + 0.23f;
    private const float RoundRadius = 0.9f;
    private const float OuterRadius = 3;

    public override string ToString() => "ShuffleCmd";

    public override void Start()
    {
        var center = new Vector3(CenterOfView(), 0);
        var longest = 0f;
        foreach (var cell in shuffleList)
        {
            if (engine.currGridView.GetElement(cell.element) is { Object: { } thing } view)
                longest = Math.Max(longest, ShuffleAnim(view, thing, center, new(cell.col, cell.row, 0)));
        }

        engine.After(0.2f, () => engine.effects.ShowShuffleElim(center));
        engine.After(0.45f, () => engine.effects.ShowShuffleHoleElim(center));
        engine.sounds.Shuffle();
        // With no view to move there is no chain to wait for, so the command ends at once.
        if (longest > 0) engine.After(longest, Done);
        else Done();
    }

    private Vector2 CenterOfView()
    {
        var range = engine.grid.activeRange;
        return engine.camera.center ?? new((range.minCol + range.maxCol) / 2f, (range.minRow + range.maxRow) / 2f);
    }

    private float ShuffleAnim(IElementView view, SceneObject thing, Vector3 center, Vector3 target)
    {
        engine.mask.Unmask(view);
        thing.SetSortingLayer("Grid");
        thing.SetSortingOrder(20);

        var from = thing.LocalPosition with { Z = 0 };
        // Stretches the way from the middle to length 3: a piece 1.5 away gets factor 2. One
        // exactly at the middle has no direction and stays there.
        var outward = Vector3.Distance(from, center) is > 0 and var away ? OuterRadius / away : OuterRadius;
        var start = Turned(center, MathUtil.Lerp(center, from, outward), -30);
        var distance = Vector3.Distance(target, center);
        var isNear = distance < 2;
        var reach = Math.Max(distance, isNear ? 1.4f : 2) * 1.1f;
        var approach = MathUtil.Lerp(center, target, reach / (distance > 0 ? distance : 1));
        var approachTime = isNear ? 0.4f : 0.25f;
        var startAngle = AngleOf(start - center);
        var turn = startAngle - AngleOf(approach - center);
        // Brings the turn into 0 to 360, so the sweep below is one to two rounds: from 60 to 90
        // degrees, -30 becomes 330, and 60 - 690 = -630 points to 90 again.
        turn -= MathF.Floor(turn / 360) * 360;

        thing.RunActions(
            new KDelayTime(Wait),
            new KKEaseIn(new KKMoveTo(OutTime, start), 1),
            new KKRotateMoveRoundTo(RoundTime, RoundRadius, OuterRadius, center, startAngle, -(turn + 360)),
            new KKSpawn(new KKRotateTo(0.12f, 0, 0, 0), new KKMoveTo(approachTime, approach)),
            new KKMoveTo(0.06f, MathUtil.Lerp(center, target, 1.05f)),
            new KKMoveTo(0.23f, MathUtil.Lerp(center, target, 0.95f)),
            new KKMoveTo(0.23f, target),
            new VaxoCallFunc(() => Land(view, thing)));
        // The 0.12 s rotation runs beside the longer approach and adds nothing: a far piece takes
        // 0.6 + 0.25 + 1.4 + 0.25 + 0.52 = 3.02 s.
        return Wait + OutTime + RoundTime + approachTime + SettleTime;
    }

    private void Land(IElementView view, SceneObject thing)
    {
        thing.LocalRotation = Quaternion.Identity;
        view.ResetPosition();
        thing.SetSortingLayer("Default");
        thing.SetSortingOrder(0);
        engine.mask.Mask(view);
    }

    private static float AngleOf(Vector3 way) => MathF.Atan2(way.Y, way.X) * (180 / MathF.PI);

    private static Vector3 Turned(Vector3 center, Vector3 point, float degrees) =>
        center + Vector3.Transform(point - center, Quaternion.CreateFromAxisAngle(Vector3.UnitZ, degrees * (MathF.PI / 180)));
}
