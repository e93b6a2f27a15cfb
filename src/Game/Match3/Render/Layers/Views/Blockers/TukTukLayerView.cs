/*
 * Shows a tuk-tuk whose level is the number of passengers still missing. The count is taken from
 * the pending entry for this cell if there is one, and from the tile otherwise. Both Apply and a
 * falling count pass the tile's colour, orientation and that count to the renderer, while a rising
 * count is only remembered.
 */
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Render.Renderers.Blockers;

namespace Tilewind.Match3.Render.Layers.Views.Blockers;

public sealed class TukTukLayerView(ITileLayer layer) : BlockerLayerViewBase<TukTukLayerRenderer>(layer)
{
    private PendingCounts _pendingCounts = null!;
    private Coords _coords;

    public override void InitializeByContext(IContext context)
    {
        base.InitializeByContext(context);
        _pendingCounts = context.Resolve<PendingCounts>();
    }

    public override void Apply(
        Tile tile,
        Coords coords,
        UiRect container,
        IReadOnlyList<ITileLayerView> viewsList,
        bool isVisible)
    {
        // SelectSheetsCountValue searches the pending counts by this cell, so it is stored before
        // the base call; a view moved to another cell would otherwise look up the old one.
        _coords = coords;
        base.Apply(tile, coords, container, viewsList, isVisible);
        SetupRendererSize(tile);
        Renderer?.OnRefresh();
    }

    protected override void SetUpRenderer(TukTukLayerRenderer renderer) => renderer.InitialSetup();

    /// <summary>The passengers that are still missing for the player, who sees some of them on their way.</summary>
    protected override int SelectSheetsCountValue(Tile tile) =>
        (_pendingCounts.Find(TileAsset.TukTuk, _coords)?.Tile ?? tile).GetParam(TileParamEnum.TukTukCount);

    protected override void ChangeSheetLevel(int newLevel, Tile tile, Coords? coords)
    {
        if (newLevel < PreviousLevel)
        {
            SetupRendererSize(tile);
            // The tick also sounds when the count reaches 0, but not for a negative level.
            if (newLevel >= 0)
                AudioProxy.PlaySound("tnt_tick0");
        }

        PreviousLevel = newLevel;
    }

    protected override void PlayDestroy(Coords coords, TileLayerViewAnimParams animParams) => Renderer?.PlayDestroy();

    private void SetupRendererSize(Tile tile) => Renderer?.UpdateSize(
        (TileKinds)tile.GetParam(TileParamEnum.TukTukColor),
        tile.GetParam(TileParamEnum.TukTukOrientation),
        SelectSheetsCountValue(tile),
        showPreview: false);
}
