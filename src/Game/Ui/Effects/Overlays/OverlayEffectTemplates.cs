/*
 * Builds the templates that OverlayEffectRenderer loads by folder and name. Both have an
 * OverlayEffectController on the root, the component that the pool is asked for. Sparks need no
 * data, while the number also gets a component that takes its amount through IParamsAppliable.
 */
using System.Numerics;
using Engine.Clips;
using Engine.Motion;
using Engine.Particles;
using Tilewind.Ui.Look;

namespace Tilewind.Ui.Effects.Overlays;

/// <summary>The sparks of a landing, and the amount that rises from a reward.</summary>
[TemplateFamily]
internal static class OverlayEffectTemplates
{
    private const string Hit = OverlayEffectExtensions.EffectsFolder + OverlayEffectExtensions.CurrencyHitName;
    private const string Number = OverlayEffectExtensions.EffectsFolder + OverlayEffectExtensions.IncrementNumberTextName;

    public static IReadOnlyList<string> Names { get; } = [Hit, Number];

    public static SceneObject Build(UiBuilder ui, string name)
    {
        SceneObject root = ui.Root(size: Vector2.Zero);
        root.Add<OverlayEffectController>();
        // Names holds just these two, so whatever is not the hit is the number.
        if (name == Hit)
            AddSparks(ui, root);
        else
            AddNumber(ui, root);

        return root;
    }

    /// <summary>
    /// If the sparkle picture is not found, the recipe gets an empty list and not a null entry.
    /// </summary>
    private static void AddSparks(UiBuilder ui, SceneObject root) =>
        ui.Object(root, "Sparks", Vector2.Zero).Add<ParticleEffect>(static effect => effect.Recipe = new ParticleRecipe
        {
            Pictures = LookPictures.Find("sparkle") is { } sparkle ? [sparkle] : [],
            Colors = [Tint.White, LookColors.BrassLight, LookColors.Brass],
            Burst = 7,
            Seconds = 0.1f,
            Life = (0.25f, 0.4f),
            Size = (30, 58),
            SizeOverLife = Curve.Lines((0, 1), (1, 0.2f)),
            Speed = (180, 380),
            Drag = 0.8f,
        });

    private static void AddNumber(UiBuilder ui, SceneObject root)
    {
        // The text starts empty, since Apply fills in the amount at each spawn.
        UiText text = ui.Value(root, "Number", "", TextStyle.Gold with { Size = 96, EdgeWidth = 7 }, new(600, 130), new(0, 150));
        ClipKey[] pop = [new(0, 0.4f), new(0.25f, 1, Ease.OutBack)];
        // The tracks find the text by its object name, "Number". It grows from 0.4 to full size in
        // 0.25 seconds, rises by 90 until 1.1, and has faded out at 1.05, just before the 1.1
        // seconds after which its setting releases it.
        ClipTrack[] tracks =
        [
            new("Number", PartValue.ScaleX, pop),
            new("Number", PartValue.ScaleY, pop),
            new("Number", PartValue.Y, [new(0, 0), new(1.1f, 90, Ease.OutQuad)]),
            new("Number", PartValue.Alpha, [new(0, 1), new(0.75f, 1), new(1.05f, 0)]),
        ];
        Animator animator = root.Add<Animator>(added =>
            added.Clips = new ClipSet(["Number"], [new Clip(Animator.MainState, 1.2f, Tracks: tracks)]));
        // Placed on the root, where the renderer looks for a component that takes parameters.
        root.Add<IncrementNumberTextEffectController>(effect => (effect._text, effect._animator) = (text, animator));
    }
}
