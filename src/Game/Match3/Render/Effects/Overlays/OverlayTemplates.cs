/*
 * Builds an overlay as a root that holds the animator and the OverlayEffect, with all visible
 * parts in a Content child. The clips address the parts by the names "Title", "Rays" and "Halo",
 * so a renamed part must be renamed in both clips and in the ClipSet. Both clips finish by calling
 * OverlayEffect.InvokeAnimationCompleted, on which the code that waits for the overlay depends.
 */
using System.Numerics;
using Engine.Clips;
using Engine.Particles;
using Tilewind.Match3.Render.Effects.Art;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;

namespace Tilewind.Match3.Render.Effects.Overlays;

/// <summary>Titles that fly in over the board on turning rays, stay for a moment and fly on with the wind.</summary>
internal static class OverlayTemplates
{
    private const float Unit = 112;

    // Above everything on the board.
    private const int Order = 900;

    private static readonly Vector2 s_titleSize = new(620, 220);
    private static readonly TextStyle s_titleStyle = TextStyle.Ribbon with { Size = 108, EdgeWidth = 8, Drop = 7 };

    public static SceneObject Build(UiBuilder ui, string titleId, string ribbon, float seconds)
    {
        SceneObject root = ui.Root();
        SceneObject content = ui.Object(root, "Content");
        // The canvas sits on Content and not on the root, because OverlayEffect switches the
        // canvas's object off between uses, and the root with its animator has to stay active.
        UiCanvas canvas = content.Add<UiCanvas>(found =>
            (found.Mode, found.OverridesOrder, found.Layer, found.Order) = (CanvasMode.World, true, OrderLayer.Overlay, Order));
        FxSketch fx = FxSketch.On(ui, content, Unit);
        fx.Light("Rays", "rays", size: 11).Alpha = 0.55f;
        fx.Light("Halo", "halo", size: 9, color: "fff2b0").Alpha = 0.5f;
        List<ParticleEffect> particles =
        [
            fx.Sparkles("fff2b0", count: 26, size: 0.7f, speed: 9, after: 0.25f, seconds: 1.1f),
            fx.Gusts("ffffff", count: 8, size: 2, speed: 9, after: 0.2f),
            .. new[] { "ff48b4", "22e6d0", "ffd034", "7a6cff" }.Select(color => Confetti(fx, color)),
        ];
        SceneObject title = fx.Part("Title", fx => fx.Picture("Ribbon", ribbon, size: 8.4f));
        SceneObject text = ui.Object(title, "Text", s_titleSize, new Vector2(0, 0.34f));
        // Text is laid out in units 112 times finer than the parts, so it is scaled back: a box
        // 620 wide covers about 5.5 units of the 8.4 unit ribbon.
        text.Transform.LocalScale = new Vector3(1 / Unit, 1 / Unit, 1);
        UiText label = ui.Paragraph(text, "Label", titleId, s_titleStyle, s_titleSize);

        // The exit takes the last 0.35 seconds, so 2.2 seconds give 1.85 here and 1.3 give 0.95.
        // It must come after the title settles at 0.46, so seconds has to exceed 0.81.
        float leave = seconds - 0.35f;
        FxMotion main = new FxMotion(seconds, loops: false)
            .Scale("Title", (0, 0), (0.22f, 1.15f), (0.36f, 0.96f), (0.46f, 1), (leave, 1), (seconds, 0.6f))
            .Move("Title", PartValue.X, Engine.Motion.Ease.InQuad, (leave, 0), (seconds, 12))
            .Scale("Rays", (0, 0), (0.4f, 1), (leave, 1.1f), (seconds, 0))
            .Spin("Rays", turns: 0.25f)
            .Scale("Halo", (0, 0), (0.4f, 1), (leave, 1), (seconds, 0))
            .Call(seconds, nameof(OverlayEffect.InvokeAnimationCompleted));
        // Each part starts from full scale, so this clip fits an overlay that has finished its
        // entrance.
        FxMotion hide = new FxMotion(seconds: 0.25f, loops: false)
            .Scale("Title", (0, 1), (0.25f, 0))
            .Scale("Rays", (0, 1), (0.25f, 0))
            .Scale("Halo", (0, 1), (0.25f, 0))
            .Call(0.25f, nameof(OverlayEffect.InvokeAnimationCompleted));
        // "Hide" must equal the trigger that OverlayEffect.TriggerHide sets.
        Animator animator = root.Add<Animator>(found =>
            found.Clips = new ClipSet(["Title", "Rays", "Halo"], [main.ToClip(Animator.MainState), hide.ToClip("Hide")]));
        root.Add<OverlayEffect>(overlay =>
        {
            (overlay._canvas, overlay._animator, overlay._particleSystems) = (canvas, animator, particles);
            overlay._titleText = label.SceneObject.Get<LocalizedTextPro>();
        });
        return root;
    }

    private static ParticleEffect Confetti(FxSketch fx, string color)
    {
        ParticleEffect confetti = fx.Bits("confetti", count: 12, size: 0.34f, speed: 9, color, after: 0.25f);
        // Only these three values differ from the recipe that Bits made; the rest is kept.
        confetti.Recipe = confetti.Recipe with { Life = (1.1f, 1.7f), Drag = 1.2f, Direction = (20, 160) };
        return confetti;
    }
}
