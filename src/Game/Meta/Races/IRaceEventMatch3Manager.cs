using System.Diagnostics.CodeAnalysis;
using Tilewind.Levels.Play;
using Tilewind.Match3.Model.Levels;

namespace Tilewind.Meta.Races;

/// <summary>Collects the score of races while a level is played.</summary>
public interface IRaceEventMatch3Manager : ILevelCompanion
{
    /// <summary>Prepares for the start of a level.</summary>
    void Setup(ILevel level);

    /// <summary>Counts collected tiles for every race of that type; they replace what was counted unless appended.</summary>
    void AddScore(int score, bool append);

    bool IsAnyRaceEventOfType(RaceEventType type, [NotNullWhen(true)] out string? eventUid);

    /// <summary>Returns the score collected in this level.</summary>
    int GetCollectEventScore();
}
