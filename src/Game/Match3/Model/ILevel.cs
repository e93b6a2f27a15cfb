using FBConfig;
using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Model;

/// <summary>The level that is played: its board, its configuration and what the player has reached in it.</summary>
public partial interface ILevel
{
    /// <summary>The level's row of the table of levels.</summary>
    ProgressionLevelConfig Config { get; }

    int TurnsLimit { get; set; }

    List<TileKinds> UsedKinds { get; set; }

    GoalState Goals { get; set; }

    Grid? Grid { get; set; }
}
