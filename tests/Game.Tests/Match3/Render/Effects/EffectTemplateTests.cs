/*
 * Runs effect templates through repeated use, since an object that comes back from a pool still
 * carries the state of its last run. One test spawns effects from a pool of one copy, the other
 * launches the same overlay twice and counts its end events.
 */
using Engine.Scene;
using Engine.Templating;
using Engine.Testing;
using Tilewind.Core.Pools;
using Tilewind.Levels.Screens;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render.Containers;
using Tilewind.Match3.Render.Effects.Art;
using Tilewind.Match3.Render.Effects.Overlays;
using Tilewind.Ui.Effects;

namespace Tilewind.Tests.Match3.Render.Effects;

public class EffectTemplateTests
{
    // Pieces go back with the bolt that they lie in, and flights when they arrive.
    private static readonly FxType[] s_releasedByOthers = [FxType.LightningBoltPiece, FxType.LightningRainPiece];

    [Fact]
    public void Every_kind_of_effect_is_drawn_and_goes_back_to_its_pool_twice()
    {
        using var stage = new TestStage();
        foreach (FxType fxType in Enum.GetValues<FxType>().Except(s_releasedByOthers))
        {
            // Prefabs are found by a name derived from the enum value, so a new FxType without a
            // matching template fails here.
            SceneObject? template = Templates.Get(FxTypeExtensions.PrefabFolder + fxType.ToPrefabName());
            Assert.True(template is not null, $"{fxType} has no template");
            var pool = new GoPool(template, stage.Canvas.Transform, quantity: 1, copy => copy.Get<CellSpace>()?.Fit(new(100)));
            for (int use = 0; use < 2; use++)
            {
                pool.Spawn()!.Get<AutoReleaseEffect>()!.SetTime(0.3f);
                stage.Run(0.4);
                // The single copy is out while the effect plays, so a count of 1 after 0.4 means
                // that it came back within 0.1 of its set time of 0.3.
                Assert.True(pool.PoolCount == 1, $"{fxType} stays on the board");
            }
        }

        Assert.Empty(stage.Errors);
    }

    // A level that was won waits for the first one.
    [Theory]
    [InlineData(Match3ResKeys.BonusTimeOverlayPrefabName, false)]
    [InlineData(Match3ResKeys.BonusTimeOverlayPrefabName, true)]
    [InlineData("Prefabs/SuperBoostOverlay", false)]
    public void A_title_over_the_board_tells_its_end_each_time(string name, bool isSkipped)
    {
        using var stage = new TestStage();
        OverlayEffect overlay = Templates.Copy(Templates.Get(name)!, stage.Canvas.Transform).Get<OverlayEffect>()!;
        int ends = 0;
        overlay.AnimationCompleted += () => ends++;
        for (int use = 1; use <= 2; use++)
        {
            overlay.StopAndClear();
            overlay.Launch();
            if (isSkipped)
                overlay.TriggerHide();

            stage.Run(isSkipped ? 0.5 : 3);
            // The count is never reset: 1 after the first use and 2 after the second, so a missing
            // end and a doubled one both fail.
            Assert.Equal(use, ends);
        }
    }
}
