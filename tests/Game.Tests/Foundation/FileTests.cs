/*
 * Checks FileUtil and the path extensions against real files. Each test works in a temporary
 * folder of its own, made with the test instance and deleted by Dispose, with game.dat as the
 * usual target. Safe writes go through a companion file, named like the target with _temp added,
 * and the tests put that companion or the target into the states an interrupted write could leave.
 * The remaining tests cover renaming, emptying, size texts and synchronised copies.
 */
namespace Game.Tests.Foundation;

public sealed class FileTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory().FullName;
    private readonly string _path;

    public FileTests() => _path = Path.Combine(_folder, "game.dat");

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void A_safe_write_interrupted_anywhere_keeps_the_old_or_the_new_file()
    {
        Assert.True(FileUtil.SafeWriteAllText(_path, "old"));
        Assert.Equal(["game.dat"], Directory.GetFileSystemEntries(_folder).Select(Path.GetFileName));

        // The companion can't be made.
        Directory.CreateDirectory(_path + "_temp");
        // A folder occupies the companion's path, so the write reports false instead of throwing
        // and the old file stays as it was.
        Assert.False(FileUtil.SafeWriteAllText(_path, "new"));
        Assert.Equal("old", FileUtil.SafeReadAllText(_path));
        Directory.Delete(_path + "_temp");

        // Cut off while the companion was written.
        File.WriteAllText(_path + "_temp", "ne");
        // While the target exists its text is read, so the half-written companion does not show.
        Assert.Equal("old", FileUtil.SafeReadAllText(_path));

        // The move fails after the companion is complete.
        File.Delete(_path);
        // A folder with something in it stands where the file should go. The companion is complete
        // by then, and with no file at the target the reader takes the text from there.
        Directory.CreateDirectory(Path.Combine(_path, "in the way"));
        Assert.False(FileUtil.SafeWriteAllText(_path, "new"));
        Assert.Equal("new", FileUtil.SafeReadAllText(_path));

        Directory.Delete(_path, recursive: true);
        Assert.True(FileUtil.SafeWriteAllText(_path, "newer"));
        Assert.Equal("newer", FileUtil.SafeReadAllText(_path));
        Assert.False(File.Exists(_path + "_temp"));
    }

    [Fact]
    public void Stored_lists_come_back_with_their_type_and_the_companion_wins()
    {
        Assert.Empty(FileUtil.SafeBinartFormatterReadList<Order>(_path));
        Assert.True(FileUtil.SafeBinaryFormatterWrite(_path, new List<Order> { new() { Product = "coins", Count = 3 } }));
        Assert.Equal(("coins", 3),
            FileUtil.SafeBinartFormatterReadList<Order>(_path).Select(order => (order.Product, order.Count)).Single());
        // Asking for another element type than the stored one gives an empty list, and asking for
        // a text gives null; neither throws.
        Assert.Empty(FileUtil.SafeBinartFormatterReadList<string>(_path));
        Assert.Null(FileUtil.SafeBinartFormatterReadText(_path));

        var stored = File.ReadAllText(_path);
        // The last case cuts the stored text before its Value entry and closes the brace again,
        // which leaves valid JSON without content. With any of these companions the reader must
        // fall back to the intact target.
        foreach (var damaged in (string[])["", "cut o", "null", "{}", stored[..stored.IndexOf(",\"Value\"")] + "}"])
        {
            File.WriteAllText(_path + "_temp", damaged);
            Assert.Single(FileUtil.SafeBinartFormatterReadList<Order>(_path));
        }
    }

    [Fact]
    public void Files_and_folders_can_be_renamed_and_emptied()
    {
        var box = Path.Combine(_folder, "box").CreateDirIfNotExists();
        File.WriteAllText(box.CombinePath("a"), "");
        Assert.True(FileUtil.RenameFile(box.CombinePath("a"), "b"));
        Assert.True(FileUtil.RenameFile(box, "chest"));
        // The folder has just become chest, so nothing is left at the old path to rename, and the
        // result is false.
        Assert.False(FileUtil.RenameFile(box, "trunk"));
        var chest = _folder.CombinePath("chest");
        Assert.True(File.Exists(chest.CombinePath("b")));
        chest.EmptyDirIfExists();
        // No folder exists at this path any more, yet box is among the expected entries: emptying
        // a missing folder creates it.
        box.EmptyDirIfExists();
        Assert.Equal([box, chest], Directory.GetFileSystemEntries(_folder, "*", SearchOption.AllDirectories).Order());
    }

    /// <summary>
    /// The unit changes at 1000 but the division is by 1024: 1536 / 1024 gives 1.5, and 1000 / 1024
    /// is about 0.98, which rounds to 1.0 KB.
    /// </summary>
    [Theory]
    [InlineData(999, "999.0 Bytes")]
    [InlineData(1000, "1.0 KB")]
    [InlineData(1536, "1.5 KB")]
    [InlineData(-1536, "-1.5 KB")]
    public void Sizes_are_readable(long size, string text) => Assert.Equal(text, FileUtil.SizeSuffix(size, 1));

    [Fact]
    public void A_synchronised_copy_has_what_its_source_has()
    {
        foreach (var file in new[] { "a/1.txt", "a/b/2.txt", "a/1.txt.meta", "c/old.txt", "c/gone/3.txt", "c/1.txt.meta" })
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(_folder, file))!);
            File.WriteAllText(Path.Combine(_folder, file), file);
        }

        FileUtil.CopyDirectory(Path.Combine(_folder, "a"), Path.Combine(_folder, "c"), "*", skipMetaFile: true, sync: true);
        var copied = Directory.GetFiles(Path.Combine(_folder, "c"), "*", SearchOption.AllDirectories);
        Assert.Equal(["1.txt", "1.txt.meta", "b/2.txt"],
            copied.Select(file => Path.GetRelativePath(Path.Combine(_folder, "c"), file)).Order());
        Assert.True(FileUtil.FileEquals(Path.Combine(_folder, "a/b/2.txt"), Path.Combine(_folder, "c/b/2.txt")));
    }

    /// <summary>
    /// Has one public field and one property, so that the stored list proves both kinds of member
    /// survive.
    /// </summary>
    private sealed class Order
    {
        public int Count;

        public string Product { get; set; } = "";
    }
}
