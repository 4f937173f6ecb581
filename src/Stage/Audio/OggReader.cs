using System.Buffers.Text;
using NVorbis;

namespace Stage;

/// <summary>
/// Unpacks a sound that is kept as Ogg Vorbis, from its beginning to its end. Packing blurs the ends, so the file holds a margin
/// on either side, and a tag says how long the piece between them is: a loop closes without a gap.
/// </summary>
public sealed class OggReader : IDisposable
{
    public const string Ending = ".ogg";

    /// <summary>The tag with the number of samples in a channel.</summary>
    public const string LengthTag = "PIECE_SAMPLES";

    /// <summary>Samples of each channel that come before the piece when it is unpacked.</summary>
    public const int Margin = 1024;

    private readonly Func<Stream> _openFile;
    private readonly float[] _block = new float[Margin * 2];
    private VorbisReader _reader;
    private int _left;

    /// <summary>Throws an <see cref="InvalidDataException"/> where the content build did not make the file.</summary>
    public OggReader(Func<Stream> openFile)
    {
        _openFile = openFile;
        _reader = Open();
        Rate = _reader.SampleRate;
        Channels = _reader.Channels;
        Samples = _left;
    }

    public int Rate { get; }

    /// <summary>1 or 2. With two, samples of the left and the right take turns.</summary>
    public int Channels { get; }

    /// <summary>In all channels together.</summary>
    public int Samples { get; }

    public static short[] ReadAll(Func<Stream> openFile, out int rate, out int channels)
    {
        using var reader = new OggReader(openFile);
        rate = reader.Rate;
        channels = reader.Channels;
        var all = new short[reader.Samples];
        reader.Read(all);
        return all;
    }

    /// <summary>Looks only at the head of the file, since opening a reader takes some milliseconds.</summary>
    public static double SecondsOf(Stream file)
    {
        const int RateAt = 40, LongestHead = 4096;
        Span<byte> head = stackalloc byte[LongestHead];
        head = head[..file.ReadAtLeast(head, LongestHead, throwOnEndOfStream: false)];
        var tag = head.IndexOf("PIECE_SAMPLES="u8);
        return head.StartsWith("OggS"u8)
            && tag > 0
            && Utf8Parser.TryParse(head[(tag + LengthTag.Length + 1)..], out int length, out _)
            ? length / (double)BitConverter.ToInt32(head[RateAt..])
            : throw new InvalidDataException("The content build did not make it.");
    }

    /// <summary>Returns how many samples it has read: fewer than there is room for at the end, and then none.</summary>
    public int Read(Span<short> samples)
    {
        var wanted = Math.Min(samples.Length, _left);
        for (var at = 0; at < wanted;)
        {
            var read = ReadBlock(wanted - at);
            for (var i = 0; i < read; i++) samples[at++] = (short)MathF.Round(_block[i] * short.MaxValue);
        }

        _left -= wanted;
        return wanted;
    }

    public void Rewind()
    {
        _reader.Dispose();
        _reader = Open();
    }

    public void Dispose() => _reader.Dispose();

    private VorbisReader Open()
    {
        try
        {
            _reader = new(_openFile(), closeOnDispose: true);
        }
        catch (ArgumentException fault)
        {
            throw new InvalidDataException("It is no Ogg Vorbis file.", fault);
        }

        if (_reader.Channels is not (1 or 2)
            || !int.TryParse(_reader.Tags.GetTagSingle(LengthTag), out var length)
            || length <= 0)
        {
            _reader.Dispose();
            throw new InvalidDataException("The content build did not make it.");
        }

        for (var margin = Margin * _reader.Channels; margin > 0;) margin -= ReadBlock(margin);
        _left = length * _reader.Channels;
        return _reader;
    }

    private int ReadBlock(int most) =>
        _reader.ReadSamples(_block, 0, Math.Min(most, _block.Length)) is > 0 and var read
            ? read
            : throw new InvalidDataException("It ends too early.");
}
