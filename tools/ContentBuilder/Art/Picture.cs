using System.Numerics;

namespace ContentBuilder.Art;

/// <summary>A drawing turned into pixels, without its empty rims.</summary>
/// <param name="Width">Of the whole drawing, in pixels.</param>
/// <param name="Height">Of the whole drawing, in pixels.</param>
/// <param name="X">Where the kept part begins, from the left.</param>
/// <param name="Y">Where the kept part begins, from the top.</param>
/// <param name="KeptWidth">Of the kept part.</param>
/// <param name="KeptHeight">Of the kept part.</param>
/// <param name="Pixels">Premultiplied RGBA of the kept part, rows from the top.</param>
internal sealed record Picture(int Width, int Height, int X, int Y, int KeptWidth, int KeptHeight, byte[] Pixels)
{
    /// <summary>Where the drawing has its point 0, 0, in shares from its lower left corner.</summary>
    public Vector2 Origin { get; init; }

    public byte[] Pack()
    {
        int[] numbers = [Width, Height, X, Y, KeptWidth, KeptHeight];
        var packed = new byte[(numbers.Length * 4) + Pixels.Length + 8];
        using var writer = new BinaryWriter(new MemoryStream(packed));
        foreach (var number in numbers) writer.Write(number);
        writer.Write(Pixels);
        writer.Write(Origin.X);
        writer.Write(Origin.Y);
        return packed;
    }

    public static Picture Unpack(byte[] packed)
    {
        using var reader = new BinaryReader(new MemoryStream(packed));
        int Next() => reader.ReadInt32();
        int width = Next(), height = Next(), x = Next(), y = Next(), keptWidth = Next(), keptHeight = Next();
        return new(width, height, x, y, keptWidth, keptHeight, reader.ReadBytes(keptWidth * keptHeight * 4))
        {
            Origin = new(reader.ReadSingle(), reader.ReadSingle()),
        };
    }
}
