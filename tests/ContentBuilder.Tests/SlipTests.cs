/*
 * Tests the checks of the content build against the real content: a test changes, adds or leaves
 * out something and expects a fault with certain words. WithSlip writes a changed copy of one file
 * into a temporary folder, and Tree lists the content with that copy in the file's place, so the
 * shipped files are only read. Faults then runs the home, scene and table kinds, MakePacks the
 * step that makes the packs, and other tests call Unasked or AskedNames directly. The last test of
 * the content shows that it raises nothing when left as it is, without which a fault elsewhere
 * would prove little.
 */
using System.Text;
using System.Text.RegularExpressions;
using ContentBuilder.Building;
using ContentBuilder.Home;
using ContentBuilder.Names;
using ContentBuilder.Packs;
using Stage;

namespace ContentBuilder.Tests;

/// <summary>The shipped content, with one slip in it.</summary>
public sealed class SlipTests : IDisposable
{
    /// <summary>
    /// Found once and shared by all cases. Nothing may write below it, or the cases would disturb
    /// each other and the working copy.
    /// </summary>
    private static readonly string Content = FindContent();

    /// <summary>
    /// Holds the changed file and the cache that Faults uses. Each case has its own, so copies with
    /// the same file name never meet.
    /// </summary>
    private readonly string _folder = Directory.CreateTempSubdirectory("slip").FullName;

    public void Dispose() => Directory.Delete(_folder, true);

    /// <summary>
    /// A case gives the file, the text to find, the text to put there and words of the expected
    /// fault. The match may end inside a name: putting "T_X" for "T_" turns T_Some into T_XSome,
    /// and the fault still contains "There is no task T_X". In the text to find, "C#" means C and a
    /// number, such as C1. The new text is taken literally, so it needs real values: "day": 32 lies
    /// outside 0 to 27. Where a value is only deleted, the new text must leave the commas right.
    /// </summary>
    [Theory]
    [InlineData("home/Bedroom.json", "\"opens\": \"T_", "\"opens\": \"T_X", "There is no task T_X")]
    [InlineData("home/Entrance.json", "\"clickSound\": \"*\"", "\"clickSound\": \"House_Wod\"",
        "There is no sound at home House_Wod")]
    [InlineData("home/Entrance.json", "\"kind\": \"*\"", "\"kind\": \"swich\"", "There is no kind of thing swich")]
    [InlineData("home/Entrance.json", "\"sAction\": [\"*\"]", "\"sAction\": [\"Pounder\"]", "There is no movement Pounder")]
    [InlineData("home/KitchenRoom.json", "\"C#\": [", "\"C2\": [", "There is no person C2")]
    [InlineData("cutscenes/Attic.txt", "sound *", "sound House_Draw", "There is no sound at home House_Draw")]
    [InlineData("cutscenes/Attic.txt", "plays *", "plays Startel", "There is no movement Startel")]
    [InlineData("cutscenes/Attic.txt", " (", "x (", "has no mood")]
    [InlineData("cutscenes/Entrance.txt", "scene Sweep", "scene Sweep\n  C1 happy: There.", "in brackets a label of its own")]
    [InlineData("cutscenes/Attic.txt", "camera *", "camera Atic", "There is no thing, person or place Atic")]
    [InlineData("cutscenes/Bedroom.txt", "prop *", "prop shet", "There is no prop shet. Do you mean sheet?")]
    [InlineData("cutscenes/Attic.txt", "sound *", "sound Match_Settle", "There is no sound at home Match_Settle")]
    [InlineData("cutscenes/Doorway.txt", "choose *", "choose DoorwayLantern", "no thing with styles DoorwayLantern")]
    [InlineData("cutscenes/Doorway.txt", "C3 *, C1 * (", "C7 happy (", "Nobody knows where C7 is")]
    [InlineData("cutscenes/Everyday.txt", "mapPointIds=", "mapPointIds=X", "There is no point X")]
    [InlineData("cutscenes/Answers.txt", "says sb.", "says sp.", "There is no text key sp.")]
    [InlineData("home/Doorway.json", "\"styles\": [#", "\"styles\": [5000", "more than 1000 coins")]
    [InlineData("home/Doorway.json", "\"DoorwayWeeds\"", "\"DoorwayWeed\"", "Nothing at home is called DoorwayWeeds")]
    [InlineData("home/Bedroom.json", "\"cutscene\": [\"*\"", "\"cutscene\": [\"TobitMeasuresACat\"",
        "There is no scene TobitMeasuresACat")]
    [InlineData("home/Bedroom.json", "\"bossStart\"", "\"bosStart\"", "There is no key of a point bosStart")]
    [InlineData("home/House.json", "\"behind\": [", "\"behind\": [[\"meadw\", 1, 1], ", "There is no scenery meadw")]
    [InlineData("tables/EventCalendar.json", "\"ToyCarEvent\"", "\"ToyCar\"", "There is no event ToyCar")]
    [InlineData("tables/EventCalendar.json", "\"day\": #", "\"day\": 32", "Write a whole number from 0 to 27.")]
    [InlineData("tables/LevelEndBonus.json", "&*", "&AtticTelescope_9", "There is no style AtticTelescope_9")]
    [InlineData("tables/TaskConfig.json", "\"active\": []", "\"active\": [\"T_EntranceMendCouch\"]", "wait for each other")]
    [InlineData("tables/tutoConf.json", "[\"target\"]", "[\"targets\"]", "no part targets on level. Do you mean target?")]
    [InlineData("tables/tutoConf.json", "[\"target\"]", "[\"startStrip\"]", "There is no part startStrip on level")]
    [InlineData("tables/UI_TutorData.json", "BTN_Play", "BTN_Pley", "Window_LevelSelect. Do you mean BTN_Play?")]
    [InlineData("tables/tutoConf.json", "[#, #]]", "[5]]", "A cell is written [row, column]")]
    [InlineData("cutscenes/Entrance.txt", "scene Sweep", "scene Sweep\n  C1 walks 25,0.9,270", "C1 can't get there")]
    [InlineData("cutscenes/Entrance.txt", "scene Sweep", "scene Sweep\n  wait 110", "from 0 to 30 seconds")]
    [InlineData("tables/EventCalendar.json", "\"level\": #", "\"level\": 100001", "There is no main level 100001")]
    [InlineData("tables/RecordedMoves.json", "\"Waffle#\"", "\"Wafle4\"", "on obstacles/waffle. Do you mean Waffle4?")]
    [InlineData("tables/GiftList.json", "\"subType\": \"*_#\"", "\"subType\": \"KitchenRoomKettle_14\"",
        "There is no style KitchenRoomKettle_14")]
    [InlineData("tables/BalloonActivityNPCGroup.json", "minStartBombs\": #", "minStartBombs\": 99", "more than max")]
    [InlineData("home/House.json", "\"TruckPlace\"", "\"TrukPlace\"", "There is no place of an event TrukPlace")]
    [InlineData("tables/IAP.json", "\"icon\": \"*\"", "\"icon\": \"Coin2\"",
        "There is no picture in the shop Coin2. Do you mean Coins2?")]
    [InlineData("tables/CommonConf.json", "\"energyMax\": #", "\"energyMax\": 0", "a whole number from 1 to 50.")]
    [InlineData("tables/VideoAdsConfig_a.json", "\"unlockDays\"", "\"unlokDays\"", "Do you mean unlockDays?")]
    [InlineData("tables/OrvelCnfData.json", "\"count\": #", "\"cuont\": 500", "Do you mean count?")]
    [InlineData("home/Entrance.json", "\"startsOn\": true", "\"startsOn\": \"yes\"", "Write true or false.")]
    [InlineData("home/Entrance.json", "\"C1\": [#, #, #]", "\"C1\": [3.05, 5.55]", "as [x, z, facing]")]
    [InlineData("home/Entrance.json", "\"C1\": [#, #, #]", "\"C1\": [3.05, 55.5, 0]", "far from every area")]
    [InlineData("home/Doorway.json", "Flowers\": { \"at\": [#, #, #,", "Flowers\": { \"at\": [3.7, 0.19, 0.8,",
        "C1 would stand in the middle of DoorwayFlowers")]
    [InlineData("cutscenes/Entrance.txt", "changes T_EntranceMendCouch", "changes T_EntranceSweep",
        "No scene shows what T_EntranceMendCouch makes new")]
    [InlineData("texts/en/taskTitles.json", "task.title.T_EntranceSweep", "task.title.T_EntranceSwept", "has no title")]
    [InlineData("texts/en/styles.json", "name.EntranceCouch_1", "name.EntranceCouch_9", "styles without a name")]
    [InlineData("cutscenes/Entrance.txt", "scene Sweep", "scene Sweep\n  camera C1 for 0,8",
        "A number such as 0.6 belongs in place of")]
    [InlineData("cutscenes/Doorway.txt", "choose *", "choose DoorwayMailbox", "doesn't make DoorwayMailbox")]
    [InlineData("home/House.json", "\"easy\": [[#", "\"easy\": [[-80", "Nobody finds what hides here")]
    [InlineData("home/Entrance.json", "[\"T_EntranceMendCouch\"], \"styles\"", "[], \"styles\"", "MendCouch makes nothing new")]
    [InlineData("tables/TaskConfig.json", "ID\": \"MendCouch\"", "ID\": \"Sweep\"", "the scene of T_EntranceSweep")]
    [InlineData("tables/TaskConfig.json", "[\"T_EntranceSweep\"]", "[]", "T_EntranceMendCouch waits for no task")]
    [InlineData("home/Entrance.json", "\"mActions\": [\"*\"", "\"mActions\": [\"SitWash\"", "can't SitWash")]
    [InlineData("cutscenes/Attic.txt", "C1 plays *", "C1 plays SitWash", "C1 can't SitWash")]
    [InlineData("cutscenes/Entrance.txt", "scene Sweep", "scene Sweep\n  C1 walks 4.2,2,270", "in the middle of EntranceCouch")]
    [InlineData("home/Entrance.json", "\"styles\": [#, #, #, #]", "\"styles\": [50, 50, 50]", "has 3 \"styles\"")]
    [InlineData("home/Bedroom.json", "\"opens\": \"*", "\"opens\": \"T_AtticMeetGhost", "Bedroom is still shut")]
    [InlineData("home/Entrance.json", "\"origin\": [#, #]", "\"origin\": [47.5, 1.95]", "\"origin\" far from every area")]
    [InlineData("home/Entrance.json", "\"clickPoint\": \"*\"", "\"clickPoint\": \"IMEntranceOpenKioskSite\"",
        "lies on another map")]
    [InlineData("home/Entrance.json", "\"styles\": [#", "\"styles\": [50.5", "Write a whole number.")]
    [InlineData("cutscenes/Entrance.txt", "scene Sweep", "scene Sweep\n  C4 jumps 39,18,0", "C4 can't get there")]
    [InlineData("cutscenes/Entrance.txt", "scene Sweep", "scene Sweep\n  camera C1 Size=340", "340 is too much for Size")]
    [InlineData("cutscenes/Entrance.txt", "scene Sweep", "scene Sweep\n  +70 wait 1", "from 0 to 30 seconds")]
    [InlineData("tables/DailyBonusFixed.json", "\"num\": #", "\"num\": 5000000", "Nobody can spend 5000000")]
    [InlineData("tables/BeachActivityAwards.json", "\"type\": 5", "\"type\": 9", "has no picture")]
    [InlineData("home/Attic.json", "\"hide\": [\"T_AtticSailToIsland", "\"hide\": [\"T_AtticClearTrunks",
        "what T_AtticBuildBoat makes")]
    [InlineData("tables/CommonConf.json", "Cost\": [#", "Cost\": [20000", "from 0 to 5000")]
    [InlineData("home/House.json", "\"TruckPlace\": [#, #], ", "", "Write into \"places\": TruckPlace.")]
    [InlineData("tables/AddMoves.json", "\"rows\": {", "\"rows\": {}, \"defaults\": {", "has no rows")]
    [InlineData("cutscenes/Entrance.txt", "scene Sweep", "scene Sweep\n  C1 walks 3.3,2.3,2700",
        "can't stand here. Write x,z,facing, such as")]
    [InlineData("cutscenes/Entrance.txt", "only=EntranceCartons", "only=EntranceCarton", "Do you mean EntranceCartons?")]
    [InlineData("tables/GooglePlay.json", "\"GoodNight\"", "\"GodNight\"", "There is no text key achievement.GodNight")]
    [InlineData("home/KitchenRoom.json", "\"plot\": [#", "\"plot\": [47.5", "the camera never shows its \"plot\"")]
    [InlineData("home/KitchenRoom.json", "\"opens\": \"*\",", "", "KitchenRoom has no")]
    [InlineData("tables/FunFacts.json", "\"CharacterID\": \"C3\"", "\"CharacterID\": \"C5\"",
        "There is no text album.C3.fact1 on C5")]
    public void What_is_named_and_not_there_is_refused(string file, string right, string wrong, string problem)
    {
        // One slip can raise several faults, for example where other files refer to the renamed
        // thing, so it is enough that one of them has the words.
        Assert.Contains(Faults(WithSlip(file, right, wrong)), fault => fault.Contains(problem));
    }

    /// <summary>The game would leave these out without a word.</summary>
    [Theory]
    [InlineData("tables/tutoConf.json", "\"v2_line\"…\"ctrlCells\": [[#, #], [#, #]]",
        "\"v2_line\"…\"ctrlCells\": [[6, 4], [5, 4]]", "v2_line shows something that the board")]
    [InlineData("tables/tutoConf.json", "\"v1_swap\"…[#, #]], \"ctrl", "\"v1_swap\"…[6, 24]], \"ctrl",
        "v1_swap shows something that the board")]
    [InlineData("tables/EventCalendar.json", "\"truck\"…\"day\": #, ", "\"truck\"…",
        "row truck: it needs a \"day\" from 0 to 27")]
    [InlineData("tables/EventCalendar.json", "\"beach\"…\"day\": #, \"days\": #", "\"beach\"…\"day\": 24, \"days\": 5",
        "begin it on day 23")]
    [InlineData("tables/DiamondPay.json", "\"num\": #", "\"num\": 5000", "row 1 promises 5000 coins")]
    [InlineData("tables/TaskConfig.json", "Pre\": \"T_*\"", "Pre\": \"T_EntranceSweep\"", "doesn't wait")]
    [InlineData("tables/TaskConfig.json", "[\"C1_1\"]", "[\"C1_1\", \"C1_2\"]", "unlocks C1_2, which another task")]
    [InlineData("tables/EventCalendar.json", "\"truck\"…, \"task\": \"*\"", "\"truck\"…", "waits for the task")]
    [InlineData("tables/EventCalendar.json", "Of\": \"*\"", "Of\": \"EasterDay\"", "its own place")]
    [InlineData("tables/BeachActivityLevels.json", "\"A\": { \"levels\": [#, ", "\"A\": { \"levels\": [",
        "castle A has 3 stages")]
    [InlineData("tables/BeachActivityLevels.json", "\"B\": { \"levels\": [#", "\"B\": { \"levels\": [110001",
        "level 110001 stands there twice")]
    [InlineData("tables/localMails.json", "mail.fen.title|mail.fen", "mail.fen.title", "Localmail_Fen needs a title and a text")]
    [InlineData("tables/RecordedMoves.json", "\"swap\": [[#, #], [#, #]]", "\"swap\": [[2, 2], [1, 12]]",
        "swaps or matches cells")]
    [InlineData("tables/OrvelCnfData.json", "\"cost\": #", "\"cost\": 1.99", "for 1.99, and the product")]
    [InlineData("tables/PropConf.json", "\"id\": 2, \"type\": 2,", "\"id\": 5, \"type\": 2,", "no row for Cross")]
    [InlineData("levels/010.json", "\"minInterval\"", "\"minIntervall\"", "needs a \"minInterval\" of 1 or more")]
    [InlineData("levels/010.json", "\"maxSpawnPerRound\"", "\"maxSpawnPerRund\"", "\"maxSpawnPerRund\" means nothing here")]
    [InlineData("levels/100.json", "\"cameraMove", "\"camraMove", "means nothing here")]
    [InlineData("levels/100.json", "Begin\": \"…\"", "Begin\": \"3|2|7\"",
        "leads to point 7, which isn't on the board. Known are: 1,")]
    [InlineData("levels/031.json", "\"attempts\": \"…\"", "\"attempts\": \"5:1;3:2;3\"",
        "must ascend, or the later ones are never played")]
    [InlineData("levels/031.json", "\"attempts\": \"…\"", "\"attempts\": \"3:1;2\"", "its attempts never play seed 3")]
    [InlineData("levels/031.json", "\"moves\": #", "\"moves\": 29.5", "Write a whole number.")]
    [InlineData("tables/BalloonActivityRankAwards.json", "\"rank\": 2,", "\"rank\": 20,", "the ranks must ascend")]
    [InlineData("tables/ToyCarActivityPersonalAwards.json", "\"rows\": {",
        "\"rows\": { \"4\": { \"score\": 50, \"awards\": [\"Star-0-1\"] },", "nobody gets more than 3 presents")]
    [InlineData("levels/042.json", "\"falling\": \"…\"", "\"falling\": \"r g\"", "matches never end")]
    [InlineData("tables/tutoConf.json", "\"nextIndex\": 200", "\"nextIndex\": 1700",
        "Write \"nextIndex\": 200 where the run ends")]
    [InlineData("home/KitchenRoom.json", "\"KitchenRoomFireStoveSite\": {", "\"EntranceMiddle\": {",
        "has a point EntranceMiddle, too")]
    [InlineData("home/KitchenRoom.json", "\"order\": #", "\"order\": 1", "Another room has the order 1, too")]
    [InlineData("tables/AddMoves.json", "\"Id\": 1,", "\"Id\": 4,", "no row with \"Id\" 1")]
    [InlineData("tables/AddMoves.json", "Booster\": [", "Booster\": [\"Diamond-0-50\"", "that nobody gets with moves")]
    [InlineData("tables/AddMoves.json", "Booster\": [",
        "Booster\": [\"Prop-Spoon-1\", \"StartProp-Stripe-1\", \"StartProp-Square-1\", \"StartProp-ColorBomb-1\"",
        "has more than 3 things")]
    [InlineData("tables/DailyBonusFixed.json", "\"Reward\": [",
        "\"Reward\": [\"Diamond-0-1\", \"Prop-Spoon-1\", \"Star-0-1\", \"Energy-0-1\", ", "day 1 has more in its")]
    [InlineData("tables/PropConf.json", "\"unlockLv\": 6", "\"unlockLv\": 8", "Spoon is still locked in level 6")]
    [InlineData("tables/localMails.json", "|mail.fen\"", "|mail.barnaby\"", "Localmail_Fen needs a title and a text")]
    [InlineData("tables/MapConfig.json", "\"MapType\": \"BeachParty\"", "\"MapType\": \"House\"", "no row for BeachParty")]
    [InlineData("tables/LevelSupply.json", "\"ProgressIconId\": #", "\"ProgressIconId\": 33", "row first names a picture")]
    public void What_players_would_never_see_is_refused(string file, string right, string wrong, string problem)
    {
        // These cases go through the step that makes the packs instead of Faults. MakePacks throws
        // when the content is refused, and Catch keeps what it throws for the check below.
        var faults = new Faults();
        faults.Catch(() => MakePacks(WithSlip(file, right, wrong)));
        // The fault must also point to the slipped file. Only the file name is compared, because
        // the copy lies in the temporary folder: levels/010.json is told as a path that ends with
        // 010.json.
        Assert.Contains(faults.All, fault => fault.Problem.Contains(problem) && fault.File.EndsWith(Path.GetFileName(file)));
    }

    /// <summary>Other numbers in the words are rows, too.</summary>
    [Fact]
    public void What_is_wrong_with_a_row_is_told_at_its_line()
    {
        // Three things are as many as the list may hold, so the Spoon after them is one too many.
        // The constant ends with a comma because the Spoon follows. Nothing follows the Spoon, so
        // the text fits only where the first such list in the table is empty.
        const string Three = "\"StartProp-Stripe-1\", \"StartProp-Square-1\", \"StartProp-ColorBomb-1\", ";
        var faults = new Faults();
        faults.Catch(() => MakePacks(WithSlip("tables/AddMoves.json", "Booster\": [", $"Booster\": [{Three}\"Prop-Spoon-1\"")));
        // Single also proves that the slip raises no second fault.
        var fault = Assert.Single(faults.All);
        // Faults count lines from 1 and ElementAt from 0, hence the minus one. The line is read
        // from the file that the fault names, so file and line are checked together.
        Assert.Contains(Three, File.ReadLines(fault.File).ElementAt(fault.Line - 1));
    }

    [Fact]
    public void Tasks_that_cost_more_stars_than_levels_bring_are_refused()
    {
        const string Tasks = "tables/TaskConfig.json";
        var dear = Path.Combine(_folder, "TaskConfig.json");
        // WithSlip would change the first match only, but the sum of all tasks has to rise above
        // what the levels bring. So each "star": 1 is replaced here, and one star becomes five. If
        // the table no longer had such a text, the copy would equal the shipped one and Single
        // below would fail for lack of a fault.
        File.WriteAllText(dear, File.ReadAllText(Path.Combine(Content, Tasks)).Replace("\"star\": 1", "\"star\": 5"));
        var faults = new Faults();
        // The copy takes the place of the shipped table under its usual name.
        faults.Catch(() => MakePacks(Tree(Tasks, dear)));
        Assert.Contains("levels bring one each, so nobody sees the end", Assert.Single(faults.All).Problem);
    }

    /// <summary>No count finds fault with these, so robots play them.</summary>
    [Theory]
    [InlineData("levels/050.json", "\"moves\": #", "\"moves\": 2", true)]
    [InlineData("levels/015.json", "X X X X X X X X X", "X . . . . . . . X", true)]
    [InlineData("levels/100.json", "\"Un\": #, \"Ca\": #", "\"Ca\": 5, \"Un\": \"all\"", false)]
    [InlineData("levels/024.json", "\"Cm\": #", "\"Cm\": \"all\"", false)]
    public void Levels_that_no_robot_wins_are_told(string file, string right, string wrong, bool isTold)
    {
        // A level that no robot wins is a warning, not a fault: the step succeeds and writes the
        // warning into one of its files. No Catch stands around it, so a slip that was refused
        // outright would fail the test.
        var told = MakePacks(WithSlip(file, right, wrong)).Files
            .Where(made => made.Path.EndsWith(ContentBuild.WarningsFile, StringComparison.Ordinal))
            .Select(made => Encoding.UTF8.GetString(made.Bytes));
        // Without the multiline option, ^ is the start of the whole text, so the expected warning
        // must come first. In the other cases "^$" demands that there are no warnings at all, from
        // this level or another.
        Assert.Matches(isTold ? $@"^content/{file}\(\d+\): Level \d+: no robot wins it" : "^$", string.Concat(told));
    }

    /// <summary>A copy or a moved file looks whole, but the game never finds it.</summary>
    [Theory]
    [InlineData("tables/GiftList2.json", "{}", "The game reads no table GiftList2")]
    [InlineData("texts/en/own.json", """{ "own": "{0} ducklings" }""", "Players would read the {0} in own")]
    [InlineData("sounds/map/own.json", """{ "clips": { "House_Wood": {} } }""", "House_Wood stands in sounds/map, too")]
    [InlineData("sounds/map/own.json", """{ "clips": { "Match_Settle": {} } }""", "Move it to sounds/level")]
    public void What_nobody_asks_for_is_refused(string file, string text, string problem)
    {
        // The new file lies in the temporary folder but joins the tree under its content path, so
        // the checks judge it as if it stood in that folder.
        var path = Path.Combine(_folder, Path.GetFileName(file));
        File.WriteAllText(path, text);
        var faults = new Faults();
        faults.Catch(() => Unasked.Refuse(new([.. Tree().Files, new(file, path, "")])));
        // The path must be exactly that of the added file. Where a sound stands in two folders,
        // this makes sure that the newcomer is blamed and not the shipped file.
        Assert.Contains(faults.All, fault => fault.Problem.Contains(problem) && fault.File == path);
    }

    /// <summary>Nothing in the content speaks of these: only code does.</summary>
    [Theory]
    [InlineData("skeletons/level/digits.json", "level/digits")]
    [InlineData("skeletons/obstacles/lock.json", "obstacles/lock")]
    [InlineData("skeletons/shell/heart.json", "shell/heart")]
    [InlineData("art/board/wall.svg", "board/wall")]
    [InlineData("art/ui/glyph_gear.svg", "ui/glyph_gear")]
    [InlineData("particles/effects/arrive.json", "effects/arrive")]
    [InlineData("music/Defeat.json", "Defeat")]
    [InlineData("music/Letter.json", "Letter")]
    [InlineData("music/music_game.json", "music_game")]
    [InlineData("sounds/map/house.json", "House_Change")]
    [InlineData("sounds/level/matches.json", "Match_Settle")]
    [InlineData("sounds/level/matches.json", "Match 8 Ver 2")]
    [InlineData("sounds/map/house.json", "House_Egg")]
    [InlineData("sounds/level/obstacles.json", "Purple_Box_Tap_On_Ver_1_Nrm")]
    [InlineData("sounds/bundles/events.json", "Mamma_Duck_Quack_Ver_1")]
    public void What_only_code_names_is_missed(string deleted, string name)
    {
        // The file is only left out of the list. It stays on disk, so other tests can go on
        // reading it.
        var rest = new SourceTree([.. Tree().Files.Where(file => file.Path != deleted)]);
        var faults = new Faults();
        faults.Catch(() => AskedNames.Refuse(rest));
        // The comma after the name marks its end, so a longer name that begins the same doesn't
        // count. One deleted file can take many names with it, as sounds/map/house.json does with
        // House_Change and House_Egg, so other faults may stand beside this one.
        Assert.Contains(faults.All, fault => fault.Problem.Contains($"asks for {name}, which"));
    }

    /// <summary>
    /// Here the name in the content changes while the code goes on asking for the old one. The
    /// suggestion therefore runs the other way than in the cases above: the code wants "still", the
    /// content now has "stil", and the fault proposes "stil".
    /// </summary>
    [Theory]
    [InlineData("texts/en/common.json", "\"common.ok\"", "\"common.okay\"", "asks for common.ok, which isn't in texts/en")]
    [InlineData("art/ui/art.json", "\"panel\": { \"border\": # }", "\"panel\": {}", "pulls this out of its shape")]
    [InlineData("skeletons/home/lamp.json", "\"OnToOff\":", "\"OnToOf\":", "MapSwitchObject asks for OnToOff")]
    [InlineData("skeletons/board/select.json", "\"still\":", "\"stil\":", "Do you mean stil?")]
    [InlineData("skeletons/effects/line.json", "\"gold\":", "\"golden\":", "Do you mean golden?")]
    public void What_code_calls_by_its_old_name_is_missed(string file, string right, string wrong, string problem)
    {
        var faults = new Faults();
        // Refuse gets the whole tree and not just the changed file, since it looks for what is
        // absent from the content.
        faults.Catch(() => AskedNames.Refuse(WithSlip(file, right, wrong)));
        Assert.Contains(faults.All, fault => fault.Problem.Contains(problem));
    }

    [Theory]
    [InlineData("cutscenes/Doorway.txt", "! choose DoorwayBench", "wait 1", "No scene offers the styles of DoorwayBench")]
    [InlineData("home/Entrance.json", "100], \"type\": \"couch\"", "100], \"prizes\": [4], \"type\": \"couch\"",
        "gets EntranceCouch_4")]
    [InlineData("tables/EventConfig.json", "\"TheEnd\": { \"conditions\": [\"*\"] }", "", "Nothing plays TheEnd")]
    [InlineData("tables/TaskConfig.json", "[\"Localmail_Fen\"]", "[]", "Nobody sends Localmail_Fen")]
    public void What_players_never_get_is_told(string file, string right, string wrong, string problem)
    {
        var sources = WithSlip(file, right, wrong);
        // Styles and Story return their messages instead of throwing, so no Catch is needed. Both
        // are asked in each case, and Single demands one message from the two together: a slip
        // must not set off the other check as well.
        Assert.Contains(problem, Assert.Single(Unasked.Styles(sources).Concat(Unasked.Story(sources))));
    }

    /// <summary>The home's steps are done again only when this says something else.</summary>
    [Fact]
    public void A_sound_that_moves_to_another_folder_is_missed_at_home()
    {
        // Only the path within the content changes. The path on disk stays, so the files have the
        // same text as before and a different result can only come from the folder.
        var moved = Tree().Files.Select(file => file with { Path = file.Path.Replace("sounds/map/", "sounds/level/") });
        // If both were equal, moving a sound would leave the steps of the home as they were, and
        // its faults would go unnoticed.
        Assert.NotEqual(KnownNames.OthersIn(Tree()), KnownNames.OthersIn(new([.. moved])));
    }

    [Fact]
    public void Everything_shipped_is_there_and_in_every_language()
    {
        // Both calls throw on a fault, which ends the test at once. The checks below return their
        // messages, so those can be gathered and told together.
        Unasked.Refuse(Tree());
        AskedNames.Refuse(Tree());
        string[] told =
        [
            .. Faults(Tree()), .. TextKind.Untranslated(Tree()), .. Unasked.Sounds(Tree()), .. Unasked.Styles(Tree()),
            .. Unasked.Story(Tree()),
        ];
        // Comparing the joined text with an empty one puts the messages themselves into the
        // failure, where a count would only say how many there are.
        Assert.Equal("", string.Join('\n', told));
    }

    private static StepResults MakePacks(SourceTree sources)
    {
        // The method is static and has no folder of a test, so the cache comes from OfUser and
        // isn't deleted by Dispose. Faults, in contrast, starts with a cache in the test's own
        // folder.
        var results = new StepResults(ResultCache.OfUser());
        // If the step refuses the content, the exception passes through to the caller, and no
        // results are returned. Callers that expect faults must wrap the call in Catch.
        new PackKind().Plan(sources).Single(step => step.Name == "packs").Make(results);
        return results;
    }

    /// <summary>
    /// Content is there to be changed, so what is right may leave open a number as "#", a name as "*", and as "…" what lies
    /// between, which the wrong text can repeat.
    /// </summary>
    private SourceTree WithSlip(string file, string right, string wrong)
    {
        var text = File.ReadAllText(Path.Combine(Content, file));
        // Regex.Escape writes "#" and "*" with a backslash, so the replacements look for that
        // form; it leaves "…" alone. "#" takes a whole or decimal number with an optional minus,
        // so "cost": # finds all of "cost": 4.99. "*" takes letters, digits and underscores, and
        // stops at a dot or a hyphen. "…" takes as little as possible and is the only group that
        // captures, so the text to find should have no more than one: group 1 is all that is put
        // back.
        var pattern = Regex.Escape(right).Replace(@"\#", @"-?\d+(?:\.\d+)?").Replace(@"\*", @"\w+").Replace("…", "(.*?)");
        // Only the first match counts, so the text to find must be long enough to hit the right
        // spot. Singleline lets "…" reach across line breaks, from the name of a row to a value
        // further down.
        var found = Regex.Match(text, pattern, RegexOptions.Singleline);
        // When the content has moved on and the text isn't found, the case is skipped rather than
        // failed. A skipped case checks nothing until its text is brought up to date.
        Assert.SkipUnless(found.Success, $"{file} no longer says {right}.");
        var slip = Path.Combine(_folder, Path.GetFileName(file));
        // The match is cut out and the new text set in its place. For "truck"…"day": #, the new
        // text "truck"… repeats what lay between and so drops only the day. If the text to find
        // has no "…", group 1 is empty; if only the new text lacks it, the captured stretch is
        // dropped.
        File.WriteAllText(
            slip, text[..found.Index] + wrong.Replace("…", found.Groups[1].Value) + text[(found.Index + found.Length)..]);
        return Tree(file, slip);
    }

    private IEnumerable<string> Faults(SourceTree sources)
    {
        var faults = new Faults();
        // Each kind gets a Catch of its own, so a fault in the home doesn't keep the scenes or the
        // tables from being checked.
        foreach (var kind in (SourceKind[])[new HomeKind(), new SceneKind()])
        {
            faults.Catch(() =>
            {
                // Planning happens inside the Catch, too, so faults that come up while the steps
                // are being laid out are also collected.
                foreach (var step in kind.Plan(sources)) step.Make(new StepResults(new ResultCache(_folder)));
            });
        }

        // Count is there to run through the records, for a lazy reader checks nothing until it is
        // enumerated. The number itself isn't needed.
        faults.Catch(() => _ = new TableKind().Read(sources).Count());
        return faults.All.Select(fault => fault.Problem);
    }

    /// <summary>
    /// Without arguments this is the shipped content as it stands. With them, the entry of that
    /// name gets the path of the slip while its name stays, so faults and references see the usual
    /// file with other text. The name must be written as the relative path is, or nothing is
    /// swapped and the case tests the shipped file. Markdown files are left out of the tree.
    /// </summary>
    private static SourceTree Tree(string? file = null, string slip = "") => new(
        [.. Directory.GetFiles(Content, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
            .Where(path => !path.EndsWith(".md", StringComparison.Ordinal))
            .Select(path => (Path: path, Name: Path.GetRelativePath(Content, path)))
            .Select(each => new SourceFile(each.Name, each.Name == file ? slip : each.Path, ""))]);

    private static string FindContent()
    {
        // Climbs from the folder of the test program to the first one with content/levels in it,
        // so the tests must run from somewhere below the root of the repository. Asking for
        // levels, too, passes over a folder that merely happens to be called content.
        var root = new DirectoryInfo(AppContext.BaseDirectory);
        while (!Directory.Exists(Path.Combine(root.FullName, "content", "levels"))) root = root.Parent!;
        return Path.Combine(root.FullName, "content");
    }
}
