namespace Tilewind.Levels.Success;

/// <summary>The success modal for players without a leaderboard of the level.</summary>
public sealed class LevelSuccessNoLBController : LevelSuccessController;
