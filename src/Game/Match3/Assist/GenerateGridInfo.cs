using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Assist;

/// <summary>A board that the assist could choose, and what it offers the player.</summary>
public struct GenerateGridInfo(Grid grid)
{
    /// <summary>The board that helps least comes first.</summary>
    public static readonly Comparison<GenerateGridInfo> Comparer = static (a, b) => a.HelpScore.CompareTo(b.HelpScore);

    public Grid Grid = grid;

    // Each count is the most that a single move can create.
    public int PossiblePowerUpCount;
    public int UsefulPowerUpCount;
    public int PossibleBombCount;
    public int UsefulBombCount;
    public int PossiblePropellerCount;
    public int PossibleLineBreakerCount;
    public int UsefulLineBreakerCount;
    public int PossibleDiscoBallCount;
    public int UsefulDiscoBallCount;

    /// <summary>The number of moves that reach a goal.</summary>
    public int UsefulMoves;

    /// <summary>The most goal cells that one move reaches.</summary>
    public int EstimatedMoveDamage;

    public readonly float HelpScore => (PossiblePropellerCount * 1000f)
        + ((PossibleLineBreakerCount + UsefulLineBreakerCount) * 1000f)
        + ((PossibleBombCount + UsefulBombCount) * 2500f)
        + ((PossibleDiscoBallCount + UsefulDiscoBallCount) * 5000f)
        + UsefulMoves;

    public override readonly string ToString() =>
        $"[GRID: PPU={PossiblePowerUpCount} PBMB={PossibleBombCount} PPLLR={PossiblePropellerCount} "
        + $"PLB={PossibleLineBreakerCount} PBLT={PossibleDiscoBallCount} UM={UsefulMoves} EDMG={EstimatedMoveDamage}]";
}
