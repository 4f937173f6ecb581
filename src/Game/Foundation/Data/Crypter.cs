/*
 * Turns bytes into an enciphered block and back. Encrypt packs the data into 32-bit words, appends
 * its length as the last word and mixes them with Encipher; Decrypt runs Decipher and uses that
 * last word to cut off the padding. The other overloads only convert texts through UTF-8 or Base64
 * and end in these two. No state is kept between calls, and both directions need the same first 16
 * key bytes.
 */
using System.Buffers.Binary;
using System.Text;

namespace Velkit.Utils;

/// <summary>
/// Enciphers blocks with XXTEA. It keeps curious readers out of the game's files and protects nothing: the keys come with
/// the program.
/// </summary>
public static class Crypter
{
    private const uint Delta = 0x9E3779B9;

    public static byte[] Encrypt(byte[] data, byte[] key)
    {
        if (data.Length == 0) return data;
        // Rounded up to whole words, plus one for the length: 5 bytes take 2 + 1 words and give a
        // block of 12 bytes.
        var words = new uint[((data.Length + 3) / 4) + 1];
        Pack(data, words);
        words[^1] = (uint)data.Length;
        Encipher(words, KeyWords(key));
        return Unpack(words, words.Length * 4);
    }

    public static byte[] Encrypt(string data, byte[] key) => Encrypt(Encoding.UTF8.GetBytes(data), key);

    public static byte[] Encrypt(byte[] data, string key) => Encrypt(data, Encoding.UTF8.GetBytes(key));

    public static byte[] Encrypt(string data, string key) => Encrypt(Encoding.UTF8.GetBytes(data), key);

    public static string EncryptToBase64String(byte[] data, byte[] key) => Convert.ToBase64String(Encrypt(data, key));

    public static string EncryptToBase64String(string data, byte[] key) => Convert.ToBase64String(Encrypt(data, key));

    public static string EncryptToBase64String(byte[] data, string key) => Convert.ToBase64String(Encrypt(data, key));

    public static string EncryptToBase64String(string data, string key) => Convert.ToBase64String(Encrypt(data, key));

    /// <summary>Null when the block does not end in a length that fits it: a wrong key, a cut or foreign data.</summary>
    public static byte[]? Decrypt(byte[] data, byte[] key)
    {
        if (data.Length == 0) return data;
        var words = new uint[(data.Length + 3) / 4];
        Pack(data, words);
        Decipher(words, KeyWords(key));
        // Read as signed, so a value above int.MaxValue turns negative and is refused below.
        long length = (int)words[^1];
        // Padding is at most 3 bytes. With three words there is room for 8, so only lengths from 5
        // to 8 are accepted.
        var room = (words.Length - 1) * 4L;
        return length >= 0 && length <= room && length >= room - 3 ? Unpack(words, (int)length) : null;
    }

    public static byte[]? Decrypt(byte[] data, string key) => Decrypt(data, Encoding.UTF8.GetBytes(key));

    public static byte[]? DecryptBase64String(string data, byte[] key) => Decrypt(Convert.FromBase64String(data), key);

    public static byte[]? DecryptBase64String(string data, string key) => Decrypt(Convert.FromBase64String(data), key);

    public static string? DecryptToString(byte[] data, byte[] key) => Text(Decrypt(data, key));

    public static string? DecryptToString(byte[] data, string key) => Text(Decrypt(data, key));

    public static string? DecryptBase64StringToString(string data, byte[] key) => Text(DecryptBase64String(data, key));

    public static string? DecryptBase64StringToString(string data, string key) => Text(DecryptBase64String(data, key));

    internal static void Encipher(Span<uint> words, ReadOnlySpan<uint> key)
    {
        uint sum = 0;
        var before = words[^1];
        // Short blocks get more rounds: 32 for two words, 23 for three, 6 from 53 words on.
        // Decipher must compute the same count.
        for (var rounds = 6 + (52 / words.Length); rounds > 0; rounds--)
        {
            sum += Delta;
            // Each word is mixed with its already changed predecessor and its successor; the last
            // one wraps round to the first, which this round has changed too.
            for (var i = 0; i < words.Length; i++)
                before = words[i] += Mix(before, words[(i + 1) % words.Length], sum, key[(int)((i & 3) ^ ((sum >> 2) & 3))]);
        }
    }

    internal static void Decipher(Span<uint> words, ReadOnlySpan<uint> key)
    {
        // One to four bytes of input make a single word, which has no neighbour to mix with and
        // stays as it is.
        if (words.Length < 2) return;
        var after = words[0];
        // Starts at the sum with which Encipher ended, wrapped to 32 bits, and steps back to zero,
        // which takes equally many rounds.
        for (var sum = (uint)(6 + (52 / words.Length)) * Delta; sum != 0; sum -= Delta)
        {
            // Runs from last to first, so each word meets the same neighbours as when it was
            // enciphered.
            for (var i = words.Length - 1; i >= 0; i--)
                after = words[i] -= Mix(
                    words[(i == 0 ? words.Length : i) - 1], after, sum, key[(int)((i & 3) ^ ((sum >> 2) & 3))]);
        }
    }

    private static uint Mix(uint before, uint after, uint sum, uint key) =>
        (((before >> 5) ^ (after << 2)) + ((after >> 3) ^ (before << 4))) ^ ((sum ^ after) + (key ^ before));

    /// <summary>
    /// Bytes after the 16th are ignored; a shorter key leaves the rest of the four words zero.
    /// </summary>
    private static uint[] KeyWords(byte[] key)
    {
        var words = new uint[4];
        Pack(key.AsSpan(0, Math.Min(16, key.Length)), words);
        return words;
    }

    /// <summary>
    /// Lowest byte first: 1, 2, 3, 4 become 0x04030201. The bytes are OR-ed in, so the words must
    /// be zero beforehand.
    /// </summary>
    private static void Pack(ReadOnlySpan<byte> bytes, Span<uint> words)
    {
        for (var i = 0; i < bytes.Length; i++) words[i / 4] |= (uint)bytes[i] << (8 * (i & 3));
    }

    private static byte[] Unpack(ReadOnlySpan<uint> words, int length)
    {
        var bytes = new byte[words.Length * 4];
        for (var i = 0; i < words.Length; i++) BinaryPrimitives.WriteUInt32LittleEndian(bytes.AsSpan(i * 4), words[i]);
        return length == bytes.Length ? bytes : bytes[..length];
    }

    private static string? Text(byte[]? bytes) => bytes == null ? null : Encoding.UTF8.GetString(bytes);
}
