/*
 * Starts board effects by direct calls on a ShownBoard and checks where they are, what they report
 * and whether their objects still exist after a measured stretch of time. Most tests advance the
 * clock with World.Run, and the runs within one test add up, so each assertion belongs to the
 * total seconds run so far. The laser test is different: it advances the skeleton itself. The
 * effects come from the board's scene or from prefabs created once the board has set up its
 * assets.
 */
namespace Game.Tests.Board.View;

public sealed class EffectTests
{
    [Fact]
    public void A_collected_piece_says_where_it_sets_out_and_counts_when_it_lands()
    {
        using var board = new ShownBoard("r b", """{ "b": 3 }""");
        // Both properties report into this one list, so its order is checked too: the instant
        // change must come first and the counted change second.
        List<object?> heard = [];
        ModelBinder.BindProp(nameof(ModelPropKey.LevelTargetsInstantly), heard.Add);
        ModelBinder.BindProp(nameof(ModelPropKey.LevelTargets), heard.Add);
        Assert.True(board.PieceAt(0, 1).ShowCollectAnim(0));
        // At 0.95 s the flight is within 1.5 units of the counter and only one message has
        // arrived. The further 0.15 s below brings the change of -1 and ends the flying object.
        board.World.Run(0.95);
        Assert.Equal(
            board.Scene.boardScale, Assert.IsType<TargetModelInstantChangeInfo>(Assert.Single(heard)).flySource.X, 0.001f);
        var flying = Assert.Single(board.Scene.effects.uiEffectsHolder.Children);
        Assert.InRange(Vector2.Distance(new(flying.Position.X, flying.Position.Y), ShownBoard.Counter), 0, 1.5f);
        board.World.Run(0.15);
        Assert.Equal(-1, Assert.IsType<TargetModelChangeInfo>(heard[1]).changeValue);
        Assert.False(flying.Exists());
    }

    [Fact]
    public void A_flight_on_an_unknown_curve_ends_at_once()
    {
        using var board = new ShownBoard("r");
        var thing = new SceneObject("thing");
        var landed = false;
        board.Scene.effects.ItemFlyByAnimCurve(thing, ShownBoard.Counter, "NoSuchCurve", 0, () => landed = true);
        board.World.Run(0.05);
        Assert.True(landed && !thing.Exists());
    }

    [Fact]
    public void Effects_that_no_command_shows_yet_come_and_go_without_a_complaint()
    {
        using var board = new ShownBoard("r");
        var effects = board.Scene.effects;
        var reported = 0;
        effects.ShowEightDirectionBombEffect(0, 0);
        effects.ShowSquareWithSquare(0, 0, 1, 1, ElementColor.None);
        effects.ShowBombFormEffect(0, 0);
        effects.ShowJellyElimEffect(ElementColor.Pink, 0, 0);
        effects.ShowGiftElimEffect(ElementColor.Pink, 0, 0);
        effects.RequireFlyDisposeElim(Vector3.Zero, 1);
        effects.PopcornFlyCurve(Vector2.Zero, new(3, 3));
        // The callback is the only thing that changes reported, so going from 0 to 7 proves that
        // it ran with the number passed here.
        effects.ProgressIconCurveFly(ShownBoard.Counter, Vector2.Zero, progress => reported = progress, 7);
        Assert.True(effects.isRunning);
        SceneObject?[] made =
        [
            AssetUtility.CreateStarStampAnim(), AssetUtility.CreateLevelBgCurtains(), AssetUtility.CreateFairyEnter(),
            AssetUtility.CreatePortalIn(board.Text[0, 0]), AssetUtility.CreatePortalOut(board.Text[0, 0]),
            AssetUtility.CreateWaterView(),
        ];
        // The null-conditional call turns a missing object into null, so an object that was not
        // made fails like one without a renderer.
        Assert.All(made, thing => Assert.NotNull(thing?.GetComponentInChildren<Renderer>()));
        board.World.Run(5.1);
        Assert.Equal((false, 7), (effects.isRunning, reported));
        Assert.Empty(board.Text.Errors);
    }

    /// <summary>
    /// The beams in these cases fit |x| + |y| and not the straight distance: (-2, -3) gives 5 and
    /// beam 4_5, while (6, 4) gives 10 and beam 10_11 although it is only about 7.2 away.
    /// </summary>
    [Theory]
    [InlineData(3, 0, "2_3", 0.1f)]
    [InlineData(-2, -3, "4_5", 4 / 30f)]
    [InlineData(9, 0, "8_9", 8 / 30f)]
    [InlineData(6, 4, "10_11", 10 / 30f)]
    public void A_laser_ends_on_its_target_at_the_time_that_it_names(float x, float y, string beam, float seconds)
    {
        using var board = new ShownBoard("r");
        var laser = AssetUtility.InstantiatePrefab("Effects/Spine/SpecialEffect/SpineColorLaser")!
            .GetComponent<SpineColorLaser>()!;
        // Tuple members are evaluated from left to right, so StartFly has chosen the beam before
        // CurrentAnimation is read. Swapping them would read the animation too early.
        Assert.Equal((seconds, beam), (laser.StartFly(new(x, y)), laser.laser!.CurrentAnimation));
        laser.laser.Advance(seconds);
        laser.laser.TryGetBone("head", out var head);
        Assert.InRange(Vector3.Distance(head.Translation, new(x, y, 0)), 0, 0.03f);
    }

    [Fact]
    public void An_effect_hides_when_its_last_particle_is_gone()
    {
        using var board = new ShownBoard("r");
        var effect = AssetUtility.InstantiatePrefab("Effects/Particle/bomb/bomb")!;
        var observer = effect.AddComponent(new ParticleHideObserver { checkInterval = 0.2f });
        List<SceneObject> ended = [];
        observer.endDelegate += ended.Add;
        observer.ShowEffect();
        // This is longer than one checkInterval, so the empty list shows that a passed interval
        // alone does not end the effect.
        board.World.Run(0.3);
        Assert.Empty(ended);
        board.World.Run(1);
        Assert.False(Assert.Single(ended).ActiveSelf);
    }

    [Fact]
    public void A_trail_rises_by_one_on_its_way_and_a_ray_grows_towards_its_target()
    {
        using var board = new ShownBoard("r");
        var parent = new SceneObject("parent");
        var spark = new SceneObject("spark");
        Trail.CreateRender(parent, Vector3.Zero, new(4, 0, 0), spark);
        var beam = AssetUtility.InstantiatePrefab("Effects/Particle/target/target_flying2")!;
        LaserRay.CreateRender(parent, Vector3.Zero, Vector3.UnitY, 0.6f, beam, new("target") { LocalPosition = new(3, 0, 0) });
        board.World.Run(0.3);
        // Halfway along the 4 units the spark is also 1 unit up, hence (2, 1, 0).
        Assert.InRange(Vector3.Distance(spark.LocalPosition, new(2, 1, 0)), 0, 0.15f);
        Assert.Equal(2.8f, beam.GetComponent<ParticleSystem>()!.Length, 0.2f);
        // The beam's own Y axis must land on world X, which means that it has turned towards the
        // target at (3, 0, 0).
        Assert.InRange(Vector3.Distance(beam.LocalToWorld(Vector3.UnitY), Vector3.UnitX), 0, 0.001f);
        board.World.Run(0.4);
        Assert.False(spark.Exists());
    }
}
