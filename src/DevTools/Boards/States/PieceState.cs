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

    /// <summary>Whether it is a tile or its cover, and no layer of a cell.</summary>
    public bool IsTile => cell.TileDto is not null;

    /// <summary>The state that followed in play; null if none is looked at.</summary>
    public PieceState? Next { get; private init; }

    /// <summary>The columns that the piece covers.</summary>
    public int Width => Math.Max(ValueOf(nameof(CellDto.SizeX)), 1);

    /// <summary>The rows that the piece covers.</summary>
    public int Height => Math.Max(ValueOf(nameof(CellDto.SizeY)), 1);

    /// <summary>The value of that name, or 0.</summary>
    public int ValueOf(string name) => Values.GetValueOrDefault(name);

    /// <summary>Returns the same state, followed by another one of the same piece.</summary>
    public PieceState FollowedBy(PieceState next) =>
        new(subject, Values.Select(static entry => (entry.Key, entry.Value)), cell) { Next = next };

    /// <summary>Makes a cell of a board look like this. A tile that lies there already stays the same one.</summary>
    public void PutOn(Grid grid, Coords place)
    {
        Cell target = grid.GetCell(place)!;
        cell.X = place.X;
        cell.Y = place.Y;
        cell.TileDto?.Id = target.Tile?.Id ?? grid.TilesSpawnedCount++;
        target.FromDto(cell);
    }

    public override string ToString() =>
        string.Join(' ', Values.Select(static entry => $"{entry.Key}={entry.Value}").Prepend(subject));
}
