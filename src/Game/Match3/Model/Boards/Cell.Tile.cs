using System.Diagnostics.CodeAnalysis;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Model.Boards;

// Adding, replacing and removing the cell's tile.
public sealed partial class Cell
{
    private const CellState NotSwappable =
        CellState.NotShuffable | CellState.Ivy | CellState.Water | CellState.FlagEnd;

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
}
