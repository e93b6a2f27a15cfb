namespace Tilewind.Match3.Render.BoardObjects;

/// <summary>The queue of tiles that will enter one cell.</summary>
public sealed class FreeFallTarget
{
    private readonly LinkedList<int> _tileIds = new();

    public void Add(int tileId) => _tileIds.AddLast(tileId);

    public void Remove(int tileId)
    {
        while (_tileIds.Remove(tileId))
        {
        }
    }

    /// <summary>Lets the tile enter if it is first in the queue, and removes it from the queue.</summary>
    public bool TryMoveToCell(int tileId)
    {
        if (_tileIds.First?.Value != tileId)
            return false;

        _tileIds.RemoveFirst();
        return true;
    }
}
