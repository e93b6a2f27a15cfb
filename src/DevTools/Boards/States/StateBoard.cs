using System.Numerics;
using Tilewind.Config;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Tiles;

namespace Tilewind.DevTools.Boards.States;

/// <summary>A board without a game, on which pieces lie apart from each other.</summary>
internal sealed class StateBoard
{
    /// <summary>The columns and rows of the largest board.</summary>
    public const int Side = 11;

    private readonly BoardStage _stage;
    private readonly Grid _grid = new(Side, Side, 0);

    /// <param name="pieces">The pieces with their lowest left cells, from <see cref="Arrange"/>.</param>
    /// <param name="parent">Gives the board its room.</param>
    /// <param name="config">The game's configuration.</param>
    /// <param name="hasChanged">Whether each piece begins with the state that follows.</param>
    public StateBoard(
        IReadOnlyList<(PieceState Piece, Coords Place)> pieces, Transform parent, IConfig config, bool hasChanged = false)
    {
        Pieces = pieces;
        foreach ((PieceState piece, Coords place) in pieces)
        {
            for (int i = 0; i < piece.Width * piece.Height; i++)
                _grid.CreateCell(place + new Coords(i % piece.Width, i / piece.Width));

            piece.PutOn(_grid, place);
        }

        if (hasChanged)
            PutNext();

        _grid.RefrehsAllCellsMultisizeCaches();
        _stage = new BoardStage(new Level { Grid = _grid }, parent, config, editorMode: true);
        Show();
    }

    public IReadOnlyList<(PieceState Piece, Coords Place)> Pieces { get; }

    /// <summary>Splits the pieces into as many boards as they need.</summary>
    public static List<List<(PieceState Piece, Coords Place)>> Arrange(IEnumerable<PieceState> pieces)
    {
        List<List<(PieceState, Coords)>> boards = [];
        int column = Side;
        int row = 0;
        int height = 0;
        foreach (PieceState piece in pieces.OrderBy(static piece => piece.Height).ThenBy(static piece => piece.Width))
        {
            // A free cell follows each piece on the right and below.
            if (column + piece.Width > Side || piece.Height != height)
            {
                (column, height) = (0, piece.Height);
                row -= height + 1;
                if (row < 0)
                {
                    boards.Add([]);
                    row = Side - height;
                }
            }

            boards[^1].Add((piece, new Coords(column, row)));
            column += piece.Width + 1;
        }

        return boards;
    }

    /// <summary>Lets each piece change to the state that follows, as a hit does.</summary>
    public void Change()
    {
        PutNext();
        foreach (Cell cell in _grid.Cells)
        {
            _stage.Get<ICellController>().Update(cell);
            if (cell.Tile is not null)
                _stage.Get<ITileController>().UpdateCount(cell);
        }

        _stage.Get<TileController>().Update(_grid, force: false);
    }

    /// <summary>Gives all views back to their pools, as before another attempt at a level.</summary>
    public void Clear() => _stage.Get<IGridController>().Clear(cleanupPools: false);

    /// <summary>Shows the first states again on the used views.</summary>
    public void Restart()
    {
        foreach ((PieceState piece, Coords place) in Pieces)
            piece.PutOn(_grid, place);

        _grid.RefrehsAllCellsMultisizeCaches();
        Show();
    }

    /// <summary>The place of a point of the board on the screen. Whole numbers are the middles of cells.</summary>
    public Vector2 ToScreen(Vector2 cell) => _stage.ToScreen(cell);

    public void Close() => _stage.Close();

    private void PutNext()
    {
        foreach ((PieceState piece, Coords place) in Pieces)
            piece.Next?.PutOn(_grid, place);

        _grid.RefrehsAllCellsMultisizeCaches();
    }

    private void Show()
    {
        var controller = _stage.Get<IGridController>();
        controller.SetupGrid(_grid);
        controller.RevealGrid(isInstant: true, revealMovesChange: 0);
    }
}
