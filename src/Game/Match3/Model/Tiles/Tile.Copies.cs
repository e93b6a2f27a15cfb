/*
 * Copies a tile through TileFactory and moves its data to and from a TileDto, copying the
 * parameter list each time so that the two sides never share one.
 */
using Tilewind.Match3.Model.Snapshots;

namespace Tilewind.Match3.Model.Tiles;

// Cloning, and conversion to and from snapshots.
public partial class Tile
{
    public Tile Clone(TileAsset? asset = null, TileKinds? kind = null)
    {
        Tile copy = TileFactory.CreateTileByAsset(Id, asset ?? Asset, Origin, kind ?? Kind, GetParamsDto());
        // Construction sets default hit points and states, so the current ones are carried over
        // afterwards.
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
        // The snapshot holds neither of these two, so they are derived from the speciality, which
        // must be set first.
        AllowedDamageSource = TileMapper.GetTileSpecialityAllowedDamageSource(Speciality);
        BoostersApplicability = TileMapper.GetAssetDefaultBoosterApplicability(Speciality);
        HitPoints = dto.hp;
    }
}
