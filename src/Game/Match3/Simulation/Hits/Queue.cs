using System.Text;
using Tilewind.Core.Containers;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Simulation.Hits;

/// <summary>Schedules hits, pre-hit actions and busy cells for later sub-turns.</summary>
/// <remarks>The simulation owns one; effects fill small ones of their own, which it merges into its own.</remarks>
public sealed class Queue
{
    private SortedNumberedMultiMap<Hit>? _delaysWithHits;
    private List<Hit<Tile>>? _tilesToBlowUpInTheEnd;
    private List<Cell>? _busyCells;
    private SortedNumberedMultiMap<PreHitActionBase>? _preHitActions;

    public Queue()
    {
    }

    /// <summary>Creates an empty queue. <paramref name="context"/> only documents the call site and is not stored.</summary>
    public Queue(string context)
    {
    }

    public bool HasCellsToDamage => _delaysWithHits is { NotEmpty: true };

    public bool HasTilesAndCellsToDamage => HasCellsToDamage;

    /// <summary>Whether tiles wait for the board to come to rest before they blow up.</summary>
    public bool HasEndTilesToBlow => _tilesToBlowUpInTheEnd is { Count: > 0 };

    /// <summary>Whether anything is pending but the tiles that wait for rest.</summary>
    public bool HasSomething => HasCellsToDamage || _busyCells is { Count: > 0 } || _preHitActions is { NotEmpty: true };

    /// <summary>Adds a hit that lands after a number of sub-turns, unless an equal one lands then already.</summary>
    public void AppendHit(int delay, Hit hit)
    {
        _delaysWithHits ??= new SortedNumberedMultiMap<Hit>();
        if (!_delaysWithHits.ContainsAt(delay, hit))
            _delaysWithHits.Add(delay, hit);
    }

    public void AddPreHitAction(int delay, PreHitActionBase action)
    {
        _preHitActions ??= new SortedNumberedMultiMap<PreHitActionBase>();
        _preHitActions.Add(delay, action);
    }

    public void AppendSingleHitForEndTiles(Hit<Tile>? hit)
    {
        if (hit is null)
            return;

        _tilesToBlowUpInTheEnd ??= [];
        if (!_tilesToBlowUpInTheEnd.Contains(hit))
            _tilesToBlowUpInTheEnd.Add(hit);
    }

    public void AppendHitsForEndTiles(IEnumerable<Hit<Tile>> hits)
    {
        foreach (Hit<Tile> hit in hits)
            AppendSingleHitForEndTiles(hit);
    }

    public void AddBusyCell(Cell cell)
    {
        _busyCells ??= [];
        if (!_busyCells.Contains(cell))
            _busyCells.Add(cell);
    }

    public void AppendBusyCells(IEnumerable<Cell> cells)
    {
        foreach (Cell cell in cells)
            AddBusyCell(cell);
    }

    /// <summary>Adds another queue's hits at their delays, also those that equal one of this queue's.</summary>
    public void AppendDelaysWithHits(SortedNumberedMultiMap<Hit> delaysWithHits)
    {
        _delaysWithHits ??= new SortedNumberedMultiMap<Hit>();
        _delaysWithHits.Append(delaysWithHits);
    }

    public void AppendPreHitActions(SortedNumberedMultiMap<PreHitActionBase> preHitActions)
    {
        _preHitActions ??= new SortedNumberedMultiMap<PreHitActionBase>();
        _preHitActions.Append(preHitActions);
    }

    /// <summary>Merges another queue into this one; the other is not used afterwards.</summary>
    public void Append(Queue? queue)
    {
        if (queue is null)
            return;

        if (queue._delaysWithHits is not null)
            AppendDelaysWithHits(queue._delaysWithHits);

        if (queue._tilesToBlowUpInTheEnd is not null)
            AppendHitsForEndTiles(queue._tilesToBlowUpInTheEnd);

        if (queue._busyCells is not null)
            AppendBusyCells(queue._busyCells);

        if (queue._preHitActions is not null)
            AppendPreHitActions(queue._preHitActions);
    }

    /// <summary>Takes out the hits that are due now, or null.</summary>
    public List<Hit>? GetCurrentHits() => TakeOutCurrent(_delaysWithHits);

    /// <summary>Takes out what must happen before the hits that are due now, or null.</summary>
    public List<PreHitActionBase>? GetCurrentPreHitActions() => TakeOutCurrent(_preHitActions);

    /// <summary>Takes out the next hit that waited for rest; null when its tile has left the board.</summary>
    public Hit<Tile>? GetEndHit(Grid grid)
    {
        if (!HasEndTilesToBlow)
            return null;

        Hit<Tile> hit = _tilesToBlowUpInTheEnd![0];
        _tilesToBlowUpInTheEnd.RemoveAt(0);
        return hit.Target is { } tile && grid.FindCellByTileId(tile.Id) is not null ? hit : null;
    }

    /// <summary>Moves everything one sub-turn closer; what was due and not taken out is lost.</summary>
    public void Shift()
    {
        _preHitActions?.Shift();
        _delaysWithHits?.Shift();

        for (int i = (_busyCells?.Count ?? 0) - 1; i >= 0; i--)
        {
            Cell cell = _busyCells![i];
            cell.IsBusy--;
            if (cell.IsBusy > 0)
                continue;

            _busyCells.RemoveAt(i);
            if (cell.IsAnyOf(CellState.InvinvibleWhileBusy))
                cell.Remove(CellState.InvinvibleWhileBusy);
        }
    }

    public void Clear()
    {
        _delaysWithHits?.Clear();
        _tilesToBlowUpInTheEnd?.Clear();
        _busyCells?.Clear();
        _preHitActions?.Clear();
    }

    private static List<T>? TakeOutCurrent<T>(SortedNumberedMultiMap<T>? map)
        where T : class
    {
        if (map is null || !map.GetFromNumber(0, out List<T>? items))
            return null;

        map.Remove(0);
        return items;
    }

    public string ToConsole()
    {
        StringBuilder text = new();
        text.Append("Queue:\n").Append($"HasSmtInside {HasSomething}\n").Append("DelayWithHits ");

        if (HasCellsToDamage)
        {
            foreach ((int delay, List<Hit> hits) in _delaysWithHits!)
                text.Append($"Delay {delay} {string.Join(", ", hits)}\n");
        }
        else
        {
            text.Append("No cells to damage\n");
        }

        text.Append("EndTilesToBlow ");
        if (HasEndTilesToBlow)
            text.AppendJoin(' ', _tilesToBlowUpInTheEnd!).Append(' ');
        else
            text.Append("No tiles to blow");

        return text.Append('\n').Append(DescribeBusyCells()).ToString();
    }

    public override string ToString() => ToConsole();

    private string DescribeBusyCells() => _busyCells is { Count: > 0 }
        ? string.Join(", ", _busyCells.Select(cell => $"{cell} busyTime {cell.IsBusy}"))
        : "No busy cells";
}
