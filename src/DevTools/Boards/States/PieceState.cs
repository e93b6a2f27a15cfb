using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Snapshots;

namespace Tilewind.DevTools.Boards.States;

/// <summary>One tile, one cover of a tile or one layer of a cell, in one state that the rules tell apart.</summary>
/// <param name="subject">What is in that state, such as a tile's asset.</param>
/// <param name="values">The numbers that make up the state, by the names that the rules give them.</param>
/// <param name="cell">A cell that holds nothing else.</param>
internal sealed class PieceState(string subject, IEnumerable<(string Name, int Value)> values, CellDto cell)
{
    public string Subject => subject;

    public IReadOnlyDictionary<string, int> Values { get; } =
        new SortedDictionary<string, int>(values.ToDictionary(static entry => entry.Name, static entry => entry.Value));

    /// <summary>The columns that the piece covers.</summary>
    public int Width => Math.Max(ValueOf(nameof(CellDto.SizeX)), 1);

    /// <summary>The rows that the piece covers.</summary>
    public int Height => Math.Max(ValueOf(nameof(CellDto.SizeY)), 1);

    /// <summary>The value of that name, or 0.</summary>
    public int ValueOf(string name) => Values.GetValueOrDefault(name);

    /// <summary>Makes a cell of a board look like this.</summary>
    public void PutOn(Grid grid, Coords place)
    {
        cell.X = place.X;
        cell.Y = place.Y;
        cell.TileDto?.Id = grid.TilesSpawnedCount++;
        grid.GetCell(place)!.FromDto(cell);
    }

    public override string ToString() =>
        string.Join(' ', Values.Select(static entry => $"{entry.Key}={entry.Value}").Prepend(subject));
}
