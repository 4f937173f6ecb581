using System.IO.Compression;
using System.Numerics;
using System.Runtime.InteropServices;

namespace Stage;

/// <summary>
/// The file of an atlas: first the sprites, then the pixels of each page, packed. Reading takes only the first part; pages
/// are unpacked when they are prepared or drawn.
/// </summary>
public static class Atlas
{
    private const int Mark = 0x33534C41;
    private const int LongestSide = 8192;

    /// <summary>A page with its premultiplied RGBA pixels, rows from the top.</summary>
    public sealed record Page(int Width, int Height, byte[] Pixels);

    /// <summary>A sprite on a page. Its rectangle counts from the lower left corner.</summary>
    public sealed record Entry(string Name, int Page, Rect Pixels, Vector4 Trim,
        Vector4 Border, Vector2 Pivot, float PixelsPerUnit, SpriteStrip[]? Outline = null);

    public static byte[] Write(IReadOnlyList<Page> pages, IReadOnlyList<Entry> entries)
    {
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        writer.Write(Mark);
        writer.Write(pages.Count);
        var packed = pages.AsParallel().AsOrdered().Select(page => Pack(page.Pixels)).ToList();
        for (var i = 0; i < pages.Count; i++)
        {
            writer.Write(pages[i].Width);
            writer.Write(pages[i].Height);
            writer.Write(packed[i].Length);
        }

        writer.Write(entries.Count);
        foreach (var entry in entries)
        {
            writer.Write(entry.Name);
            writer.Write(entry.Page);
            foreach (var number in new[] { entry.Pixels.X, entry.Pixels.Y, entry.Pixels.Width, entry.Pixels.Height })
            {
                writer.Write(number);
            }
            foreach (var four in new[] { entry.Trim, entry.Border })
            {
                for (var i = 0; i < 4; i++) writer.Write(four[i]);
            }

            writer.Write(entry.Pivot.X);
            writer.Write(entry.Pivot.Y);
            writer.Write(entry.PixelsPerUnit);
            writer.Write((byte)(entry.Outline?.Length ?? 0));
            writer.Write(MemoryMarshal.AsBytes<SpriteStrip>(entry.Outline));
        }

        foreach (var pixels in packed) writer.Write(pixels);
        return stream.ToArray();
    }

    /// <summary>The sprites of an atlas file. Their textures read their pages from it when asked.</summary>
    public static List<Sprite> Read(string path)
    {
        using var reader = new BinaryReader(File.OpenRead(path));
        if (reader.ReadInt32() != Mark) throw new InvalidDataException($"{path} is no atlas.");
        var pages = new (int Width, int Height, int Length)[ReadUpTo(reader, reader.BaseStream.Length)];
        for (var i = 0; i < pages.Length; i++)
            pages[i] = (ReadUpTo(reader, LongestSide), ReadUpTo(reader, LongestSide), ReadUpTo(reader, reader.BaseStream.Length));

        var entries = new Entry[ReadUpTo(reader, reader.BaseStream.Length)];
        for (var i = 0; i < entries.Length; i++)
        {
            entries[i] = new(
                reader.ReadString(),
                reader.ReadInt32(),
                ReadRect(reader),
                ReadFour(reader),
                ReadFour(reader),
                new(reader.ReadSingle(), reader.ReadSingle()),
                reader.ReadSingle(),
                ReadOutline(reader));
        }

        var name = Path.GetFileNameWithoutExtension(path);
        var textures = new Texture[pages.Length];
        var at = reader.BaseStream.Position;
        for (var i = 0; i < pages.Length; i++)
        {
            var (width, height, length) = pages[i];
            var start = at;
            textures[i] = new($"{name} {i + 1}", width, height, () => Unpack(path, start, width * height * 4));
            at += length;
        }

        return [.. entries.Select(entry =>
            new Sprite(entry.Name, textures[entry.Page], entry.Pixels, entry.Pivot, entry.PixelsPerUnit)
            {
                Trim = entry.Trim,
                Border = entry.Border,
                Outline = entry.Outline,
            })];
    }

    /// <summary>A count or a size. Memory is set aside by it, so a damaged one must not pass.</summary>
    private static int ReadUpTo(BinaryReader reader, long most) =>
        reader.ReadInt32() is > 0 and var number && number <= most ? number : throw new InvalidDataException("It is damaged.");

    private static SpriteStrip[]? ReadOutline(BinaryReader reader)
    {
        var strips = new SpriteStrip[reader.ReadByte()];
        reader.BaseStream.ReadExactly(MemoryMarshal.AsBytes(strips.AsSpan()));
        return strips.Length > 0 ? strips : null;
    }

    private static Rect ReadRect(BinaryReader reader) =>
        new(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle());

    private static Vector4 ReadFour(BinaryReader reader) =>
        new(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle());

    private static byte[] Pack(byte[] pixels)
    {
        // More care saves little and takes many times as long.
        const int Care = 5;
        const int Window = 22;
        var packed = new byte[BrotliEncoder.GetMaxCompressedLength(pixels.Length)];
        return BrotliEncoder.TryCompress(pixels, packed, out var length, Care, Window)
            ? packed[..length]
            : throw new InvalidDataException("The pixels can't be packed.");
    }

    private static Memory<byte> Unpack(string path, long start, int size)
    {
        using var file = File.OpenRead(path);
        file.Position = start;
        var pixels = new PixelRoom(size).Memory;
        try
        {
            // Little by little, since the packed page would be some megabytes more for each thread.
            using var packed = new BrotliStream(file, CompressionMode.Decompress);
            packed.ReadExactly(pixels.Span);
            return pixels;
        }
        catch (Exception fault) when (fault is InvalidOperationException or IOException)
        {
            throw new InvalidDataException("Its pixels are damaged.", fault);
        }
    }
}
