/*
 * Shows a mole whose look depends on its cell. Apply refreshes the renderer and chooses the skin,
 * and SkinIndex reports it to others, or 0 without a renderer.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Renderers.Creatures;

namespace Tilewind.Match3.Render.Layers.Views.Creatures;

public sealed class MoleLayerView(ITileLayer layer) : BlockerLayerViewBase<MoleLayerRenderer>(layer), ITileLayerViewSkin
{
    private const int LookCount = 9;

    public int SkinIndex => Renderer?.CurrentSkinIndex ?? 0;

    public override void Apply(
        Tile tile,
        Coords coords,
        UiRect container,
        IReadOnlyList<ITileLayerView> viewsList,
        bool isVisible)
    {
        base.Apply(tile, coords, container, viewsList, isVisible);
        if (Renderer is not { } mole)
            return;

        mole.OnRefresh();
        // The remainder lies between -8 and 8, so the skin is 0 to 8; a hash of -20 gives -2 and
        // then 2. Math.Abs comes after the remainder because it throws for int.MinValue.
        mole.CurrentSkinIndex = Math.Abs(coords.GetHashCode() % LookCount);
    }

    protected override void SetUpRenderer(MoleLayerRenderer renderer) => renderer.Init();

    protected override void ChangeSheetLevel(int newLevel, Tile tile, Coords? coords) => Renderer?.SetLayer(newLevel);

    protected override void PlayDestroy(Coords coords, TileLayerViewAnimParams animParams) =>
        PlayBlocking(Renderer is null ? null : Renderer.PlayDestroy);
}
