/*
 * Joins the recipe tables into one dictionary keyed by prefab path, from which Build draws a
 * template by name.
 */
using Tilewind.Match3.Render.Containers;

namespace Tilewind.Match3.Render.Effects.Art;

/// <summary>The template of every kind of effect, each drawn by its recipe.</summary>
[TemplateFamily]
internal static class EffectTemplates
{
    /// <summary>
    /// ToDictionary throws on a repeated key, so no two tables may hold the same effect type or
    /// types with equal prefab names.
    /// </summary>
    private static readonly Dictionary<string, Action<FxSketch>> s_recipes = new[]
    {
        BreakRecipes.All, ShardRecipes.All, CarriedRecipes.All, FlightRecipes.All, WaveRecipes.All, CombineRecipes.All,
        AttachedRecipes.All, LightningRecipes.All, BoardRecipes.All,
    }.SelectMany(static recipes => recipes).ToDictionary(
        static recipe => FxTypeExtensions.PrefabFolder + recipe.Key.ToPrefabName(),
        static recipe => recipe.Value);

    public static IEnumerable<string> Names => s_recipes.Keys;

    public static SceneObject Build(UiBuilder ui, string name)
    {
        var sketch = new FxSketch(ui, name);
        // A name outside Names throws here.
        s_recipes[name](sketch);
        return sketch.Finish();
    }
}
