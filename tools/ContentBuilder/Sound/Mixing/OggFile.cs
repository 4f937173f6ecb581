using System.Globalization;
using ContentBuilder.Sound.Synthesis;
using OggVorbisEncoder;
using Stage;

namespace ContentBuilder.Sound.Mixing;

/// <summary>Packs music to a ninth of its size, for <see cref="OggMusic"/> to read.</summary>
internal static class OggFile
{
    private const float Quality = 0.5f;

    /// <summary>Packing and unpacking loses the first 1,024 samples; what is left of this is the reader's margin.</summary>
    private const int Padding = OggMusic.Margin + 1024;

    private const int Block = 1024;

    public static byte[] Write(float[] left, float[] right)
    {
        var info = VorbisInfo.InitVariableBitRate(2, Tone.Rate, Quality);
        var tags = new Comments();
        tags.AddTag(OggMusic.LengthTag, left.Length.ToString(CultureInfo.InvariantCulture));
        var pages = new OggStream(1);
        var file = new MemoryStream();
        pages.PacketIn(HeaderPacketBuilder.BuildInfoPacket(info));
        pages.PacketIn(HeaderPacketBuilder.BuildCommentsPacket(tags));
        pages.PacketIn(HeaderPacketBuilder.BuildBooksPacket(info));
        WritePages(true);

        var encoder = ProcessingState.Create(info);
        float[][] padded = [Pad(left), Pad(right)];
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

    /// <summary>Each end goes on with the other one, as it does when the piece loops.</summary>
    private static float[] Pad(float[] channel)
    {
        var padded = new float[channel.Length + (2 * Padding)];
        var shift = channel.Length - (Padding % channel.Length);
        for (var i = 0; i < padded.Length; i++) padded[i] = channel[(i + shift) % channel.Length];
        return padded;
    }
}
