/*
 * Checks the LZF packing of replays by packing and unpacking random data, and by reading
 * hand-written streams, both good and damaged.
 */
using System.Text;
using Tilewind.Levels.Replays;

namespace Tilewind.Tests.Levels.Replays;

public class LzfCompressionTests
{
    [Theory]
    [InlineData(0, 1)]
    [InlineData(2, 1)]
    [InlineData(33, 256)]
    [InlineData(9, 1)]
    [InlineData(10, 1)]
    [InlineData(1000, 1)]
    [InlineData(40000, 3)]
    [InlineData(40000, 256)]
    public void What_was_packed_unpacks_equal(int length, int differentBytes)
    {
        // The fixed seed repeats the same data in each run. One different byte gives nothing but
        // zeroes, and 256 give data that hardly packs.
        var random = new Random(5);
        byte[] part = [.. Enumerable.Range(0, length).Select(_ => (byte)random.Next(differentBytes))];

        // The second half repeats the first, from near or from too far away.
        byte[] data = [.. part, .. part];
        byte[] packed = LzfCompression.Compress(data);
        Assert.Equal(data, LzfCompression.Decompress(packed, data.Length));
        // Data that can't be packed costs one control byte for each run of up to 32 bytes, so
        // 80000 bytes may grow to 82501 at most.
        Assert.InRange(packed.Length, 0, data.Length + (data.Length / 32) + 1);
    }

    /// <summary>
    /// In "0061E00100" one "a" is copied as it is, then 7 + 1 + 2 = 10 more are repeated from one
    /// byte back, which makes 11. The refused streams end too early, reach back before the start or
    /// unpack to more than 100 bytes.
    /// </summary>
    [Theory]
    [InlineData("0261626320 02", "abcabc")]
    [InlineData("0061E00100", "aaaaaaaaaaa")]
    [InlineData("0061C000", "aaaaaaaaa")]
    [InlineData("0261", null)]
    [InlineData("00612001", null)]
    [InlineData("0061E0", null)]
    [InlineData("0061E0FF00", null)]
    public void Streams_are_read_by_the_common_form(string hex, string? text)
    {
        byte[] packed = Convert.FromHexString(hex.Replace(" ", "", StringComparison.Ordinal));
        if (text is null)
            Assert.Throws<InvalidDataException>(() => LzfCompression.Decompress(packed, 100));
        else
            Assert.Equal(text, Encoding.ASCII.GetString(LzfCompression.Decompress(packed, 100)));
    }
}
