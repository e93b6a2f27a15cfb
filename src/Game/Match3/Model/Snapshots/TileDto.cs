using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Model.Snapshots;

/// <summary>The state of a tile at one moment.</summary>
public sealed class TileDto
{
    public int Id;
    public TileAsset Asset;
    public int Kind;
    public TileState State;
    public List<TileParam>? TileParams;
    public TileSpeciality Speciality;
    public int hp;

    /// <summary>Whether both are the same for play; the state flags and the order of parameters are not looked at.</summary>
    public bool IntegrationEqualityCompare(TileDto other)
    {
        if (Id != other.Id || Asset != other.Asset || Kind != other.Kind || Speciality != other.Speciality || hp != other.hp)
            return false;

        List<TileParam> own = TileParams ?? [];
        List<TileParam> others = other.TileParams ?? [];
        return own.Count == others.Count && own.TrueForAll(param => HasSameParam(others, param));
    }

    private static bool HasSameParam(List<TileParam> others, TileParam param)
    {
        int index = others.FindIndex(other => other.Param == param.Param);
        return index >= 0 && others[index].Value == param.Value;
    }
}
