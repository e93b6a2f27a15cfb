using System.Diagnostics.CodeAnalysis;
using Tilewind.App.Logging;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Model.Boards;

/// <summary>One square of the board: the tile on it, and what belongs to the square itself.</summary>
/// <remarks>Cells compare by identity. Boards are copied for every simulated move, so rare parts are made on first use.</remarks>
public sealed class Cell(Coords coords) : IGridActor
{
    private const CellState KeptByClearState = CellState.Spawner
        | CellState.Despawner
        | CellState.BackOne
        | CellState.BackDouble
        | CellState.Petal
        | CellState.DestructibleWall
        | CellState.Water
        | CellState.FlagEnd;

    internal const CellState LayersUnderTile =
        CellState.BackOne | CellState.BackDouble | CellState.Petal | CellState.DestructibleWall;

    private const CellState NotSwappable =
        CellState.NotShuffable | CellState.Ivy | CellState.Water | CellState.FlagEnd;

    private static readonly IReadOnlySet<Cell> s_noCells = new HashSet<Cell>();

    private List<Cell>? _multiSizeReferences;
    private HashSet<Cell>? _referencedCells;
    private bool _isUnderOverlay;

    public Coords Coords { get; internal set; } = coords;

    public Tile? Tile { get; set; }

    /// <summary>The hit that last took this cell's tile, so that it does not also damage the cell it has just emptied.</summary>
    public int HitSourceUid { get; set; } = -1;

    /// <summary>The layers of grass or petals.</summary>
    public int BackgroundCount { get; set; }

    public int IvyCount { get; set; }

    /// <summary>The remaining count of the TNT overlay that starts at this cell.</summary>
    public int TntCount { get; set; }

    public bool IceBarStatus { get; set; }

    public bool MetalBarStatus { get; set; }

    public TileKinds TntKind { get; set; }

    public TntTargetType TntTarget { get; set; }

    /// <summary>Columns of the TNT overlay that starts here; below 2 it has one.</summary>
    public int SizeX { get; set; }

    /// <summary>Rows of the TNT overlay that starts here; below 2 it has one.</summary>
    public int SizeY { get; set; }

    /// <summary>The number of simulation sub-turns for which the cell remains busy.</summary>
    public int IsBusy { get; set; }

    public CellState State { get; set; }

    /// <summary>The diagonal that a tile sliding off this cell tries first.</summary>
    public CellDir CellDir { get; set; } = CellDir.SE;

    /// <summary>The settings by which tiles are spawned here.</summary>
    public int SpawnerUid { get; set; }

    public Coords GetCoords(Grid grid) => Coords;

    public bool Is(CellState state) => (State & state) == state;

    public bool IsAnyOf(CellState state) => (State & state) != 0;

    public bool IsNoneOf(CellState state) => (State & state) == 0;

    public bool IsBackState() => IsAnyOf(CellState.BackOne | CellState.BackDouble);

    public bool IsPetal() => IsAnyOf(CellState.Petal);

    public void Add(CellState state) => State |= state;

    public void Remove(CellState state)
    {
        State &= ~state;

        switch (state)
        {
            case CellState.Wall:
                Walls = null;
                break;
            case CellState.InvisibleWall:
                InvisibleWalls = null;
                break;
            case CellState.DestructibleWall:
                DestructibleWalls = null;
                break;
            case CellState.None:
            case CellState.Spawner:
            case CellState.Despawner:
            case CellState.BackOne:
            case CellState.BackDouble:
            case CellState.AssistMarker:
            case CellState.NotShuffable:
            case CellState.Ivy:
            case CellState.Tnt:
            case CellState.InvinvibleWhileBusy:
            case CellState.Petal:
            case CellState.IceBar:
            case CellState.MetalBar:
            case CellState.Water:
            case CellState.FlagEnd:
                break;
            default:
                QzvDebug.LogError(LogCat.Match3, $"Not expected cell state removed: {state}");
                break;
        }
    }

    /// <summary>Clears all flags, or none when the cell has one that must stay.</summary>
    public void ClearState(bool excludeSpecialStates)
    {
        if (!excludeSpecialStates || IsNoneOf(KeptByClearState))
            State = CellState.None;
    }

    /// <summary>Brings the flags in line with the counts after a layer has gone.</summary>
    public void UpdateCellBackgroundState()
    {
        if (IsAnyOf(CellState.Ivy))
        {
            if (IvyCount == 0)
                Remove(CellState.Ivy);
        }
        else if (IsPetal())
        {
            if (BackgroundCount == 0)
                Remove(CellState.Petal);
        }
        else if (IsBackState())
        {
            Remove(CellState.BackOne);
            Remove(CellState.BackDouble);
            if (BackgroundCount is 1 or 2)
                Add(BackgroundCount == 2 ? CellState.BackDouble : CellState.BackOne);
        }
        else if (IsAnyOf(CellState.FlagEnd))
        {
            Remove(CellState.FlagEnd);
        }
    }

    public void SwitchCellDir() => CellDir = CellDir.Opposite();

    // Coordinates never change, and unlike an object's own hash they are the same in every run.
    public override int GetHashCode() => (Coords.Y * 31) + Coords.X;

    public override string ToString() => $"{{{Coords} CellState={State} {Tile?.ToStringWithOrigin() ?? "[No]"}}}";

    public string ToConsole() => $"{{{Coords} CellState={State} {Tile?.ToConsole() ?? "[No]"}}}";

    public CellWalls? Walls { get; internal set; }

    public CellWalls? InvisibleWalls { get; internal set; }

    public DestructibleWalls? DestructibleWalls { get; set; }

    /// <summary>The damage sources that affect the cell's own layers.</summary>
    public DamageSource ApplicableDamageSource
    {
        get
        {
            if (IsAnyOf(CellState.Ivy | CellState.Tnt))
                return DamageSources.BoostOrAdjacent;

            bool isUnderColorBomb = HasTile() && Tile.Speciality == TileSpeciality.ColorBomb && IsAnyOf(LayersUnderTile);
            return isUnderColorBomb ? DamageSources.CellUnderColorBomb : DamageSource.None;
        }
    }

    /// <summary>A sort key that puts boosters first.</summary>
    public int SpecialOrder => Tile is not null && Tile.IsBoost() ? 0 : 1;

    [MemberNotNullWhen(true, nameof(Tile))]
    public bool HasTile() => Tile is not null;

    public void AddTile(Tile tile)
    {
        if (HasTile())
            M3Debug.LogError("Trying to add tile where it already exists");

        Tile = tile;
    }

    /// <summary>Puts a tile in place of the one here, whose id it takes.</summary>
    public void ReplaceTile(Tile tile)
    {
        if (HasTile())
            tile.Id = Tile.Id;

        Tile = tile;
    }

    /// <summary>Takes the tile away and keeps the cell busy for at least the given number of sub-turns.</summary>
    public void HardRemoveTile(int busyTime, HitWaitParams? hitWaitParams)
    {
        if (!HasTile())
            return;

        bool isCellHitToo = hitWaitParams is null || Tile.IsAffectingCellState(hitWaitParams.DamageSource, true);
        HitSourceUid = isCellHitToo ? -1 : hitWaitParams!.HitSourceUid;
        Tile = null;
        IsBusy = Math.Max(0, Math.Max(IsBusy, busyTime));
    }

    public void SwapTileWith(Cell otherCell) => (Tile, otherCell.Tile) = (otherCell.Tile, Tile);

    public bool IsTileKind(TileKinds kind) => HasTile() && Tile.Kind == kind;

    public bool IsTileKind(List<TileKinds> kinds) => HasTile() && kinds.Contains(Tile.Kind);

    public bool CanCellReceiveDropItemDamage(DamageSource damageSource) =>
        HasTile() && Tile.Speciality == TileSpeciality.DropItem;

    /// <summary>Whether nothing covers the tile; only asked of cells that hold one.</summary>
    public bool IsDirectlyInteractable() => !Tile!.HasAnyArmor() && IvyCount < 1;

    public bool IsBaseCellSwappable() => IsNoneOf(NotSwappable) && !HasMultiSizeCellReference();

    public bool IsBaseCellMatchable() => IsNoneOf(CellState.Ivy) && !HasMultiSizeCellReference();

    public bool IsShuffable() => IsNoneOf(CellState.NotShuffable | CellState.Ivy)
        && !HasMultiSizeCellReference()
        && HasTile()
        && Tile.IsNoneOf(TileState.NotShufflable)
        && Tile.Kind.IsColored();

    public bool IsSuperBoostable() => IsBaseCellMatchable() && Tile.IsSimple();

    public bool IsColorBombTargetable() => IsBaseCellMatchable() && Tile.IsSimple();

    public bool CanAcceptTile() =>
        !HasTile() && IsBusy <= 0 && IsNoneOf(CellState.NotAcceptingTiles) && !HasMultiSizeCellReference();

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
