/*
 * Checks that level records can be read from JSON, turned into a model and written back as exact
 * text. Dense is joined into one line by OneLine, and since strings are compared, the order of
 * members and the omission of defaults both matter. The dense test runs the whole path from
 * LevelConfig through SetSeeds and LevelModel to GetJsonData, while the theories pass one small
 * record to its constructor and compare what it writes. The other tests cover resizing, default
 * values and the camera point that a board gets when its record names none.
 */
namespace Game.Tests.Board.Model;

public sealed class RecordTests : ModelTest
{
    /// <summary>Every record of a level file, with every member that is not left out.</summary>
    private static readonly string Dense = OneLine("""
        {"id":12,"diff":"3:4;4","starScores":[100,200,300],"items":[1,3],"isShowDirection":true,"keepBombsToNextBoard":false,
        "seeds":[{"id":4,"grids":[
        {"id":0,"startRow":0,"startCol":0,"rowSpan":4,"colSpan":5,"maxActiveBubbleNum":3,
        "cameraMoveSequenceLevelBegin":"1|-2|1","cameraTrackType":2,"backLines":1,"maxActiveFlyMobNum":2,"cameraRowCount":4,
        "cameraColCount":4,"maxHoneyNum":5,
        "collections":[{"type":1,"direction":4,"row":0,"col":0,"rowSpan":2,"colSpan":1,"occurrence":0}],
        "items":[],
        "borders":{"1":{"0":{"isSteady":true,"hp":0},"4":{"isSteady":false,"hp":2}},"2":{"3":{"isSteady":true,"hp":0}}},
        "cells":[
        {"addition":{"type":1,"hp":2},"element":{"type":1,"color":3,"subType":1,"colorGroupId":4},
        "obstacle":{"type":1,"hp":2,"color":0},"curtain":{"isOpen":true}},
        {"addition":{"type":5,"hp":1},"element":{"type":17,"color":0,"targetColor":2,"targetNum":6}},
        {"element":{"type":30,"color":0,"hp":8,"rowSpan":2,"colSpan":2}},
        {"enable":true},
        {"element":{"type":37,"color":1,"hp":12,"direction":2},"isExit":true,"Jam":true},
        {"addition":{"type":4,"hp":3},"conveyor":{"outDirection":4,"inDirection":3,"teleInId":0,"teleOutId":0}},
        {"conveyor":{"outDirection":3,"inDirection":4,"teleInId":0,"teleOutId":0},"dyeRug":5},
        {"enable":true},
        {"enable":true},
        null,
        {"element":{"type":41,"color":0},"roadNode":{"exitSide":16,"entrySide":0}},
        {"element":{"type":42,"color":0},"roadNode":{"exitSide":0,"entrySide":8}},
        {"isShaft":true},
        {"teleId":1,"isFill":true,"nozzle":{"position":4,"direction":3}},
        {"teleId":2,"direction":2,"generatorId":1},
        {"direction":2,"generatorId":1,"cameraTarget":1,"cameraTargetOffset":6,"cameraWaterLevel":1},
        {"direction":2,"generatorId":1,"cameraTarget":2,"cameraMoveToId":1},
        {"direction":2,"generatorId":1},
        {"direction":2,"generatorId":1},
        {"cameraTarget":3,"enable":false}]}],
        "generators":[{"id":2,"elements":[{"type":1,"weight":10,"useCustom":false},{"type":6,"weight":5,"subType":2,
        "useCustom":true,"colorWeight":[1,0,2]}],"loopRound":3,"loopStart":1,"isGift":true}],
        "levelGenerator":{"colorWeight":[1,2,3,4,5,6,0,0,0,0,0],"dropController":[{"type":6,"maxIn":4}]},
        "collR":[{"ToyUnicorn_2_1":1}],"presetCollR":[0,0],
        "fishTargetFinder":{"priorityBasedOnRemainNum":true,"forcedObstacleType":1,"forcedElementType":4},
        "itemGeneratorManager":{"UseNewMethod":true,"itemGenerators":[{"generatorID":1,"geneRedCarpetRolls":true,
        "geneConditionDefault":[{"element":{"type":1,"color":1},"maxLimit":3,"maxSpawnPerRound":2,"maxSpawnTotal":9,
        "reductionRate":50}],
        "geneConditionPresetQueue":{"presetQueue":[{"type":1,"color":2}],"cycleTimes":2},
        "geneConditionElim":[{"element":{"type":3,"color":0},"maxSpawnPerRound":1,"maxSpawnTotal":2,"maxOnBoard":3,
        "continuesElimStop":true}],
        "geneConditionRound":[{"element":{"type":20,"color":0,"subType":5},"maxSpawnPerRound":1,"maxSpawnTotal":4,
        "initCountDown":[2,3],"minInterval":2,"maxInterval":4}],
        "geneConditionKeep":[{"element":{"type":6,"color":1},"minOnBoard":2,"maxOnBoard":4,"startSpawn":3,"expectedMoves":[1]}],
        "generatorWeights":{"mode":1,"elemWeights":[{"element":{"type":3,"color":0},"weight":20}]}}],
        "weightedItems":[{"element":{"type":1,"color":1},"weight":1000},{"element":{"type":38,"color":1},"weight":50}],
        "multiDrop":{"initCount":[3],"minInterval":1,"maxInterval":2,"maxSpawnPerRound":6},
        "minRedCarpetOnBoard":10,"continuesRedCarpetRollsStop":true},
        "initUnmatch":[{"color":1,"weight":1000}]}]}
        """);

    [Fact]
    public void A_dense_level_is_built_and_written_back_unchanged()
    {
        // Only the level's own rules stand here. Moves, star level and targets appear in this text
        // but not in Dense, because the two forms of writing hold different members.
        var rules = OneLine("""
            {"id":12,"moves":30,"diff":"3:4;4","starScores":[100,200,300],"starLevel":[2],
            "targets":[{"type":3,"subType":6,"color":1,"num":4},{"type":2,"subType":4,"color":0}],"items":[1,3],
            "isShowDirection":true,"keepBombsToNextBoard":false}
            """);
        var level = new LevelConfig(Json(rules));
        // The rules bring no seeds, so these must be set before the model is created and looks for
        // seed 4.
        level.SetSeeds(Json(Dense)["seeds"]);
        var model = new LevelModel(level, 4, Context);

        // Both texts are compared after the model has been built, which also shows that building
        // leaves the records unchanged. Without the flag the seeds are left out; with it they are
        // written, and moves, starLevel and targets are dropped.
        Assert.Equal(rules, level.GetJsonData());
        Assert.Equal(Dense, level.GetJsonData(isWriteSeeds: true));
        var grid = model.grids[0];
        // The record lists 4 * 5 = 20 cells. The null one and the one with enable false are not
        // counted, which leaves 18.
        Assert.Equal((4, 18), (model.seedId, grid.AllCells().Count()));
        // The piece recorded at [0, 2] spans two rows and two columns, so [1, 3] must hold the
        // same object and not a copy.
        Assert.Same(grid[0, 2]!.element, grid[1, 3]!.element);
        Assert.Equal(["Collection.0_0"], grid.collections.ConvertAll(collection => collection.name));
        // The border is found by the two keys of the record: "1" and then "4" lead to the entry
        // with 2 hit points.
        Assert.Equal((2, true), (grid.GetBorder(1, 4)!.Hp, grid.IsBorderBlock(0, 0, 1, 0)));
        // The nozzle belongs to the cell at index 13 of the list, and 13 = 2 * 5 + 3 gives row 2,
        // column 3.
        Assert.Equal(new GridPosition(2, 3), grid.outBubbleNozzles[0].targetPos);
        // The two neighbouring conveyor cells, at indexes 5 and 6, must be joined into one belt.
        Assert.Equal(
            (1, 2, true), (grid.conveyorBelts.Count, grid.conveyorBelts[0].conveyorCells.Count, grid.trainModel.IsActive()));
        // The dense record holds a keep condition on purpose: it is reported once, yet it is
        // written back like the rest.
        Assert.Equal(["Shouldn't have KeepCondition in Corvane!!!"], Errors);
    }

    /// <summary>
    /// Values that say nothing are dropped and implied ones are filled in. Sub type 0 disappears
    /// and takes colorGroupId with it, although Dense keeps that member beside sub type 1; a
    /// missing colour is written as 0, and a generator brings direction 2. The unusable direction
    /// 9, the spans of an addition and an empty nozzle are lost. A cell with nothing else to say is
    /// written with enable true, while enable false is written only beside another member.
    /// </summary>
    [Theory]
    [InlineData("""{"element":{"type":1,"color":3,"subType":0,"colorGroupId":4}}""", """{"element":{"type":1,"color":3}}""")]
    [InlineData("""{"element":{"type":100}}""", """{"element":{"type":100,"color":0}}""")]
    [InlineData("""{"element":{"type":2,"subType":3}}""", """{"element":{"type":2,"color":0,"subType":3,"hp":2}}""")]
    [InlineData("""{"generatorId":2}""", """{"direction":2,"generatorId":2}""")]
    [InlineData("""{"direction":9}""", """{"enable":true}""")]
    [InlineData("""{"addition":{"type":1,"hp":2,"rowSpan":2,"colSpan":2}}""", """{"addition":{"type":1,"hp":2}}""")]
    [InlineData("""{"cameraTarget":3,"enable":false}""", """{"cameraTarget":3,"enable":false}""")]
    [InlineData("""{"enable":false}""", "{}")]
    [InlineData("{}", """{"enable":true}""")]
    [InlineData("""{"nozzle":null}""", """{"enable":true}""")]
    [InlineData("""{"nozzle":{}}""", """{"enable":true}""")]
    [InlineData("""{"roadNode":{"exitSide":16}}""", """{"roadNode":{"exitSide":16,"entrySide":0}}""")]
    public void Cells_are_written_in_their_shortest_form(string read, string written) =>
        Assert.Equal(written, new CellConfig(Json(read)).GetJsonData().ToString());

    /// <summary>
    /// The older form nests the item and calls its number weight; the written form is flat. In the
    /// first row the element's type 1 becomes the subType under target type 3, and weight 30
    /// becomes num 30. A bubble is marked by a flag inside element but turns into target type 4.
    /// The last row has no weight, so num is left out.
    /// </summary>
    [Theory]
    [InlineData("""{"element":{"type":1,"color":2},"weight":30}""", """{"type":3,"subType":1,"color":2,"num":30}""")]
    [InlineData("""{"element":{"bubble":true},"weight":12}""", """{"type":4,"subType":2,"color":0,"num":12}""")]
    [InlineData("""{"addition":{"type":4},"weight":9}""", """{"type":2,"subType":4,"color":0,"num":9}""")]
    [InlineData("""{"Jam":true}""", """{"type":7,"subType":0,"color":0}""")]
    public void Older_targets_are_still_read(string read, string written) =>
        Assert.Equal(written, new TargetConfig(Json(read)).GetJsonData().ToString());

    /// <summary>
    /// The id, generators and collR are written even when the input lacks them. An object under
    /// collR becomes a list of one-entry objects, and presetCollR is cut to its first two numbers.
    /// From the colours given by name, only Blue with 5 remains, as color 2. In the last row colour
    /// weights of nothing but zeros turn useCustom off, and loopStart without loopRound is dropped.
    /// </summary>
    [Theory]
    [InlineData(
        """{"grids":[],"collR":{"toyduck_2_1":3},"presetCollR":[5,1,7]}""",
        """{"id":0,"grids":[],"generators":[],"collR":[{"toyduck_2_1":3}],"presetCollR":[5,1]}""")]
    [InlineData(
        """{"grids":[],"initUnmatch":{"red":0,"Blue":5}}""",
        """{"id":0,"grids":[],"generators":[],"collR":[],"initUnmatch":[{"color":2,"weight":5}]}""")]
    [InlineData(
        """{"grids":[],"generators":[{"id":2,"loopStart":4,"elements":[{"type":6,"useCustom":true,"colorWeight":[0,0]}]}]}""",
        """{"id":0,"grids":[],"generators":[{"id":2,"elements":[{"type":6,"weight":0,"useCustom":false}]}],"collR":[]}""")]
    public void Seeds_are_written_in_one_form(string read, string written) =>
        Assert.Equal(written, new SeedConfig(Json(read)).GetJsonData().ToString());

    [Fact]
    public void A_resized_board_keeps_its_cells_and_loses_what_hid_outside()
    {
        var board = Board(2, 2);
        var kept = board.GetCell(0, 1);
        // One collection lies in row 1 and one in column 1, so shrinking to a single row must
        // remove just the first.
        board.collections.AddRange([new() { row = 1 }, new() { col = 1 }]);

        board.ChangeSize(1, 3);

        // Cells keep their row and column, not their index in a flat list. The added third column
        // starts disabled.
        Assert.Equal((kept, false, 1), (board.cells[0][1], board.cells[0][2]!.enable, Assert.Single(board.collections).col));
    }

    [Fact]
    public void Missing_members_take_their_defaults()
    {
        var level = new LevelConfig(Json("""{"id":1,"moves":5,"targets":[{"weight":3}],"props":["spoon"]}"""));
        Assert.Equal([1000, 3000, 7000], level.starScores);
        // The only target has a weight but names no item, so it is skipped and the list ends up
        // empty.
        Assert.Equal((0, true, PropsType.Spoon), (level.targets.Count, level.keepBombsToNextBoard, level._propInLvList[0]));
        // The default weighted items are replaced by their number, 6, to keep the expected text
        // short.
        Assert.Equal(
            """{"UseNewMethod":false,"weightedItems":6,"minRedCarpetOnBoard":0,"continuesRedCarpetRollsStop":false}""",
            WithCount(new ItemGeneratorManagerConfig(Json("""{"UseNewMethod":false}""")).GetJsonData()).ToString());
        // Some gaps are not filled: a level with neither moves nor targets is refused with an
        // exception.
        Assert.Throws<InvalidDataException>(() => new LevelConfig(Json("""{"id":1,"targets":[]}""")));

        static CustomJSONObject WithCount(CustomJSONObject json)
        {
            json.Set("weightedItems", json["weightedItems"]!.count);
            return json;
        }
    }

    /// <summary>
    /// The point lies at (size - 1) / 2 in whole numbers. Nine rows give row 4, the true middle.
    /// Eight rows run from 0 to 7 with their middle at 3.5, so the row is 3 and the offset Up
    /// stands for the remaining half; columns do the same with Right, and RightUp joins both.
    /// </summary>
    [Theory]
    [InlineData(9, 9, 4, 4, Direction.None)]
    [InlineData(8, 9, 3, 4, Direction.Up)]
    [InlineData(9, 8, 4, 3, Direction.Right)]
    [InlineData(8, 8, 3, 3, Direction.RightUp)]
    public void A_board_without_camera_points_is_seen_from_its_middle(int rows, int cols, int row, int col, Direction offset)
    {
        // An empty object is read as an enabled cell, and the list needs one for each place on the
        // board.
        var cells = string.Join(',', Enumerable.Repeat("{}", rows * cols));
        var point = new GridConfig(Json(
            $$"""{"id":0,"startRow":0,"startCol":0,"rowSpan":{{rows}},"colSpan":{{cols}},"cells":[{{cells}}]}""")).gridTargets[0];
        Assert.Equal((row, col, offset), (point.row, point.col, point.offset));
    }
}
