/*
 * Shows the landing of a rocket: a sound, an occupier on the cell and the destroy effect. The base
 * class gets the predicate, the target kind and the id that tie this landing to its fireworks, and
 * Show supplies only what is seen and heard.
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

/// <summary>A rocket of fireworks lands on its cell.</summary>
public sealed class ActionFireWorksExplosion(int fireWorksId, Cell cell, Coords sourceCoords) : TargetLandingAction(
    new FireWorksActiveBoardObjectPredicate(fireWorksId),
    BoardObjectKind.FireWorksTarget,
    fireWorksId,
    cell,
    sourceCoords)
{
    protected override void Show(Grid grid, PlaySimulationActionProxy proxy)
    {
        FireWorksEffectSettings? settings =
            proxy.Settings.GetSettingsForEffect<FireWorksEffectSettings>(FxType.FireWorksFlight);
        Vector2 position = TargetCell.Coords.ToEngineVector2();

        AudioProxy.PlaySound("FireworksRocketLand");
        // Without settings the landing still plays its sound and effect, but the cell is not kept
        // occupied.
        if (settings is not null)
        {
            IBoardObjectFactory factory = proxy.TileTickPlayer.BoardObjectFactory;
            factory.CreateStaticOccupier(settings.ReleaseFireWorksRocketTargetFx, position);
        }

        // The effect may be moved to the centre of a square mechanic, but only if the settings
        // exist and ask for it; missing settings count as false.
        proxy.FXRenderer.SpawnFireWorksDestroy(Tile.GetCenterPointForIfSquareMechanic(
            grid,
            TargetCell,
            position,
            settings is { FireWorksTargetCenterOfSquareMechanic: true }));
    }

    protected override string GetMembersString() => $"targetCoords={TargetCell.Coords} uniqueId={UniqueId}";
}
