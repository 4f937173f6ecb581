using System.Buffers.Binary;
using System.Text;

namespace orvel.game;

/// <summary>
/// A file of named tables, one record after another: the length of the name in one byte, the name, the length of the
/// payload in four bytes with the lowest first, and the table's JSON text packed with <see cref="LZF"/>. Every byte is masked.
/// </summary>
public static class ConfigPack
{
    /// <summary>Above the longest name in use: a stored zero in place of a name's length ends the index.</summary>
    public const byte MaskByte = 0xA7;

    /// <summary>Masks or unmasks.</summary>
    public static void EncrpytBytes(Span<byte> bytes)
    {
        foreach (ref var value in bytes) value ^= MaskByte;
    }

    /// <summary>Adds for each table the place of its payload's length. A damaged pack is an error and adds nothing.</summary>
    public static void InitConfRefDic(string file, Dictionary<string, int> places)
    {
        var found = new Dictionary<string, int>(places);
        using var stream = File.OpenRead(file);
        var name = new byte[255];
        for (var length = stream.ReadByte(); length > 0; length = stream.ReadByte())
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
        var lzf = new LZF();
        Span<byte> size = stackalloc byte[4];
        foreach (var (table, json) in tables)
        {
            var name = Encoding.UTF8.GetBytes(table);
            if (name.Length is 0 or MaskByte or > 255)
                throw new ArgumentException($"\"{table}\" can't name a table: a name has 1 to 255 bytes, but not {MaskByte}.");
            var payload = lzf.CompressString(json);
            BinaryPrimitives.WriteInt32LittleEndian(size, payload.Length);
            stream.WriteByte((byte)name.Length);
            stream.Write(name);
            stream.Write(size);
            stream.Write(payload);
        }

        var bytes = stream.ToArray();
        EncrpytBytes(bytes);
        return bytes;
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
