
/*
 * Damages, blocks and moves the files of a save and checks what the next start makes of them.
 * Write saves one or more amounts of coins through UserDataFile, and Load starts the user again
 * and returns the state with the coins found. Next to the save lie a draft ("_temp"), the save
 * before ("_last") and damaged ones put aside ("_damaged"). The tests tell by the coins which of
 * these was read, as each save holds another amount.
 */
namespace Game.Tests.Player;

/// <summary>No progress is ever lost. The benchmarks' option "kills" does the last test hundreds of times.</summary>
public sealed class SaveFileTests : UserTestBase
{

    private readonly List<string> _errors = [];

    /// <summary>
    /// Collects log texts of every level, so a test that expects a single entry also fails on an
    /// additional warning.
    /// </summary>
    public SaveFileTests() => World.Log.Written += (level, text) => _errors.Add(text);

    private string Save => Path.Combine(World.Folders.Data, UserDataFile.FileName);

    [Fact]
    public void What_was_saved_is_there_at_the_next_start()
    {
        Assert.Equal(SaveState.New, GameManager.Instance.InitUser());
        Write(1, 2, 3);
        Assert.Equal((SaveState.Read, 43), Load());
        Assert.False(GameManager.Instance.NewInstallUser);
    }

    /// <summary>
    /// After Write(1, 2) the save holds 42 and the backup 41. Without either the player starts with
    /// 40 again, while a damaged draft does no harm to a good save.
    /// </summary>
    [Theory]
    [InlineData("game.dat", SaveState.Recovered, 41)]
    [InlineData("game.dat game.dat_last", SaveState.Lost, 40)]
    [InlineData("game.dat_temp", SaveState.Read, 42)]
    public void A_damaged_save_is_put_aside_for_the_one_before(string damaged, SaveState state, int cash)
    {
        Write(1, 2);
        foreach (var name in damaged.Split(' '))
        {
            var file = Path.Combine(World.Folders.Data, name);
            // An existing file loses its last 7 bytes. The draft, which is gone after a finished
            // save, is made up of three bytes.
            File.WriteAllBytes(file, File.Exists(file) ? File.ReadAllBytes(file)[..^7] : [1, 2, 3]);
        }

        Assert.Equal((state, cash), Load());
        if (state != SaveState.Read) Assert.True(File.Exists(Save + "_damaged"));
        Write(9);
        Assert.Equal((SaveState.Read, 49), Load());
    }

    [Fact]
    public void An_empty_save_is_damaged_and_never_becomes_the_backup()
    {
        Write(1, 2);
        File.WriteAllBytes(Save, []);
        Assert.Equal((SaveState.Recovered, 41), Load());
        // The next save must not turn the empty file into "_last", or the only good copy would be
        // lost.
        Write(3);
        Assert.NotEmpty(File.ReadAllBytes(Save + "_last"));
    }

    [Fact]
    public void A_save_that_never_got_its_name_outlives_the_next_one_cut_short()
    {
        Write(1, 2);
        // Leaves the files as they are between the two renames of a save: a complete draft, a
        // backup and no main file.
        File.Move(Save, Save + "_temp");
        Assert.Equal((SaveState.Read, 42), Load());
        // The first Load must already have given the draft its proper name, or this would destroy
        // the only copy with 42 coins.
        File.WriteAllBytes(Save + "_temp", [1, 2, 3]);
        Assert.Equal((SaveState.Read, 42), Load());
    }

    [Fact]
    public void A_second_damaged_save_does_not_take_the_place_of_the_first()
    {
        foreach (var bytes in new byte[][] { [1], [2] })
        {
            File.WriteAllBytes(Save, bytes);
            Assert.Equal(SaveState.Lost, Load().State);
        }

        Assert.Equal([1, 2], File.ReadAllBytes(Save + "_damaged").Concat(File.ReadAllBytes(Save + "_damaged2")));
    }

    [Theory]
    [InlineData("77", SaveState.Read, 77)]
    [InlineData("""{"gold": 77}""", SaveState.Lost, 40)]
    public void A_save_of_a_newer_version_is_read_as_far_as_possible_and_never_written_to(string cash, SaveState state, int read)
    {
        var bytes = Crypter.Encrypt($$"""{"dataVersion": 9, "cash": {{cash}}, "wings": 2}""", BuildKeys.Save);
        File.WriteAllBytes(Save, bytes);
        Assert.Equal((state, read), Load());

        // These saves go to another file, as the bytes of the newer version stay untouched. On
        // loading, the dates of the files help to decide which one counts.
        Write(1, 2, 3);
        Assert.Equal((SaveState.Read, 43), Load());
        Assert.Equal(bytes, File.ReadAllBytes(Save));

        // The newer version has been played again.
        File.SetLastWriteTimeUtc(Save, DateTime.UtcNow.AddHours(1));
        Assert.Equal((state, read), Load());

        // By a clock that was ahead. What this version saves from now on counts all the same. Systems date files by a clock that
        // lies some milliseconds behind ours.
        Thread.Sleep(20);
        Write(4);
        Assert.Equal((SaveState.Read, 44), Load());
    }

    [Fact]
    public void A_save_that_can_not_be_written_is_logged_and_tried_again()
    {
        // A folder of that name keeps the draft from being created, so each attempt fails until it
        // is deleted.
        Directory.CreateDirectory(Save + "_temp");
        User.CashBase = 99;
        UserDataFile.Instance.Save(User);
        Assert.False(UserDataFile.Instance.Flush());
        World.Run(0.1);
        Assert.True(UserDataFile.Instance.IsFailing);
        Assert.Contains("can't be saved", Assert.Single(_errors));

        Directory.Delete(Save + "_temp");
        // Six seconds are enough for the game to try again by itself. Flush then confirms that
        // nothing is left unsaved.
        World.Run(6);
        Assert.True(UserDataFile.Instance.Flush());
        Assert.Equal((SaveState.Read, 99), Load());
    }

    [Fact]
    public void On_a_full_disk_statistics_make_room_for_progress()
    {
        Assert.SkipUnless(File.Exists("/dev/full"), "This system can't play a full disk.");
        var statistics = World.Folders.Data + VaxoTracker.cacheFile;
        File.WriteAllText(statistics, "many events");
        // Every write to /dev/full fails for lack of space. Flush can only succeed if, once the
        // statistics are deleted, the save no longer goes through this link.
        File.CreateSymbolicLink(SafeFile.DraftOf(Save), "/dev/full");
        User.CashBase = 99;
        UserDataFile.Instance.Save(User);
        Assert.True(UserDataFile.Instance.Flush());
        Assert.False(File.Exists(statistics));
        Assert.Equal((SaveState.Read, 99), Load());
    }

    [Fact]
    public void What_fails_at_the_end_of_the_game_keeps_nobody_from_saving()
    {
        // The two exceptions below shall end up in the log and not stop the test.
        World.Log.Rethrows = false;
        var isTold = false;
        World.Quitting += static () => throw new InvalidOperationException("one listener");
        World.Quitting += () => isTold = true;
        EventManager.RegisterEvent(
            GameManager.EVENT_ON_PREPARE_QUIT_GAME, static () => throw new InvalidOperationException("one notice"));
        User.CashBase = 99;
        World.Quit();
        Assert.True(isTold);
        // The notice of the coming end is given before Quitting, and its failure does not hold up
        // what follows. The coins are saved although the test never calls Save.
        Assert.Equal([true, false], _errors.Select(error => error.Contains("one notice")));
        Assert.Equal((SaveState.Read, 99), Load());
    }

    /// <summary>
    /// Starts this test program again as a child that runs only the explicit test below. Without
    /// the folder that SaveKills passes on, that test returns at once.
    /// </summary>
    [Fact]
    public void A_program_killed_while_saving_leaves_the_old_or_the_new_state() =>
        SaveKills.Run(4, "-explicit", "only", "-method", $"{typeof(SaveFileTests).FullName}.{nameof(Coins_are_saved_for_ever)}");

    /// <summary>What the programs do that the test above kills.</summary>
    [Fact(Explicit = true)]
    public void Coins_are_saved_for_ever() => SaveKills.SaveForEver();

    /// <summary>
    /// The order matters: InitUser must run before User is read, and a tuple is evaluated from left
    /// to right.
    /// </summary>
    private (SaveState State, int Cash) Load() => (GameManager.Instance.InitUser(), GameManager.Instance.User!.Cash);

    private void Write(params int[] coins)
    {
        foreach (var num in coins)
        {
            User.CashBase = 40 + num;
            UserDataFile.Instance.Save(User);
            // Flushing after each amount makes each a save of its own. Write(1, 2) thus leaves 42
            // in the save and 41 in the backup.
            UserDataFile.Instance.Flush();
        }
    }
}
