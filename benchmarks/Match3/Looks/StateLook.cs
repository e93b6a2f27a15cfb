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

    private const float Room = 1008;

    /// <summary>Prints each fault, and returns how many there are.</summary>
    public static int CountFaults(ContentFolder content)
    {
        using var stage = new TestStage();
        BuiltInContent.Folder = content;
        IConfig config = StageLevels.LoadConfig();
        Task<IReadOnlyCollection<PieceState>> collecting = StateCollector.CollectAsync(config);
        stage.StepUntil(() => collecting.IsCompleted, int.MaxValue);
        stage.ForgetErrors();

        List<(PieceState Piece, string Picture)> looks = [];
        foreach (List<(PieceState, Coords)> pieces in StateBoard.Arrange(collecting.GetAwaiter().GetResult()))
            looks.AddRange(Look(pieces, stage, config));

        string[] faults =
        [
            .. stage.Errors,
            .. looks.GroupBy(static look => look.Picture)
                .Select(static same => same.DistinctBy(static look => ShownStates.Describe(look.Piece)).ToArray())
                .Where(static same => same.Length > 1)
                .Select(static same => $"look the same: {string.Join("; ", same.Select(static look => look.Piece))}"),
            .. looks.GroupBy(static look => ShownStates.Describe(look.Piece))
                .Select(static same => same.DistinctBy(static look => look.Picture).ToArray())
                .Where(static same => same.Length > 1)
                .Select(static same => $"can be told apart: {string.Join("; ", same.Select(static look => look.Piece))}"),
        ];
        foreach (string fault in faults)
            Console.WriteLine(fault);

        return faults.Length;
    }

    private static List<(PieceState Piece, string Picture)> Look(
        List<(PieceState, Coords)> pieces, TestStage stage, IConfig config)
    {
        SceneObject area = new("Area", stage.Canvas.Transform, ui: true);
        ((UiRect)area.Transform).SizeDelta = new Vector2(Room);
        StateBoard board = new(pieces, area.Transform, config);
        stage.Run(SecondsToAppear);
        StatePictures pictures = new(board);
        stage.Loop.DrawList.Paint(pictures);
        List<(PieceState, string)> looks = [.. board.Pieces.Select((piece, i) => (piece.Piece, pictures.Describe(i)))];
        board.Close();
        area.Destroy();
        stage.Step();
        return looks;
    }
}
