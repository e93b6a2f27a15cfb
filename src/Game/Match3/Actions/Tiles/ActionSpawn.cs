/*
 * Adds a new tile to its cell and plays its appearance. Both execution paths first delete the
 * invisible occupier standing on the cell and then add the tile through ModifyGrid. The initial
 * path also raises the creation event, shows the view with its sound, adds goals and releases the
 * coordinate.
 */
using System.Numerics;
using Tilewind.App.Audio;
using Tilewind.Match3.Actions.Boosters;
using Tilewind.Match3.Actions.Movement;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Render.Waiting;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Actions.Tiles;

/// <summary>Makes a tile appear on its cell.</summary>
public sealed class ActionSpawn : Match3ActionBase, ITileSpawnAction
{
    /// <summary>Two positions whose squared distance is below this count as equal.</summary>
    private const float SquaredTolerance = 9.9999994e-11f;

    private readonly Coords _start;
    private readonly Tile _tile;
    private readonly GoalType _goalType;

    public ActionSpawn(Coords start, Tile tile, HitWaitParams? hitWaitParams, GoalType goalType)
    {
        _start = start;
        _tile = tile.Clone();
        _goalType = goalType;
        AffectedCoords.Add(start);
        WaitCondition = ActionWaitConditionFactory.Create(hitWaitParams);
    }

    public bool DoesTileSatisfySpeciality(TileSpeciality speciality) => _tile.Speciality == speciality;

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        // Raised for this tile whatever its speciality, and before it is in the grid, so a
        // listener that looks at the cell will not find it yet.
        PowerupCreatedEvent message = proxy.EventDispatcher.GetMessage<PowerupCreatedEvent>();
        message.Set(_tile);
        proxy.EventDispatcher.TriggerEvent(message);

        OpenCell(proxy);
        if (ModifyGrid(grid) is { } cell)
            Show(proxy, cell);

        // Does not depend on ModifyGrid: the goals are added even when the cell was not found.
        if (_goalType != GoalType.None)
            proxy.GoalPanel.AddGoals(grid, proxy.GoalsSystem, _goalType).Forget();

        ReleaseAllCoords();
    }

    public override void CompletionExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        OpenCell(proxy);
        ModifyGrid(grid);
    }

    protected override string GetMembersString() =>
        $"tileId={_tile.Id} coords={_start} specialty={GeneralHelper.ToString(_tile.Speciality)}";

    /// <summary>Removes the blocker that reserved the cell for this tile.</summary>
    private void OpenCell(PlaySimulationActionProxy proxy)
    {
        Vector2 place = _start.ToEngineVector2();
        // The limit is on the squared distance and equals about 0.00001 in plain distance. An
        // occupier 0.001 away has a squared distance of 0.000001, which is too large, so it stays.
        proxy.TileTickPlayer.DeleteObjects(found => found.Kind == BoardObjectKind.StaticInvisibleOccupier
            && Vector2.DistanceSquared(found.Position, place) < SquaredTolerance);
    }

    private Cell? ModifyGrid(Grid grid)
    {
        // Keeps the count above the highest id used. For id 41 a count of 40 becomes 42, while a
        // count of 50 stays.
        grid.TilesSpawnedCount = Math.Max(grid.TilesSpawnedCount, _tile.Id + 1);
        if (!grid.TryGetCell(_start, out Cell? cell))
            return null;

        cell.AddTile(_tile);
        return cell;
    }

    private void Show(PlaySimulationActionProxy proxy, Cell cell)
    {
        if (proxy.TileController.ShowAtRest(cell, _tile, force: true) is not { } view)
            return;

        view.CustomAnimatedAppear();
        view.TriggerFormationIntroAnimation();

        // Bomb and propeller share a sound. Other specialities give null, which skips both the
        // sound and the move to the formation container.
        string? sound = _tile.Speciality switch
        {
            TileSpeciality.RowBreaker => "HorLinebreakerFormation",
            TileSpeciality.ColumnBreaker => "VerLinebreakerFormation",
            TileSpeciality.Bomb or TileSpeciality.Propeller => "BombFormation",
            TileSpeciality.ColorBomb => "ColorBombFormation",
            _ => null,
        };

        if (sound is null)
            return;

        AudioProxy.PlaySound(sound);
        view.MoveToBoostFormationContainerForIntro();
    }
}
