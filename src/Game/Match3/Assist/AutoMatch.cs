using Tilewind.Match3.Model.Matches;

namespace Tilewind.Match3.Assist;

/// <summary>Matches that form together when a tile gets its colour.</summary>
/// <param name="AssistMarkersCount">How many of their cells the level marks for the assist.</param>
public readonly record struct AutoMatch(Match[] Matches, int AssistMarkersCount);
