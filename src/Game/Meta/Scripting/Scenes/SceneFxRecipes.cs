using Engine.Particles;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.Scripting.Scenes;

/// <summary>The recipes of the scenes' two particle effects. Their controllers fit sizes and areas to the object.</summary>
internal static class SceneFxRecipes
{
    public static readonly Tint Gold = Tint.Parse("FFD54A");
    public static readonly Tint Cream = Tint.Parse("FFF6E0");
    public static readonly Tint Sky = Tint.Parse("9BE7FF");

    /// <summary>Emits nothing. Its duration is that of the whole effect.</summary>
    public static ParticleRecipe Root => new() { Seconds = 1.6f };

    public static ParticleRecipe Sparkles => new()
    {
        Pictures = Picture("scene-sparkle"),
        Life = (0.5f, 0.9f),
        SizeOverLife = Curve.Lines((0, 0.2f), (0.2f, 1), (1, 0.1f)),
        Angle = (-20, 20),
        Spin = (-90, 90),
        Area = ParticleArea.Circle,
    };

    public static ParticleRecipe Glow => new()
    {
        Pictures = Picture("scene-glow"),
        Colors = [Cream.WithAlpha(0.55f)],
        Life = (0.3f, 0.5f),
        AlphaOverLife = Curve.Lines((0, 0), (0.2f, 1), (1, 0)),
        Speed = 0,
        Additive = true,
    };

    public static ParticleEffect AddEmitter(this SceneObject holder, ParticleRecipe recipe) =>
        holder.Add<ParticleEffect>(effect => (effect.Recipe, effect.PlaysWhenShown) = (recipe, false));

    private static Sprite[] Picture(string name) => LookPictures.Find(name) is { } sprite ? [sprite] : [];
}
