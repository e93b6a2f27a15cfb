namespace Tilewind.Match3.Model.Boards;

// References between the cells under one multi-size tile or overlay.
public sealed partial class Cell
{
    private static readonly IReadOnlySet<Cell> s_noCells = new HashSet<Cell>();

    private List<Cell>? _multiSizeReferences;
    private HashSet<Cell>? _referencedCells;
    private bool _isUnderOverlay;

    /// <summary>The main cells of the large tiles and TNT overlays that cover this cell.</summary>
    public IReadOnlyList<Cell> CachedMultiSizeCellsReferences => _multiSizeReferences ?? (IReadOnlyList<Cell>)[];

    /// <summary>The cells that the large tile on this cell covers.</summary>
    public IReadOnlySet<Cell> ReferencedCells => _referencedCells ?? s_noCells;

    /// <summary>The places under a TNT overlay from its lower left one on, column by column.</summary>
    /// <param name="sizeX">Below 2 the overlay has one column.</param>
    /// <param name="sizeY">Below 2 the overlay has one row.</param>
    public static IEnumerable<Coords> GetOverlayCoords(Coords start, int sizeX, int sizeY)
    {
        for (int x = 0; x < Math.Max(sizeX, 1); x++)
        {
            for (int y = 0; y < Math.Max(sizeY, 1); y++)
                yield return start + new Coords(x, y);
        }
    }

    /// <summary>The places under the TNT overlay that starts at this cell.</summary>
    public IEnumerable<Coords> GetOverlayCoords() => GetOverlayCoords(Coords, SizeX, SizeY);

    public bool HasMultiSizeCellReference() => _multiSizeReferences is { Count: > 0 };

    public bool HasMultiSizeCellReferenceWithCellOverlay() => _isUnderOverlay;

    public bool HasMultiSizeCellReferenceWithMultiSizeTile()
    {
        if (!_isUnderOverlay)
            return HasMultiSizeCellReference();

        return _multiSizeReferences!.Exists(static cell => cell.IsNoneOf(CellState.Tnt));
    }

    public void AddMultisizeCellReference(Cell c)
    {
        _multiSizeReferences ??= new List<Cell>(1);
        if (!_multiSizeReferences.Contains(c))
            _multiSizeReferences.Add(c);

        _isUnderOverlay = _multiSizeReferences.Exists(static cell => cell.IsAnyOf(CellState.Tnt));
    }

    public void AddReferencedCell(Cell otherCell)
    {
        _referencedCells ??= [];
        _referencedCells.Add(otherCell);
    }

    /// <summary>Forgets what covers this cell, but not what the tile on it covers.</summary>
    public void ClearMultiSizeCellsReferences()
    {
        _multiSizeReferences?.Clear();
        _isUnderOverlay = false;
    }

    /// <summary>The cell whose tile, or with the flag whose TNT overlay, covers this one; else this cell.</summary>
    public Cell GetMainCellReference(out Coords coordsOffset, bool isCellOverlay = false)
    {
        Cell mainCell = FindMainCell(isCellOverlay) ?? this;
        coordsOffset = Coords - mainCell.Coords;
        return mainCell;
    }

    private Cell? FindMainCell(bool isCellOverlay)
    {
        if (!HasMultiSizeCellReference())
            return null;

        if (!_isUnderOverlay)
            return isCellOverlay ? null : _multiSizeReferences![0];

        foreach (Cell cell in _multiSizeReferences!)
        {
            if (cell.TntCount > 0 == isCellOverlay)
                return cell;
        }

        return null;
    }
}
