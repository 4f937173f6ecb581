/*
 * Sends pieces and particles across the board in the holder's cell coordinates, x for the column
 * and y for the row. Some flights are actions queued on the object itself, others run along a
 * named curve through Fly. New pieces come from CreateThrown, while FlyMob and ThrowPiece borrow a
 * view that already exists and queue no removal for it. Several methods return the flight's
 * seconds, by which a caller can time the landing.
 */
namespace orvel.game;

/// <content>Flights from one place of the board to another.</content>
public sealed partial class EffectController
{
    /// <summary>
    /// Indexed by the number of the ElementColor, so the order must follow that enum; the first
    /// also serves numbers outside the table.
    /// </summary>
    private static readonly Color[] UmbrellaColors =
    [
        Color.Black, Rgb(240, 40, 30), Rgb(27, 162, 227), Rgb(110, 198, 33), Rgb(255, 224, 0),
        Rgb(148, 83, 187), Rgb(255, 123, 0), Rgb(218, 57, 132),
    ];

    /// <summary>A jar or a bucket throws something to a cell.</summary>
    public float PlayTriggerFlyAnim(ElementModel element, GridPosition target)
    {
        var effect = element.type switch
        {
            ElementType.JamJar => "Effects/Particle/jam/jam_flying",
            ElementType.PopcornBucket => "Effects/Particle/popcorn_flying/popcorn_flying",
            _ => null,
        };
        if (effect == null) return 0;
        var thrown = ShowEffectAndDestroy(effect, new(element.col, element.row, 0));
        return AddItweenPathEffect(thrown, FlightPath.OfThrow(target.col - element.col), target);
    }

    /// <summary>Flies something from where it is along a path to a cell, and removes it. Gives the seconds.</summary>
    public static float AddItweenPathEffect(SceneObject? thing, FlightPath path, GridPosition target, Action? callBack = null)
    {
        // The actions run in turn: callBack comes on arrival, just before the thing is destroyed.
        // Without a thing it is never called, though the seconds are still returned.
        thing?.RunActions(
            path.Between(thing.LocalPosition, new(target.col, target.row, 0)),
            new VaxoCallFunc(() => callBack?.Invoke()),
            new KDestroy());
        return path.Seconds;
    }

    /// <summary>It faces its way and leaves bubbles. Whoever lets it land puts it back into the board.</summary>
    public float FlyMob(IElementView? view, ElementModel mob, GridPosition target)
    {
        // Without a view the caller still gets a time, that of a flight one cell to the right.
        if (view?.Object is not { } flier) return FlightPath.OfFlyMob(Vector2.UnitX).Seconds;
        flier.SetParent(gridEffectsHolder);
        // Read only after the change of parent, so that start and target are measured in the same
        // holder.
        var start = flier.LocalPosition with { Z = 0 };
        var end = new Vector3(target.col, target.row, 0);
        var path = FlightPath.OfFlyMob(new(end.X - start.X, end.Y - start.Y));
        flier.LocalPosition = start;
        (flier.GetComponent<RotionController>() ?? flier.AddComponent<RotionController>()).Enabled = true;
        flier.RunAction(path.Between(start, end));
        view.ShowAnim("flying", true);
        flier.GetComponentInChildren<FlyMobAnimParticleController>()?.OnShowFlyAnim(mob.color, path.Seconds);
        return path.Seconds;
    }

    /// <summary>
    /// Moves the view into the effects holder and puts it at start, wherever it was before; the
    /// caller sets the time.
    /// </summary>
    public void ThrowPiece(IElementView? view, Vector2 start, GridPosition target, float seconds)
    {
        if (view?.Object is not { } piece) return;
        piece.SetParent(gridEffectsHolder, false);
        piece.LocalPosition = new(start, 0);
        Fly(new AnimCurveInfo(piece, target.col - start.X, target.row - start.Y, 1, 1, seconds), "ThrowFlyCurve");
    }

    /// <summary>A popcorn bucket throws a sweet. Its trail fades for a moment after it has landed.</summary>
    public float PopcornFlyCurve(Vector2 start, GridPosition target)
    {
        var seconds = Flights.PopcornSeconds(start, target);
        if (CreateThrown(ElementModel.CreatePopcorn(), start) is not { } view) return seconds;
        view.SetSortingOrder(GridDisplayData.SortingOrder_Flying_Element_For_Purple_Box);
        TrailRendererBugFix(
            ShowEffectAndDestroy(Particles + "popcornbucket/PopcornBucket_fiying", Vector3.Zero, parent: view.Object));
        var way = new Vector2(target.col, target.row) - start;
        Fly(new AnimCurveInfo(view.Object, way.X, way.Y, 1, 1, seconds)
        {
            endCallBack = () =>
            {
                // Hides the sweet alone: the trail hangs on the same object and would vanish with
                // it if that were switched off.
                view.childNode?.SetActive(false);
                ParticleSystem.StopAll(view.Object);
                Remove(view.Object, 0.3f);
            },
        }, "PopcornFlyCurve");
        return seconds;
    }

    /// <summary>A clover that belongs to no cell, ready to fly from this one.</summary>
    public Element? CreateCloverAsMissile(int row, int col, ElementColor color) =>
        CreateThrown(ElementModel.CreateFish(color, BombType.None), new(col, row));

    public void UmbrellaSideElimParticleFly(Vector2 start, Vector2 end, ElementColor color)
    {
        if (ShowEffectAndDestroy("Effects/Particle/Umbrella/Umbrella_strike_flying", new(start, 0)) is not { } strike) return;
        SetUmbrellaParticleColor(strike, color);
        // The strike flies for 0.45 seconds, sets off the hit and stays 0.2 more, so it is gone
        // after 0.65.
        strike.RunActions(new KKMoveTo(0.45f, new(end, 0)), new VaxoCallFunc(() =>
        {
            var hit = ShowEffectAndDestroy("Effects/Particle/Umbrella/Umbrella_strike_arrived", new(end, 0), duration: 2.5f);
            if (hit != null) SetUmbrellaParticleColor(hit, color);
        }), new KDelayTime(0.2f), new KDestroy());
    }

    /// <summary>The view of a piece over everything on the board.</summary>
    private Element? CreateThrown(ElementModel piece, Vector2 place)
    {
        if (AssetUtility.CreateElement(piece, false) is not { } view) return null;
        // The parent comes first, because the place is meant in the holder's cells.
        view.Object.SetParent(gridEffectsHolder, false);
        view.Object.LocalPosition = new(place, 0);
        view.SetSortingLayer(GridDisplayData.AboveGrid_SortingLayer);
        return view;
    }

    private static void SetUmbrellaParticleColor(SceneObject root, ElementColor color)
    {
        // As uint a negative number becomes huge, so one comparison guards both ends: 5 picks the
        // sixth colour, while -1 and 8 fall back to the first.
        var tint = UmbrellaColors[(uint)color < UmbrellaColors.Length ? (int)color : 0];
        foreach (var particles in root.GetComponentsInChildren<ParticleSystem>()) particles.StartColor = tint;
    }

    /// <summary>
    /// The float divisor matters: 27 becomes about 0.106, where whole numbers would give 0.
    /// </summary>
    private static Color Rgb(int red, int green, int blue) => new(red / 255f, green / 255f, blue / 255f);
}
