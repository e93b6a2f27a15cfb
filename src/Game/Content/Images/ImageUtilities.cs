/*
 * Finds a picture's width and height from its header, either through a reader or over the web.
 * GetWebDimensions fetches the file piece by piece with GetSomeBytes and runs GetDimensions on
 * everything received so far, until the size is found or no more bytes may follow. GetDimensions
 * picks a decoder by signature and leaves the reader just after that signature, where the
 * decoder's offsets begin.
 */
using System.Buffers.Binary;
using System.Numerics;
using Engine.Web;
using Tilewind.App.Logging;

namespace Tilewind.Content.Images;

/// <summary>Tells the size of a picture from the first bytes of its file.</summary>
public static class ImageUtilities
{
    private const int ChunkSize = 1024;
    /// <summary>
    /// Twelve chunks of 1024 bytes limit the search to the first 12,288 bytes when the server
    /// honours ranges.
    /// </summary>
    private const int MaxChunks = 12;
    private const int PartialContent = 206;
    /// <summary>
    /// 50 &lt;&lt; 20 is 52,428,800 bytes. It bounds the answer of a server that ignores the range
    /// and sends the whole file.
    /// </summary>
    private const long LongestFileBytes = 50 << 20;

    private const string ErrorMessage = "Could not read image data";
    private const int LongestSignature = 8;
    private const byte JpegMark = 255;

    private static readonly (byte[] Signature, Func<BinaryReader, Vector2> Decode)[] s_imageFormatDecoders =
    [
        ("BM"u8.ToArray(), DecodeBitmap),
        ("GIF87a"u8.ToArray(), DecodeGif),
        ("GIF89a"u8.ToArray(), DecodeGif),
        ([137, 80, 78, 71, 13, 10, 26, 10], DecodePng),
        ([JpegMark, 216], DecodeJfif),
    ];

    /// <summary>Downloads only as much of a picture as is needed to read its size. Returns (0, 0) if that fails.</summary>
    public static async Task<Vector2> GetWebDimensions(string uri, CancellationToken cancel = default)
    {
        byte[] known = [];
        for (int chunk = 0; ; chunk++)
        {
            (byte[] received, bool mayFollow) = await GetSomeBytes(uri, known.Length, cancel);
            // Parsing restarts from the first byte in each round, because a decoder can't resume
            // where the data ran out. A JPEG whose first segment has a length of 5000 has its
            // frame header at offset 5004 and needs 5013 bytes, so the fifth chunk completes it.
            known = [.. known, .. received];
            try
            {
                using BinaryReader reader = new(new MemoryStream(known));
                return GetDimensions(reader);
            }
            catch (Exception failure) when (failure is EndOfStreamException or ArgumentException)
            {
                if (chunk == MaxChunks - 1)
                {
                    QzvDebug.LogError(LogCat.Resources, $"Failed to decode format in {chunk} iterations, Exception: {failure}");
                    mayFollow = false;
                }

                // After a failed request nothing was added, so the same bytes fail to parse again
                // and the method ends here with (0, 0).
                if (!mayFollow)
                    return Vector2.Zero;
            }
        }
    }

    /// <summary>The next bytes, none when the server doesn't answer, and whether there may be more after them.</summary>
    private static async Task<(byte[] Received, bool MayFollow)> GetSomeBytes(string uri, int start, CancellationToken cancel)
    {
        using WebRequest request = new(uri) { Range = (start, start + ChunkSize - 1), LongestAnswerBytes = LongestFileBytes };
        if (await request.Send(cancel) != WebResult.Success)
            return ([], false);

        // A server without support for ranges sends the whole file every time.
        bool isPart = request.StatusCode == PartialContent;
        // A partial answer shorter than a chunk means that the file ended within it.
        return (request.Data, isPart && request.Data.Length == ChunkSize);
    }

    /// <summary>Reads the size of the picture at the reader's position. Truncated or unknown data is an error.</summary>
    public static Vector2 GetDimensions(BinaryReader binaryReader)
    {
        List<byte> start = [];
        while (start.Count < LongestSignature)
        {
            // Throws EndOfStreamException when the data ends, which GetWebDimensions takes as a
            // reason to fetch more.
            start.Add(binaryReader.ReadByte());
            foreach ((byte[] signature, Func<BinaryReader, Vector2> decode) in s_imageFormatDecoders)
            {
                // The comparison runs after each byte, so a signature that is the beginning of a
                // longer one would win over it.
                if (start.SequenceEqual(signature))
                    return decode(binaryReader);
            }
        }

        throw new ArgumentException(ErrorMessage, nameof(binaryReader));
    }

    private static Vector2 DecodeBitmap(BinaryReader reader)
    {
        Skip(reader, 16);
        return new Vector2(reader.ReadInt32(), reader.ReadInt32());
    }

    /// <summary>
    /// Both numbers are little-endian, as BinaryReader reads them, and directly follow the six
    /// signature bytes.
    /// </summary>
    private static Vector2 DecodeGif(BinaryReader reader) => new(reader.ReadUInt16(), reader.ReadUInt16());

    private static Vector2 DecodePng(BinaryReader reader)
    {
        Skip(reader, 8);
        return new Vector2(ReadBigEndianInt32(reader), ReadBigEndianInt32(reader));
    }

    private static Vector2 DecodeJfif(BinaryReader reader)
    {
        // Walks the segments that follow the signature, each made of the mark, a marker byte, a
        // length and its data. Any other byte in place of the mark ends the walk with an error.
        while (reader.ReadByte() == JpegMark)
        {
            byte marker = reader.ReadByte();
            int length = ReadBigEndianUInt16(reader);
            if (marker is >= 192 and <= 194)
            {
                // Skips the sample precision, one byte that stands before the height in a frame
                // header.
                Skip(reader, 1);
                int height = ReadBigEndianUInt16(reader);
                return new Vector2(ReadBigEndianUInt16(reader), height);
            }

            Skip(reader, length - 2);
        }

        throw new ArgumentException(ErrorMessage, nameof(reader));
    }

    private static void Skip(BinaryReader reader, int count)
    {
        if (reader.ReadBytes(count).Length < count)
            throw new EndOfStreamException();
    }

    /// <summary>
    /// PNG and JPEG store numbers with the high byte first, while BinaryReader expects the low byte
    /// first.
    /// </summary>
    private static int ReadBigEndianInt32(BinaryReader reader) => BinaryPrimitives.ReverseEndianness(reader.ReadInt32());

    private static ushort ReadBigEndianUInt16(BinaryReader reader) => BinaryPrimitives.ReverseEndianness(reader.ReadUInt16());
}
