/*
 * Gives the animals whose frames were hit a new place, or releases them. MarkAnimalReceivedDamage
 * gathers them, and HandleAnimals later settles the whole list in shuffled order and empties it.
 * For each animal the search widens from the cells around it to those around connected animals.
 * Success marks a frame with AnimalMod and queues an action through _handler; failure registers a
 * reaction and counts towards the animal goal, which can clear the remaining frames.
 */
using Tilewind.Match3.Actions.Tiles;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Simulation.Hits.Popping;

// An animal whose frame is hit moves on to an empty frame nearby, or comes free when there is none.
public sealed partial class PopSystem
{
    private readonly List<HiddenAnimal> _hiddenAnimals = [];
    private readonly List<Coords> _animalsSpreadCoords = [];

    /// <summary>Notes that the frame of an animal was hit.</summary>
    public void MarkAnimalReceivedDamage(Coords coords, int tileId, HitWaitParams? hitWaitParams) =>
        _hiddenAnimals.Add(new HiddenAnimal(tileId, coords, hitWaitParams));

    /// <summary>
    /// Both cells must exist and have no wall between them, so a wall splits two adjacent animals
    /// into separate groups unless others link them.
    /// </summary>
    private static bool IsNeighbourCell(Grid grid, Coords first, Coords second) => first.IsUnitDistanceFrom(second)
        && grid.GetCell(first) is not null
        && grid.GetCell(second) is not null
        && !grid.HasWallBetween(first, second);

    private void HandleAnimals(in Pass pass)
    {
        if (_hiddenAnimals.Count == 0)
            return;

        // The order matters because animals compete for frames: an early one may take the last
        // free frame and leave a later one to be released.
        _hiddenAnimals.DeterministicShuffle();
        int released = 0;

        for (int i = 0; i < _hiddenAnimals.Count; i++)
        {
            HiddenAnimal animal = _hiddenAnimals[i];
            // The group is searched only after the animal's own surroundings have failed.
            if (TryHideAround(pass.Grid, animal.Coords) || TryHideAroundGroup(pass.Grid, animal.Coords))
                continue;

            pass.ReactionHandler.RegisterTileShouldReactOnDie(
                pass.Grid,
                _handler,
                hitWaitParams: null,
                animal.Coords,
                animal.TileId,
                TileAsset.Frame,
                TileSpeciality.Frame,
                TileState.AnimalMod,
                TileKinds.None);

            released++;
            // Uses equality, so the clearing is triggered by the release that exactly reaches the
            // remaining count: with 3 left, the third one does it.
            if (released == pass.GoalSystem.GetLeftGoalCount(GoalType.Animal))
                RemoveAllFrames(pass, animal.HitWaitParams);
        }

        _hiddenAnimals.Clear();
    }

    private bool TryHideAroundGroup(Grid grid, Coords coords)
    {
        ListGroupOf(grid, coords);
        // Index 0 holds the animal itself, whose surroundings were tried before this call.
        for (int i = 1; i < _animalsSpreadCoords.Count; i++)
        {
            if (TryHideAround(grid, _animalsSpreadCoords[i]))
                return true;
        }

        return false;
    }

    // The hidden animals that reach this one from frame to frame.
    private void ListGroupOf(Grid grid, Coords coords)
    {
        _animalsSpreadCoords.Clear();
        _animalsSpreadCoords.Add(coords);

        int countBefore;
        // The group grows through its newest members, so the list is walked again until its size
        // stops changing. It ends because a position is added only once and the records are
        // finite.
        do
        {
            countBefore = _animalsSpreadCoords.Count;
            foreach (HiddenAnimal other in _hiddenAnimals)
            {
                // The search through the group is finished before Add runs, so the list is never
                // changed while it is being enumerated.
                if (!_animalsSpreadCoords.Contains(other.Coords) && IsBesideGroup(grid, other.Coords))
                    _animalsSpreadCoords.Add(other.Coords);
            }
        }
        while (_animalsSpreadCoords.Count > countBefore);
    }

    private bool IsBesideGroup(Grid grid, Coords coords)
    {
        foreach (Coords member in _animalsSpreadCoords)
        {
            if (IsNeighbourCell(grid, member, coords))
                return true;
        }

        return false;
    }

    private bool TryHideAround(Grid grid, Coords origin)
    {
        // Only the first direction is random. The loop then turns by 90 degrees each time and
        // tries four directions, before falling back to the origin.
        Coords step = RandomSystem.NextStep();

        for (int i = 0; i < 4; i++)
        {
            if (TryHideIn(grid, origin + step, origin))
                return true;

            step = new Coords(-step.Y, step.X);
        }

        return TryHideIn(grid, origin, origin);
    }

    private bool TryHideIn(Grid grid, Coords target, Coords origin)
    {
        // The wall test is skipped for the origin, which has no border to cross. A frame that
        // already holds an animal is refused, so two animals cannot share one.
        if (!grid.TryGetCell(target, out Cell? cell)
            || (target != origin && cell.HasWallTo(origin))
            || cell.Tile is not { Speciality: TileSpeciality.Frame } frame
            || frame.IsAnyOf(TileState.AnimalMod))
            return false;

        frame.Add(TileState.AnimalMod);
        _handler.AddAction(new ActionAddModifier(target, origin, frame, TileState.AnimalMod));
        return true;
    }

    private void RemoveAllFrames(in Pass pass, HitWaitParams? hitWaitParams)
    {
        foreach (Cell cell in pass.Grid.Cells)
        {
            if (cell.Tile is not { Speciality: TileSpeciality.Frame } frame)
                continue;

            // Tells the action queue that the frame has no hits left before the kill, whatever its
            // count was.
            List<(TileParamEnum Param, int Value)> noHitsLeft = [(TileParamEnum.AdjacentHp, 0)];
            _handler.AddAction(new ActionChangeTileParam(frame.Id, cell.Coords, noHitsLeft, hitWaitParams));
            KillTile(pass, cell, hitWaitParams, skipsDestroyAnim: false);
        }
    }

    /// <summary>
    /// Keeps the tile id and position from the time of the hit, so the release does not need to
    /// look the tile up again.
    /// </summary>
    private readonly record struct HiddenAnimal(int TileId, Coords Coords, HitWaitParams? HitWaitParams);
}
