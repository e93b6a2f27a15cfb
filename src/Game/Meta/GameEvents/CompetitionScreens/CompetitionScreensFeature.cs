/*
 * Registers the competition modals, tying each modal type to the controller that runs it and the
 * presenter interface its view must offer. The introduction and the change of league have an
 * interface of their own.
 */
using Tilewind.App.Startup;
using Tilewind.Meta.GameEvents.CompetitionScreens.Introduction;
using Tilewind.Meta.GameEvents.CompetitionScreens.LeagueChanges;
using Tilewind.Meta.GameEvents.CompetitionScreens.Standings;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.GameEvents.CompetitionScreens;

/// <summary>The modals of competitions: the introduction, the league's standings and the change of league.</summary>
internal sealed class CompetitionScreensFeature : Feature
{
    public override void RegisterModals(ModalsBuilder modals)
    {
        modals.RegisterView<CompetitionEventGenericModalController, ICompetitionEventGenericViewPresenter>(
            ModalsType.CompetitionEventGeneric);
        modals.RegisterView<CompetitionEventPromotionDemotionModalController, ICompetitionEventPromotionDemotionViewPresenter>(
            ModalsType.CompetitionPromotionDemotion);
        // The three leaderboard types share one presenter interface and differ in their
        // controllers, so a change to IEventLeaderboardViewPresenter touches all three.
        modals.RegisterView<EventLeaderboardModalController, IEventLeaderboardViewPresenter>(ModalsType.EventLeaderboard);
        modals.RegisterView<SideMapLeaderboardModalController, IEventLeaderboardViewPresenter>(ModalsType.SideMapLeaderboard);
        modals.RegisterView<EndOfContentLeaderboardModalController, IEventLeaderboardViewPresenter>(
            ModalsType.EndOfContentLeaderboardModal);
    }
}
