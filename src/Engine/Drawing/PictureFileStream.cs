using System.Buffers.Binary;
using System.IO.Compression;

namespace Engine.Drawing;

/// <summary>
/// A picture file from a stranger, for a decoder to read. It ends a decoder that would never finish, or that would unpack far
/// more than the picture's pixels.
/// </summary>
/// <remarks>
/// Decoders go on past the end of a cut-off file, because a stream may be moved there: this one throws. Reading at the very
/// end still yields nothing, which decoders use to complete a file that lacks only its last bytes.
/// </remarks>
public sealed class PictureFileStream : MemoryStream
{
    private const int LongestDecodingMilliseconds = 20_000;
    private const int ReadsBetweenLooks = 1024;

    private const int SignatureSize = 8;
    private const int ChunkFrameSize = 12;
    private const int ZLibHeaderSize = 2;
    private const int MostBytesPerPixel = 8;
    private const int MostExtraBytesPerRow = 4;

    private readonly long _start = Environment.TickCount64;
    private int _reads;

    /// <exception cref="InvalidDataException">A PNG file is damaged, or unpacks to more than its size allows.</exception>
    public PictureFileStream(byte[] file)
        : base(file, writable: false)
    {
        if (IsPng(file))
            CheckUnpackedSize(file);
    }

    public override long Position
    {
        get => base.Position;
        set => base.Position = value <= Length ? value : throw new EndOfStreamException();
    }

    public static bool IsPng(ReadOnlySpan<byte> file) => file.StartsWith((ReadOnlySpan<byte>)[0x89, (byte)'P', (byte)'N', (byte)'G']);

    public override long Seek(long offset, SeekOrigin loc)
    {
        long position = base.Seek(offset, loc);
        return position <= Length ? position : throw new EndOfStreamException();
    }

    public override int ReadByte()
    {
        CheckTime();
        return base.ReadByte();
    }

    public override int Read(byte[] buffer, int offset, int count)
    {
        CheckTime();
        return base.Read(buffer, offset, count);
    }

    private static void CheckUnpackedSize(byte[] file)
    {
        using var packed = new MemoryStream();
        (long width, long height) = (0, 0);
        for (int at = SignatureSize; at + ChunkFrameSize <= file.Length;)
        {
            ReadOnlySpan<byte> rest = file.AsSpan(at);
            int length = BinaryPrimitives.ReadInt32BigEndian(rest);
            if (length < 0 || length > rest.Length - ChunkFrameSize)
                throw new InvalidDataException("A chunk is longer than the file");

            ReadOnlySpan<byte> content = rest.Slice(8, length);
            if (rest[4..].StartsWith("IHDR"u8) && length >= 8)
                (width, height) = (BinaryPrimitives.ReadUInt32BigEndian(content), BinaryPrimitives.ReadUInt32BigEndian(content[4..]));
            else if (rest[4..].StartsWith("IDAT"u8))
                packed.Write(content);

            at += ChunkFrameSize + length;
        }

        // The checksum at the end is left to the decoder, so the plain format is read here.
        packed.Position = Math.Min(ZLibHeaderSize, packed.Length);
        using var unpacked = new DeflateStream(packed, CompressionMode.Decompress);
        byte[] buffer = new byte[1 << 16];
        long left = height * ((width * MostBytesPerPixel) + MostExtraBytesPerRow);
        for (int count; (count = unpacked.Read(buffer)) > 0;)
        {
            left -= count;
            if (left < 0)
                throw new InvalidDataException($"The picture holds more than its {width} x {height} pixels");
        }
    }

    private void CheckTime()
    {
        if (++_reads % ReadsBetweenLooks == 0 && Environment.TickCount64 - _start > LongestDecodingMilliseconds)
            throw new InvalidDataException("The picture takes too long to decode");
    }
}
