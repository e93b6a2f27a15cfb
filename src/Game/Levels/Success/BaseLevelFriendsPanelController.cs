/*
 * Binds controllers of friends panels to a leaderboard panel view.
 */
using Tilewind.Ui.Views;

namespace Tilewind.Levels.Success;

public abstract class BaseLevelFriendsPanelController : BaseController<ILeaderboardPanelView>;
