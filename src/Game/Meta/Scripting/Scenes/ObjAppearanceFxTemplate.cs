/*
 * Builds the falling-stars effect: a band of zero size that carries a glow and a star emitter.
 * ObjAppearanceFxController moves the band up the rectangle, and SweepSeconds sets both the length
 * of that move and the emitters' own duration, so they stay in step.
 */
using System.Numerics;
using Engine.Particles;

namespace Tilewind.Meta.Scripting.Scenes;

/// <summary>The falling stars: a band of light that follows the edge of the reveal and sheds sparkles.</summary>
[Template(nameof(IEpisodeSceneResourceManager.ObjAppear_Fx))]
internal static class ObjAppearanceFxTemplate
{
    private const float SweepSeconds = 0.45f;
    private const float BandHeight = 40;

    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Root();
        root.AddEmitter(SceneFxRecipes.Root);
        var band = (UiRect)ui.Object(root, "Band", Vector2.Zero).Transform;
        // Anchored to the middle of the bottom edge, so position zero is where the sweep starts.
        band.AnchorMin = band.AnchorMax = new Vector2(0.5f, 0);
        root.Add<ObjAppearanceFxController>(fx =>
        {
            fx._rectTransform = (UiRect)root.Transform;
            // One object plays both roles: the controller resets it through _bottom, then reads
            // its starting point from _movingPart.
            fx._bottom = fx._movingPart = band;
            fx._duration = SweepSeconds;
            fx._shineFx = ui.Object(band.SceneObject, "Shine").AddEmitter(InBand(SceneFxRecipes.Glow) with { PerSecond = 120 });
            fx._starFx = ui.Object(band.SceneObject, "Stars").AddEmitter(InBand(SceneFxRecipes.Sparkles) with
            {
                Colors = [SceneFxRecipes.Gold, SceneFxRecipes.Gold, SceneFxRecipes.Cream],
                PerSecond = 110,
                Speed = (20, 120),
                Gravity = new Vector2(0, -420),
            });
        });
        return root;
    }

    /// <summary>
    /// The width stays zero because the controller sets it and keeps the height: a rectangle 500
    /// wide gives 2 * 500 * 0.4 = 400.
    /// </summary>
    private static ParticleRecipe InBand(ParticleRecipe recipe) => recipe with
    {
        Delay = 0.02f,
        Seconds = SweepSeconds,
        Area = ParticleArea.Box,
        AreaSize = new Vector2(0, BandHeight),
        StaysInWorld = true,
    };
}
