/*
 * Draws an ice cube over a tile, showing one image for each stage of breaking. OnInstantiateView
 * gathers the images, and ChangeSheetLevel picks one from the tile's IceLayerCount parameter and
 * plays the hit.
 */
using System.Numerics;
using Tilewind.App.Audio;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Renderers;
using Tilewind.Match3.Render.Renderers.Blockers;

namespace Tilewind.Match3.Render.Layers.Views.Blockers;

public sealed class IceCubeLayerView(ITileLayer layer) : CoverLayerViewBase<IceCubeLayerRenderer>(layer, s_hits, BreakSound)
{
    private const string BreakSound = "IceCubeDestroy";

    private static readonly FxType[] s_hits =
        [FxType.IceCubeRemoval, FxType.IceCubeSecondLayerRemove, FxType.IceCubeThirdLevelRemove];

    // The whole cube first.
    private SceneObject[] _images = [];

    public override void UnApply()
    {
        _images.ShowFirst(0);
        base.UnApply();
    }

    protected override int SelectSheetsCountValue(Tile tile) => tile.GetParam(TileParamEnum.IceLayerCount);

    protected override void ChangeSheetLevel(int newLevel, Tile tile, Coords? coords)
    {
        // Images run from whole to most broken, so the index counts back from the end. With three
        // images, level 3 gives index 0 and level 1 gives index 2. Level 0 passes -1, which
        // matches no image.
        _images.ShowOnly(newLevel > 0 ? _images.Length - newLevel : -1);
        if (newLevel < PreviousLevel)
        {
            AudioProxy.PlaySound(BreakSound);
            // The extra hit sound needs ice to remain and ShowHit to return true.
            if (coords is { } place && ShowHit(place, newLevel) && newLevel > 0)
                AudioProxy.PlaySound("IceCubeHit");

            if (newLevel >= 0)
                ShakeWithSiblings(onDone: null);
        }

        PreviousLevel = newLevel;
    }

    protected override void OnInstantiateView(SceneObject instance, ITileLayer layer, Vector2 cellSize)
    {
        base.OnInstantiateView(instance, layer, cellSize);
        // Inactive sprites must be included, as the stages not on show are hidden.
        _images = [.. instance.GetAllInChildren<WorldSprite>(includeInactive: true).Select(static image => image.SceneObject)];
        _images.ShowFirst(0);
    }
}
