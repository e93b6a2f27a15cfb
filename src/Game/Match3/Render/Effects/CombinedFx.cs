/*
 * Starts the effects that need more than a place and a release time: merging boosters, the comet,
 * the wave of stars, and attacks from one cell on another. The methods share one pattern: take an
 * effect from the stage's pool, give up if none comes back, place it, set it up and arrange for
 * its release. Some are released by a timer, others by the end of their own clip. Later steps go
 * through InvokeUnlessCompleted or a callback given to the effect. The class keeps no state
 * between calls; all of it lives in the stage and the effects.
 */
using System.Numerics;
using Tilewind.App.Audio;
using Tilewind.App.Logging;
using Tilewind.Core.Pools;
using Tilewind.Core.Routines;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Containers;
using Tilewind.Match3.Render.Effects.Combines;
using Tilewind.Match3.Render.Effects.Creatures;
using Tilewind.Match3.Render.Effects.Simple;
using Tilewind.Match3.Render.Effects.Waves;
using Tilewind.Match3.Render.Tiles;
using Tilewind.Services.Haptics;
using Tilewind.Ui.Effects;

namespace Tilewind.Match3.Render.Effects;

/// <summary>Effects in several steps, and those between two places.</summary>
internal sealed class CombinedFx(FxStage stage)
{
    /// <summary>
    /// Distances below this count as zero, so that they are never used as a divisor.
    /// </summary>
    private const float Nearly = 0.00001f;

    private static readonly Tint s_fire = Tint.Parse("ffb84a");

    public void SpawnBomb(Grid grid, Coords coords, int radius, TileKinds tileKind, bool withShake, float time)
    {
        // Without an effect the method stops here, so the board does not shake either.
        if (stage.Spawn<BombEffect>(FxType.DoubleBomb, coords.ToEngineVector2() + FxStage.CellCenter, time) is not { } effect)
            return;

        stage.WithColor(tileKind, s_fire, color =>
        {
            effect.Init(grid, stage.TileController, coords, radius, color);
            if (withShake)
                stage.ShakeBoard(coords, ShakeSettingsType.Bomb);
        });
    }

    /// <summary>
    /// A radius of 2 is the size for which the DoubleBomb recipe is drawn.
    /// </summary>
    public void SpawnPropellerLinebreakerImpact(Grid grid, Coords coords) =>
        SpawnBomb(grid, coords, radius: 2, TileKinds.Red, withShake: true, time: 1);

    public void SpawnStars(Grid grid, Vector2 startPoint, float time)
    {
        // The last cell sets the scale, so the grid must have at least one cell. A cell's delay is
        // its share of this distance: with time 1 and a farthest distance of 8, a cell 4 away gets
        // its star after 0.5 seconds.
        float farthest = Vector2.Distance(grid.Cells[^1].Coords.ToEngineVector2(), startPoint);
        foreach (Cell cell in grid.Cells)
        {
            float distance = Vector2.Distance(cell.Coords.ToEngineVector2(), startPoint);
            // If the start lies on the last cell, the division would give infinity or NaN, so all
            // stars appear at once.
            float delay = farthest < Nearly ? 0 : distance * time / farthest;
            stage.InvokeUnlessCompleted(
                delay,
                () => stage.Spawn<SingleClipEffect>(FxType.TileStar, cell.Coords, releaseTime: 0.5f));
        }
    }

    public void SpawnComet(Coords target, float timeForComet)
    {
        // The turn is counted down first and in every case, even if no comet can be shown.
        stage.ReduceOneTurn();
        // The comet leaves from the text of the turns panel, or from the board's origin when there
        // is no panel.
        Vector3 start = stage.TurnsPanel?.TextTargetTransform.Position ?? stage.GridController.Transform.Position;
        Transform tiles = stage.Containers.GetContainer(ContainerType.Tiles)!;
        // The target is local to the board, while the start is a world position, so it is
        // converted before both go to Play.
        Vector3 end = tiles.ToWorld(FxStage.Flat(stage.GridController.ToLocalPosition(target)));
        if (stage.Containers.SpawnFx<CometEffect>(FxType.Comet) is { } comet)
        {
            // The comet stays half a second beyond its arrival before it is released.
            stage.SetAutoreleaseComponentTimer(comet.SceneObject, timeForComet + 0.5f);
            comet.Play(new Vector2(start.X, start.Y), new Vector2(end.X, end.Y), timeForComet);
        }

        AudioProxy.PlaySound("CometStart");
        if (stage.Containers.SpawnFx<SingleClipEffect>(FxType.CometStart) is { } flash)
        {
            stage.LocateEffectInWorldSpace(flash.SceneObject, releaseTime: 1, start);
            // Must come after the placing, which brings along the start's depth; here the flash is
            // put back to depth zero.
            flash.Transform.LocalPosition = flash.Transform.LocalPosition with { Z = 0 };
        }

        stage.InvokeUnlessCompleted(timeForComet, () =>
        {
            // The board may have been hidden during the flight; then there is no sound, haptic or
            // explosion.
            if (!stage.IsShown)
                return;

            AudioProxy.PlaySound("CometEnd");
            stage.PlayHapticFeedback(ImpactPreset.HeavyImpact, allowMultiple: false);
            stage.Spawn<SingleClipEffect>(FxType.CometExplosion, target, releaseTime: 1);
        });
    }

    public void SpawnBombBombCombine(Coords from, Coords to, float time)
    {
        AudioProxy.PlaySound("BombBombCombine");
        // The shake falls at the moment when the combined effect's release time runs out.
        stage.InvokeUnlessCompleted(time, () => stage.ShakeBoard(to, ShakeSettingsType.BombBomb));
        stage.Spawn<BombBombCombineEffect>(FxType.BombBombCombine, to, time);
    }

    public void SpawnBoltBoosterCombine(M3Settings settings, Coords start, TileKinds kind, float duration)
    {
        if (stage.Containers.SpawnFx<BoltRegularTileCombine>(FxType.BoltBoosterCombine) is not { } effect)
            return;

        // Placed by cell here, because no view is passed in; SpawnBoltRegularTileCombine uses the
        // tile's world position instead.
        effect.Transform.LocalPosition = FxStage.Flat(stage.GridController.ToLocalPosition(start));
        PlayBoltCombine(effect, settings, duration);
        stage.SetupEffectColorByKind(effect.SceneObject, kind);
    }

    public void SpawnBoltRegularTileCombine(M3Settings settings, ITileView firstView, float duration)
    {
        if (stage.Containers.SpawnFx<BoltRegularTileCombine>(FxType.BoltRegularTileCombine) is not { } effect)
            return;

        effect.Transform.Position = firstView.Transform.Position;
        PlayBoltCombine(effect, settings, duration);
    }

    public void SpawnBoltBoltCombine(M3Settings settings, Coords coords, ITileView? firstView, ITileView? secondView)
    {
        AudioProxy.PlaySound("LightningBoltStart");
        FxType fxType = settings.IsSuperDiscoBallActive
            ? FxType.SuperDiscoBallSuperDiscoBallCombine
            : FxType.DiscoBallDiscoBallCombine;
        if (stage.Containers.SpawnFx<BoltBoltCombineEffect>(fxType) is not { } effect)
            return;

        if (firstView is not null && secondView is not null)
            LocateCombineEffect(firstView, secondView, effect.Transform);
        else
            effect.Transform.LocalPosition = FxStage.Flat(stage.GridController.ToLocalPosition(coords));

        // Comes after the placing, because Setup hangs the tiles under the effect and moving it
        // later would drag them along. A view that is not a TileView becomes null, which Setup
        // skips. The shake waits until the clip ends.
        effect.Setup(
            firstView as TileView, secondView as TileView, settings, () => stage.ShakeBoard(coords, ShakeSettingsType.BoltBolt));
    }

    public void SpawnSwapEffect(ITileView? firstView, ITileView? secondView, float duration)
    {
        // The views are checked first, so nothing is taken from the pool when both are null.
        if ((firstView ?? secondView)?.Transform is not { } target
            || stage.Containers.SpawnFx<TransformFollower>(FxType.Swap) is not { } effect)
            return;

        Vector3 offset = Vector3.Zero;
        if (firstView is not null && secondView is not null)
        {
            Vector3 way = secondView.Transform.Position - firstView.Transform.Position;
            // Normalising a vector of length zero would give NaN, so views in the same place get
            // no offset.
            Vector3 direction = way.Length() <= Nearly ? Vector3.Zero : Vector3.Normalize(way);
            // Half a cell towards the second tile: for neighbours side by side and a cell height
            // of 1, the offset is (0.5, 0, 0), the edge between them.
            offset = direction * stage.ShownCellHeight / 2;
        }

        effect.SetOffset(offset);
        effect.Transform.Position = target.Position + offset;
        effect.FollowThis(target, updatePosition: false);
        stage.SetAutoreleaseComponentTimer(effect.SceneObject, duration);
    }

    public void SpawnDiscoRushCollect(ITileView? firstView, ITileView? secondView, float duration, int count)
    {
        if (firstView is null || secondView is null
            || stage.Containers.SpawnFx<DiscoRushCollect>(FxType.DiscoRushCollect) is not { } effect)
            return;

        LocateCombineEffect(firstView, secondView, effect.Transform);
        // Lifts the counter one cell above the midpoint. This is a world position, hence the shown
        // cell height; the overload for coordinates works in local space and uses CellSize.
        effect.Transform.Position += new Vector3(0, stage.ShownCellHeight, 0);
        effect.Setup(duration, count);
    }

    public void SpawnDiscoRushCollect(Coords coords, float duration, int count)
    {
        if (stage.Containers.SpawnFx<DiscoRushCollect>(FxType.DiscoRushCollect) is not { } effect)
            return;

        effect.Transform.LocalPosition =
            FxStage.Flat(stage.GridController.ToLocalPosition(coords) + new Vector2(0, stage.CellSize.Y));
        effect.Setup(duration, count);
    }

    public void SpawnSkunkFx(Coords from, Coords target, Action? onDone)
    {
        if (stage.Containers.SpawnFx<SkunkAttackEffect>(FxType.SkunkAttack) is not { } effect)
        {
            // The caller may be waiting for this callback, so it runs at once when there is no
            // effect to run it.
            onDone?.Invoke();
            return;
        }

        effect.Transform.LocalPosition = FxStage.Flat(stage.GridController.ToLocalPosition(target));
        Vector3 start = FxStage.Flat(stage.GridController.ToLocalPosition(from));
        // The effect sits on the target, but the start is passed in world space. The conversion
        // uses the effect's parent; without a parent, local and world positions are the same.
        effect.SetupSkunkAttackEffect(effect.Transform.Parent?.ToWorld(start) ?? start, onDone);
        stage.SetAutoreleaseComponentTimer(effect.SceneObject, time: 3);
    }

    /// <summary>Plays the hit effect at an offset from the squid's main cell.</summary>
    public void PlaySquidHit(Coords mainCellCoords, Vector2 offsetCoords, float releaseTime)
    {
        if (stage.Containers.SpawnFx<SingleClipEffect>(FxType.SquidHit) is not { } effect)
        {
            QzvDebug.LogError(LogCat.Match3, "SquidHit Fx is null");
            return;
        }

        Vector3 cell = FxStage.Flat(stage.GridController.ToDisplacedLocalPosition(mainCellCoords));
        // The cell is brought to world space first, then the converted offset is added in X and Y
        // only, with the depth set to zero.
        Vector3 origin = stage.GridController.Transform.ToWorld(cell);
        Vector2 offset = stage.GridController.ToLocalPosition(offsetCoords - FxStage.CellCenter);
        stage.LocateEffectInWorldSpace(effect.SceneObject, releaseTime, new Vector3(origin.X + offset.X, origin.Y + offset.Y, 0));
    }

    private static void LocateCombineEffect(ITileView firstView, ITileView secondView, Transform effect) =>
        effect.Position = (firstView.Transform.Position + secondView.Transform.Position) / 2;

    /// <summary>
    /// The clip's end runs the callback, which plays the sound and releases the effect one second
    /// later. If the effect is released before the clip ends, it drops the callback, so neither
    /// happens.
    /// </summary>
    private static void PlayBoltCombine(BoltRegularTileCombine effect, M3Settings settings, float duration) =>
        effect.PlayClipWithDuration(settings, duration, () =>
        {
            AudioProxy.PlaySound("Award5");
            Rx.Invoke(1, _ => effect.SceneObject.Release());
        });
}
