namespace Tilewind.Core.Pools;

/// <summary>An item that knows the manager it returns to.</summary>
public interface IPoolAble
{
    IPoolManager? Manager { get; set; }

    void Reset();

    void Free();
}
