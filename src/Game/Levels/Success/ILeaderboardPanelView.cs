using Tilewind.Ui.Views;

namespace Tilewind.Levels.Success;

/// <summary>The view of a leaderboard that is part of a screen.</summary>
public interface ILeaderboardPanelView : IViewPresenter;
