using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;

namespace orvel.game;

/// <summary>
/// A file of named tables, one record after another: the length of the name in one byte, the name, the length of the
/// payload in four bytes with the lowest first, and the table's JSON text packed with <see cref="LZF"/>. Every byte is masked.
/// The last record seals the pack: one that was emptied, cut or altered can be told from one that never had more tables.
/// </summary>
public static class ConfigPack
{
    /// <summary>Above the longest name in use: a stored zero in place of a name's length ends the index.</summary>
    public const byte MaskByte = 0xA7;

    /// <summary>The last record, which holds a hash of all bytes before it.</summary>
    public const string Seal = "Seal";

    /// <summary>Masks or unmasks.</summary>
    public static void EncrpytBytes(Span<byte> bytes)
    {
        foreach (ref var value in bytes) value ^= MaskByte;
    }

    /// <summary>Adds for each table the place of its payload's length. A damaged pack is an error and adds nothing.</summary>
    /// <returns>Whether the index ends with the file.</returns>
    public static bool InitConfRefDic(string file, Dictionary<string, int> places)
    {
        var found = new Dictionary<string, int>(places);
        using var stream = File.OpenRead(file);
        var name = new byte[255];
        int length;
        while ((length = stream.ReadByte()) > 0)
        {
            length ^= MaskByte;
            if (stream.ReadAtLeast(name.AsSpan(0, length), length, throwOnEndOfStream: false) < length)
                throw Damaged(file, "it ends inside a name");
            EncrpytBytes(name.AsSpan(0, length));
            var table = Encoding.UTF8.GetString(name, 0, length);
            var place = (int)stream.Position;
            var size = ReadLength(stream, file, table);
            if (!found.TryAdd(table, place)) throw Damaged(file, $"the table \"{table}\" stands in it twice");
            stream.Position += size;
        }

        foreach (var (table, place) in found) places[table] = place;
        return length < 0;
    }

    /// <summary>Throws where anything is not as it was written.</summary>
    /// <param name="file">The pack.</param>
    /// <param name="places">Its index.</param>
    public static void CheckSeal(string file, Dictionary<string, int> places)
    {
        if (!places.TryGetValue(Seal, out var place)) throw Damaged(file, "its end is missing");
        var sealedBytes = File.ReadAllBytes(file).AsSpan(0, place - Seal.Length - 1);
        if (Read(file, Seal, place) is not { isDict: true } seal || seal.GetString("hash", "") != HashOf(sealedBytes))
            throw Damaged(file, "its bytes have changed");
    }

    public static CustomJSONObject? Read(string file, string table, int place)
    {
        using var stream = File.OpenRead(file);
        stream.Position = place;
        var payload = new byte[ReadLength(stream, file, table)];
        stream.ReadExactly(payload);
        EncrpytBytes(payload);
        try
        {
            return CustomJSON.Deserialize(new LZF().DecompressString(payload, payload.Length), false);
        }
        catch (Exception error) when (error is InvalidDataException or FormatException)
        {
            throw Damaged(file, $"the table \"{table}\" can't be read. {error.Message}");
        }
    }

    public static byte[] Write(IEnumerable<KeyValuePair<string, string>> tables)
    {
        using var stream = new MemoryStream();
        foreach (var (table, json) in tables) WriteRecord(stream, table, json);
        WriteRecord(stream, Seal, $$"""{"hash":"{{HashOf(stream.ToArray())}}"}""");
        return stream.ToArray();
    }

    private static string HashOf(ReadOnlySpan<byte> bytes) => Convert.ToHexStringLower(SHA256.HashData(bytes));

    private static void WriteRecord(MemoryStream stream, string table, string json)
    {
        var name = Encoding.UTF8.GetBytes(table);
        if (name.Length is 0 or MaskByte or > 255)
            throw new ArgumentException($"\"{table}\" can't name a table: a name has 1 to 255 bytes, but not {MaskByte}.");
        var payload = new LZF().CompressString(json);
        var size = new byte[4];
        BinaryPrimitives.WriteInt32LittleEndian(size, payload.Length);
        byte[] record = [(byte)name.Length, .. name, .. size, .. payload];
        EncrpytBytes(record);
        stream.Write(record);
    }

    private static int ReadLength(FileStream stream, string file, string table)
    {
        Span<byte> size = stackalloc byte[4];
        if (stream.ReadAtLeast(size, 4, throwOnEndOfStream: false) < 4)
            throw Damaged(file, $"it ends inside the table \"{table}\"");
        EncrpytBytes(size);
        var length = BinaryPrimitives.ReadInt32LittleEndian(size);
        return length >= 0 && length <= stream.Length - stream.Position
            ? length
            : throw Damaged(
                file, $"the table \"{table}\" is said to have {length} bytes, but {stream.Length - stream.Position} are left");
    }

    private static InvalidDataException Damaged(string file, string how) =>
        new($"The configuration pack {file} is damaged: {how}.");
}
