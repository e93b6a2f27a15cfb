using Tilewind.Match3.Model;

namespace Tilewind.Match3.Simulation.Actions;

/// <summary>An action that puts a new tile into a cell.</summary>
public interface ITileSpawnAction
{
    bool DoesTileSatisfySpeciality(TileSpeciality speciality);
}
