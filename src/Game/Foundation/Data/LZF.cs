using System.Text;

namespace Velkit.Utils;

/// <summary>
/// Packs and unpacks bytes in the LZF format: runs of up to 32 plain bytes, and references of 3 to 264 bytes into the last
/// 8192. One instance serves one caller at a time.
/// </summary>
public sealed class LZF
{
    private const int HLOG = 14;
    private const int HSIZE = 1 << HLOG;
    private const int MAX_LIT = 32;
    private const int MAX_OFF = 8192;
    private const int MAX_REF = 264;

    // The place after the last one where three bytes with this hash began; 0 for none.
    private readonly int[] _hashTable = new int[HSIZE];

    public byte[] CompressString(string str) => CompressBytes(Encoding.UTF8.GetBytes(str), 0);

    public string DecompressString(byte[] bytes, int length) => Encoding.UTF8.GetString(DecompressBytes(bytes, length));

    /// <summary>Packs the first bytes, or all where the length is 0.</summary>
    public byte[] CompressBytes(byte[] bytes, int length)
    {
        var input = bytes.AsSpan(0, length <= 0 ? bytes.Length : length);
        var output = new byte[input.Length + (input.Length / MAX_LIT) + 1];
        Array.Clear(_hashTable);
        var written = 0;
        var literals = 0;
        var at = 0;
        while (at + 2 < input.Length)
        {
            var reference = Remember(input, at);
            var size = reference < 0 || at - reference > MAX_OFF ? 0 : CommonLength(input, reference, at);
            if (size < 3)
            {
                at++;
                continue;
            }

            written = WriteLiterals(input[literals..at], output, written);
            var offset = at - reference - 1;
            if (size < 9)
            {
                output[written++] = (byte)(((size - 2) << 5) | (offset >> 8));
            }
            else
            {
                output[written++] = (byte)((7 << 5) | (offset >> 8));
                output[written++] = (byte)(size - 9);
            }

            output[written++] = (byte)offset;
            literals = at + size;
            for (at++; at < literals; at++)
            {
                if (at + 2 < input.Length) Remember(input, at);
            }
        }

        return output[..WriteLiterals(input[literals..], output, written)];
    }

    /// <summary>Unpacks the first bytes, or all where the length is 0. Damaged input is an error.</summary>
    public byte[] DecompressBytes(byte[] bytes, int length)
    {
        var input = bytes.AsSpan(0, length <= 0 ? bytes.Length : length);
        if (input.Length == 0) throw new InvalidDataException("There is nothing to unpack.");
        var output = new byte[UnpackedLength(input)];
        var at = 0;
        var written = 0;
        while (at < input.Length)
        {
            int control = input[at++];
            if (control < MAX_LIT)
            {
                input.Slice(at, control + 1).CopyTo(output.AsSpan(written));
                at += control + 1;
                written += control + 1;
                continue;
            }

            var size = (control >> 5) + 2;
            if (size == 9) size += input[at++];
            var from = written - (((control & 31) << 8) | input[at++]) - 1;
            if (from < 0) throw new InvalidDataException("The packed data is damaged: it refers to what lies before its start.");

            // Byte by byte, as a reference may run into what it is just writing.
            for (var end = written + size; written < end; written++) output[written] = output[from++];
        }

        return output;
    }

    private static int UnpackedLength(ReadOnlySpan<byte> input)
    {
        var at = 0;
        var length = 0;
        while (at < input.Length)
        {
            int control = input[at];
            if (control < MAX_LIT)
            {
                at += control + 2;
                length += control + 1;
                continue;
            }

            var isLong = control >> 5 == 7;
            if (isLong && at + 1 < input.Length) length += input[at + 1];
            length = checked(length + (control >> 5) + 2);
            at += isLong ? 3 : 2;
        }

        return at == input.Length ? length : throw new InvalidDataException("The packed data ends too early.");
    }

    private static int WriteLiterals(ReadOnlySpan<byte> run, byte[] output, int written)
    {
        while (run.Length > 0)
        {
            var size = Math.Min(run.Length, MAX_LIT);
            output[written++] = (byte)(size - 1);
            run[..size].CopyTo(output.AsSpan(written));
            written += size;
            run = run[size..];
        }

        return written;
    }

    private static int CommonLength(ReadOnlySpan<byte> input, int reference, int at) =>
        input[reference..].CommonPrefixLength(input.Slice(at, Math.Min(MAX_REF, input.Length - at)));

    private int Remember(ReadOnlySpan<byte> input, int at)
    {
        var three = (uint)(input[at] | (input[at + 1] << 8) | (input[at + 2] << 16));
        ref var slot = ref _hashTable[(three * 2654435761) >> (32 - HLOG)];
        var before = slot - 1;
        slot = at + 1;
        return before;
    }
}
