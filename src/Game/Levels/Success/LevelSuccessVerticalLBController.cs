namespace Tilewind.Levels.Success;

/// <summary>The success modal with the leaderboard of an event.</summary>
public sealed class LevelSuccessVerticalLBController : LevelSuccessController;
