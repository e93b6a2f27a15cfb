/*
 * Keeps the free streams sorted by rising capacity, which lets ObtainOfSize take the first that
 * fits. Prewarm and Release sort the list again after adding to it, and taking a stream out leaves
 * the order intact.
 */
namespace Tilewind.Core.Pools;

/// <summary>Hands out the smallest free stream that is large enough.</summary>
public sealed class MemoryStreamPool(int initialCapacity, int defaultSize) : PoolManager<MemoryStreamPoolAble>(initialCapacity)
{
    private static readonly Comparison<MemoryStreamPoolAble> s_byCapacity =
        static (one, other) => one.MemoryStream.Capacity.CompareTo(other.MemoryStream.Capacity);

    private readonly int _defaultSize = defaultSize;

    public MemoryStreamPoolAble ObtainOfSize(int size)
    {
        for (int i = 0; i < FreeObjects.Count; i++)
        {
            // With free capacities of 10, 20 and 40, a size of 15 gets the 20; a size of 50 finds
            // none here, and the 40 is enlarged below.
            if (FreeObjects[i].MemoryStream.Capacity > size)
                return HandOut(i);
        }

        MemoryStreamPoolAble largest = FreeObjects.Count > 0
            ? HandOut(FreeObjects.Count - 1)
            : new MemoryStreamPoolAble(_defaultSize) { Manager = this };

        largest.Resize(size);
        return largest;
    }

    public override void Prewarm()
    {
        for (int i = 0; i < InitialCapacity; i++)
            FreeObjects.Add(new MemoryStreamPoolAble(_defaultSize));

        FreeObjects.Sort(s_byCapacity);
    }

    public override void Release(IPoolAble item)
    {
        base.Release(item);
        // A stream may have grown while it was in use, so its old place in the order no longer
        // counts.
        FreeObjects.Sort(s_byCapacity);
    }
}
