/*
 * Builds the costume-change effect: a root emitter that emits nothing, with a glow and two sparkle
 * emitters below it. AddEmitter keeps them from playing when shown, so the effect waits for
 * GarbChangeFxController, which also sets the areas and start sizes that are left out here.
 */
using Engine.Particles;

namespace Tilewind.Meta.Scripting.Scenes;

/// <summary>The costume change: a flash with blue and golden sparkles bursting out of it.</summary>
[Template(nameof(IEpisodeSceneResourceManager.GarbFx_change))]
internal static class GarbChangeFxTemplate
{
    public static SceneObject Build(UiBuilder ui)
    {
        // Common to both sparkle emitters, which differ only in colours and amounts.
        ParticleRecipe burst = SceneFxRecipes.Sparkles with { Seconds = 0.4f, Speed = (60, 260), Drag = 2 };
        SceneObject root = ui.Root();
        root.Add<GarbChangeFxController>(fx =>
        {
            fx._effectRoot = root.AddEmitter(SceneFxRecipes.Root);
            fx._rectTransform = (UiRect)root.Transform;
            fx._colorFx = ui.Object(root, "Color").AddEmitter(SceneFxRecipes.Glow with { Burst = 2, Life = 0.7f });
            fx._blueFx = ui.Object(root, "Blue")
                .AddEmitter(burst with { Colors = [SceneFxRecipes.Sky], Burst = 18, PerSecond = 40 });
            fx._yellowFx = ui.Object(root, "Yellow")
                .AddEmitter(burst with { Colors = [SceneFxRecipes.Gold, SceneFxRecipes.Cream], Burst = 10, PerSecond = 25 });
        });
        return root;
    }
}
