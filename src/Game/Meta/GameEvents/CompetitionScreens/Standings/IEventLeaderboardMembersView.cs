using Tilewind.App.Contexts;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Ui.OverlayDialogs;

namespace Tilewind.Meta.GameEvents.CompetitionScreens.Standings;

/// <summary>The list of an event's leaderboard.</summary>
public interface IEventLeaderboardMembersView
{
    void Init(IContext context);

    /// <summary>Shows the rows and introduces the player's row, or shows the loading state.</summary>
    /// <param name="viewModel">The leaderboard.</param>
    /// <param name="leagueRefreshedCallback">Gets the league whose rows have been put into the list.</param>
    /// <param name="overlayDialogManager">Shows the bubbles of the prizes.</param>
    void Refresh(
        EventLeaderboardViewModel viewModel, Action<League>? leagueRefreshedCallback, IOverlayDialogManager overlayDialogManager);

    /// <summary>Empties the list while a run is being submitted.</summary>
    void HandleContentChangeStarted();

    /// <summary>Shows the rows that the submit has brought.</summary>
    void HandleContentChangeEnded(List<EventLeaderboardItemBase> items, League league);

    /// <summary>Stores the player's score and rank, from which the next introduction starts.</summary>
    void SetShownValues();

    void Clear();
}
