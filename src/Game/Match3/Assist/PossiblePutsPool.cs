namespace Tilewind.Match3.Assist;

/// <summary>A pool with a fixed number of puts. When all are in use, a simulation finds no more.</summary>
public sealed class PossiblePutsPool(int capacity)
{
    private readonly Stack<PossiblePut> _released = new();

    // Most simulations need none, so they are only made when asked for.
    private int _unusedCount = capacity;

    public PossiblePut? Spawn()
    {
        if (_released.TryPop(out PossiblePut? put))
            return put;

        if (_unusedCount == 0)
            return null;

        _unusedCount--;
        return new PossiblePut();
    }

    public void Release(PossiblePut put)
    {
        put.Clear();
        _released.Push(put);
    }
}
