namespace orvel.game;

/// <summary>The game's own views of things, as the editor shows them on its board and in its menus.</summary>
public static class PieceLooks
{
    /// <param name="piece">Its record.</param>
    /// <param name="hidden">What hides in its cell, which a box lets show.</param>
    /// <param name="partOfTrain">The sub type that the train gives it in play, or 0.</param>
    public static SceneObject? Of(ElementConfig piece, CollectionType? hidden = null, int partOfTrain = 0)
    {
        var model = new ElementModel(piece, World.Current.Single<ParticleChance>().Numbers);
        model.SetPosition(0, 0);
        if (partOfTrain > 0) model.subType = partOfTrain;
        var isAny = piece is { type: ElementType.Jelly or ElementType.MarkedJelly, color: ElementColor.None };
        var isRandom = piece is { type: ElementType.Climber or ElementType.Clock or ElementType.Key, color: ElementColor.None };
        if (isAny) model.color = ElementColor.Yellow;
        if (isRandom) model.color = ElementColor.Red;
        if (AssetUtility.CreateElement(model, false) is not { } view) return null;
        if (view.anim is not { } art) return view.Object;

        if (isAny) art.Grey = 1;

        // The names of these skins end with the number of the colour.
        if (isRandom) view.Object.AddComponent(new EditorBeat { Art = art, SkinPrefix = art.Skin[..^1] });
        view.ShowHiding(hidden == (piece.type == ElementType.MiceBox ? CollectionType.Mice : CollectionType.Antique));
        return view.Object;
    }

    public static SceneObject? Of(CollectionConfig hidden, bool blinks = false)
    {
        var view = AssetUtility.CreateCollection(CollectionModel.Create(hidden));
        if (blinks && hidden.occurrence == OccurrenceType.Possible
            && view?.GetComponentInChildren<SkeletonRenderer>(true) is { } art)
            view.AddComponent(new EditorBeat { Art = art });
        return view;
    }

    /// <summary>Puts a view into the middle of a part of the interface, with a cell so many units wide.</summary>
    public static void Preview(this SceneObject holder, SceneObject? view, float cell)
    {
        if (view == null) return;
        view.SetParent(holder.AddBox("Preview"), false);
        view.LocalPosition = Vector3.Zero;
        view.Parent!.LocalScale = new(cell / 100, cell / 100, 1);
    }

    /// <summary>Turns and mirrors an object so that the returned arrow shows a way through a cell.</summary>
    public static Sprite TurnArrow(SceneObject arrow, Vector2 comes, Vector2 leaves, float scale)
    {
        var turn = (comes.X * leaves.Y) - (comes.Y * leaves.X);
        var way = turn == 0 && leaves != Vector2.Zero ? leaves : comes;
        arrow.LocalAngle = float.RadiansToDegrees(MathF.Atan2(-way.X, way.Y));
        arrow.LocalScale = new(turn > 0 ? -scale : scale, scale, 1);
        return EditorParts.Art(turn == 0 ? "arrows_s" : "arrows_g");
    }
}
