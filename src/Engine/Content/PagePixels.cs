using System.Buffers.Binary;
using System.IO.Compression;
using System.Runtime.InteropServices;

namespace Engine.Content;

/// <summary>One atlas page with all its mip levels, ready for the graphics card.</summary>
/// <remarks>
/// A page takes up to 22 MB for the moment between unpacking and upload. That memory lies outside the garbage collector's heap,
/// so it starts no collection and goes back to the system as soon as the page is disposed.
/// </remarks>
public sealed unsafe class PagePixels : IDisposable
{
    private const int HeaderSize = 12;
    private const uint Signature = 0x31474150;
    private const int LargestSide = 8192;

    private byte* _pixels;

    public PagePixels(int width, int height)
    {
        Levels = ListLevels(width, height);
        _pixels = (byte*)NativeMemory.Alloc((nuint)Length);
    }

    ~PagePixels() => NativeMemory.Free(_pixels);

    /// <summary>The mip levels, from full size down to a single pixel.</summary>
    public IReadOnlyList<PageLevel> Levels { get; }

    /// <summary>The RGBA bytes of all levels, one after the other, with premultiplied alpha; valid until disposal.</summary>
    public Span<byte> Pixels => _pixels is null ? [] : new Span<byte>(_pixels, Length);

    public int Width => Levels[0].Width;

    public int Height => Levels[0].Height;

    private int Length => Levels[^1].Start + Levels[^1].Length;

    /// <summary>Makes a page, with all its levels, of a picture whose alpha is not premultiplied.</summary>
    public static PagePixels From(int width, int height, ReadOnlySpan<byte> straightRgba)
    {
        var page = new PagePixels(width, height);
        Span<byte> premultiplied = page.Pixels;
        for (int at = 0; at < straightRgba.Length; at += 4)
        {
            int alpha = straightRgba[at + 3];
            for (int channel = 0; channel < 3; channel++)
                premultiplied[at + channel] = (byte)(((straightRgba[at + channel] * alpha) + 127) / 255);

            premultiplied[at + 3] = (byte)alpha;
        }

        MipLevels.Fill(page);
        return page;
    }

    /// <summary>Unpacks what <see cref="Pack"/> made. It may be called from any thread.</summary>
    /// <param name="packed">The stored page.</param>
    /// <param name="atHalfSize">Leaves out the largest level, and with it three quarters of the memory.</param>
    public static PagePixels Unpack(byte[] packed, bool atHalfSize = false)
    {
        if (packed.Length < HeaderSize || BinaryPrimitives.ReadUInt32LittleEndian(packed) != Signature)
            throw new InvalidDataException("This is not an atlas page");

        List<PageLevel> stored = ListLevels(
            BinaryPrimitives.ReadInt32LittleEndian(packed.AsSpan(4)), BinaryPrimitives.ReadInt32LittleEndian(packed.AsSpan(8)));
        PageLevel first = stored[atHalfSize && stored.Count > 1 ? 1 : 0];
        var page = new PagePixels(first.Width, first.Height);
        using var content = new MemoryStream(packed, HeaderSize, packed.Length - HeaderSize);
        using var unpacked = new ZLibStream(content, CompressionMode.Decompress);
        for (int toSkip = first.Start; toSkip > 0; toSkip -= page.Length)
            unpacked.ReadExactly(page.Pixels[..Math.Min(toSkip, page.Length)]);

        unpacked.ReadExactly(page.Pixels);
        return page;
    }

    /// <summary>Leaves out the largest level.</summary>
    public PagePixels Halve()
    {
        var half = new PagePixels(Levels[1].Width, Levels[1].Height);
        Pixels[Levels[1].Start..].CopyTo(half.Pixels);
        GC.KeepAlive(this);
        return half;
    }

    public byte[] Pack(CompressionLevel level = CompressionLevel.Optimal)
    {
        using var packed = new MemoryStream();
        Span<byte> header = stackalloc byte[HeaderSize];
        BinaryPrimitives.WriteUInt32LittleEndian(header, Signature);
        BinaryPrimitives.WriteInt32LittleEndian(header[4..], Width);
        BinaryPrimitives.WriteInt32LittleEndian(header[8..], Height);
        packed.Write(header);

        using (var content = new ZLibStream(packed, level, leaveOpen: true))
            content.Write(Pixels);

        GC.KeepAlive(this);
        return packed.ToArray();
    }

    public void Dispose()
    {
        NativeMemory.Free(_pixels);
        _pixels = null;
        GC.SuppressFinalize(this);
    }

    private static List<PageLevel> ListLevels(int width, int height)
    {
        if (width is < 1 or > LargestSide || height is < 1 or > LargestSide)
            throw new InvalidDataException($"An atlas page cannot be {width} x {height}");

        var levels = new List<PageLevel> { new(width, height, 0) };
        while (levels[^1] is { Length: > 4 } last)
            levels.Add(new PageLevel(Math.Max(1, last.Width / 2), Math.Max(1, last.Height / 2), last.Start + last.Length));
        return levels;
    }
}
