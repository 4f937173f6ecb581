namespace orvel.game;

/// <content>Flights from one place of the board to another.</content>
public sealed partial class EffectController
{
    private static readonly Color[] UmbrellaColors =
    [
        Color.Black, Rgb(240, 40, 30), Rgb(27, 162, 227), Rgb(110, 198, 33), Rgb(255, 224, 0),
        Rgb(148, 83, 187), Rgb(255, 123, 0), Rgb(218, 57, 132),
    ];

    /// <summary>A jar or a bucket throws something to a cell.</summary>
    public void PlayTriggerFlyAnim(ElementModel element, GridPosition target, float seconds)
    {
        var path = element.type switch
        {
            ElementType.JamJar => "Effects/Particle/jam/jam_flying",
            ElementType.PopcornBucket => "Effects/Particle/popcorn_flying/popcorn_flying",
            _ => null,
        };
        if (path != null && ShowEffectAndDestroy(path, new(element.col, element.row, 0)) is { } thrown)
            FlyInArc(thrown, new(target.col, target.row, 0), seconds);
    }

    /// <summary>A popcorn bucket throws a sweet. Its trail fades for a moment after it has landed.</summary>
    public void PopcornFlyCurve(Vector2 start, GridPosition target)
    {
        if (CreateThrown(ElementModel.CreatePopcorn(), start) is not { } view) return;
        view.SetSortingOrder(GridDisplayData.SortingOrder_Flying_Element_For_Purple_Box);
        TrailRendererBugFix(
            ShowEffectAndDestroy(Particles + "popcornbucket/PopcornBucket_fiying", Vector3.Zero, parent: view.Object));
        var way = new Vector2(target.col, target.row) - start;
        Fly(new AnimCurveInfo(view.Object, way.X, way.Y, 1, 1, Between(0.8f, 1, (way.LengthSquared() - 1) / 143))
        {
            endCallBack = () =>
            {
                view.childNode?.SetActive(false);
                ParticleSystem.StopAll(view.Object);
                Remove(view.Object, 0.3f);
            },
        }, "PopcornFlyCurve");
    }

    /// <summary>A clover that belongs to no cell, ready to fly from this one.</summary>
    public Element? CreateCloverAsMissile(int row, int col, ElementColor color) =>
        CreateThrown(ElementModel.CreateFish(color, BombType.None), new(col, row));

    public void UmbrellaSideElimParticleFly(Vector2 start, Vector2 end, ElementColor color)
    {
        if (ShowEffectAndDestroy("Effects/Particle/Umbrella/Umbrella_strike_flying", new(start, 0)) is not { } strike) return;
        SetUmbrellaParticleColor(strike, color);
        strike.RunActions(new KKMoveTo(0.45f, new(end, 0)), new VaxoCallFunc(() =>
        {
            var hit = ShowEffectAndDestroy("Effects/Particle/Umbrella/Umbrella_strike_arrived", new(end, 0), duration: 2.5f);
            if (hit != null) SetUmbrellaParticleColor(hit, color);
        }), new KDelayTime(0.2f), new KDestroy());
    }

    /// <summary>Flies something over the board in a high arc and removes it.</summary>
    public void FlyInArc(SceneObject thing, Vector3 end, float seconds)
    {
        var start = thing.LocalPosition;
        var height = new Vector3(0, 1 + (Vector3.Distance(start, end) * 0.25f), 0);
        thing.RunActions(
            new KKSpawn(
                new KKEaseSineInOut(new VaxoBezierTo(
                    seconds, new(Vector3.Lerp(start, end, 0.2f) + height, Vector3.Lerp(start, end, 0.8f) + height, end))),
                new KKSequence(
                    new KKEaseSineOut(new KKScaleTo(seconds / 2, 1.35f)), new KKEaseSineIn(new KKScaleTo(seconds / 2, 0.8f)))),
            new KDestroy());
    }

    /// <summary>The view of a piece over everything on the board.</summary>
    private Element? CreateThrown(ElementModel piece, Vector2 place)
    {
        if (AssetUtility.CreateElement(piece, false) is not { } view) return null;
        view.Object.SetParent(gridEffectsHolder, false);
        view.Object.LocalPosition = new(place, 0);
        view.SetSortingLayer(GridDisplayData.AboveGrid_SortingLayer);
        return view;
    }

    private static void SetUmbrellaParticleColor(SceneObject root, ElementColor color)
    {
        var tint = UmbrellaColors[(uint)color < UmbrellaColors.Length ? (int)color : 0];
        foreach (var particles in root.GetComponentsInChildren<ParticleSystem>()) particles.StartColor = tint;
    }

    private static Color Rgb(int red, int green, int blue) => new(red / 255f, green / 255f, blue / 255f);
}
