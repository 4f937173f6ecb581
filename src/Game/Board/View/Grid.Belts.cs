namespace orvel.game;

/// <content>Conveyor belts and what they carry.</content>
public sealed partial class Grid
{
    private readonly Dictionary<CellModel, SceneObject?> _belts = [];
    private readonly Dictionary<DyeRug, SceneObject?> _rugs = [];

    /// <summary>Everything on these cells has gone on to the next of them.</summary>
    public void ShowBeltMove(IReadOnlyList<CellModel> belt, float seconds)
    {
        var jams = belt.Select(_jams.GetValueOrDefault).ToArray();
        for (var i = 0; i < belt.Count; i++)
        {
            var (from, to) = (belt[i], belt[(i + 1) % belt.Count]);
            GetElement(to.element)?.ComeFrom(from.pos, seconds);
            GetObstacle(to.obstacle)?.ComeFrom(from.pos, seconds);
            if (to.addition is { IsConvey: true } layer) GetAddition(layer)?.ComeFrom(from.pos, seconds);
            if (to.dyeRug is { } rug) CarryOver(_rugs.GetValueOrDefault(rug));
            if (to.collectionModel is { type: CollectionType.Mice or CollectionType.Antique } hidden) CarryOver(GetCollection(hidden));
            if (jams[i] is { } jam)
            {
                _jams[to] = jam;
                CarryOver(jam);
            }
            else
            {
                _jams.Remove(to);
            }

            _belts.GetValueOrDefault(from)?.ShowSpineAnim("go");

            void CarryOver(SceneObject? thing)
            {
                if (thing.Exists()) ItemView.Carry(thing, from.pos, to.pos, seconds);
            }
        }
    }
}
