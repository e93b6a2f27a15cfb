using Engine.Particles;
using Tilewind.Ui.Look;

namespace Tilewind.Levels.Screens;

/// <summary>Sparks around a counter above the board, for everything that reaches it.</summary>
internal static class CounterSparks
{
    /// <param name="size">The size of one spark.</param>
    public static ParticleEffect Add(SceneObject place, int count, Span life, Span size, Span speed) =>
        place.Add<ParticleEffect>(effect =>
        {
            effect.PlaysWhenShown = false;
            effect.Recipe = new ParticleRecipe
            {
                Pictures = LookPictures.Find("sparkle") is { } spark ? [spark] : [],
                Colors = [Tint.White, LookColors.BrassLight],
                Burst = count,
                Seconds = 0.1f,
                Life = life,
                Size = size,
                Speed = speed,
                Drag = 0.8f,
                Additive = true,
            };
        });
}
