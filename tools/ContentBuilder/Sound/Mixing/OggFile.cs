using System.Globalization;
using ContentBuilder.Sound.Synthesis;
using OggVorbisEncoder;
using Stage;

namespace ContentBuilder.Sound.Mixing;

/// <summary>
/// Packs sounds to a ninth of their size, in one channel where both are the same, for <see cref="OggReader"/> to read.
/// </summary>
internal static class OggFile
{
    private const float Quality = 0.5f;

    /// <summary>Packing and unpacking loses the first 1,024 samples; what is left of this is the reader's margin.</summary>
    private const int Padding = OggReader.Margin + 1024;

    private const int Block = 1024;

    /// <summary>A loop is packed as a ring; what is heard once stands in silence.</summary>
    public static byte[] Write(float[] left, float[] right, bool loops)
    {
        float[][] channels = left.AsSpan().SequenceEqual(right) ? [left] : [left, right];
        var info = VorbisInfo.InitVariableBitRate(channels.Length, Tone.Rate, Quality);
        var tags = new Comments();
        tags.AddTag(OggReader.LengthTag, left.Length.ToString(CultureInfo.InvariantCulture));
        var pages = new OggStream(1);
        var file = new MemoryStream();
        pages.PacketIn(HeaderPacketBuilder.BuildInfoPacket(info));
        pages.PacketIn(HeaderPacketBuilder.BuildCommentsPacket(tags));
        pages.PacketIn(HeaderPacketBuilder.BuildBooksPacket(info));
        WritePages(true);

        var encoder = ProcessingState.Create(info);
        var padded = Array.ConvertAll(channels, channel => Pad(channel, loops));
        for (var at = 0; at < padded[0].Length; at += Block)
        {
            encoder.WriteData(padded, Math.Min(Block, padded[0].Length - at), at);
            WritePackets();
        }

        encoder.WriteEndOfStream();
        WritePackets();
        WritePages(true);
        return file.ToArray();

        void WritePackets()
        {
            while (!pages.Finished && encoder.PacketOut(out var packet))
            {
                pages.PacketIn(packet);
                WritePages(false);
            }
        }

        void WritePages(bool evenUnfilled)
        {
            while (pages.PageOut(out var page, evenUnfilled))
            {
                file.Write(page.Header);
                file.Write(page.Body);
            }
        }
    }

    /// <summary>In a loop, each end goes on with the other one.</summary>
    private static float[] Pad(float[] channel, bool loops)
    {
        var padded = new float[channel.Length + (2 * Padding)];
        if (!loops)
        {
            channel.CopyTo(padded, Padding);
            return padded;
        }

        var shift = channel.Length - (Padding % channel.Length);
        for (var i = 0; i < padded.Length; i++) padded[i] = channel[(i + shift) % channel.Length];
        return padded;
    }
}
