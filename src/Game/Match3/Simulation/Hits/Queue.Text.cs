/*
 * Writes the queue's pending hits, end tiles and busy cells as text for debugging, without taking
 * anything out.
 */
using System.Text;

namespace Tilewind.Match3.Simulation.Hits;

public sealed partial class Queue
{
    public string ToConsole()
    {
        StringBuilder text = new();
        // HasSomething leaves out end tiles, so this can print False while tiles are listed
        // further down.
        text.Append("Queue:\n").Append($"HasSmtInside {HasSomething}\n").Append("DelayWithHits ");

        if (HasCellsToDamage)
        {
            // HasCellsToDamage is true only for an existing map, which justifies the
            // null-forgiving operator.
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
