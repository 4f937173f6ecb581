/*
 * Builds a tiny content folder for each test and checks what the table and text readers and the
 * pack steps make of it. xUnit creates the class anew for each case, so the constructor lays down
 * a valid base in a fresh folder and Dispose removes it. A test then adds or overwrites files with
 * Write and calls Read for the records, or Make for one step of the plan. Both take their files
 * from Sources, which lists the folder at that moment, so writing must come first.
 */
using ContentBuilder.Building;
using ContentBuilder.Packs;
using orvel.game;
using Stage;
using Velkit.Utils;

namespace ContentBuilder.Tests;

public sealed class PackTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory().FullName;

    public PackTests()
    {
        // The text has a number place and a name tag because the fault cases below break one or
        // the other. It may be the same in each language: Read accepts this base, though it
        // refuses a copied sentence.
        foreach (var language in LangConfig.ActiveLang) Write($"texts/{language}/a.json", """{ "hello": "{0} <P0>" }""");
        // The row P0 is what makes the tag <P0> a known name. A tag without a row, such as <P1>,
        // is refused.
        Write("tables/ObjectNameConfig.json", """{ "columns": {}, "rows": { "P0": {} } }""");
    }

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void Tables_settings_and_texts_end_in_one_pack()
    {
        // Row 1 leaves out Next, which the question mark allows, and row 2 has an empty Name,
        // which passes as a text key and stays in the output.
        Write("tables/Good.json",
            """{ "columns": { "Name": "text key", "Next": "id in Good?" }, "rows": { "1": { "Name": "hello" }, """
                + """ "2": { "Name": "", "Next": 1 } } }""");
        // A table of settings becomes rows: the key energyMax turns into a row, and its 5.5 goes
        // into the column that "column" names, here Value.
        Write("tables/Rules.json",
            """{ "column": "Value", "columns": { "energyMax": "number" }, "settings": { "energyMax": 5.5 } }""");
        // What stands under "record" comes out as it is, without the table's name around it. The
        // folder group1 gives the record group 1, while tables directly under tables have group 0.
        Write("tables/group1/Free.json", """{ "record": [1, { "a": null }] }""");
        var records = Read();
        Assert.Equal("""{"Good":{"1":{"Name":"hello"},"2":{"Name":"","Next":1}}}""", records["Good"].Json);
        Assert.Equal("""{"Rules":{"energyMax":{"Value":5.5}}}""", records["Rules"].Json);
        Assert.Equal("""[1,{"a":null}]""", records["Free"].Json);
        Assert.Equal((0, 1), (records["Good"].Group, records["Free"].Group));
        // The keys give positions in the lists of texts: hello is 0, so its Japanese text is the
        // first in langConf_ja. Keys and languages must keep the same order.
        Assert.Equal("""{"Texts":{"hello":0}}""", records["langConfKeys"].Json);
        Assert.Equal("""{"Texts":["{0} <P0>"]}""", records["langConf_ja"].Json);
    }

    /// <summary>
    /// Each case puts one file over the valid base, so the fault can only come from that file.
    /// Lines count from 1, and the \n in the text decide the number: in the first case "B" follows
    /// two line breaks, hence 3. A column that a row lacks is told at the line of the row.
    /// </summary>
    [Theory]
    [InlineData("tables/T.json", "{ \"columns\": { \"A\": \"whole\" },\n \"rows\": { \"7\": {\n \"B\": 1 } } }",
        3, "Row 7: there is no column \"B\"")]
    [InlineData("tables/T.json", "{ \"columns\": { \"A\": \"whole\" },\n \"rows\": { \"7\": { \"A\": 1.5 } } }",
        2, "Row 7, A: 1.5 can't stand here. Write a whole number.")]
    [InlineData("tables/T.json", "{ \"columns\": { \"A\": \"whole\" },\n \"rows\": { \"7\": {} } }", 2, "Row 7 lacks \"A\"")]
    [InlineData("tables/T.json",
        "{ \"columns\": { \"A\": \"list of id in T\" },\n \"rows\": { \"7\": { \"A\": [7, 8] } } }",
        2, "T has no 8. Known are: 7.")]
    [InlineData("tables/T.json", "{ \"columns\": { \"A\": \"text key\" }, \"rows\": { \"7\": { \"A\": \"hallo\" } } }",
        1, "There is no text key hallo")]
    [InlineData("tables/T.json", "{ \"columns\": { \"energyMax\": \"whole\" }, \"settings\": { \"energymax\": 1 } }",
        1, "there is no column \"energymax\"")]
    [InlineData("tables/T.json",
        """{ "columns": { "A": "text", "B": "id in T.A" }, "rows": { "7": { "A": "x", "B": 7 } } }""",
        1, "T.A has no 7. Known are: x.")]
    [InlineData(
        "tables/T.json",
        """{ "columns": { "A": "reward" }, "rows": { "7": { "A": { "type": 2, "subType": "Fork", "num": 1 } } } }""",
        1, "no reward")]
    [InlineData("texts/tr/a.json", """{ "hello": "{0 <P0>" }""", 1, "has a brace")]
    [InlineData("texts/tr/a.json", """{ "hello": "<b>{0}</b> <P0>" }""", 1, "hello needs the same places")]
    [InlineData("texts/tr/a.json", "{\n \"hello\": \"{1} <P0>\" }", 2, "hello needs the same places")]
    [InlineData("texts/de/a.json", """{ "hello": "{0:# Tag} <P0>" }""", 1, "hello lacks forms")]
    [InlineData("texts/tr/a.json", "{\n \"hello\": \"{0}|<P0>\" }", 2, "hello needs as many parts")]
    [InlineData("texts/tr/a.json", "{ \"hello\": \"1\\n00:00:00,100-->00:00:02,900\\n{0} <P0>\" }", 1, "needs as many parts")]
    [InlineData("texts/tr/a.json", "{\n \"hello\": \"“{0}\" <P0>\" }", 2, "has a \" inside")]
    [InlineData("texts/tr/a.json", "{\n \"hello\": \"“{0}\", <P0>\" }", 2, "has a \" inside")]
    [InlineData("texts/tr/a.json", "{\n \"hello\": \"{0} <P0>\n}", 2, "needs a quote at its end")]
    [InlineData("texts/tr/a.json", "{\n \"hello\": 🎈 {0} <P0>\" }", 2, "needs a straight \" before it")]
    [InlineData("texts/tr/b.json", "{\n \"bye\": \"Bye\" }", 2, "bye has no English text")]
    [InlineData("texts/en/b.json", "{\n \"bye\": \"Bye, <P1>\" }", 2, "There is no thing with a name P1")]
    [InlineData("texts/xx/b.json", "{}", 1, "No language has this folder")]
    public void Faults_are_named_with_file_and_line(string file, string json, int line, string problem)
    {
        Write(file, json);
        var fault = Assert.Throws<ContentException>(Read);
        // The fault names the full path on disk, not the path within the content.
        Assert.Equal((Path.Combine(_folder, file), line), (fault.File, fault.Line));
        Assert.Contains(problem, fault.Problem);
    }

    [Fact]
    public void English_stands_in_for_a_missing_translation()
    {
        Write("texts/en/b.json", """{ "bye": "Bye" }""");
        Write("texts/tr/b.json", """{ "bye": "Hoşça kal" }""");
        var records = Read();
        Assert.Contains("\"Bye\"", records["langConf_ja"].Json);
        Assert.DoesNotContain("\"Bye\"", records["langConf_tr"].Json);
    }

    [Fact]
    public void A_sentence_that_was_only_copied_is_no_translation()
    {
        foreach (var language in LangConfig.ActiveLang)
        {
            Write($"texts/{language}/b.json", """{ "wait": "The garden will wait." }""");
        }

        // The sentence is written for English, too, since that is what the others are compared
        // with.
        Assert.Contains("wait is still English.", Assert.Throws<ContentException>(Read).Problem);
    }

    [Fact]
    public void Packs_that_the_game_can_not_load_stop_the_build()
    {
        Write("tables/CommonConf.json", """{ "settings": { "buildTimeLength": [60], "energyMax": "many" } }""");
        var faults = new Faults();
        // Catch collects the faults instead of letting the first exception end the test. The
        // messages are then joined, so it doesn't matter which of them holds which words.
        faults.Catch(() => Make("packs"));
        var told = string.Join('\n', faults.All.Select(fault => fault.Message));
        Assert.Contains("The table CommonConf can't be used", told);
        Assert.Contains("buildTimeCost a price for each", told);
        Assert.Contains("DataPropConf not exist!", told);
    }

    [Fact]
    public void Manifests_are_disguised()
    {
        var files = Make("manifests").Files.ToDictionary(
            file => file.Path, file => System.Text.Encoding.ASCII.GetString(file.Bytes));
        // The files hold Base64 text, hence ASCII. Decrypting with the key of the build must give
        // back readable JSON.
        Assert.StartsWith("""{"assets":[""", Crypter.DecryptBase64StringToString(files["comp/bigmap.dat"], BuildKeys.Manifest));
        Assert.Contains("scenes", Crypter.DecryptBase64StringToString(files["comp/bigitem.dat"], BuildKeys.Manifest));
    }

    private void Write(string file, string json)
    {
        var path = Path.Combine(_folder, file);
        // WriteAllText creates no folders, so they must be there first. It does replace an
        // existing file, which is how a case changes the base.
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, json);
    }

    private StepResults Make(string step)
    {
        var results = new StepResults(new ResultCache(_folder));
        // Only the step with this name is run. Single throws if the plan has none or two of them.
        new PackKind().Plan(Sources()).Single(plan => plan.Name == step).Make(results);
        return results;
    }

    private SourceTree Sources()
    {
        // Ordinal order keeps the list independent of the file system and the culture.
        var files = Directory.GetFiles(_folder, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
            .Select(path => new SourceFile(Path.GetRelativePath(_folder, path), path, "")).ToList();
        return new SourceTree(files);
    }

    private Dictionary<string, PackRecord> Read()
    {
        var sources = Sources();
        // ToDictionary runs through all records, so faults surface here even if a reader is lazy,
        // and two records of one name throw. Tables are read before texts.
        return new RecordKind[] { new TableKind(), new TextKind() }.SelectMany(kind => kind.Read(sources))
            .ToDictionary(record => record.Name);
    }
}
