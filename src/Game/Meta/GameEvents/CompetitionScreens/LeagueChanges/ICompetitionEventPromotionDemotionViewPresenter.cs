/*
 * Declares the view presenter that is handed a LeagueChange through Setup.
 */
using Tilewind.Ui.Views;

namespace Tilewind.Meta.GameEvents.CompetitionScreens.LeagueChanges;

public interface ICompetitionEventPromotionDemotionViewPresenter : IViewPresenter
{
    void Setup(LeagueChange change);
}
