using System.Collections.Immutable;
using System.Numerics;
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Model.Tiles;

/// <summary>One piece on the board: a coloured piece, a booster, or one of the mechanics.</summary>
/// <remarks>Two tiles are the same when their ids are equal.</remarks>
public partial class Tile : IEquatable<Tile>, IGridActor
{
    public const int DefaultHp = 1;

    /// <summary>The layers around a tile in the order in which hits strip them.</summary>
    public static readonly ImmutableArray<TileParamEnum> ArmorParams =
    [
        TileParamEnum.ChainLayerCount, TileParamEnum.IceLayerCount, TileParamEnum.VaseLayerCount,
        TileParamEnum.EggLayerCount, TileParamEnum.FlowerPotLayerCount,
    ];

    /// <summary>Creates a tile without a mechanic.</summary>
    public Tile(TileSeed seed)
    {
        Id = seed.Id;
        Asset = seed.Asset;
        Origin = seed.Origin;
        Kind = seed.Kind;
        _params = seed.Parameters;
    }

    /// <summary>Creates a tile of one mechanic, with the states that belong to it.</summary>
    protected internal Tile(TileSeed seed, TileSpeciality speciality)
        : this(seed)
    {
        Speciality = speciality;
        if (IsBoost())
            Kind = TileKinds.None;

        State = TileMapper.GetSpecialityDefaultState(speciality);
        AllowedDamageSource = TileMapper.GetTileSpecialityAllowedDamageSource(speciality);
        BoostersApplicability = TileMapper.GetAssetDefaultBoosterApplicability(speciality);
        AddMandatoryParamsTile();
    }

    public int Id { get; internal set; }

    /// <summary>The asset that the tile was created from.</summary>
    public TileAsset Asset { get; private set; }

    public TileOrigin Origin { get; internal set; }

    public TileKinds Kind { get; set; }

    public BoosterItem BoostersApplicability { get; protected set; } = BoosterItem.All;

    public TileSpeciality Speciality { get; private set; }

    /// <summary>The damage sources that affect the tile, before its layers are considered.</summary>
    public DamageSource AllowedDamageSource { get; protected set; } = DamageSource.AllBase;

    /// <summary>Whether the simulation waits for what the tile does when it is hit.</summary>
    public virtual bool ShouldDelaySimulationOnReaction => false;

    public TileState State { get; private set; }

    public static bool operator ==(Tile? first, Tile? second) =>
        ReferenceEquals(first, second) || (first is not null && second is not null && first.Id == second.Id);

    public static bool operator !=(Tile? first, Tile? second) => !(first == second);

    /// <summary>
    /// Returns an effect's target: the centre of a large square tile if requested, otherwise the given position.
    /// </summary>
    public static Vector2 GetCenterPointForIfSquareMechanic(
        Grid grid,
        Cell targetCell,
        Vector2 targetPosition,
        bool shouldTarget)
    {
        if (!shouldTarget
            || !grid.TryGetCell(targetCell.Coords, out Cell? cell)
            || cell.Tile is not { } tile
            || !cell.HasMultiSizeCellReference())
            return targetPosition;

        int size = tile.GetParam(TileParamEnum.SizeX);
        if (size != tile.GetParam(TileParamEnum.SizeY))
            return targetPosition;

        return cell.Coords.ToEngineVector2() + new Vector2((size - 1) * 0.5f);
    }

    public void SetKind(TileKinds kind, Grid grid, Cell cell) => Kind = kind;

    public Coords GetCoords(Grid grid)
    {
        grid.GetTileCoords(this, out Coords coords);
        return coords;
    }

    public bool Is(TileState flags) => (State & flags) == flags;

    public bool IsAnyOf(TileState flags) => (State & flags) != 0;

    public bool IsNoneOf(TileState flags) => (State & flags) == 0;

    /// <summary>Sets the flags. A single modifier also sets its full state.</summary>
    public void Add(TileState flags) => State |= flags | TileStateExtensions.GetFullStateOfMod(flags);

    /// <summary>Clears the flags, except those that the mechanic itself or another mod still needs.</summary>
    public void Remove(TileState flags)
    {
        State &= ~flags;
        State |= TileMapper.GetSpecialityDefaultState(Speciality) | TileMapper.UnwrapMods(State, forSerialization: false);
    }

    public bool IsBlocker() => State.IsBlockerState()
        || Speciality is TileSpeciality.Sticker or TileSpeciality.Litter or TileSpeciality.Pinata or TileSpeciality.Frame;

    public bool IsBoost() => Speciality.IsBoost();

    /// <summary>Whether a double tap sets the tile off: nothing lies around it.</summary>
    public bool CanBeDoubleTapped() => IsAnyOf(TileState.TriggerByDTap) && IsNoneOf(TileState.ArmorMod);

    public bool Equals(Tile? other) => other is not null && Id == other.Id;

    public override bool Equals(object? obj) => Equals(obj as Tile);

    public override int GetHashCode() => Id;
}
