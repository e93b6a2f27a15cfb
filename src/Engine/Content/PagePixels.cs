using System.Buffers.Binary;
using System.IO.Compression;

namespace Engine.Content;

/// <summary>One atlas page with all its mip levels, ready for the graphics card.</summary>
/// <remarks>
/// Measured: unpacking costs 5 ms a page, fresh memory for it up to 40 ms, so dispose a page once it is on the graphics card
/// and the next one takes its memory over. Mip levels made at load would cost more than reading stored ones.
/// </remarks>
public sealed class PagePixels : IDisposable
{
    private const int HeaderSize = 12;
    private const uint Signature = 0x31474150;
    private const int LargestSide = 8192;

    /// <summary>The buffer of the page that was disposed last. It is held weakly, so the next full collection frees it.</summary>
    private static readonly WeakReference<byte[]?> s_spare = new(null);

    public PagePixels(int width, int height)
    {
        if (width is < 1 or > LargestSide || height is < 1 or > LargestSide)
            throw new InvalidDataException($"An atlas page cannot be {width} x {height}");

        Levels = ListLevels(width, height);
        Length = Levels[^1].Start + Levels[^1].Length;
        Pixels = TakeSpare(Length) ?? GC.AllocateUninitializedArray<byte>(Length);
    }

    /// <summary>The mip levels, from full size down to a single pixel.</summary>
    public IReadOnlyList<PageLevel> Levels { get; }

    /// <summary>The bytes of all levels; the rest of <see cref="Pixels"/> means nothing.</summary>
    public int Length { get; }

    /// <summary>The RGBA bytes of all levels, one after the other, with premultiplied alpha.</summary>
    public byte[] Pixels { get; private set; }

    public int Width => Levels[0].Width;

    public int Height => Levels[0].Height;

    /// <summary>May be called from any thread.</summary>
    public static PagePixels Unpack(byte[] packed)
    {
        if (packed.Length < HeaderSize || BinaryPrimitives.ReadUInt32LittleEndian(packed) != Signature)
            throw new InvalidDataException("This is not an atlas page");

        int width = BinaryPrimitives.ReadInt32LittleEndian(packed.AsSpan(4));
        int height = BinaryPrimitives.ReadInt32LittleEndian(packed.AsSpan(8));
        var page = new PagePixels(width, height);
        using var content = new MemoryStream(packed, HeaderSize, packed.Length - HeaderSize);
        using var unpacked = new ZLibStream(content, CompressionMode.Decompress);
        unpacked.ReadExactly(page.Pixels, 0, page.Length);
        return page;
    }

    public byte[] Pack()
    {
        using var packed = new MemoryStream();
        Span<byte> header = stackalloc byte[HeaderSize];
        BinaryPrimitives.WriteUInt32LittleEndian(header, Signature);
        BinaryPrimitives.WriteInt32LittleEndian(header[4..], Width);
        BinaryPrimitives.WriteInt32LittleEndian(header[8..], Height);
        packed.Write(header);

        using (var content = new ZLibStream(packed, CompressionLevel.Optimal, leaveOpen: true))
            content.Write(Pixels, 0, Length);
        return packed.ToArray();
    }

    public void Dispose()
    {
        lock (s_spare)
        {
            if (!s_spare.TryGetTarget(out byte[]? spare) || spare.Length < Pixels.Length)
                s_spare.SetTarget(Pixels);
        }

        Pixels = [];
    }

    private static byte[]? TakeSpare(int length)
    {
        lock (s_spare)
        {
            if (!s_spare.TryGetTarget(out byte[]? spare) || spare.Length < length)
                return null;

            s_spare.SetTarget(null);
            return spare;
        }
    }

    private static List<PageLevel> ListLevels(int width, int height)
    {
        var levels = new List<PageLevel> { new(width, height, 0) };
        while (levels[^1] is { Length: > 4 } last)
            levels.Add(new PageLevel(Math.Max(1, last.Width / 2), Math.Max(1, last.Height / 2), last.Start + last.Length));
        return levels;
    }
}
