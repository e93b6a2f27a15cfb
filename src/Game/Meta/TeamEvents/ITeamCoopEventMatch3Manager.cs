using Tilewind.Levels.Play;
using Tilewind.Match3.Model.Levels;

namespace Tilewind.Meta.TeamEvents;

/// <summary>Collects the score of events that teams play together while a level is played.</summary>
public interface ITeamCoopEventMatch3Manager : ILevelCompanion
{
    /// <summary>Makes ready for a level that starts.</summary>
    void Setup(ILevel level);
}
