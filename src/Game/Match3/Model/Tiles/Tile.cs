using System.Collections.Immutable;
using System.Numerics;
using System.Runtime.InteropServices;
using Tilewind.App.Logging;
using Tilewind.Match3.Actions.Tiles;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Snapshots;
using Tilewind.Match3.Simulation.Hits;
using Tilewind.Match3.Simulation.Reactions;

namespace Tilewind.Match3.Model.Tiles;

/// <summary>One piece on the board: a coloured piece, a booster, or one of the mechanics.</summary>
/// <remarks>Two tiles are the same when their ids are equal.</remarks>
public class Tile : IEquatable<Tile>, IGridActor
{
    public const int DefaultHp = 1;

    /// <summary>The layers around a tile in the order in which hits strip them.</summary>
    public static readonly ImmutableArray<TileParamEnum> ArmorParams =
    [
        TileParamEnum.ChainLayerCount, TileParamEnum.IceLayerCount, TileParamEnum.VaseLayerCount,
        TileParamEnum.EggLayerCount, TileParamEnum.FlowerPotLayerCount,
    ];

    // Most tiles are plain and have none.
    private List<TileParam>? _params;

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

    public override string ToString() => $"[{GeneralHelper.ToString(Kind)?[0]}{Id}<{State}> {{{Speciality}}} ]";

    /// <summary>The tile's hit points besides its layers; below 1 it is dead.</summary>
    public int HitPoints { get; private set; } = DefaultHp;

    public bool IsDead => HitPoints < 1;

    /// <summary>Whether a hit from beside the tile or from a colour bomb has to match the tile's colour.</summary>
    public static bool IsSameTileKindDamage(DamageSource damageSource, DamageSource totalAllowedDamageSource) =>
        totalAllowedDamageSource.IsAnyOf(DamageSource.SameTileKind)
        && damageSource.IsAnyOf(DamageSource.AdjacentGeneral | DamageSource.RemoveColorTiles);

    public void MarkAsDead() => HitPoints = 0;

    public bool HasAnyArmor() => HasArmorAbove(0);

    public bool HasMultipleArmorLayer() => HasArmorAbove(1);

    /// <summary>Whether a player's booster may be applied to the tile.</summary>
    public virtual bool CheckApplicability(BoosterItem boosterItem, Cell cell, Grid grid) =>
        IsUnderChainIceOrSand() || (boosterItem & BoostersApplicability) != 0;

    public bool CanBeDamagedBy(DamageSource damageSource, TileKinds damageTileKind)
    {
        if (damageSource == DamageSource.Match && damageTileKind != Kind)
            return false;

        DamageSource total = TileMapper.GetTileStateAllowedDamageSource(State) | AllowedDamageSource;
        total &= ~TileMapper.GetTileStateExcludedDamageSOurce(State);
        return CanBeDamagedBy(damageSource, damageTileKind, total);
    }

    public virtual bool CanBeDamagedBy(
        DamageSource damageSource,
        TileKinds damageTileKind,
        DamageSource totalAllowedDamageSource) => damageSource.IsAnyOf(totalAllowedDamageSource);

    /// <summary>Whether a hit on the tile also reaches the cell's own layers.</summary>
    public bool IsAffectingCellState(DamageSource damageSource, bool isTileRemoved)
    {
        if (Asset is TileAsset.Simple or TileAsset.DynamiteBox)
            return isTileRemoved == (damageSource == DamageSource.MultiBomb);

        return IsBoost() && isTileRemoved == (damageSource == DamageSource.RemoveColorTiles);
    }

    public bool IsRestrictedPerTurn() => Speciality is not (TileSpeciality.Squid or TileSpeciality.Bowling
        or TileSpeciality.Soda or TileSpeciality.DynamiteBox or TileSpeciality.JellyFish);

    /// <summary>Applies one hit. Returns the layer that it removed, if any.</summary>
    public TileState ReduceHitPoints()
    {
        // Sand on a tile lies over its armour, but a tile of sand lies under it.
        if (IsAnyOf(TileState.SandMod) && !(Speciality == TileSpeciality.Sand && HasAnyArmor()))
        {
            Remove(TileState.Sand);
            if (IsAnyOf(TileState.SandMod))
                MarkAsDead();

            return TileState.SandMod;
        }

        TileState before = State;
        foreach (TileParamEnum param in ArmorParams)
        {
            int layers = GetParam(param);
            if (layers < 1)
                continue;

            SetParam(param, layers - 1);
            return layers > 1 ? TileState.None : RemoveLastLayer(TileMapper.ParamToModState(param), before);
        }

        if (IsNoneOf(TileState.Invincible))
            HitPoints--;

        return TileState.None;
    }

    /// <summary>Whether the tile must react to its death; some tiles are back on their feet afterwards.</summary>
    public bool OnBeforeDieReaction()
    {
        if (!IsDead)
            return false;

        if (Speciality.CanDieRepeatedlyMod() && IsComingBack())
        {
            HitPoints = 1;
            int adjacentHp = State.DefaultAdjacentHp();
            if (adjacentHp > 0)
                SetParam(TileParamEnum.AdjacentHp, adjacentHp);
        }

        return true;
    }

    protected bool IsUnderChainIceOrSand() => IsAnyOf(TileState.ChainMod | TileState.IceCubeMod | TileState.SandMod);

    /// <summary>Returns the goal units that the tile still holds, for the assist.</summary>
    public virtual AssistPairs GetAssistState()
    {
        AssistPairs pairs = default;

        if (IsAnyOf(TileState.SquidMod))
        {
            int adjacentHp = GetParam(TileParamEnum.AdjacentHp);
            pairs.Add(new(GoalType.Squid, adjacentHp < 2 ? GetParam(TileParamEnum.SquidsCount) : adjacentHp));
        }

        if (IsAnyOf(TileState.VaseMod))
            pairs.Add(new(GoalType.Vase, GetParam(TileParamEnum.VaseLayerCount)));

        if (IsAnyOf(TileState.IceCubeMod))
            pairs.Add(new(GoalType.IceCubes, GetParam(TileParamEnum.IceLayerCount)));

        if (IsAnyOf(TileState.ChainMod))
            pairs.Add(new(GoalType.Chains, GetParam(TileParamEnum.ChainLayerCount)));

        return pairs;
    }

    /// <summary>Lets the tile handle a hit itself. Returns true if the hit needs no further processing.</summary>
    public virtual bool TryApplyAdjacentDamage(SimulationContext simulationContext, HitContext hitContext) =>
        TakeAdjacentHit(simulationContext, hitContext);

    /// <summary>Creates one of the tiles that this one releases when it reacts; the tile is null when it releases none.</summary>
    public virtual (Tile? Tile, TileAsset Asset, GoalType Goal) CreateTileFromReaction(int id, Cell cell, int index)
    {
        if (!HasParam(TileParamEnum.TileToSpawnFromReaction))
        {
            QzvDebug.LogError(
                LogCat.Match3,
                $"Tile {this} has no TileToSpawnFromReaction param, can't create tile from reaction.");
            return (null, TileAsset.Undefined, GoalType.None);
        }

        TileAsset asset = (TileAsset)GetParam(TileParamEnum.TileToSpawnFromReaction);
        Tile tile = TileFactory.CreateTile(id, asset, new TileOrigin(Creator.Item, cell), TileKinds.None, null);
        return (tile, asset, GoalType.None);
    }

    /// <summary>Consumes one hit and makes the tile react. Returns false if none was left or this was the last.</summary>
    protected bool TakeAdjacentHit(SimulationContext simulationContext, HitContext hitContext)
    {
        int hitsLeft = GetParam(TileParamEnum.AdjacentHp);
        if (hitsLeft < 1)
            return false;

        Change(
            simulationContext,
            hitContext.Coords,
            hitContext.HitWaitParams,
            [(TileParamEnum.AdjacentHp, hitsLeft - 1)]);
        React(simulationContext, hitContext);
        return hitsLeft != 1;
    }

    /// <summary>Makes the tile react to a hit, which counts towards its goal.</summary>
    protected void React(SimulationContext simulationContext, HitContext hitContext) =>
        simulationContext.ReactionHandler.RegisterTileShouldReactOnAdjacentHit(new TileReactRecord(this, hitContext.Coords)
        {
            Kind = TileKinds.None,
            HitWaitParams = hitContext.HitWaitParams,
            Skin = hitContext.Skin,
            CoordsOffset = hitContext.CoordsOffset,
        });

    /// <summary>Consumes one hit of a tile that reacts only to its last one.</summary>
    protected bool CountDownAdjacentHits(SimulationContext simulationContext, HitContext hitContext)
    {
        int hitsLeft = GetParam(TileParamEnum.AdjacentHp);
        if (hitsLeft <= 1)
            return TakeAdjacentHit(simulationContext, hitContext);

        Change(
            simulationContext,
            hitContext.Coords,
            hitContext.Hit.GetHitParams(),
            [(TileParamEnum.AdjacentHp, hitsLeft - 1)]);
        return true;
    }

    /// <summary>Sets numbers of the tile and records that, for the board that the player sees.</summary>
    protected void Change(
        SimulationContext simulationContext,
        Coords coords,
        HitWaitParams hitWaitParams,
        List<(TileParamEnum Param, int Value)> changes)
    {
        foreach ((TileParamEnum param, int value) in changes)
            SetParam(param, value);

        Report(simulationContext, coords, hitWaitParams, changes);
    }

    /// <summary>Records changed parameters for the visible board, without changing the simulated tile.</summary>
    protected void Report(
        SimulationContext simulationContext,
        Coords coords,
        HitWaitParams hitWaitParams,
        List<(TileParamEnum Param, int Value)> changes) =>
        simulationContext.Handler.AddAction(new ActionChangeTileParam(Id, coords, changes, hitWaitParams));

    public Tile Clone(TileAsset? asset = null, TileKinds? kind = null)
    {
        Tile copy = TileFactory.CreateTileByAsset(Id, asset ?? Asset, Origin, kind ?? Kind, GetParamsDto());
        copy.HitPoints = HitPoints;
        copy.State = State;
        return copy;
    }

    /// <summary>Returns a plain tile of undefined colour to take this one's place.</summary>
    public Tile CloneIntoUndefined() => Clone(TileAsset.Simple, TileKinds.Undefined);

    public TileDto ToDto() => new()
    {
        Id = Id,
        Asset = Asset,
        Kind = (int)Kind,
        State = State,
        TileParams = GetParamsDto(),
        Speciality = Speciality,
        hp = HitPoints,
    };

    public void FromDto(TileDto dto)
    {
        Id = dto.Id;
        Asset = dto.Asset;
        State = dto.State;
        Kind = (TileKinds)dto.Kind;
        _params = dto.TileParams is null ? null : [.. dto.TileParams];
        Speciality = dto.Speciality;
        AllowedDamageSource = TileMapper.GetTileSpecialityAllowedDamageSource(Speciality);
        BoostersApplicability = TileMapper.GetAssetDefaultBoosterApplicability(Speciality);
        HitPoints = dto.hp;
    }

    public bool HasParam(TileParamEnum key) => IndexOfParam(key) >= 0;

    /// <summary>Returns a parameter's value, or 0 if the tile does not have it.</summary>
    public int GetParam(TileParamEnum key)
    {
        int index = IndexOfParam(key);
        return index < 0 ? 0 : _params![index].Value;
    }

    public void SetParam(TileParamEnum key, int value)
    {
        int index = IndexOfParam(key);
        if (index >= 0)
        {
            _params![index] = new TileParam(key, value);
            return;
        }

        _params ??= [];
        _params.Add(new TileParam(key, value));
    }

    /// <summary>Removes the parameters that have run out.</summary>
    public void CleanParams()
    {
        _params?.RemoveAll(static param => param.Value <= 0);
        if (_params is { Count: 0 })
            _params = null;
    }

    public List<TileParam>? GetParamsDto() => _params is null ? null : [.. _params];

    /// <summary>Adds defaults for the parameters that the tile requires.</summary>
    public virtual void AddMandatoryParamsTile()
    {
        if (IsAnyOf(TileState.VaseMod) && GetParam(TileParamEnum.VaseLayerCount) < 1)
            SetParam(TileParamEnum.VaseLayerCount, 1);

        int defaultHp = State.DefaultAdjacentHp();
        if (defaultHp <= 0)
            return;

        int adjacentHp = GetParam(TileParamEnum.AdjacentHp);
        if (adjacentHp < 1 || adjacentHp > defaultHp)
            SetParam(TileParamEnum.AdjacentHp, defaultHp);
    }

    private bool HasArmorAbove(int layers)
    {
        if (_params is null)
            return false;

        foreach (TileParamEnum param in ArmorParams)
        {
            if (GetParam(param) > layers)
                return true;
        }

        return false;
    }

    // The last layer of a chain, of ice or of a vase saves what it covers; eggs and flower pots break with theirs.
    private TileState RemoveLastLayer(TileState layer, TileState before)
    {
        Remove(layer);
        if ((before & TileState.Invincible) == 0 && !IsBoost() && (layer & (TileState.EggMod | TileState.FlowerPotMod)) != 0)
            HitPoints--;

        return layer;
    }

    private bool IsComingBack()
    {
        bool isUsedUp = false;

        if (HasParam(TileParamEnum.RestoresCount) && Speciality != TileSpeciality.Toad)
        {
            int restores = GetParam(TileParamEnum.RestoresCount);
            isUsedUp = restores <= 1;
            if (!isUsedUp)
                SetParam(TileParamEnum.RestoresCount, restores - 1);
        }

        if (HasParam(TileParamEnum.SquidsCount))
            isUsedUp = GetParam(TileParamEnum.SquidsCount) < 1;

        return HasParam(TileParamEnum.TukTukCount) ? GetParam(TileParamEnum.TukTukCount) > 0 : !isUsedUp;
    }

    private int IndexOfParam(TileParamEnum key)
    {
        ReadOnlySpan<TileParam> entries = CollectionsMarshal.AsSpan(_params);
        for (int i = 0; i < entries.Length; i++)
        {
            if (entries[i].Param == key)
                return i;
        }

        return -1;
    }
}
