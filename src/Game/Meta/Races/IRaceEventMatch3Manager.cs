using System.Diagnostics.CodeAnalysis;
using Tilewind.Match3.Model;

namespace Tilewind.Meta.Races;

/// <summary>Collects the score of races while a level is played.</summary>
public partial interface IRaceEventMatch3Manager
{
    /// <summary>Makes ready for a level that starts.</summary>
    void Setup(ILevel level);

    /// <summary>Counts collected tiles for every race of that type; they replace what was counted unless appended.</summary>
    void AddScore(int score, bool append);

    bool IsAnyRaceEventOfType(RaceEventType type, [NotNullWhen(true)] out string? eventUid);
}
