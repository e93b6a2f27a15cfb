/*
 * Reads a picture's width and height from its header without decoding pixels. GetDimensions
 * collects bytes until they equal a known signature, then passes the reader to that format's
 * decoder. The reader then stands just after the signature, and the decoders count their skips
 * from there.
 */
using System.Buffers.Binary;
using System.Numerics;

namespace Tilewind.Content.Images;

public static partial class ImageUtilities
{
    private const string ErrorMessage = "Could not read image data";
    /// <summary>
    /// Must be at least the length of the longest signature in the table, here the eight bytes of
    /// PNG.
    /// </summary>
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

    /// <summary>The size of the picture that begins here. Too few bytes, or no picture, are an error.</summary>
    public static Vector2 GetDimensions(BinaryReader binaryReader)
    {
        List<byte> start = [];
        while (start.Count < LongestSignature)
        {
            start.Add(binaryReader.ReadByte());
            foreach ((byte[] signature, Func<BinaryReader, Vector2> decode) in s_imageFormatDecoders)
            {
                if (start.SequenceEqual(signature))
                    return decode(binaryReader);
            }
        }

        throw new ArgumentException(ErrorMessage, nameof(binaryReader));
    }

    private static Vector2 DecodeBitmap(BinaryReader reader)
    {
        // Two signature bytes and 16 skipped ones lead to offset 18, where the width is stored,
        // followed by the height.
        Skip(reader, 16);
        return new Vector2(reader.ReadInt32(), reader.ReadInt32());
    }

    private static Vector2 DecodeGif(BinaryReader reader) => new(reader.ReadUInt16(), reader.ReadUInt16());

    private static Vector2 DecodePng(BinaryReader reader)
    {
        // Skips the length and type of the first chunk, so the width is read from offset 16 and
        // the height from offset 20.
        Skip(reader, 8);
        return new Vector2(ReadBigEndianInt32(reader), ReadBigEndianInt32(reader));
    }

    private static Vector2 DecodeJfif(BinaryReader reader)
    {
        while (reader.ReadByte() == JpegMark)
        {
            byte marker = reader.ReadByte();
            int length = ReadBigEndianUInt16(reader);
            if (marker is >= 192 and <= 194)
            {
                Skip(reader, 1);
                int height = ReadBigEndianUInt16(reader);
                // JPEG stores the height before the width, so the height has to be read first.
                return new Vector2(ReadBigEndianUInt16(reader), height);
            }

            // The stored length includes its own two bytes, which are already read.
            Skip(reader, length - 2);
        }

        throw new ArgumentException(ErrorMessage, nameof(reader));
    }

    private static void Skip(BinaryReader reader, int count)
    {
        // ReadBytes returns a shorter array at the end of the stream instead of throwing, so the
        // length is checked.
        if (reader.ReadBytes(count).Length < count)
            throw new EndOfStreamException();
    }

    private static int ReadBigEndianInt32(BinaryReader reader) => BinaryPrimitives.ReverseEndianness(reader.ReadInt32());

    private static ushort ReadBigEndianUInt16(BinaryReader reader) => BinaryPrimitives.ReverseEndianness(reader.ReadUInt16());
}
