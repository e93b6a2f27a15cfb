using System.Numerics;
using Engine.Clips;
using Engine.Particles;
using Tilewind.Content;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.Episodes.Screens;

/// <summary>The particles and the iris that the episode screen, its modals and its transition share.</summary>
internal static class EpisodeEffects
{
    /// <summary>Wide enough to reach the corners of the screen.</summary>
    private const float IrisSize = 2400;

    private static ParticleRecipe Stars => new()
    {
        Pictures = LookPictures.Find("star") is { } star ? [star] : [],
        SizeOverLife = Curve.Lines((0, 1), (1, 0.3f)),
        Spin = (-200, 200),
    };

    public static void SetUpImpact(ParticleEffect effect) =>
        SetUp(effect,
            Stars with { Burst = 10, Seconds = 0.1f, Life = (0.3f, 0.5f), Size = (22, 40), Speed = (220, 420), Drag = 2 });

    public static void SetUpTrail(ParticleEffect effect)
    {
        SetUp(effect,
            Stars with { PerSecond = 40, Seconds = 0.55f, Life = 0.35f, Size = (16, 30), Speed = (10, 60), StaysInWorld = true });
        effect.PlaysWhenShown = true;
    }

    /// <summary>Stars all over the screen, behind which the scene can jump.</summary>
    public static void SetUpShower(ParticleEffect effect) => SetUp(effect, Stars with
    {
        Burst = 90,
        Seconds = 0.1f,
        Life = (0.6f, 1),
        Size = (40, 110),
        Speed = (60, 240),
        Area = ParticleArea.Box,
        AreaSize = new Vector2(1080, 1500),
    });

    /// <summary>
    /// A disc that covers the screen in its clip "appear", holds it in "idle" and frees it in "open". It starts inactive.
    /// </summary>
    public static SkeletonView Iris(this UiBuilder ui, SceneObject parent)
    {
        SceneObject iris = ui.Object(parent, "Iris", new Vector2(IrisSize));
        iris.SetActive(false);
        return iris.Add<SkeletonView>(figure => figure.Rig = BuiltInContent.Folder?.ReadRig("Iris"));
    }

    private static void SetUp(ParticleEffect effect, ParticleRecipe recipe) =>
        (effect.Recipe, effect.PlaysWhenShown, effect.CatchesPointer) = (recipe, false, false);
}
