/*
 * Checks that preferences reach the disk as they are set, and that a broken file does no lasting
 * harm. Each test points its own World at a temporary folder; setting DataFolder a second time has
 * the values read back from the file, as after a new start. Dispose ends the world before it
 * deletes the folder.
 */
namespace Stage.Tests.Files;

public sealed class PreferencesTests : IDisposable
{
    private readonly World world = new();
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose()
    {
        world.Dispose();
        Directory.Delete(folder, true);
    }

    [Fact]
    public void Values_outlive_the_program_as_soon_as_they_are_set()
    {
        world.DataFolder = folder;
        world.Preferences.Set("coins", 12);
        world.Preferences.Set("name", "Zoë \"K\"\n");
        world.Preferences.Set("volume", 0.1f);
        world.Preferences.Set("gone", 1);
        world.Preferences.Remove("gone");

        world.DataFolder = folder;
        Assert.Equal(12, world.Preferences.GetInt("coins"));
        Assert.Equal("Zoë \"K\"\n", world.Preferences.GetText("name"));
        Assert.Equal(0.1f, world.Preferences.GetFloat("volume"));
        Assert.Equal(7, world.Preferences.GetInt("gone", 7));
    }

    [Fact]
    public void A_damaged_file_is_named_in_the_log_and_set_aside()
    {
        var lines = new List<string>();
        world.Log.Written += (_, text) => lines.Add(text);
        var file = Path.Combine(folder, "preferences.json");
        // JSON that breaks off after the colon can't be parsed; the file set aside must hold
        // exactly these characters.
        File.WriteAllText(file, "{ \"coins\": ");
        world.DataFolder = folder;
        Assert.Contains(file, Assert.Single(lines));
        Assert.Equal("{ \"coins\": ", File.ReadAllText(file + ".damaged"));

        world.Preferences.Set("coins", 3);
        world.DataFolder = folder;
        Assert.Equal(3, world.Preferences.GetInt("coins"));
    }
}
