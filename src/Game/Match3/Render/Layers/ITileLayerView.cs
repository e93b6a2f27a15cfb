using System.Numerics;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Render.Layers;

/// <summary>Draws one layer of one tile.</summary>
public interface ITileLayerView
{
    float Alpha { get; set; }

    TileLayerState State { get; }

    /// <summary>Whether the tile shows the layer.</summary>
    bool Applied { get; }

    bool Glow { get; set; }

    OrderLayer SortingLayer { set; }

    /// <summary>Whether an animation plays that the tile's view has to wait for.</summary>
    bool IsPlayingLayerViewAnimation { get; }

    void AddToSortOrder(int increment);

    void RemoveFromSortOrder(int decrement);

    /// <summary>Shows the layer on a tile.</summary>
    /// <param name="container">What the layers of the tile lie in.</param>
    /// <param name="viewsList">All layers of the tile.</param>
    void Apply(Tile tile, Coords coords, UiRect container, IReadOnlyList<ITileLayerView> viewsList, bool isVisible);

    void UnApply();

    /// <summary>Places the layer among the others of the tile.</summary>
    void Update(Tile tile, ITileLayer layer, int siblingIndex);

    void Animate(Coords coords, TileLayerViewAnims anim, TileLayerViewAnimParams animParams);

    /// <summary>Called with the tile's position, in cells.</summary>
    void OnCoordsChanged(Vector2 position);

    void AfterApply();

    /// <summary>Shakes the layer together with the others of the tile.</summary>
    void ShakeWithSiblings(Action? onDone);
}
