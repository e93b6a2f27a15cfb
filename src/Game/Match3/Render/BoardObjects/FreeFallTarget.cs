namespace Tilewind.Match3.Render.BoardObjects;

/// <summary>The tiles that will come into one cell, in their order.</summary>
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

    /// <summary>Lets the tile in when it is its turn, and takes the turn.</summary>
    public bool TryMoveToCell(int tileId)
    {
        if (_tileIds.First?.Value != tileId)
            return false;

        _tileIds.RemoveFirst();
        return true;
    }
}
