namespace Tilewind.Levels.Success;

/// <summary>Stands behind the leaderboard of a level.</summary>
public sealed class LevelFriendsPanelController : BaseLevelFriendsPanelController;
