/*
 * Checks that pictures of pieces and their described states match one to one. CountFaults collects
 * the states, shows them on boards made by StateBoard.Arrange and compares the pictures;
 * FindTraces then checks pieces that were hit and views that were used before. Both go through
 * Show, which builds and removes a board around a callback, and Look, which takes the pictures.
 */
using System.Numerics;
using Engine.Content;
using Engine.Scene;
using Engine.Testing;
using Engine.Ui;
using Tilewind.Config;
using Tilewind.Content;
using Tilewind.DevTools.Boards;
using Tilewind.DevTools.Boards.States;
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Benchmarks.Match3.Looks;

/// <summary>
/// Everything that can lie on a board looks different in states that a player can tell apart, and the same in the others.
/// </summary>
internal static class StateLook
{
    // Creatures have come out of their holes by then.
    private const double SecondsToAppear = 1;

    // The longest animation of a hit, with what flies off.
    private const double SecondsOfHit = 5;

    private const float Room = 1008;

    /// <summary>Prints each fault, and returns how many there are.</summary>
    public static int CountFaults(ContentFolder content)
    {
        using var stage = new TestStage();
        BuiltInContent.Folder = content;
        IConfig config = StageLevels.LoadConfig();
        Task<StateCollector> collecting = StateCollector.CollectAsync(config);
        // The number of frames is practically unlimited, as collecting may take long. GetResult
        // then passes on any exception of the task.
        stage.StepUntil(() => collecting.IsCompleted, int.MaxValue);
        StateCollector collected = collecting.GetAwaiter().GetResult();
        // Errors logged while the states were collected are dropped here, so those counted at the
        // end come from showing the pieces.
        stage.ForgetErrors();

        List<(PieceState Piece, string Picture)> looks = [];
        foreach (List<(PieceState, Coords)> pieces in StateBoard.Arrange(collected.States))
        {
            Show(pieces, stage, config, board =>
            {
                StatePictures pictures = Look(board, stage);
                // The pictures are described while the board is still open, since Show closes it
                // after this callback. The index i ties a piece to its picture.
                looks.AddRange(board.Pieces.Select((piece, i) => (piece.Piece, pictures.Describe(i))));
            });
        }

        // The same pairs are grouped both ways. If two states with different descriptions share a
        // picture, the first query reports them; if one description has two pictures, the second
        // does. DistinctBy keeps one piece for each difference, so equal pairs are not reported.
        string[] faults =
        [
            .. looks.GroupBy(static look => look.Picture)
                .Select(static same => same.DistinctBy(static look => ShownStates.Describe(look.Piece)).ToArray())
                .Where(static same => same.Length > 1)
                .Select(static same => $"look the same: {string.Join("; ", same.Select(static look => look.Piece))}"),
            .. looks.GroupBy(static look => ShownStates.Describe(look.Piece))
                .Select(static same => same.DistinctBy(static look => look.Picture).ToArray())
                .Where(static same => same.Length > 1)
                .Select(static same => $"can be told apart: {string.Join("; ", same.Select(static look => look.Piece))}"),
            .. FindTraces(collected.Changes, stage, config),
            .. stage.Errors,
        ];
        foreach (string fault in faults)
            Console.WriteLine(fault);

        return faults.Length;
    }

    /// <summary>Finds pieces that don't look new after a hit, or on views that showed other pieces before.</summary>
    private static List<string> FindTraces(IEnumerable<PieceState> changes, TestStage stage, IConfig config)
    {
        List<string> found = [];
        foreach (List<(PieceState, Coords)> pieces in StateBoard.Arrange(changes))
        {
            // Holds how the pieces look when they are built in their changed state, as the measure
            // for those that get there by a hit.
            StatePictures? changed = null;
            Show(pieces, stage, config, board => changed = Look(board, stage), hasChanged: true);
            Show(pieces, stage, config, board =>
            {
                // The order matters: this picture on new views is taken before the hit, and the
                // one after Restart is compared with it, once the views have shown the changed
                // pieces.
                StatePictures first = Look(board, stage);
                board.Change();
                stage.Run(SecondsOfHit);
                StatePictures hit = Look(board, stage);
                board.Clear();
                stage.Step();
                board.Restart();
                StatePictures again = Look(board, stage);
                for (int i = 0; i < pieces.Count; i++)
                {
                    PieceState piece = board.Pieces[i].Piece;
                    // Pieces that keep traces are excused from looking new after a hit, but not
                    // from looking new on used views below.
                    if (!ShownStates.KeepsTraces(piece) && !hit.IsLike(i, changed!))
                        found.Add($"does not look like a new one after a hit: {piece} > {piece.Next}");

                    if (!again.IsLike(i, first))
                        found.Add($"does not look new on used views: {piece}, after {piece.Next}");
                }
            });
        }

        return found;
    }

    /// <summary>
    /// The board lives only during the callback, so whatever is needed from it must be taken there.
    /// The last step lets a frame pass before the next board is built.
    /// </summary>
    private static void Show(
        List<(PieceState, Coords)> pieces, TestStage stage, IConfig config, Action<StateBoard> look, bool hasChanged = false)
    {
        SceneObject area = new("Area", stage.Canvas.Transform, ui: true);
        ((UiRect)area.Transform).SizeDelta = new Vector2(Room);
        StateBoard board = new(pieces, area.Transform, config, hasChanged);
        look(board);
        board.Close();
        area.Destroy();
        stage.Step();
    }

    private static StatePictures Look(StateBoard board, TestStage stage)
    {
        // Every picture is taken after the same wait, so that pieces which appear slowly are
        // compared at rest and not halfway.
        stage.Run(SecondsToAppear);
        StatePictures pictures = new(board);
        stage.Loop.DrawList.Paint(pictures);
        return pictures;
    }
}
