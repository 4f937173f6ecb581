/*
 * Checks that preferences survive a restart and that damaged, blocked or full storage loses no
 * saved data. A second Preferences object stands for the next start, as it reads the same file in
 * the world's data folder. Rethrows stays off, because some tests expect trouble to appear as log
 * lines.
 */
namespace Stage.Tests.Running;

public sealed class PreferencesTests : IDisposable
{
    private readonly World _world = new();

    public void Dispose() => _world.Dispose();

    [Fact]
    public void Values_outlive_the_program()
    {
        var preferences = new Preferences();
        preferences.SetInt("coins", 12);
        // Quotes, a line break and a letter outside ASCII have to come back unchanged from the
        // file.
        preferences.SetString("name", "Zoë \"K\"\n");
        preferences.SetInt("gone", 1);
        preferences.DeleteKey("gone");
        preferences.Save();
        // Flush comes between Save and the second object, which must find the finished file.
        preferences.Flush();

        preferences = new Preferences();
        Assert.Equal(12, preferences.GetInt("coins"));
        Assert.Equal("Zoë \"K\"\n", preferences.GetString("name"));
        Assert.Equal(7, preferences.GetInt("gone", 7));
    }

    [Fact]
    public void A_damaged_file_is_named_in_the_log_and_set_aside()
    {
        var lines = new List<string>();
        _world.Log.Written += (_, text) => lines.Add(text);
        var file = Path.Combine(_world.Folders.Data, "preferences.json");
        File.WriteAllText(file, "{ \"coins\": ");
        Assert.Equal(0, new Preferences().GetInt("coins"));
        Assert.Contains(file, Assert.Single(lines));
        // The broken text is kept beside the file, so nothing the player had is thrown away.
        Assert.Equal("{ \"coins\": ", File.ReadAllText(file + ".damaged"));
    }

    [Fact]
    public void A_file_that_can_not_be_written_is_told_of_and_the_world_ends_with_all_saved()
    {
        var lines = new List<string>();
        _world.Log.Written += (_, text) => lines.Add(text);
        var draft = Path.Combine(_world.Folders.Data, "preferences.json_temp");
        // A folder in the place of the draft makes it impossible to write a file there. Even with
        // no value set, Save tries to write and fails.
        Directory.CreateDirectory(draft);
        Preferences.Current.Save();
        Preferences.Current.Flush();
        Assert.Contains("can't be written", Assert.Single(lines));

        Directory.Delete(draft);
        Preferences.Current.SetInt("coins", 3);
        Preferences.Current.Save();
        // No Flush this time: Quit itself has to bring the pending save to the disk.
        _world.Quit();
        Assert.Equal(3, new Preferences().GetInt("coins"));
    }

    [Fact]
    public void A_full_disk_keeps_the_old_file_and_no_half_of_the_new_one()
    {
        Assert.SkipUnless(File.Exists("/dev/full"), "This system can't play a full disk.");
        var file = Path.Combine(_world.Folders.Data, "x");
        SafeFile.Write(file, [1]);
        // Writes to /dev/full fail as on a full disk, and the link leads the draft there.
        // Afterwards only the old file with its old byte may be left, without the draft.
        File.CreateSymbolicLink(SafeFile.DraftOf(file), "/dev/full");
        Assert.Throws<IOException>(() => SafeFile.Write(file, new byte[9000]));
        Assert.Equal([file], Directory.GetFiles(_world.Folders.Data));
        Assert.Equal([1], File.ReadAllBytes(file));
    }

    [Fact]
    public void A_damaged_file_that_can_not_be_set_aside_does_not_stop_the_start()
    {
        var file = Path.Combine(_world.Folders.Data, "preferences.json");
        File.WriteAllText(file, "{");
        // A folder already holds the name for the damaged copy. Loading must still go on with an
        // empty set, which the fallback 7 shows.
        Directory.CreateDirectory(file + ".damaged");
        Assert.Equal(7, new Preferences().GetInt("coins", 7));
    }
}
