/*
 * Supplies what the layer kinds share: a subclass names its flag and perhaps a size, and this
 * class derives the visibility test, the sorting order and the renderer's setup.
 * InitializeByContext has to run first; until then CurrentOrder is 0 and Size has no effect.
 */
using System.Numerics;
using Tilewind.App.Contexts;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Resources;

namespace Tilewind.Match3.Render.Layers;

public abstract class TileLayerBase : ITileLayer, IContextInitializable
{
    public abstract TileLayerState State { get; }

    public int CurrentOrder { get; private set; }

    /// <summary>The size of the drawn object in tiles; 0 keeps its own size.</summary>
    protected virtual float Size => 0;

    protected TilesResources? TilesResources { get; private set; }

    public virtual void InitializeByContext(IContext context)
    {
        // The first resolved instance is kept, while the order is read anew on every call.
        TilesResources ??= context.Resolve<TilesResources>();
        CurrentOrder = TilesResources.Get(State);
    }

    public bool IsRenderer(TileLayerState layerState) => IsCondition(layerState);

    public virtual void ConfigurateRenderer(Tile tile, UiRect rendererTransform)
    {
        // Clears any turn the object had. With a Size of 1.5 it then becomes one and a half times
        // TileSize.
        rendererTransform.LocalRotation = Quaternion.Identity;
        if (Size > 0 && TilesResources is { } resources)
            rendererTransform.SetSize(resources.TileSize * Size);
    }

    /// <summary>
    /// One shared bit is enough, so a tile with several flags can show several layers.
    /// </summary>
    protected virtual bool IsCondition(TileLayerState layerState) => (layerState & State) != 0;
}
