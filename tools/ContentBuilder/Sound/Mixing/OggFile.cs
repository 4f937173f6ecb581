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
        var block = Array.ConvertAll(channels, _ => new float[Block]);
        var end = left.Length + Padding;
        for (var at = -Padding; at < end; at += Block)
        {
            for (var i = 0; i < channels.Length; i++) Fill(block[i], channels[i], at, loops);
            encoder.WriteData(block, Math.Min(Block, end - at));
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

    /// <summary>Copies what begins at a sample, which may lie outside: in a loop, each end goes on with the other one.</summary>
    private static void Fill(float[] block, float[] channel, int at, bool loops)
    {
        for (var i = 0; i < block.Length; i++, at++)
        {
            var place = loops ? ((at % channel.Length) + channel.Length) % channel.Length : at;
            block[i] = place >= 0 && place < channel.Length ? channel[place] : 0;
        }
    }
}
