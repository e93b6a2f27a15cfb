/*
 * Builds the sand picture with its effect and a slider that sets the effect's "poured" property,
 * through which the renderer shows its share.
 */
using System.Numerics;
using Tilewind.Core.Components;
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Blockers;

[Template(TileLayerStateExtensions.PrefabFolder + "Sand")]
internal static class SandTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.TileLayer<SandLayerRenderer>((renderer, root) =>
    {
        WorldSprite sand = ui.TilePicture(root, "Sand", "sand");
        // The effect gets the sprite's own part of the texture; without a sprite it gets the full
        // range from 0 to 1.
        Rect area = sand.Sprite?.Uv ?? new Rect(0, 0, 1, 1);
        sand.Effect = new DrawEffect("sand") { ["area"] = new Vector4(area.X, area.Y, area.Width, area.Height) };
        renderer._animatedRoot = sand.SceneObject;
        renderer._maskController = sand.SceneObject.Add<SetMaterialPropertySlider>(slider =>
        {
            slider._target = sand;
            slider._propertyName = "poured";
        });
    });
}
