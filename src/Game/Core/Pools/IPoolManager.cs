/*
 * Takes back items that are freed through their own Manager property.
 */
namespace Tilewind.Core.Pools;

public interface IPoolManager
{
    void Release(IPoolAble item);
}
