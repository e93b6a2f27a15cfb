using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Actions.Tiles;

/// <summary>An action that puts a new tile into a cell.</summary>
public interface ITileSpawnAction
{
    bool DoesTileSatisfySpeciality(TileSpeciality speciality);
}
