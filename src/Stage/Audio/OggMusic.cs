using NVorbis;

namespace Stage;

/// <summary>
/// Reads music, which is kept as Ogg Vorbis in two channels. Packing blurs the ends of a sound, so the file holds a margin
/// on either side and a tag says how long the piece between them is: a loop closes without a gap.
/// </summary>
public static class OggMusic
{
    public const string Ending = ".ogg";

    /// <summary>The tag with the number of samples in a channel.</summary>
    public const string LengthTag = "PIECE_SAMPLES";

    /// <summary>Samples that come before the piece when it is unpacked.</summary>
    public const int Margin = 1024;

    /// <summary>Reads only the head.</summary>
    public static double Seconds(Stream file)
    {
        using var reader = Open(file, out var length);
        return length / (double)reader.SampleRate;
    }

    /// <summary>Left and right in turn. Takes about half a second for a long piece: not for the game's thread.</summary>
    public static short[] Unpack(Stream file, out int rate)
    {
        using var reader = Open(file, out var length);
        rate = reader.SampleRate;
        var samples = new short[length * 2];
        var block = new float[Margin * 2];
        for (var at = -Margin * 2; at < samples.Length;)
        {
            var read = reader.ReadSamples(block, 0, block.Length);
            if (read == 0) throw new InvalidDataException("It ends too early.");
            for (var i = 0; i < read; i++, at++)
            {
                if (at >= 0 && at < samples.Length) samples[at] = (short)MathF.Round(block[i] * short.MaxValue);
            }
        }

        return samples;
    }

    private static VorbisReader Open(Stream file, out int length)
    {
        VorbisReader reader;
        try
        {
            reader = new(file, closeOnDispose: false);
        }
        catch (ArgumentException fault)
        {
            throw new InvalidDataException("It is no Ogg Vorbis file.", fault);
        }

        if (reader.Channels == 2 && int.TryParse(reader.Tags.GetTagSingle(LengthTag), out length) && length > 0) return reader;
        reader.Dispose();
        throw new InvalidDataException("The content build did not make it.");
    }
}
