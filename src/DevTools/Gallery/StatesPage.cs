/*
 * Draws the collected piece states as small boards, split over numbered gallery pages. BuildAsync
 * collects the states, keeps one piece for each distinct description and lets StateBoard arrange
 * them, then hands the slice of boards that belongs to its page number to Show. Show draws one
 * board and writes the words of ShownStates.Describe under its pieces. Both steps rely on the same
 * description text, so a change there alters which pieces appear as well as their labels.
 */
using System.Numerics;
using Tilewind.DevTools.Boards.States;
using Tilewind.Match3.Model.Boards;

namespace Tilewind.DevTools.Gallery;

/// <summary>Everything that can lie on a board, in each state that a player can tell from the others.</summary>
internal static class StatesPage
{
    private const int Pages = 2;
    private const int BoardsInRow = 2;
    private const int BoardsOnPage = 6;
    private const float Width = 540;
    private const float Height = 640;
    private const float Margin = 12;
    private const float TextSize = 11;
    private const int MostLines = 3;

    public static IEnumerable<int> Numbers => Enumerable.Range(1, Pages);

    [GalleryPage("states", Variants = nameof(Numbers))]
    public static async Task BuildAsync(GallerySheet sheet, int number)
    {
        GalleryScene.LoadTexts(sheet.Config);
        sheet.Ground("2a2f72");
        StateCollector collected = await StateCollector.CollectAsync(sheet.Config);
        // Of several states with the same description only the first stays, and a state with an
        // empty description is left out.
        List<List<(PieceState, Coords)>> boards = StateBoard.Arrange(
            collected.States.DistinctBy(ShownStates.Describe).Where(static piece => ShownStates.Describe(piece).Length > 0));
        // Two pages of six hold 12 boards. A 13th stops the build here, so it can't go missing
        // unnoticed.
        if (boards.Count > Pages * BoardsOnPage)
            throw new InvalidOperationException($"{boards.Count} boards need more pages");

        int first = (number - 1) * BoardsOnPage;
        // With i = 9 on page 2, first is 6, so the board lands in column 1 and row 1, at (540,
        // 640). The column is taken from i itself, which works because BoardsOnPage is a multiple
        // of BoardsInRow. A page past the last board runs no turn.
        for (int i = first; i < Math.Min(first + BoardsOnPage, boards.Count); i++)
            Show(sheet, boards[i], new Vector2(i % BoardsInRow * Width, (i - first) / BoardsInRow * Height));
    }

    private static void Show(GallerySheet sheet, List<(PieceState Piece, Coords Place)> pieces, Vector2 corner)
    {
        float side = Width - (2 * Margin);
        float cell = side / StateBoard.Side;
        corner += new Vector2(Margin);
        SceneObject area = sheet.Place("Area", corner.X, corner.Y, side, side);
        _ = new StateBoard(pieces, area.Transform, sheet.Config);
        foreach ((PieceState piece, Coords place) in pieces)
        {
            // Sheet positions grow downwards while board rows grow upwards, hence the subtraction
            // from side. The words start at the middle of the piece's width, Margin below its
            // lower edge.
            Vector2 foot = corner + new Vector2((place.X + (piece.Width / 2f)) * cell, side - (place.Y * cell) + Margin);
            foreach (string word in ShownStates.Describe(piece).Split(' ').Where(IsTold).Take(MostLines))
            {
                // A label may be one cell wider than its piece and may shrink to half of TextSize.
                UiText line = sheet.Text(
                    word, foot.X, foot.Y, TextSize, Ink.Light, isHeading: false, room: (piece.Width + 1) * cell);
                line.SmallestSize = TextSize / 2;
                foot.Y += TextSize;
            }
        }
    }

    /// <summary>Whether a value is worth a word: the size is seen anyway.</summary>
    private static bool IsTold(string value) => !value.StartsWith("Size", StringComparison.Ordinal);
}
