/*
 * Checks how many particles an effect holds over time and when it counts as throwing or playing,
 * using a stage whose time the tests advance.
 */
using Engine.Particles;

namespace Engine.Tests.Particles;

public class ParticleEffectTests
{
    [Fact]
    public void An_effect_throws_by_its_recipe_and_ends_by_itself()
    {
        using var stage = new TestStage();
        ParticleEffect effect = new SceneObject("puff", stage.Canvas.Transform).Add<ParticleEffect>(added =>
            added.Recipe = new ParticleRecipe { Burst = 5, PerSecond = 10, Seconds = 1, Life = 0.5f });
        Assert.Equal(5, effect.Count);

        // Ten a second add four by 0.45 s, and with a life of 0.5 s none of the first five is gone
        // yet: 5 + 4 = 9.
        stage.Run(0.45);
        Assert.Equal(9, effect.Count);

        // At 1.05 s throwing has ended, but the youngest particles still live, so the effect plays
        // on until they are gone.
        stage.Run(0.6);
        Assert.False(effect.IsThrowing);
        Assert.True(effect.IsPlaying);

        stage.Run(0.6);
        Assert.False(effect.IsPlaying);
    }

    [Fact]
    public void A_looping_effect_goes_on_until_it_is_stopped()
    {
        using var stage = new TestStage();
        ParticleEffect effect = new SceneObject("rain", stage.Canvas.Transform).Add<ParticleEffect>(added =>
            added.Recipe = new ParticleRecipe { PerSecond = 60, Seconds = 0.5f, Loops = true, Life = 0.2f });
        stage.Run(3);
        // Sixty a second living 0.2 s each settle at about 12. The range leaves room for a frame
        // more or less at either end.
        Assert.InRange(effect.Count, 10, 13);

        effect.Stop(clear: true);

        Assert.False(effect.IsPlaying);
    }
}
