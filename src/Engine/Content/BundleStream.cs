namespace Engine.Content;

/// <summary>Reads a stretch of a bundle without loading all of it.</summary>
/// <param name="read">Fills a part of the span from an offset in the bundle, and returns how much.</param>
/// <param name="start">Where the stretch begins in the bundle.</param>
/// <param name="length">Its length in bytes.</param>
internal sealed class BundleStream(BundleStream.Reader read, long start, int length) : Stream
{
    private int _position;

    public delegate int Reader(Span<byte> target, long offset);

    public override bool CanRead => true;

    public override bool CanSeek => true;

    public override bool CanWrite => false;

    public override long Length => length;

    public override long Position
    {
        get => _position;
        set => _position = (int)Math.Clamp(value, 0, length);
    }

    public override int Read(Span<byte> buffer)
    {
        int wanted = Math.Min(buffer.Length, length - _position);
        int count = wanted == 0 ? 0 : read(buffer[..wanted], start + _position);
        _position += count;
        return count;
    }

    public override int Read(byte[] buffer, int offset, int count) => Read(buffer.AsSpan(offset, count));

    public override long Seek(long offset, SeekOrigin origin) => Position = offset + origin switch
    {
        SeekOrigin.Current => _position,
        SeekOrigin.End => length,
        _ => 0,
    };

    public override void Flush()
    {
    }

    public override void SetLength(long value) => throw new NotSupportedException();

    public override void Write(byte[] buffer, int offset, int count) => throw new NotSupportedException();
}
