/*
 * Shows an ice cube with one image for each stage of damage and plays its removal either from a
 * falling layer count or from a destroy or unapply animation. OnInstantiateView collects the
 * images and ChangeSheetLevel picks the one to show. PreviousLevel and _destroyPlayed keep the two
 * paths from repeating the removal, and UnApply resets them.
 */
using System.Numerics;
using Tilewind.App.Audio;
using Tilewind.Match3.Model;
using Tilewind.Match3.Render.Renderers;
using Tilewind.Match3.Render.Renderers.Blockers;

namespace Tilewind.Match3.Render.Layers.Views;

public sealed class IceCubeLayerView(ITileLayer layer) : BlockerLayerViewBase<IceCubeLayerRenderer>(layer)
{
    // By the hits that are left.
    private static readonly FxType[] s_hits =
        [FxType.IceCubeRemoval, FxType.IceCubeSecondLayerRemove, FxType.IceCubeThirdLevelRemove];

    // The whole cube first.
    private SceneObject[] _images = [];
    private bool _destroyPlayed;

    public override void UnApply()
    {
        _destroyPlayed = false;
        PreviousLevel = NoLevel;
        // Hides every image, so the view does not start its next use with old ice.
        _images.ShowFirst(0);
        base.UnApply();
    }

    public override void Animate(Coords coords, TileLayerViewAnims anim, TileLayerViewAnimParams animParams)
    {
        if (anim is not (TileLayerViewAnims.Destroy or TileLayerViewAnims.Unapply))
        {
            base.Animate(coords, anim, animParams);
            return;
        }

        // Level 0 with a known cell has already had its effect in ChangeSheetLevel, and the flag
        // stops an Unapply that follows a Destroy.
        if (PreviousLevel < 1 || _destroyPlayed)
            return;

        FxRenderer.SpawnSingleAnimationEffect(coords, FxType.IceCubeRemoval, releaseTime: 1);
        AudioProxy.PlaySound("IceCubeDestroy");
        _destroyPlayed = true;
    }

    protected override int SelectSheetsCountValue(Tile tile) => tile.GetParam(TileParamEnum.IceLayerCount);

    protected override void ChangeSheetLevel(int newLevel, Tile tile, Coords? coords)
    {
        // With three images, level 3 shows index 0, the whole cube, and level 1 shows index 2.
        // Level 0 passes -1, which matches no image.
        _images.ShowOnly(newLevel > 0 ? _images.Length - newLevel : -1);
        if (newLevel < PreviousLevel)
        {
            AudioProxy.PlaySound("IceCubeDestroy");
            if (coords is { } place && newLevel >= 0 && newLevel < s_hits.Length)
            {
                AudioProxy.PlaySound(newLevel == 0 ? "IceCubeDestroy" : "IceCubeHit");
                FxRenderer.SpawnSingleAnimationEffect(place, s_hits[newLevel], releaseTime: 1);
            }

            if (newLevel >= 0)
                ShakeWithSiblings(onDone: null);
        }

        PreviousLevel = newLevel;
    }

    protected override void OnInstantiateView(SceneObject instance, ITileLayer layer, Vector2 cellSize)
    {
        base.OnInstantiateView(instance, layer, cellSize);
        // Inactive children are included because hidden stages must be found too. Their order in
        // the prefab decides which level shows which image.
        _images = [.. instance.GetAllInChildren<WorldSprite>(includeInactive: true).Select(static image => image.SceneObject)];
        _images.ShowFirst(0);
    }
}
