/*
 * Checks the block cipher, the packer and the digests that the game's data depends on, against
 * fixed results and by round trips. The fixed results pin the exact bytes, which a round trip
 * alone would not, as both directions could change together. Words turns the hex of the cipher's
 * test rows into the numbers it works on.
 */
using System.Buffers.Binary;
using System.Text;

namespace Game.Tests.Foundation;

public class CipherTests
{
    [Theory]
    [InlineData("00000000000000000000000000000000", "0000000000000000", "ab043705808c5d57")]
    [InlineData("0102040810204080fffefcf8f0e0c080", "0000000000000000", "d1e78be2c746728a")]
    [InlineData("9e3779b99b9773e9b979379e6b695156", "ffffffffffffffff", "67ed0ea8e8973fc5")]
    [InlineData("0102040810204080fffefcf8f0e0c080", "fffefcf8f0e0c080", "8c3707c01c7fccc4")]
    public void Blocks_match_the_published_vectors(string key, string plain, string enciphered)
    {
        var words = Words(plain);
        // Works in place: the same array holds the enciphered words and, after the next call, the
        // plain ones again.
        Crypter.Encipher(words, Words(key));
        Assert.Equal(Words(enciphered), words);
        Crypter.Decipher(words, Words(key));
        Assert.Equal(Words(plain), words);
    }

    [Fact]
    public void Texts_carry_their_length()
    {
        Assert.Equal("QncB1C0rHQoZ1eRiPM4dsZtRi9pNrp7sqvX76cFXvrrIHXL6",
            Crypter.EncryptToBase64String("Hello World! 你好，中国！", "1234567890"));
        foreach (var length in new[] { 0, 1, 4, 5, 1000 })
        {
            var plain = new string('é', length);
            var block = Crypter.Encrypt(plain, "key");
            // The letter takes two bytes in UTF-8. Five of them make 10 bytes, filled up to 12,
            // and four more for the length give 16.
            Assert.Equal(length == 0 ? 0 : (((length * 2) + 3) / 4 * 4) + 4, block.Length);
            Assert.Equal(plain, Crypter.DecryptToString(block, "key"));
            // A short key is filled with zeros to 16 bytes, and whatever follows the sixteenth is
            // ignored.
            Assert.Equal(block, Crypter.Encrypt(plain, [.. "key"u8, .. new byte[13], 9, 9]));
            // An empty block has no last byte to cut off, so the slice below would throw.
            if (length == 0) continue;
            // A wrong key or a shortened block gives null rather than an exception, so callers
            // have to test for it.
            Assert.Null(Crypter.DecryptToString(block, "kez"));
            Assert.Null(Crypter.Decrypt(block[..^1], "key"));
        }
    }

    [Theory]
    [InlineData("a", "0061")]
    [InlineData("abcabcabcabc", "02616263e00002")]
    public void Packed_bytes_follow_the_format(string plain, string packed)
    {
        var bytes = Convert.FromHexString(packed);
        Assert.Equal(plain, new LZF().DecompressString(bytes, 0));
        Assert.Equal(bytes, new LZF().CompressString(plain));
    }

    [Fact]
    public void Whatever_is_packed_comes_back()
    {
        var lzf = new LZF();
        // The fixed seed makes a failure repeatable.
        var random = new Random(5);
        for (var length = 1; length < 40_000; length = (length * 3 / 2) + 1)
        {
            // One kind of byte is pure repetition and must shrink to under a sixtieth; 256 kinds
            // are noise that hardly packs.
            foreach (var kinds in new[] { 1, 3, 256 })
            {
                var plain = new byte[length];
                for (var i = 0; i < length; i++) plain[i] = (byte)random.Next(kinds);
                var packed = lzf.CompressBytes(plain, 0);
                // The three extra bytes must be ignored, as the given length ends the reading. A
                // length of 0, as used elsewhere here, takes the whole array.
                Assert.Equal(plain, lzf.DecompressBytes([.. packed, 1, 2, 3], packed.Length));
                if (kinds == 1 && length > 1000) Assert.True(packed.Length < length / 60);
            }
        }
    }

    [Theory]
    [InlineData("")]
    [InlineData("05616263")]
    [InlineData("0061e0")]
    [InlineData("00612005")]
    public void Damaged_packed_data_is_an_error(string packed) =>
        Assert.Throws<InvalidDataException>(() => new LZF().DecompressBytes(Convert.FromHexString(packed), 0));

    [Fact]
    public void Digests_of_a_text_and_its_file_differ_only_in_letter_case()
    {
        var path = Path.GetTempFileName();
        // Written as UTF-8 without a byte order mark, so the file holds the same three bytes as
        // the text.
        File.WriteAllText(path, "abc");
        Assert.Equal("900150983cd24fb0d6963f7d28e17f72", RIZavozidu.Md5Sum("abc"));
        Assert.Equal("900150983CD24FB0D6963F7D28E17F72", RIZavozidu.Md5File(path));
        File.Delete(path);
    }

    /// <summary>
    /// Reads four bytes at a time with the lowest first, so 01020408 becomes 0x08040201. The hex
    /// must come in groups of eight digits, as a shorter rest would throw.
    /// </summary>
    private static uint[] Words(string hex) =>
        Convert.FromHexString(hex).Chunk(4).Select(word => BinaryPrimitives.ReadUInt32LittleEndian(word)).ToArray();
}
