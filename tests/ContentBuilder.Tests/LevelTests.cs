/*
 * Writes level files whose boards are drawn as text, and checks the records they become or the
 * faults that refuse them. Write puts a JSON file into levels, below a temporary folder that each
 * test case has for itself. Read hands everything there to LevelKind and returns the records by
 * name; it throws when a level is refused. Mistakes runs Read and collects what it throws, so that
 * tests can look at a fault's text, file and line.
 */
using ContentBuilder.Building;
using ContentBuilder.Levels;
using Stage;

namespace ContentBuilder.Tests;

public sealed class LevelTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void Pictures_become_records()
    {
        // Marks are parted by spaces, however many, so both rows have four. A layer lies over the
        // board cell by cell: Q falls on r' and brings the nozzle that "marks" gives it, and
        // Un1x2>! stands on the third cell of the lower row.
        Write("007.json", """
            {
              "moves": 9,
              "targets": { "r": 5, "W": "all", "No:2": 1 },
              "falling": { "r": 7, "g": 7, "b": 7, "No:2": 1 },
              "generators": [{ "geneConditionPresetQueue": { "presetQueue": "b *" } }],
              "marks": { "Q": { "nozzle": { "position": 4, "direction": 3 } } },
              "level": { "props": ["Spoon"] },
              "board": [
                "o  .      o W2",
                "r' o/i2/X _ Lm12:b<"
              ],
              "layers": { "walls": [". . w>2 .", "Q . Un1x2>! ."] }
            }
            """);
        var records = Read();
        // The id 7 comes from the file's name, and the star scores are filled in though the source
        // has none. A target with a number gets a num, while "all" leaves it out, as W shows.
        Assert.Equal(
            """{"levels":[{"id":7,"moves":9,"starScores":[1000,3000,7000],"targets":[""" +
            """{"type":3,"subType":1,"color":1,"num":5},""" +
            """{"type":3,"subType":4,"color":0},{"type":3,"subType":6,"color":2,"num":1}],"items":[],"props":["Spoon"]}]}""",
            records["levels"]);
        // Cells run from the bottom row up and from left to right, so r' comes first and W2 last.
        // The mark . becomes null, and _ a cell that is enabled but empty. Marks joined by / end
        // in one cell: o/i2/X is a piece with an addition of hp 2 and an exit.
        Assert.Contains(
            """
            "cells":[{"element":{"type":38,"color":1},"nozzle":{"position":4,"direction":3}},
            {"addition":{"type":1,"hp":2},"element":{"type":1,"color":0},"direction":2,"generatorId":1,"isExit":true},
            {"enable":true},{"element":{"type":37,"color":2,"hp":12,"direction":3}},{"element":{"type":1,"color":0},
            "direction":2,"generatorId":1},
            null,{"element":{"type":1,"color":0},"direction":2,"generatorId":1},{"element":{"type":4,"color":0,"hp":2},
            "direction":2,"generatorId":1}]
            """.Replace("\n", ""), records["seeds_7"]);
        // Row 0 is the bottom row. 1x2 means one row and two columns, here columns 2 and 3.
        Assert.Contains(
            """{"type":1,"direction":4,"row":0,"col":2,"rowSpan":1,"colSpan":2,"occurrence":1}""", records["seeds_7"]);
        Assert.Contains("""{"2":{"5":{"isSteady":false,"hp":2}}}""", records["seeds_7"]);
        // The queue "b *" gives two elements, in the order in which it is written.
        Assert.Contains("""[{"type":1,"color":2},{"type":2,"color":0,"subType":4}]""", records["seeds_7"]);
    }

    /// <summary>
    /// A case is the upper row, the lower row, further targets, the fault's line and a piece of its
    /// text; an empty text means that the level passes. Some cases sit on both sides of a limit:
    /// one Fo gives 10, so 10 passes and 11 is refused. Others show what counts: jam on one of 4
    /// cells gives 3, for the cells it can still spread to, and of o/i and Jj/i only the first
    /// gives its ice.
    /// </summary>
    [Theory]
    [InlineData("o o", "o ?", "", 6, "The mark ? in column 1 from the left (from 0) is unknown")]
    [InlineData("o o", "o W99999999999", "", 6, "The mark W99999999999 in column 1")]
    [InlineData(". .", ". .", "", 4, "the board has no cells")]
    [InlineData("o o", "o", "", 6, "This row has 1 marks, but the board is 2 cells wide")]
    [InlineData("o o", "o Ta8", "", 6, "column 1 from the left (both from 0): the table reaches off the board")]
    [InlineData("o o/Cc", "o o", "", 5, "the curtain reaches off the board")]
    [InlineData("o o/Un2x1", "o o", "", 5, "the toy unicorn reaches off the board")]
    [InlineData("o o", "o o/G2", "", 6, "row 0 from the bottom, column 1 from the left (both from 0): there is no generator 2")]
    [InlineData("o/G1 o/G1", "o o/G1", "", 6, "column 1 from the left (both from 0): the generator never gets a turn")]
    [InlineData("o/G1 .", "o . ", "", 0, "")]
    [InlineData("o .", "o/In1 o/Out1", "", 0, "")]
    [InlineData("o/G1 o", "o o", "", 5, "column 1 from the left (both from 0): no new piece can ever reach it")]
    [InlineData("o/Out1 o/G1", "o/In1 o", "", 5,
        "column 0 from the left (both from 0): pieces that fall from here come back here")]
    [InlineData("o/> o", "o o", "", 5, "column 0 from the left (both from 0): the belt does not close")]
    [InlineData("o o", "W o", """, "W": 2""", 3, "it asks for 2, the board gives 1 and no more come")]
    [InlineData("o W", "W o", """, "W": 1, "W2": 1""", 3, "two of its goals ask for the same")]
    [InlineData("o o", "o o", """, "y": 2""", 3, "it asks for 2, the board gives 0 and no more come")]
    [InlineData("o o", "o o", """, "Do": 1""", 3, "nothing brings a key")]
    [InlineData("o o", "o o", """, "i": "all" """, 3, "the board holds none of it")]
    [InlineData("o o", "o o/i2", """, "i": "all" """, 3, "so write 2 in place of")]
    [InlineData("o o", "o S2", """, "S": "all" """, 3, "so write 2 in place of")]
    [InlineData("o o", "o Ab2", """, "Ab": "all" """, 3, "so write 2 in place of")]
    [InlineData("o o", "o Lm2:r<", """, "Lm:r": "all" """, 0, "")]
    [InlineData("o o", "Lo:r o/Ch:r", """, "Ch": 1""", 3, "for no number")]
    [InlineData("o o", "Lo:r o/Ch:r", """, "Ch": "all" """, 0, "")]
    [InlineData("o/Bb o/Bb", "o o", """, "Bb": "all" """, 3, "it asks for 2, the board gives 0")]
    [InlineData("o/Bb o", "o/Bb o", """, "Bb": "all" """, 0, "")]
    [InlineData("o/Bb o", "o/Bb o", """, "Bb": 2""", 3, "it asks for 2, the board gives 1")]
    [InlineData("o o", "o/i Jj/i", """, "i": 2""", 3, "it asks for 2, the board gives 1")]
    [InlineData("_ _ Ke:r", "Do3 _ Ke:b", """, "Do": 1""", 3, "3 locks need as many keys, and the board has 2")]
    [InlineData("_ _ Ke:r", "Do3 _ Lm3:b<", """, "Do": 1""", 0, "")]
    [InlineData("o o o", "Tc Tt Tt", """, "Tc": 1""", 3, "no road leads to a station")]
    [InlineData("Tt Tt o", "Tc/=> o/=> Ts/=>", """, "Tc": 1""", 0, "")]
    [InlineData("o Tt o", "Tc/=> o/=> Ts/=>", """, "Tc": 1""", 3, "2 cells to the station take as many tickets, and")]
    [InlineData("No . No", "o . o/X", """, "No": 2""", 3, "only 1 can get to an exit")]
    [InlineData("No . No", "o . o/X", """, "No": 1""", 0, "")]
    [InlineData("No o No", "o o o/X", """, "No": 2""", 0, "")]
    [InlineData("o Lm9:r>", "o o", """, "Lm": 1""", 3, "column 1 from the left (both from 0) drives straight off the board")]
    [InlineData("o Lm9:r>", "o Lm9:r<", """, "Lm": 1""", 0, "")]
    [InlineData("o o", "o o", """, "j": 2""", 3, "jam only spreads, and there is none")]
    [InlineData("o o", "o o/j", """, "j": 4""", 3, "it asks for 4, the board gives 3")]
    [InlineData("o o", "Hj o/h", """, "h": 4""", 3, "it asks for 4, the board gives 3")]
    [InlineData("o o", "Hj o/h", """, "h": 3""", 0, "")]
    [InlineData("o o", "o Fo", """, "Fo": 11""", 3, "it asks for 11, the board gives 10")]
    [InlineData("o o", "o Fo", """, "Fo": 10""", 0, "")]
    [InlineData("o o", "o Jj/i/Dk", """, "Dk": 1""", 3, "lies under a piece that never goes")]
    [InlineData("Cm:r Mu Lm9:r>", "Cl:r9 o' o", """, "Cm": "all", "Mu": "all" """, 0, "")]
    [InlineData("Cm:r Mu Lm9:r>", "Cl:r9 r' o", """, "Cl": "all", "o'": "all" """, 0, "")]
    [InlineData("o La2", "Ck2 Ck2", """, "Ck": 4""", 3, "it asks for 4, the board gives 2")]
    [InlineData("o _ _", "o Um:2 _", """, "Um": 1""", 3, "no yellow or brown or purple pieces fall")]
    [InlineData("y n _ _", "p o Um:2 _", """, "Um": 1""", 0, "")]
    [InlineData("o Fw _ _", "o o Um:2 _", """, "Um": 1""", 0, "")]
    [InlineData("o Fi:r", "o o", """, "Fi:r": 4""", 0, "")]
    [InlineData("o y", "o o/Ru:k", """, "y": 2, "k": 2""", 0, "")]
    [InlineData("o/@1 o", "o o/@2", "", 4, "the camera never goes on")]
    [InlineData("o/@1 o/@1", "o o", "", 5, "column 1 from the left (both from 0): camera point 1 is already on another cell")]
    [InlineData("r/@1 No", "r/X b/@2", """, "No": 1""", 4, "no special piece can be carried")]
    [InlineData("o o o o o o o o o o o o o", "o o o o o o o o o o o o o", "", 6,
        "no camera point shows it, nor")]
    [InlineData("o o", "Ta8 _", "", 5, "covers this cell. Draw it as")]
    [InlineData("o o", "o o/i", """, "i": 200""", 3, "nobody gets 200")]
    [InlineData("o o/i", "o/i o/Dk", """, "Dk": 1""", 6, "nothing covers the toy duck")]
    [InlineData("o o/Mo", "o o", """, "Mo": 1""", 5, "nothing covers the mice")]
    [InlineData("o o", "o o", """, "b": 2, "g": 2, "y": 2""", 3, "it has 4 targets")]
    public void Levels_that_cannot_be_played_are_refused(string top, string bottom, string target, int line, string reason)
    {
        Write("003.json", $$"""
            {
              "moves": 9, "falling": "r g b",
              "targets": { "r": 1{{target}} },
              "board": [
                "{{top}}",
                "{{bottom}}"
              ]
            }
            """);
        // Read throws when a level is refused, so getting through it is the whole check; the line,
        // 0 in these cases, isn't looked at.
        if (reason == "")
        {
            Read();
            return;
        }

        // Other faults may come along, but text, file and line must all fit the same one.
        Assert.Contains(Mistakes(), fault =>
            fault.Problem.Contains(reason) && fault.File == Path.Combine(_folder, "levels/003.json") && fault.Line == line);
    }

    [Theory]
    [InlineData("999", "0", "r g b", "it has 999 moves")]
    [InlineData("9", "3:4;1:1", "r g b", "its attempts play seed 4")]
    [InlineData("9", "0", "r g", "with fewer than three colours falling")]
    public void A_rule_is_refused_at_its_own_line(string moves, string attempts, string falling, string reason)
    {
        Write("003.json", $$"""
            {
              "targets": { "r": 1 }, "board": ["o o", "o o"],
              "moves": {{moves}}, "attempts": "{{attempts}}", "falling": "{{falling}}"
            }
            """);
        Assert.Contains(Mistakes(), fault => fault.Problem.Contains(reason) && fault.Line == 3);
    }

    /// <summary>The camera waits for the notes, and so for whoever still wants something else there.</summary>
    [Theory]
    [InlineData("No/@1 o", "r/X o/i/@2", true)]
    [InlineData("No/@1 o/i", "r/X o/@2", true)]
    [InlineData("No/@1 o", "r/X o/@2", false)]
    public void Goals_may_lie_in_every_part_that_the_camera_shows(string first, string last, bool isFine)
    {
        // The camera shows one row of two cells, so the board has two parts, with point 1 in the
        // upper and point 2 in the lower. The ice that "i" asks for may lie in either. The last
        // case has none, which leaves one fault: the board gives 0.
        Write("003.json", $$"""
            {
              "moves": 9, "falling": "r g b", "targets": { "No": 1, "i": 1 },
              "grid": { "cameraRowCount": 1, "cameraColCount": 2 }, "board": ["{{first}}", "{{last}}"]
            }
            """);
        if (isFine) Read();
        else Assert.Contains("the board gives 0", Assert.Single(Mistakes()).Problem);
    }

    [Fact]
    public void All_mistakes_of_all_levels_are_told_at_once()
    {
        // The first level has a target and two marks that are unknown. The second can be read, but
        // asks for pieces that don't fall and draws more layers than there can be.
        Write("001.json", """{ "moves": 9, "falling": "r g b", "targets": { "Zz": 1 }, "board": ["? o", "o !"] }""");
        Write("002.json", """{ "moves": 9, "falling": "r g b", "targets": { "k": 5 }, "board": ["o o", "o/i7 W9"] }""");
        string[] told =
            ["\"Zz\"", "mark ? in column 0", "mark ! in column 1", "\"pink pieces\"",
                "waffle is drawn with 9 layers and can have 6", "ice layer is drawn with 7"];
        var mistakes = Mistakes();
        // The equal count shows that nothing is told twice and nothing beyond these six, which the
        // search for the texts alone would let through.
        Assert.Equal(told.Length, mistakes.Count);
        Assert.All(told, words => Assert.Contains(mistakes, fault => fault.Problem.Contains(words)));
    }

    [Fact]
    public void A_missing_level_number_is_refused()
    {
        // The format 000 fills up to three digits but cuts nothing off, so the files are 001, 003
        // and 100001.
        foreach (var id in (int[])[1, 3, 100001])
            Write($"{id:000}.json", """{ "moves": 9, "falling": "r g b", "targets": { "r": 1 }, "board": ["o o"] }""");
        // The gap between 1 and 3 is the one fault; the leap from 3 to 100001 adds none. Starting
        // later than 1 is accepted too, as the tests above pass with 003 alone.
        Assert.Contains("There is no level 2", Assert.Single(Mistakes()).Problem);
    }

    [Fact]
    public void A_fault_of_one_seed_names_it_and_one_of_all_seeds_is_told_once()
    {
        // Both seeds play the same board and differ in what falls. So the 7 layers of ice are
        // wrong under either seed and the 100 moves for the whole level, while a red that falls
        // with weight 0 troubles seed 2 only.
        Write("001.json", """
            {
              "moves": 100, "targets": { "r": 1 }, "board": ["o o/i7"],
              "seeds": [{ "id": 1, "falling": "r g b" }, { "id": 2, "falling": { "r": 0 } }]
            }
            """);
        // The start of a text tells whose fault it is: "Level 1" alone for what all seeds share,
        // "Level 1, seed 2" for what one seed brings. Exactly four faults means that the ice is
        // told once and not once for each seed.
        string[] told = ["Level 1: it has 100 moves", "Level 1, row 0", "Level 1, seed 2, row 0", "Level 1, seed 2: the target"];
        var mistakes = Mistakes();
        Assert.Equal(told.Length, mistakes.Count);
        Assert.All(told, words => Assert.Contains(mistakes, fault => fault.Problem.StartsWith(words, StringComparison.Ordinal)));
    }

    /// <summary>
    /// The list is empty when Read gets through, so a test that expects a fault then fails in its
    /// own assertion.
    /// </summary>
    private IReadOnlyList<ContentException> Mistakes()
    {
        var faults = new Faults();
        faults.Catch(() => Read());
        return faults.All;
    }

    private void Write(string file, string json)
    {
        // This does nothing if the folder is there already, so a test may write several levels.
        Directory.CreateDirectory(Path.Combine(_folder, "levels"));
        File.WriteAllText(Path.Combine(_folder, "levels", file), json);
    }

    private Dictionary<string, string> Read()
    {
        // The kind gets the path from the folder on, such as levels/003.json, together with the
        // full path, which is the one that a fault names as its file.
        var files = Directory.GetFiles(_folder, "*", SearchOption.AllDirectories)
            .Select(path => new SourceFile(Path.GetRelativePath(_folder, path), path, ""));
        // LevelKind is called directly, without a build, so no output or cache takes part.
        // ToDictionary throws on a repeated key, so no two records may have the same name.
        return new LevelKind().Read(new SourceTree(files.ToList())).ToDictionary(record => record.Name, record => record.Json);
    }
}
