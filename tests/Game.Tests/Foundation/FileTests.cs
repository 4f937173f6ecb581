namespace orvel.game.Tests.Foundation;

public sealed class FileTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;
    private readonly string path;

    public FileTests() => path = Path.Combine(folder, "game.dat");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void A_safe_write_interrupted_anywhere_keeps_the_old_or_the_new_file()
    {
        Assert.True(FileUtil.SafeWriteAllText(path, "old"));
        Assert.Equal(["game.dat"], Directory.GetFileSystemEntries(folder).Select(Path.GetFileName));

        // The companion can't be made.
        Directory.CreateDirectory(path + "_temp");
        Assert.False(FileUtil.SafeWriteAllText(path, "new"));
        Assert.Equal("old", FileUtil.SafeReadAllText(path));
        Directory.Delete(path + "_temp");

        // Cut off while the companion was written.
        File.WriteAllText(path + "_temp", "ne");
        Assert.Equal("old", FileUtil.SafeReadAllText(path));

        // The move fails after the companion is complete.
        File.Delete(path);
        Directory.CreateDirectory(Path.Combine(path, "in the way"));
        Assert.False(FileUtil.SafeWriteAllText(path, "new"));
        Assert.Equal("new", FileUtil.SafeReadAllText(path));

        Directory.Delete(path, recursive: true);
        Assert.True(FileUtil.SafeWriteAllText(path, "newer"));
        Assert.Equal("newer", FileUtil.SafeReadAllText(path));
        Assert.False(File.Exists(path + "_temp"));
    }

    [Fact]
    public void Stored_lists_come_back_with_their_type_and_the_companion_wins()
    {
        Assert.Empty(FileUtil.SafeBinartFormatterReadList<Order>(path));
        Assert.True(FileUtil.SafeBinaryFormatterWrite(path, new List<Order> { new() { Product = "coins", Count = 3 } }));
        Assert.Equal(("coins", 3), FileUtil.SafeBinartFormatterReadList<Order>(path).Select(order => (order.Product, order.Count)).Single());
        Assert.Empty(FileUtil.SafeBinartFormatterReadList<string>(path));
        Assert.Null(FileUtil.SafeBinartFormatterReadText(path));

        File.WriteAllText(path + "_temp", "cut o");
        Assert.Single(FileUtil.SafeBinartFormatterReadList<Order>(path));
        File.WriteAllText(path + "_temp", "");
        Assert.Empty(FileUtil.SafeBinartFormatterReadList<Order>(path));
    }

    private sealed class Order
    {
        public int Count;

        public string Product { get; set; } = "";
    }
}
