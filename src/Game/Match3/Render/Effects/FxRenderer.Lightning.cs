/*
 * Shows lightning that strikes one cell from above or jumps from one cell to groups of others.
 * Both group methods hand their colours and callbacks to ForEachGroup, which spreads the groups
 * over time, and SpawnBolt draws each bolt. The strike callbacks do not depend on the bolts: if
 * the pool gives none, onHit and onStrike are still called. Later groups are read when their delay
 * has passed, so the caller must leave the lists unchanged until then.
 */
using System.Numerics;
using Tilewind.App.Audio;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Effects.Lightning;
using Tilewind.Match3.Render.Effects.Simple;
using Tilewind.Match3.Simulation.Matching;
using Tilewind.Services.Haptics;

namespace Tilewind.Match3.Render.Effects;

// Lightning bolts and their chains.
public sealed partial class FxRenderer
{
    // A row above every board.
    private const int SkyRow = 15;

    // How long the bolt stays visible after the strike.
    private const float AfterglowSeconds = 0.16f;

    public void SpawnLightningFromSky(Coords coords, TileKinds kind, float time, Action onHit)
    {
        // The strike comes at half the time. With a time of 0.6, the hit falls at 0.3 and the bolt
        // is released at 0.76.
        float strikeTime = time / 2;
        // The bolt starts in a random column, which may lie one to the left of the board. Without
        // a grid the width counts as 1.
        Coords start = new(ShowRandom.Between(-1, _gameController.Grid?.Width ?? 1), SkyRow);
        if (_rendererContainers.SpawnFx<LightningBoltEffect>(FxType.LightningBolt) is { } bolt)
        {
            SetAutoreleaseComponentTimer(bolt.SceneObject, time + AfterglowSeconds);
            bolt.PlayAsBrokenLine(
                _rendererContainers.GetFxPool(FxType.LightningRainPiece),
                start,
                coords,
                place => Flat(_gridController.ToDisplacedLocalPosition(place)),
                strikeTime,
                Tint.White,
                Tint.White,
                width: 1);
        }

        // Scheduled outside the block above, so the hit is reported even when no bolt was spawned.
        InvokeUnlessCompleted(strikeTime, onHit);
        // The place is worked out when the strike comes, not when the bolt starts, so the hit
        // effect uses the board's position at that moment.
        InvokeUnlessCompleted(strikeTime, () =>
        {
            Vector3 place = Flat(_gridController.ToWorldPosition(coords.ToEngineVector2()));
            if (_rendererContainers.SpawnFx<SingleClipEffect>(FxType.LightningHit) is { } hit)
                LocateEffectInWorldSpace(hit.SceneObject, releaseTime: 1, place);

            AudioProxy.PlaySound("LightningHit");
            PlayHapticFeedback(ImpactPreset.HeavyImpact, allowMultiple: false);
        });
    }

    public void SpawnLightningBoltsChain(
        Cell colorBombCell,
        List<(TileKinds Kind, List<CellWithTileKinds> Cells)> groups,
        float duration,
        float lightningsWidth,
        Action<Coords> onStrike)
    {
        AudioProxy.PlaySound("LightningBoltStart");
        PlayHapticFeedback(ImpactPreset.HeavyImpact, allowMultiple: false);
        Tint super = _settings.SuperDiscoBallRegularTilesOverlayColor;
        ForEachGroup(groups, _settings.RegularTilesStageDelayWhileUsingSuperDiscoBall, (i, target) =>
        {
            // Groups after the first take the super colour for both tints. In the first group a
            // cell with a kind gets that tile's colour, and one without a kind gets white.
            if (i > 0)
                Strike(super, super);
            else if (target.TileKinds > TileKinds.None)
                WithKind(target.TileKinds, tile => Strike(tile.Color, _settings.DiscoBallRegularTilesOverlayColor));
            else
                Strike(Tint.White, _settings.DiscoBallRegularTilesOverlayColor);

            void Strike(Tint baseColor, Tint overlayColor)
            {
                AudioProxy.PlaySound("LightningBoltJump");
                SpawnBolt(colorBombCell.Coords, target.Cell.Coords, duration, lightningsWidth, baseColor, overlayColor);
                // Called once for each cell, right after its bolt is requested, so a cell listed
                // twice is reported twice.
                onStrike(target.Cell.Coords);
                PlayHapticFeedback(ImpactPreset.MediumImpact, allowMultiple: false);
            }
        });
    }

    public void SpawnLightningBoltsFromFirstPoint(
        Coords source,
        List<(TileKinds Kind, List<CellWithTileKinds> Cells)> groups,
        float duration,
        float lightningsWidth,
        Action<Coords> onStrike)
    {
        AudioProxy.PlaySound("LightningBoltStart");
        AudioProxy.PlaySound("LightningBoltJump");
        PlayHapticFeedback(ImpactPreset.HeavyImpact, allowMultiple: false);
        Tint super = _settings.SuperDiscoBallBoostersTilesOverlayColor;
        ForEachGroup(groups, _settings.BoostersStageDelayWhileUsingSuperDiscoBall, (i, target) =>
        {
            // Unlike in the chain, the first group is white whatever the kind of its tiles; later
            // groups again use the super colour twice.
            Tint baseColor = i == 0 ? Tint.White : super;
            Tint overlayColor = i == 0 ? _settings.DiscoBallBoostersTilesOverlayColor : super;
            SpawnBolt(source, target.Cell.Coords, duration, lightningsWidth, baseColor, overlayColor);
            onStrike(target.Cell.Coords);
            PlayHapticFeedback(ImpactPreset.MediumImpact, allowMultiple: false);
        });
    }

    /// <summary>Runs the action for one group after the other, the first without delay.</summary>
    private void ForEachGroup(
        List<(TileKinds Kind, List<CellWithTileKinds> Cells)> groups, float stageDelay, Action<int, CellWithTileKinds> strike)
    {
        for (int i = 0; i < groups.Count; i++)
        {
            // Each delayed action needs its own copy. A for loop has one i for all its rounds, so
            // a late StrikeAll would read groups.Count and index past the end.
            int group = i;
            if (i == 0)
                StrikeAll();
            else
                InvokeUnlessCompleted(i * stageDelay, StrikeAll);

            // The first group runs before ForEachGroup returns, so its callbacks reach the caller
            // while it is still inside the call.
            void StrikeAll() => groups[group].Cells.ForEach(target => strike(group, target));
        }
    }

    private void SpawnBolt(Coords from, Coords to, float duration, float width, Tint baseColor, Tint overlayColor)
    {
        // Leaves quietly when there is no bolt, which lets the callers go on to their callbacks
        // and haptics.
        if (_rendererContainers.SpawnFx<LightningBoltEffect>(FxType.LightningBolt) is not { } bolt)
            return;

        SetAutoreleaseComponentTimer(bolt.SceneObject, duration);
        bolt.PlayAsStraightLine(
            _rendererContainers.GetFxPool(FxType.LightningBoltPiece), from, to, CellSize, baseColor, overlayColor, width);
    }
}
