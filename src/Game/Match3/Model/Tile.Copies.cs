/*
 * Covers the ways in which a tile is copied, saved, restored and turned into other things. Clone
 * builds a second tile through TileFactory, while ToDto and FromDto move the state through a
 * TileDto, with FromDto overwriting the tile it is called on. GetAssistState reads the mods and
 * parameters to report what is left for the goals, and CreateTileFromReaction makes the tile named
 * by a parameter.
 */
using System.Numerics;
using Tilewind.App.Logging;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Snapshots;

namespace Tilewind.Match3.Model;

public partial class Tile
{
    /// <summary>Where an effect flies to: the middle of a large square tile, if wanted, or the given place.</summary>
    public static Vector2 GetCenterPointForIfSquareMechanic(
        Grid grid,
        Cell targetCell,
        Vector2 targetPosition,
        bool shouldTarget)
    {
        // The tile is looked up in the given grid by coordinates, not taken from targetCell. Any
        // failed condition falls back to the caller's position.
        if (!shouldTarget
            || !grid.TryGetCell(targetCell.Coords, out Cell? cell)
            || cell.Tile is not { } tile
            || !cell.HasMultiSizeCellReference())
            return targetPosition;

        int size = tile.GetParam(TileParamEnum.SizeX);
        if (size != tile.GetParam(TileParamEnum.SizeY))
            return targetPosition;

        // The offset goes from the middle of the first cell to the middle of the square, equally
        // on both axes: size 1 adds 0, size 2 adds 0.5 and size 3 adds 1.
        return cell.Coords.ToEngineVector2() + new Vector2((size - 1) * 0.5f);
    }

    /// <summary>
    /// The copy keeps the same Id, so it stands in for this tile rather than beside it.
    /// </summary>
    public Tile Clone(TileAsset? asset = null, TileKinds? kind = null)
    {
        Tile copy = TileFactory.CreateTileByAsset(Id, asset ?? Asset, Origin, kind ?? Kind, GetParamsDto());
        // Hit points and state are set after the factory call so that the current values replace
        // whatever creation gave the copy, even when the asset or kind is changed.
        copy.HitPoints = HitPoints;
        copy.State = State;
        return copy;
    }

    /// <summary>A plain tile in its place whose colour is still to be decided.</summary>
    public Tile CloneIntoUndefined() => Clone(TileAsset.Simple, TileKinds.Undefined);

    /// <summary>What the tile still stands for in the goals that the assist watches.</summary>
    public virtual AssistPairs GetAssistState()
    {
        AssistPairs pairs = default;

        // The checks are independent, so a tile with both ice and a chain reports two pairs.
        if (IsAnyOf(TileState.SquidMod))
        {
            // Above 1, the adjacent hit points are reported; below 2, the number of squids is.
            // With AdjacentHp 3 the goal gets 3, with 1 it gets SquidsCount.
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

    /// <summary>One of the tiles that this one releases when it reacts; no tile when it releases none.</summary>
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
        // Copies the list, so later changes to this tile's parameters do not alter the snapshot.
        _params = dto.TileParams is null ? null : [.. dto.TileParams];
        Speciality = dto.Speciality;
        // The DTO carries neither this mask nor the next one. Both are derived from Speciality,
        // which must be restored first.
        AllowedDamageSource = TileMapper.GetTileSpecialityAllowedDamageSource(Speciality);
        BoostersApplicability = TileMapper.GetAssetDefaultBoosterApplicability(Speciality);
        HitPoints = dto.hp;
    }
}
