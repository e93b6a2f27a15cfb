using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Containers;

/// <summary>A layer of tiles that a level can show, with its template.</summary>
public readonly record struct TileResourceInfo(TileLayerState State, string PrefabName, int DefaultOrder)
{
    public TileResourceInfo(TileLayerState state)
        : this(state, state.ToPrefabName(noErrors: false), state.ToSortOrder())
    {
    }
}
