/*
 * Times lightning strikes and tells the caller when a cell is hit. A strike from the sky draws a
 * zigzag bolt and reports the hit at half its time; the two chain methods send straight bolts to
 * groups of cells, stage by stage, through ForEachGroup and SpawnBolt. Callbacks do not depend on
 * a bolt being available. Delayed steps go through the stage's InvokeUnlessCompleted, so stopping
 * its timers drops them.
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

/// <summary>Lightning bolts and their chains.</summary>
internal sealed class LightningFx(FxStage stage)
{
    // A row above every board.
    private const int SkyRow = 15;

    // How long the bolt stays visible after the strike.
    private const float AfterglowSeconds = 0.16f;

    /// <summary>
    /// With a time of 1, the last segment and the hit come at 0.5 seconds, and the bolt is released
    /// at 1.16.
    /// </summary>
    public void SpawnLightningFromSky(Coords coords, TileKinds kind, float time, Action onHit)
    {
        float strikeTime = time / 2;
        // The range of columns begins one to the left of the board, so a bolt can come in at a
        // slant. Without a grid the width counts as 1.
        Coords start = new(ShowRandom.Between(-1, stage.GameController.Grid?.Width ?? 1), SkyRow);
        if (stage.Containers.SpawnFx<LightningBoltEffect>(FxType.LightningBolt) is { } bolt)
        {
            stage.SetAutoreleaseComponentTimer(bolt.SceneObject, time + AfterglowSeconds);
            bolt.PlayAsBrokenLine(
                stage.Containers.GetFxPool(FxType.LightningRainPiece),
                start,
                coords,
                place => FxStage.Flat(stage.GridController.ToDisplacedLocalPosition(place)),
                strikeTime,
                new LightningLook(Tint.White, Tint.White, Width: 1));
        }

        // Registered outside the check for the bolt, so the caller hears of the hit even if none
        // is drawn.
        stage.InvokeUnlessCompleted(strikeTime, onHit);
        stage.InvokeUnlessCompleted(strikeTime, () =>
        {
            // Worked out at the strike and not at the call, so the hit lands where the board is by
            // then.
            Vector3 place = FxStage.Flat(stage.GridController.ToWorldPosition(coords.ToEngineVector2()));
            if (stage.Containers.SpawnFx<SingleClipEffect>(FxType.LightningHit) is { } hit)
                stage.LocateEffectInWorldSpace(hit.SceneObject, releaseTime: 1, place);

            AudioProxy.PlaySound("LightningHit");
            stage.PlayHapticFeedback(ImpactPreset.HeavyImpact, allowMultiple: false);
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
        stage.PlayHapticFeedback(ImpactPreset.HeavyImpact, allowMultiple: false);
        Tint super = stage.Settings.SuperDiscoBallRegularTilesOverlayColor;
        ForEachGroup(groups, stage.Settings.RegularTilesStageDelayWhileUsingSuperDiscoBall, (i, target) =>
        {
            // Later groups use the super colour for both layers. In the first group the tile's own
            // colour is the base, or white if it has no kind; since that lookup is asynchronous,
            // Strike may run after the method has returned.
            if (i > 0)
                Strike(super, super);
            else if (target.TileKinds > TileKinds.None)
                stage.WithColor(
                    target.TileKinds,
                    Tint.White,
                    color => Strike(color, stage.Settings.DiscoBallRegularTilesOverlayColor));
            else
                Strike(Tint.White, stage.Settings.DiscoBallRegularTilesOverlayColor);

            void Strike(Tint baseColor, Tint overlayColor)
            {
                AudioProxy.PlaySound("LightningBoltJump");
                SpawnBolt(
                    colorBombCell.Coords,
                    target.Cell.Coords,
                    duration,
                    new LightningLook(baseColor, overlayColor, lightningsWidth));
                // Runs after the bolt was requested, whether or not there was one, so play can go
                // on without the picture.
                onStrike(target.Cell.Coords);
                stage.PlayHapticFeedback(ImpactPreset.MediumImpact, allowMultiple: false);
            }
        });
    }

    /// <summary>
    /// Differs from the chain above in two ways: the jump sound plays once for the whole call and
    /// not per target, and no colour is looked up, so the first group strikes before the method
    /// returns.
    /// </summary>
    public void SpawnLightningBoltsFromFirstPoint(
        Coords source,
        List<(TileKinds Kind, List<CellWithTileKinds> Cells)> groups,
        float duration,
        float lightningsWidth,
        Action<Coords> onStrike)
    {
        AudioProxy.PlaySound("LightningBoltStart");
        AudioProxy.PlaySound("LightningBoltJump");
        stage.PlayHapticFeedback(ImpactPreset.HeavyImpact, allowMultiple: false);
        Tint super = stage.Settings.SuperDiscoBallBoostersTilesOverlayColor;
        ForEachGroup(groups, stage.Settings.BoostersStageDelayWhileUsingSuperDiscoBall, (i, target) =>
        {
            Tint baseColor = i == 0 ? Tint.White : super;
            Tint overlayColor = i == 0 ? stage.Settings.DiscoBallBoostersTilesOverlayColor : super;
            SpawnBolt(source, target.Cell.Coords, duration, new LightningLook(baseColor, overlayColor, lightningsWidth));
            onStrike(target.Cell.Coords);
            stage.PlayHapticFeedback(ImpactPreset.MediumImpact, allowMultiple: false);
        });
    }

    /// <summary>Runs the action for one group after the other, the first without delay.</summary>
    private void ForEachGroup(
        List<(TileKinds Kind, List<CellWithTileKinds> Cells)> groups, float stageDelay, Action<int, CellWithTileKinds> strike)
    {
        for (int i = 0; i < groups.Count; i++)
        {
            // The loop variable is shared by the delayed calls and would equal the number of
            // groups when they run, past the end of the list. This copy keeps each call on its own
            // group.
            int group = i;
            if (i == 0)
                StrikeAll();
            else
                stage.InvokeUnlessCompleted(i * stageDelay, StrikeAll);

            // Reads the cells when the stage fires, so the caller must leave the lists unchanged
            // until the last group has struck.
            void StrikeAll() => groups[group].Cells.ForEach(target => strike(group, target));
        }
    }

    private void SpawnBolt(Coords from, Coords to, float duration, LightningLook look)
    {
        if (stage.Containers.SpawnFx<LightningBoltEffect>(FxType.LightningBolt) is not { } bolt)
            return;

        // The duration is the bolt's whole life, since a straight line is drawn at once.
        stage.SetAutoreleaseComponentTimer(bolt.SceneObject, duration);
        bolt.PlayAsStraightLine(stage.Containers.GetFxPool(FxType.LightningBoltPiece), from, to, stage.CellSize, look);
    }
}
