/*
 * Builds the flag overlay from an animated figure and one confetti effect, both handed to
 * FlagEndOverlayView, which decides when they play.
 */
using System.Numerics;
using Engine.Particles;
using Tilewind.Match3.Render.Art;

namespace Tilewind.Match3.Render.Cells.Overlays;

[Template(CellLayerView.PrefabFolder + nameof(CellOverlayType.FlagEndOverlay))]
internal static class FlagEndOverlayTemplate
{
    private static readonly Tint[] s_colors = [Tint.Parse("f9303e"), Tint.Parse("ffd21c"), Tint.Parse("2296f8"), Tint.White];

    public static SceneObject Build(UiBuilder ui) => ui.Overlay<FlagEndOverlayView>(
        CellOverlayType.FlagEndOverlay,
        "",
        (view, root) =>
        {
            view._sk = ui.OverlayFigure(root, nameof(CellOverlayType.FlagEndOverlay));
            view._particleSystems = [AddConfetti(ui, root)];
        });

    private static ParticleEffect AddConfetti(UiBuilder ui, SceneObject root) =>
        ui.Object(root, "Confetti").Add<ParticleEffect>(static effect =>
        {
            // The burst must wait for the view, which starts it from a mark in the collect clip;
            // otherwise confetti would fly as soon as the object is shown.
            effect.PlaysWhenShown = false;
            // A missing picture gives an empty list instead of a null entry. The directions spread
            // evenly around 90, from 50 to 130, and gravity then pulls the bits down.
            effect.Recipe = new ParticleRecipe
            {
                Pictures = TileArt.Picture("confetti") is { } bit ? [bit] : [],
                Colors = s_colors,
                Burst = 36,
                Seconds = 0.1f,
                Life = (0.8f, 1.4f),
                Size = (16, 30),
                Direction = (50, 130),
                Speed = (350, 700),
                Gravity = new Vector2(0, -900),
                Drag = 0.4f,
                Spin = (-360, 360),
            };
        });
}
