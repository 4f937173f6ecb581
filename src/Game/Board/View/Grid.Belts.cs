/*
 * Moves the pictures on a ring of cells one step on, with Carry choosing for each between a plain
 * slide and a passage through a tunnel. Jam pictures are stored by cell, so ShowBeltMove also
 * files them under their new cells. The other things are looked up by the models on the cells they
 * leave, so it must be called before those models move on.
 */
namespace orvel.game;

/// <content>Belts carry all that lies on them, at a steady speed.</content>
public sealed partial class Grid
{
    /// <summary>Everything on these cells goes on to the next of them.</summary>
    public void ShowBeltMove(IReadOnlyList<CellModel> belt, float seconds)
    {
        // Every jam is collected and unregistered before the loop, because Jams.Add destroys what
        // its cell still holds: filing the jam of cell 0 under cell 1 would otherwise destroy that
        // of cell 1.
        var jams = belt.Select(GetJamView).ToArray();
        foreach (var cell in belt) RemoveJamView(cell, false);
        for (var i = 0; i < belt.Count; i++)
        {
            var from = belt[i];
            // The last cell leads back to the first: of 4 cells, index 3 goes to (3 + 1) % 4 = 0.
            var to = belt[(i + 1) % belt.Count];
            Jams.Add(to, jams[i]);
            SceneObject?[] load =
            [
                GetElement(from.element)?.Object, GetObstacle(from.obstacle)?.Object,
                from.addition is { IsConvey: true } layer ? GetAddition(layer)?.Object : null,
                GetDyeRugView(from.dyeRug), GetRoadNodeView(from.roadNodeModel), jams[i],
                from.collectionModel is { type: CollectionType.Mice or CollectionType.Antique } hidden
                    ? GetCollection(hidden) : null,
            ];
            foreach (var thing in load.Where(thing => thing.Exists())) Carry(thing!, from, to, seconds);
            GetConveyorView(from.pos)?.Object.ShowSpineAnim("go");
        }
    }

    /// <summary>At a tunnel a copy slides out while the thing itself slides in at the other end.</summary>
    private void Carry(SceneObject thing, CellModel from, CellModel to, float seconds)
    {
        var end = new Vector3(to.col, to.row, thing.LocalPosition.Z);
        if (from.conveyor is not { teleInId: > 0 } entrance)
        {
            thing.RunAction(new KKMoveTo(seconds, end));
            return;
        }

        var view = thing.GetComponent<ItemView>();
        var belts = GetHolder(GridHolderType.Conveyors).Position;
        var depth = entrance.isLowered ? thing.Parent!.WorldToLocal(belts).Z + 0.05f : end.Z;
        if (CopyOf(thing, view) is { } copy)
        {
            copy.LocalPosition = new(from.col, from.row, depth);
            scene?.gridMask.MaskGameObject(copy);
            copy.RunActions(new KKMoveBy(seconds, new(entrance.outDirection, 0)), new KDestroy());
        }

        // Starts one inDirection short of its end: with end X 5 and direction (1, 0) it slides
        // from 4 to 5.
        thing.LocalPosition = (end - new Vector3(to.conveyor!.inDirection, 0)) with { Z = depth };
        view?.isGridMasked = true;
        thing.RunActions(new KKMoveTo(seconds, end with { Z = depth }), new VaxoCallFunc(() =>
        {
            // Gives back the Z that the slide replaced with depth.
            thing.LocalPosition = end;
            if (view.Exists()) view.MaskWhereNeeded();
        }));
    }

    private SceneObject? CopyOf(SceneObject thing, ItemView? view)
    {
        if (!thing.IsActive) return null;
        var copy = view?.model switch
        {
            ElementModel piece => AssetUtility.CreateElement(piece, false, this)?.Object,
            ObstacleModel cover => AssetUtility.CreateObstacle(cover, false, this)?.Object,
            AdditionModel layer => AssetUtility.CreateAddition(layer, false, this)?.Object,
            _ => thing.Copy(),
        };
        copy?.SetParent(thing.Parent, false);
        copy?.Name = "Fake_" + thing.Name;
        return copy;
    }
}
