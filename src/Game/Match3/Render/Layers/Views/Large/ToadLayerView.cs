/*
 * Shows a toad and plays a hit when its cell changes. SelectSheetsCountValue gives NoLevel for any
 * tile, so ChangeSheetLevel ignores the level it receives and goes by the coordinates instead.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Renderers.Large;
using Tilewind.Services.Haptics;

namespace Tilewind.Match3.Render.Layers.Views.Large;

/// <summary>The view of a toad. It has no hit count: every change of its cell counts as a hit.</summary>
public sealed class ToadLayerView(ITileLayer layer) : BlockerLayerViewBase<ToadLayerRenderer>(layer)
{
    public override void Apply(
        Tile tile,
        Coords coords,
        UiRect container,
        IReadOnlyList<ITileLayerView> viewsList,
        bool isVisible)
    {
        base.Apply(tile, coords, container, viewsList, isVisible);
        Renderer?.OnRefresh();
    }

    protected override void SetUpRenderer(ToadLayerRenderer renderer) => renderer.Init();

    protected override int SelectSheetsCountValue(Tile tile) => NoLevel;

    protected override void ChangeSheetLevel(int newLevel, Tile tile, Coords? coords)
    {
        Renderer?.Setup(tile.GetParam(TileParamEnum.SizeX));
        // A call without coordinates only sets the size again and plays no hit.
        if (coords is not null)
            Renderer?.PlayHit();
    }

    protected override void PlayDestroy(Coords coords, TileLayerViewAnimParams animParams)
    {
        // The renderer gets both callbacks and decides when the thud comes; onDone reports the end
        // to PlayBlocking. Without a renderer neither is used.
        if (Renderer is { } toad)
            PlayBlocking(onDone => toad.PlayDestroy(Thud, onDone));
    }

    private void Thud() => FxRenderer.PlayHapticFeedback(ImpactPreset.HeavyImpact, allowMultiple: false);
}
