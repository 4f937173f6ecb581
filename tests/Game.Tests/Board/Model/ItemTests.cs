/*
 * Checks how single pieces, the layers around them and the cells that hold them set their starting
 * values and answer questions about their state. The piece tests create an ElementModel directly,
 * while the cell tests take cell [0, 0] of a one-by-one board from the inherited Build, whose
 * callback fills in the records before the model is made from them. Several tests carry one object
 * through a chain of calls, so their statements cannot be reordered.
 */
namespace Game.Tests.Board.Model;

public sealed class ItemTests : ModelTest
{
    /// <summary>
    /// The hp passed in is only a request: Waffle cuts 9 to 6, the square bomb cuts 2 to 1 and
    /// FlyMob lifts 1 to 2. For Umbrella the sub type decides, as the same 1 becomes 6 of 7 for sub
    /// type 2 and 4 of 7 for sub type 7.
    /// </summary>
    [Theory]
    [InlineData(ElementType.Waffle, 0, 9, 6, 6)]
    [InlineData(ElementType.Bomb, (int)BombType.Square, 2, 1, 1)]
    [InlineData(ElementType.FlyMob, 0, 1, 2, 2)]
    [InlineData(ElementType.EndlessWell, 0, 5, 1, 1)]
    [InlineData(ElementType.Umbrella, 2, 1, 6, 7)]
    [InlineData(ElementType.Umbrella, 7, 1, 4, 7)]
    [InlineData(ElementType.Table, 0, 8, 8, 8)]
    public void Pieces_start_with_the_hit_points_of_their_kind(ElementType type, int subType, int given, int hp, int maxHp)
    {
        var piece = new ElementModel(type, subType, hp: given);
        Assert.Equal((hp, maxHp), (piece.hp, piece.maxHp));
    }

    [Fact]
    public void A_trigger_piece_counts_hits_down_and_keeps_its_hit_points()
    {
        var bucket = new ElementModel(ElementType.PopcornBucket, hp: 102);
        // Hits are taken from the countdown and not from hp. Two hits make this piece ready, yet
        // the reset puts the countdown at 3.
        bucket.Eliminate();
        Assert.Equal((1, 1, false), (bucket.triggerCD, bucket.hp, bucket.isReadyToTrigger));
        bucket.Eliminate();
        Assert.True(bucket.isReadyToTrigger);
        bucket.ResetTriggerCD();
        Assert.Equal(3, bucket.triggerCD);
    }

    [Fact]
    public void A_full_lawnmower_cannot_be_hit_and_takes_no_more()
    {
        var mower = new ElementModel(ElementType.Lawnmower, color: ElementColor.Red, hp: 2);
        // AddTarget changes the piece inside the assertions: two calls are accepted, the third is
        // refused.
        Assert.True(mower.AddTarget() && !mower.isInvincible);
        Assert.True(mower.AddTarget() && !mower.AddTarget());
        Assert.Equal((true, 1), (mower.isInvincible, mower.hp));
    }

    [Fact]
    public void Traits_follow_type_sub_type_and_hit_points()
    {
        var little = new ElementModel(ElementType.Mushroom, 2);
        Assert.False(little.isSwappable || little.isMovable || little.isElimByMatch || little.isSideElimByMatch
            || little.isElimByBomb);
        // Changing subType on the living piece must flip its traits, so they cannot be fixed once
        // at creation.
        little.subType = 0;
        Assert.True(little.isSwappable && little.isMovable && little.isElimByMatch && little.isSideElimByMatch
            && little.isElimByBomb);

        Assert.Equal([false, true], new[] { 2, 1 }.Select(hp => new ElementModel(ElementType.Stone, hp: hp).isSideElimByMatch));
        Assert.Equal([true, false], new[] { 0, 1 }.Select(open => ElementModel.CreateAlternater(open).isInvincible));

        var colour = ElementModel.CreateBomb(BombType.Color, ElementColor.Red);
        Assert.Equal((ElementColor.None, false, true), (colour.color, colour.isElimByBomb, colour.CanUseProp(PropsType.Spoon)));
        // The setting is switched on only after the default has been checked, and a new piece is
        // made to see it.
        LevelSetConfig.Current.IsColorBombTirggerByBomb = true;
        Assert.True(ElementModel.CreateBomb(BombType.Color, ElementColor.Red).isElimByBomb);
    }

    [Fact]
    public void Layers_keep_what_their_kind_can_have_and_honey_grows()
    {
        var chain = new ObstacleModel(ObstacleType.Chain, 1, 1, 1, ElementColor.Red);
        var ice = AdditionModel.Factory.Create(AdditionType.IceLayer, 5, 1, 1)!;
        Assert.Equal((1, true, 2, 5), (chain.hp, chain.isInvincible, ice.hp, ice.lastHp));
        Assert.Null(AdditionModel.Factory.Create(AdditionType.Cloud, 1, 1, 1));

        var cell = Build(1, 1)[0, 0]!;
        cell.AddAddition(AdditionType.Tiles, 1);
        Assert.True(cell.AddAddition(AdditionType.Honey, 1)!.IsTiles);
        // The first argument is read before AddAddition runs, so this proves that more honey goes
        // into the layer already there instead of replacing it.
        Assert.Same(cell.addition, cell.AddAddition(AdditionType.Honey, 1));
        Assert.Equal(2, cell.addition!.hp);
    }

    [Fact]
    public void A_cell_lets_pieces_in_by_its_mode_and_its_locks()
    {
        var cell = Build(1, 1, cells => cells[0][0]!.element = new(ElementType.Jelly, ElementColor.Red, 1, 0))[0, 0]!;
        Assert.True(cell.isForbidReceive);
        cell.RemoveElement();
        cell.AddOneRecieveLocker();
        Assert.False(cell.isAllowReceive);
        cell.RemoveOneRecieveLocker();
        Assert.True(cell is { isAllowReceive: true, hasSoundFlag: true });

        cell.WaitToReceive();
        // The cell is already empty here; removing again must not end its waiting.
        cell.RemoveElement();
        Assert.True(cell.isWaitReceive);
    }

    [Theory]
    [InlineData(PropsType.Spoon, ElementType.Jelly, 0, true)]
    [InlineData(PropsType.Cross, ElementType.Jelly, 0, true)]
    [InlineData(PropsType.Cross, ElementType.Bomb, 0, false)]
    [InlineData(PropsType.Cross, ElementType.Jelly, (int)ObstacleType.Chain, false)]
    [InlineData(PropsType.Spoon, ElementType.Jelly, (int)ObstacleType.Chain, false)]
    [InlineData(PropsType.Spoon, ElementType.Jelly, (int)ObstacleType.Pretzel, true)]
    [InlineData(PropsType.Add5Moves, ElementType.PowerSupply, 0, true)]
    [InlineData(PropsType.Spoon, ElementType.PowerSupply, 0, false)]
    public void Boosters_work_where_they_can_do_something(PropsType prop, ElementType piece, int obstacle, bool works)
    {
        var cell = Build(1, 1, cells =>
        {
            cells[0][0]!.element = new(piece, ElementColor.Red, 1, 0);
            // An obstacle of 0 in the rows means that the cell gets none.
            if (obstacle > 0) cells[0][0]!.obstacle = new((ObstacleType)obstacle, 1);
        })[0, 0]!;
        Assert.Equal(works, cell.CanUseProp(prop));
        cell.Curtain = new CurtainModel(new CurtainConfig(), 0, 0);
        // A curtain stops the spoon alone: Spoon on Jelly turns from true to false, while Cross on
        // Jelly stays true.
        Assert.Equal(works && prop != PropsType.Spoon, cell.CanUseProp(prop));
    }
}
