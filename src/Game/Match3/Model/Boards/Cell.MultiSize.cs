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

    /// <summary>Enumerates the coordinates under a TNT overlay, column by column from the lower left.</summary>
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

    /// <summary>Enumerates the coordinates under the TNT overlay that starts at this cell.</summary>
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

    /// <summary>
    /// Clears the references to the tiles that cover this cell, but not those to the cells that its own tile covers.
    /// </summary>
    public void ClearMultiSizeCellsReferences()
    {
        _multiSizeReferences?.Clear();
        _isUnderOverlay = false;
    }

    /// <summary>Returns the cell whose large tile (or, with the flag, TNT overlay) covers this one, or else this cell.</summary>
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
