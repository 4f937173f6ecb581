/*
 * Builds a whole RIFF/WAVE file in memory from two float channels: a 44-byte PCM header through
 * the writer, then interleaved 16-bit samples put straight into the same array.
 */
using System.Runtime.InteropServices;
using System.Text;
using ContentBuilder.Sound.Synthesis;

namespace ContentBuilder.Sound.Mixing;

/// <summary>Sound files of 16 bits a sample, in one channel where both are the same.</summary>
internal static class WaveFile
{
    public static byte[] Write(float[] left, float[] right)
    {
        short channels = (short)(left.AsSpan().SequenceEqual(right) ? 1 : 2);
        var size = left.Length * channels * 2;
        var file = new byte[44 + size];
        using var writer = new BinaryWriter(new MemoryStream(file), Encoding.ASCII);
        writer.Write("RIFF"u8);
        // Counts all that follows this field: the 36 header bytes left and the samples.
        writer.Write(36 + size);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1);
        writer.Write(channels);
        writer.Write(Tone.Rate);
        writer.Write(Tone.Rate * channels * 2);
        writer.Write((short)(channels * 2));
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write(size);
        var samples = MemoryMarshal.Cast<byte, short>(file.AsSpan(44));
        for (var i = 0; i < left.Length; i++)
        {
            // Input must lie from -1 to 1 to fit a short; 1 becomes 32767.
            samples[i * channels] = (short)MathF.Round(left[i] * short.MaxValue);
            // With two channels this is slot 2i + 1; with one it is slot i again, rewritten with
            // the same value.
            samples[((i + 1) * channels) - 1] = (short)MathF.Round(right[i] * short.MaxValue);
        }

        return file;
    }
}
