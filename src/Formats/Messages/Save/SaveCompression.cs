using System.IO.Compression;

namespace Tilewind.Formats.Messages.Save;

/// <summary>The compressed forms of a save: raw deflate data, for the server also as Base64.</summary>
public static class SaveCompression
{
    // The header of a block, which gives no data of its own, takes less than this.
    private const int LongestHeader = 1024;

    private static ReadOnlySpan<byte> Marker => "BW0000"u8;

    public static byte[] Compress(byte[] data)
    {
        using var compressed = new MemoryStream();
        Deflate(data, compressed);
        return compressed.ToArray();
    }

    /// <exception cref="InvalidDataException">The data is damaged or cut off.</exception>
    public static byte[] Decompress(byte[] data)
    {
        if (data.Length == 0)
            return [];

        byte[] inflated = Inflate(data);

        // The library takes data that is cut off for complete. But only complete data ignores what follows it.
        if (Inflate([.. data, .. new byte[LongestHeader]]).Length != inflated.Length)
            throw new InvalidDataException("The compressed data is cut off");

        return inflated;
    }

    /// <summary>Base64 of a marker and the compressed data.</summary>
    public static string SaveGameBytesToCompressedBase64(byte[] bytes)
    {
        using var marked = new MemoryStream();
        marked.Write(Marker);
        Deflate(bytes, marked);
        return Convert.ToBase64String(marked.ToArray());
    }

    private static void Deflate(byte[] data, Stream target)
    {
        using var deflate = new DeflateStream(target, CompressionMode.Compress, leaveOpen: true);
        deflate.Write(data);
    }

    private static byte[] Inflate(byte[] data)
    {
        using var inflate = new DeflateStream(new MemoryStream(data), CompressionMode.Decompress);
        using var inflated = new MemoryStream();
        inflate.CopyTo(inflated);
        return inflated.ToArray();
    }
}
