/*
 * Builds the tuk-tuk as nested objects: Place takes the help panel offset, Content inside it is
 * turned, and figure, particles and label hang on Content and turn along. The renderer gets its
 * references here, before it can move or turn anything.
 */
using System.Numerics;
using Tilewind.Core.Pools;
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers;
using Tilewind.Ui.Look;

namespace Tilewind.Match3.Render.Renderers.Blockers;

/// <summary>Two cells long and seen from above, so that it can stand in any direction.</summary>
[Template(TileLayerStateExtensions.PrefabFolder + "TukTukTile")]
internal static class TukTukTemplate
{
    private const float Hundredth = TileArt.Cell / 100;

    /// <summary>
    /// In cells. The figure is two cells long, so its middle lies half a cell from the centre of
    /// the cell it turns about.
    /// </summary>
    private static readonly Vector2 s_middle = new(0.5f, 0);

    // On the roof, behind the middle.
    private static readonly Vector2 s_plate = new(0.24f, 0);

    public static SceneObject Build(UiBuilder ui) => ui.TileLayer<TukTukLayerRenderer>((car, root) =>
    {
        SceneObject place = ui.Object(root, "Place", Vector2.One * TileArt.Cell);
        SceneObject content = ui.Object(place, "Content", Vector2.One * TileArt.Cell);
        car._tileRectTransform = (UiRect)place.Transform;
        car._content = (UiRect)content.Transform;
        car._tukTukSkeletalGraphic = ui.TileFigure(content, "TukTuk", "TukTukTile", cells: 2, at: s_middle);
        car._smokeParticleSystem = ui.TileSplash(content, "smoke", "d8d0e8", count: 5);
        car._hitParticleSystem = ui.TileSplash(content, "sparkle", "fff6b4", count: 6);
        // Moves the figure's middle back onto the origin for the help panel, where the angle is 0.
        car._helpPanelOffset = -s_middle * TileArt.Cell;
        car._tuktukActivePoolItem = content.Add<ActivePoolItem>();

        // Letters have their size in hundredths of a cell.
        SceneObject label = ui.Object(content, "Label", new Vector2(100), s_plate * TileArt.Cell);
        // 100 units at this scale make one cell, so the label box is a cell wide.
        label.Transform.LocalScale = new Vector3(Hundredth, Hundredth, 1);
        label.Add<UiCanvas>(canvas => (canvas.Mode, canvas.OverridesOrder, canvas.Order) = (CanvasMode.World, true, 2));
        car._numberText = ui.Value(label, "Count", "", TextStyle.Counter, new Vector2(100));
    });
}
