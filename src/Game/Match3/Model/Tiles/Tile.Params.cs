using System.Runtime.InteropServices;
using Tilewind.Match3.Simulation.Reactions;

namespace Tilewind.Match3.Model.Tiles;

// The tile's numeric parameters.
public partial class Tile
{
    // Most tiles are plain and have none.
    private List<TileParam>? _params;

    public bool HasParam(TileParamEnum key) => IndexOfParam(key) >= 0;

    /// <summary>Returns a parameter's value, or 0 if the tile does not have it.</summary>
    public int GetParam(TileParamEnum key)
    {
        int index = IndexOfParam(key);
        return index < 0 ? 0 : _params![index].Value;
    }

    public void SetParam(TileParamEnum key, int value)
    {
        int index = IndexOfParam(key);
        if (index >= 0)
        {
            _params![index] = new TileParam(key, value);
            return;
        }

        _params ??= [];
        _params.Add(new TileParam(key, value));
    }

    /// <summary>Removes the parameters that have run out.</summary>
    public void CleanParams()
    {
        _params?.RemoveAll(static param => param.Value <= 0);
        if (_params is { Count: 0 })
            _params = null;
    }

    public List<TileParam>? GetParamsDto() => _params is null ? null : [.. _params];

    /// <summary>Adds defaults for the parameters that the tile requires.</summary>
    public virtual void AddMandatoryParamsTile()
    {
        if (IsAnyOf(TileState.VaseMod) && GetParam(TileParamEnum.VaseLayerCount) < 1)
            SetParam(TileParamEnum.VaseLayerCount, 1);

        int defaultHp = State.DefaultAdjacentHp();
        if (defaultHp <= 0)
            return;

        int adjacentHp = GetParam(TileParamEnum.AdjacentHp);
        if (adjacentHp < 1 || adjacentHp > defaultHp)
            SetParam(TileParamEnum.AdjacentHp, defaultHp);
    }

    private int IndexOfParam(TileParamEnum key)
    {
        ReadOnlySpan<TileParam> entries = CollectionsMarshal.AsSpan(_params);
        for (int i = 0; i < entries.Length; i++)
        {
            if (entries[i].Param == key)
                return i;
        }

        return -1;
    }
}
