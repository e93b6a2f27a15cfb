namespace Tilewind.Levels.Success;

/// <summary>The controller of a level's leaderboard panel.</summary>
public sealed class LevelFriendsPanelController : BaseLevelFriendsPanelController;
