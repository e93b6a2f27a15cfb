using Tilewind.Match3.Model;

namespace Tilewind.Match3.Render.Waiting;

/// <summary>Waits until a tile, or what stands on some cells, has come to rest.</summary>
public sealed class NotFrozenWaitCondition : WaitConditionBase
{
    private readonly int _tileId;
    private readonly Coords[]? _coords;

    public NotFrozenWaitCondition(int tileId) => _tileId = tileId;

    public NotFrozenWaitCondition(Coords[] coords)
    {
        _tileId = -1;
        _coords = coords;
    }

    public override bool WaitForExpectedState(Grid grid, PlaySimulationActionProxy proxy) =>
        (_tileId >= 0 && proxy.TileTickPlayer.NotFrozen(_tileId)) || proxy.TileTickPlayer.NotFrozen(_coords);

    public override string GetTextData(Grid grid, PlaySimulationActionProxy proxy)
    {
        string cells = _coords is { Length: > 0 }
            ? $"coords : {string.Concat(_coords.Select(coords => $"{coords}(tile id={grid.GetCell(coords)?.Tile?.Id ?? -1}) "))}"
            : "";
        return $"[ tileId={_tileId} {cells} ]";
    }
}
