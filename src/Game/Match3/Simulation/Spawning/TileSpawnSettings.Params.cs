/*
 * Looks up and edits the optional parameters by key, treating a missing array as empty.
 */
using Tilewind.Match3.Model;

namespace Tilewind.Match3.Simulation.Spawning;

public sealed partial class TileSpawnSettings
{
    public bool IsExistParam(TileParamEnum key) => IndexOfParam(key) >= 0;

    /// <summary>0 when there is none.</summary>
    public int GetParamValue(TileParamEnum key) => IndexOfParam(key) is var index and >= 0 ? Params![index].Value : 0;

    /// <summary>
    /// Overwrites an existing entry in place, otherwise builds a longer array, so setting a key
    /// twice adds no second entry.
    /// </summary>
    public void SetParamValue(TileParamEnum key, int value)
    {
        TileParam param = new(key, value);
        int index = IndexOfParam(key);
        if (index >= 0)
            Params![index] = param;
        else
            Params = [.. Params ?? [], param];
    }

    /// <summary>
    /// Drops all entries with the key; removing the last one leaves an empty array, not null.
    /// </summary>
    public void RemoveParam(TileParamEnum key)
    {
        if (IsExistParam(key))
            Params = Array.FindAll(Params!, param => param.Param != key);
    }

    private int IndexOfParam(TileParamEnum key) => Params is null ? -1 : Array.FindIndex(Params, param => param.Param == key);
}
