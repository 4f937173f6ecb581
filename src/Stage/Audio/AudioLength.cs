using System.Buffers.Binary;

namespace Stage;

/// <summary>Reads from the head or the end of a sound file how long it is, without decoding it.</summary>
internal static class AudioLength
{
    private const int LongestPage = 65_307;

    /// <summary>In seconds.</summary>
    public static double Read(Stream file)
    {
        Span<byte> head = stackalloc byte[44];
        file.ReadExactly(head);
        if (head.StartsWith("RIFF"u8)) return BinaryPrimitives.ReadInt32LittleEndian(head[40..]) / (double)BinaryPrimitives.ReadInt32LittleEndian(head[28..]);
        if (!head.StartsWith("OggS"u8)) throw new InvalidDataException("It is neither a WAVE nor an Ogg file.");

        // The last page says how many samples there are up to its end.
        file.Seek(-Math.Min(LongestPage, file.Length), SeekOrigin.End);
        var tail = new byte[file.Length - file.Position];
        file.ReadExactly(tail);
        var samples = BinaryPrimitives.ReadInt64LittleEndian(tail.AsSpan(tail.AsSpan().LastIndexOf("OggS"u8) + 6));
        return samples / (double)BinaryPrimitives.ReadInt32LittleEndian(head[40..]);
    }
}
