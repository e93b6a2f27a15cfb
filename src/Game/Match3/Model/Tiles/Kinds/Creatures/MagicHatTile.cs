using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Model.Tiles.Kinds.Creatures;

public sealed class MagicHatTile(TileSeed seed) : Tile(seed, TileSpeciality.MagicHat)
{
    /// <summary>Boosters apply as long as there are rabbits inside.</summary>
    public override bool CheckApplicability(BoosterItem boosterItem, Cell cell, Grid grid) =>
        IsUnderChainIceOrSand() || GetParam(TileParamEnum.MagicHatOutOfRabbitsFlag) < 1;
}
