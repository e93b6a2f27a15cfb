namespace Tilewind.Core.Pools;

/// <summary>A stream that is used again; it keeps its length and contents, only its position goes back.</summary>
public sealed class MemoryStreamPoolAble(int capacity) : IPoolAble
{
    private const int DefaultCapacity = 1024 * 1024;

    public MemoryStreamPoolAble()
        : this(DefaultCapacity)
    {
    }

    public MemoryStream MemoryStream { get; } = new(capacity);

    public IPoolManager? Manager { get; set; }

    public void Reset() => MemoryStream.Position = 0;

    public void Free() => Manager?.Release(this);

    /// <summary>Makes sure that there is room for that many bytes.</summary>
    public void Resize(int size)
    {
        if (MemoryStream.Capacity < size)
            MemoryStream.SetLength(size);
    }
}
