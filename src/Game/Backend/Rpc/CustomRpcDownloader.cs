using Engine.Web;
using Tilewind.Core.Pools;

namespace Tilewind.Backend.Rpc;

/// <summary>Receives a reply into a pooled stream, which goes back to the pool on <see cref="Dispose"/>.</summary>
public sealed class CustomRpcDownloader(MemoryStreamPool pool) : IWebReceiver, IDisposable
{
    private const double GrowthFactor = 1.25;

    private MemoryStreamPoolAble? _stream;
    private int _received;

    /// <summary>-1 at first, then the announced length, and in the end the received one.</summary>
    public int ContentLength { get; private set; } = -1;

    /// <summary>Null until the reply begins. It can be longer than the reply.</summary>
    public MemoryStream? Stream => _stream?.MemoryStream;

    public float Progress => ContentLength < 1 ? 0 : Math.Clamp(_received / (float)ContentLength, 0, 1);

    public void OnLength(long length)
    {
        ContentLength = checked((int)length);
        _stream ??= pool.ObtainOfSize(ContentLength);
    }

    public bool OnData(byte[]? data, int length)
    {
        if (data is null || length < 1)
            return false;

        _stream ??= pool.Obtain();
        _received += length;
        if (_stream.MemoryStream.Capacity < _received)
            _stream.MemoryStream.SetLength((long)(_received * GrowthFactor));

        _stream.MemoryStream.Write(data, 0, length);
        return true;
    }

    public void OnCompleted() => ContentLength = _received;

    public void Dispose()
    {
        _stream?.Free();
        _stream = null;
    }
}
