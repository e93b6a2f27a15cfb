/*
 * Shows the landing of a propeller with a sound and a destroy effect. The base class holds it back
 * until an active object satisfies the predicate for this propeller, then calls `Show`, deletes
 * the propeller's target markers and releases the cells.
 */
using System.Numerics;
using Tilewind.App.Audio;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Render.Waiting;

namespace Tilewind.Match3.Actions.Flights;

/// <summary>A propeller lands on its cell.</summary>
public sealed class ActionPropellerExplosion(int propellerId, Cell cell, Coords sourceCoords) : TargetLandingAction(
    new PropellerActiveBoardObjectPredicate(propellerId),
    BoardObjectKind.PropellerTarget,
    propellerId,
    cell,
    sourceCoords)
{
    protected override void Show(Grid grid, PlaySimulationActionProxy proxy)
    {
        // Missing settings do not match the pattern, so they count as not centred.
        bool isCentred = proxy.Settings.GetSettingsForEffect<PropellerEffectSettings>(FxType.PropellerFlight)
            is { PropellerTargetCenterOfSquareMechanic: true };
        Vector2 position = TargetCell.Coords.ToEngineVector2();

        AudioProxy.PlaySound("PropellerLand");
        proxy.FXRenderer.SpawnPropellerDestroy(
            Tile.GetCenterPointForIfSquareMechanic(grid, TargetCell, position, isCentred));
    }
}
