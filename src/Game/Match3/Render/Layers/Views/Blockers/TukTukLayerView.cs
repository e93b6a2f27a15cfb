using Tilewind.App.Audio;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Renderers.Blockers;

namespace Tilewind.Match3.Render.Layers.Views.Blockers;

public sealed class TukTukLayerView(ITileLayer layer) : BlockerLayerViewBase<TukTukLayerRenderer>(layer)
{
    public override void Apply(
        Tile tile,
        Coords coords,
        UiRect container,
        IReadOnlyList<ITileLayerView> viewsList,
        bool isVisible)
    {
        base.Apply(tile, coords, container, viewsList, isVisible);
        SetupRendererSize(tile);
        Renderer?.OnRefresh();
    }

    protected override void SetUpRenderer(TukTukLayerRenderer renderer) => renderer.InitialSetup();

    protected override int SelectSheetsCountValue(Tile tile) => tile.GetParam(TileParamEnum.TukTukCount);

    protected override void ChangeSheetLevel(int newLevel, Tile tile, Coords? coords)
    {
        if (newLevel < PreviousLevel)
        {
            SetupRendererSize(tile);
            if (newLevel >= 0)
                AudioProxy.PlaySound("tnt_tick0");
        }

        PreviousLevel = newLevel;
    }

    protected override void PlayDestroy(Coords coords, TileLayerViewAnimParams animParams) => Renderer?.PlayDestroy();

    private void SetupRendererSize(Tile tile) => Renderer?.UpdateSize(
        (TileKinds)tile.GetParam(TileParamEnum.TukTukColor),
        tile.GetParam(TileParamEnum.TukTukOrientation),
        tile.GetParam(TileParamEnum.TukTukCount),
        showPreview: false);
}
