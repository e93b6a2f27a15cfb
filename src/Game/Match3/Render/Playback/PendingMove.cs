using System.Numerics;
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Render.Playback;

/// <summary>The next step of a tile that had to wait for its way to clear.</summary>
internal record struct PendingMove(Vector2 CandidatePosition, Coords CandidateCoords, int FrameToWait)
{
    private const int StepsUntilResumed = 2;

    public static readonly PendingMove None = new(Vector2.Zero, Coords.OutOfGrid, StepsUntilResumed);

    public readonly bool Exists => CandidateCoords != Coords.OutOfGrid;
}
