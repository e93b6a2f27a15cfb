using System.Numerics;
using Tilewind.App.Logging;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Renderers;

namespace Tilewind.Match3.Render.Layers;

/// <summary>A blocker that takes several hits and shows each of them.</summary>
public abstract class BlockerLayerViewBase<TRenderer>(ITileLayer layer) : SheetTileLayerViewBase(layer)
    where TRenderer : TileLayerRendererBase
{
    /// <summary>The level before the first update, so that the first value doesn't count as a hit.</summary>
    protected const int NoLevel = -1;

    /// <summary>The layer's renderer; null while its art is missing.</summary>
    protected TRenderer? Renderer { get; private set; }

    protected int PreviousLevel { get; set; } = NoLevel;

    /// <summary>Whether a template without the renderer is reported.</summary>
    protected virtual bool NeedsRenderer => false;

    public override void UnApply()
    {
        PreviousLevel = NoLevel;
        base.UnApply();
    }

    public override void Animate(Coords coords, TileLayerViewAnims anim, TileLayerViewAnimParams animParams)
    {
        if (anim == TileLayerViewAnims.Destroy)
            PlayDestroy(coords, animParams);
        else if (anim == TileLayerViewAnims.CustomAppear)
            PlayAppear(coords);
        else
            PlayTapOrPreview(Renderer, anim);
    }

    protected virtual void PlayDestroy(Coords coords, TileLayerViewAnimParams animParams)
    {
    }

    protected virtual void PlayAppear(Coords coords) => Renderer?.PlayAppear();

    /// <summary>Runs once for each object that the view gets.</summary>
    protected virtual void SetUpRenderer(TRenderer renderer)
    {
    }

    protected override void OnInstantiateView(SceneObject instance, ITileLayer layer, Vector2 cellSize)
    {
        Renderer = FindRenderer<TRenderer>(instance, cellSize);
        if (Renderer is { } renderer)
            SetUpRenderer(renderer);
        else if (NeedsRenderer)
            QzvDebug.LogError(LogCat.Match3, $"Missing component {typeof(TRenderer).Name} on tile prefab: {instance.Name}");
    }
}
