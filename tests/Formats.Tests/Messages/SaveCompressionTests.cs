/*
 * Checks that compressed data comes back unchanged, that the Base64 form holds a marker and then
 * the compressed data, and that damaged or cut input ends in InvalidDataException. The data comes
 * from CreateData, whose random seed is fixed, so a length gives the same bytes on each call.
 */
using Tilewind.Formats.Messages.Save;

namespace Tilewind.Formats.Tests.Messages;

public class SaveCompressionTests
{
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(100_000)]
    public void Compressed_data_comes_back(int length)
    {
        byte[] data = CreateData(length);

        Assert.Equal(data, SaveCompression.Decompress(SaveCompression.Compress(data)));
    }

    [Fact]
    public void Text_form_starts_with_its_marker()
    {
        byte[] data = CreateData(5000);

        // The marker is encoded together with the data, so its six bytes can be cut off only after
        // decoding.
        byte[] marked = Convert.FromBase64String(SaveCompression.SaveGameBytesToCompressedBase64(data));

        Assert.Equal("BW0000"u8.ToArray(), marked[..6]);
        Assert.Equal(data, SaveCompression.Decompress(marked[6..]));
    }

    [Fact]
    public void Damaged_data_is_refused() =>
        Assert.Throws<InvalidDataException>(() => SaveCompression.Decompress([0xFF, 0xFF, 1, 2]));

    [Fact]
    public void Cut_data_never_gives_a_part_of_the_whole()
    {
        byte[] compressed = SaveCompression.Compress(CreateData(5000));

        // The last byte can hold nothing but the end mark.
        for (int length = 1; length < compressed.Length - 1; length++)
            Assert.Throws<InvalidDataException>(() => SaveCompression.Decompress(compressed[..length]));
    }

    // Half noise, half zeros, so that both kinds of compressed blocks occur.
    private static byte[] CreateData(int length)
    {
        byte[] data = new byte[length];
        // A length of 1 gives no noise, since 1 / 2 is 0, and the data is a single zero.
        new Random(1).NextBytes(data.AsSpan(0, length / 2));
        return data;
    }
}
