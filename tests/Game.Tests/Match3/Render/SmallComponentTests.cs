/*
 * Checks four small render components, each in a test and on a stage of its own: the scaling of
 * particle areas, the timed stop of particles, the reel of a slot machine and the sleep of resting
 * tiles. A test wires up the component, sets its fields directly, lets time pass where needed and
 * reads the state.
 */
using System.Numerics;
using Engine.Clips;
using Engine.Drawing;
using Engine.Particles;
using Engine.Testing;
using Engine.Values;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Components;
using Tilewind.Match3.Render.Renderers.Large;
using Tilewind.Match3.Render.Tiles;

namespace Tilewind.Tests.Match3.Render;

public class SmallComponentTests
{
    [Fact]
    public void Particles_spread_over_the_cells_each_time_anew()
    {
        using var stage = new TestStage();
        ParticleEffect MakeEffect() => stage.Wired<ParticleEffect>(static effect =>
            effect.Recipe = new ParticleRecipe { AreaSize = new Vector2(10, 20), Size = 5, Burst = 4 });
        var scaler = stage.Wired<ParticleSystemEmitterSizeScaler>();
        scaler._flashes = [MakeEffect()];
        scaler._debris = [MakeEffect()];

        (Engine.Particles.Span, int, Vector2, int) Scale(int x, int y)
        {
            scaler.SetParticlesEmitterSize(x, y);
            (ParticleRecipe flash, ParticleRecipe debris) = (scaler._flashes[0].Recipe, scaler._debris[0].Recipe);
            return (flash.Size, flash.Burst, debris.AreaSize, debris.Burst);
        }

        // For 3 by 2 cells, flashes grow to 5 × 3 = 15 and keep their burst. Debris gets an area
        // of 10 × 3 by 20 × 2 and a burst of 4 × 6 = 24.
        Assert.Equal((15, 4, new Vector2(30, 40), 24), Scale(3, 2));
        // Going back to one cell must give the first values again, so the factors apply to the
        // original recipe and not to the last result.
        Assert.Equal((5, 4, new Vector2(10, 20), 4), Scale(1, 1));
    }

    [Theory]
    [InlineData(-1, true)]
    [InlineData(0.5f, false)]
    public void Activated_particles_stop_only_when_they_have_a_duration(float duration, bool goesOn)
    {
        using var stage = new TestStage();
        // The effect loops and does not play by itself, so both its start and its stop must come
        // from the activator.
        var particles = stage.Wired<ParticleEffect>(static effect =>
            (effect.PlaysWhenShown, effect.Recipe) = (false, new ParticleRecipe { PerSecond = 10, Loops = true }));
        stage.Wired<ParticleSystemActivator>(activator =>
            (activator._particleSystem, activator._duration) = (particles, duration));

        stage.Run(0.2);
        Assert.True(particles.IsThrowing);

        // By now 1.2 seconds have passed, well over the duration of 0.5. A negative duration sets
        // no end.
        stage.Run(1);
        Assert.Equal(goesOn, particles.IsThrowing);
    }

    [Fact]
    public void A_reel_comes_to_rest_at_the_reward()
    {
        using var stage = new TestStage();
        // The page has no picture data, which is enough because the sprite is only compared by
        // reference.
        var page = new PicturePage("page", 8, 8, static () => Stream.Null);
        var propeller = new Sprite("propeller", page, new Rect(0, 0, 8, 8));
        var reel = stage.Wired<SlotMachineItemRenderer>();
        reel._slotTokens = [.. Enumerable.Range(0, 5).Select(_ => stage.Wired<WorldSprite>())];

        reel.SetFinalState(TileAsset.Propeller, new Dictionary<TileAsset, Sprite?> { [TileAsset.Propeller] = propeller });
        // Three whole rounds of the five tokens add 15 slots, so the reel ends on the same slot as
        // without them.
        reel.Turn(SlotMachineItemRenderer.FinalSlotIndex + (3 * reel._slotTokens.Length));

        WorldSprite inWindow = Assert.Single(reel._slotTokens, static token => token.Transform.LocalPosition.Y == 0);
        Assert.Same(propeller, inWindow.Sprite);
    }

    [Fact]
    public void Resting_tiles_sleep_until_something_plays_on_them()
    {
        using var board = new TileStage(Boards.Of("1"));
        TileView view = board.ViewAt(0, 0);
        Animator animator = view.SceneObject.Get<Animator>()!;

        board.Stage.Run(5.5f);
        // Read before Settle, which wakes the animator up again.
        bool isAwake = animator.Enabled;
        view.Animator.Settle();
        board.Stage.Run(1);

        Assert.False(isAwake);
        // Settling is over after a second, but the animator stays awake for longer than that.
        Assert.True(animator.Enabled);
        Assert.False(view.Animator.IsAnyPlaying(StateType.Settle));
    }
}
