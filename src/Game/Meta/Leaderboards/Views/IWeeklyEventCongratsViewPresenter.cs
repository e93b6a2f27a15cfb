using Tilewind.Ui.Views;

namespace Tilewind.Meta.Leaderboards.Views;

public interface IWeeklyEventCongratsViewPresenter : IViewPresenter
{
    /// <param name="place">Below 1 for a player without a place.</param>
    void Setup(bool rewarded, int place, string bestWonFilter);
}
