/*
 * Picks the modal that fits a competition's state and opens it. AutoShow decides from the event's
 * flags, while ShowInformation and ShowLeaderboard open their page directly. Each modal is created
 * by the builder, set up and only then shown; when the builder returns null, both later steps are
 * skipped. The callbacks given to Setup hold the follow-up steps, such as going to the next level.
 * The class keeps no state about the event: progress is marked on the event itself.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Meta.GameEvents.CompetitionScreens.Introduction;
using Tilewind.Meta.GameEvents.CompetitionScreens.LeagueChanges;
using Tilewind.Meta.GameEvents.CompetitionScreens.Standings;
using Tilewind.Meta.GameEvents.SideMaps;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.GameEvents.Competitions;

/// <summary>Opens the modals of competitions, side maps included.</summary>
internal sealed class CompetitionModals(GameEventManager manager, IContext context)
{
    private readonly IModalsBuilder _modalsBuilder = context.Resolve<IModalsBuilder>();

    /// <summary>Takes the player one step on: the qualification page, its reward, or the leaderboard.</summary>
    public void AutoShow(CompetitionGameEvent gameEvent, ShowMode showMode)
    {
        // An event that is not launched opens nothing and has none of its flags changed.
        if (!gameEvent.IsLaunched)
            return;

        // Side maps are taken out first, because the qualification branches below would otherwise
        // judge them by flags that their flow does not use.
        if (gameEvent is SideMapGameEvent sideMap)
        {
            ShowSideMap(sideMap, showMode);
        }
        else if (gameEvent is { IsEnded: false, IsReadyToQualify: true, IsQualificationRewardCollected: false })
        {
            // This branch opens no modal itself. The attempt to qualify comes first, so the claim
            // works on the state that it leaves.
            gameEvent.TryQualify();
            manager.ClaimRewardsFor(gameEvent);
        }
        else if (gameEvent.IsQualifiedToJoin)
        {
            // The popup is logged only while the introduction is unmarked; later calls go straight
            // to the leaderboard.
            if (!gameEvent.IntroductionAlreadyShown)
            {
                GameEventModals.LogAutoPopup(gameEvent);
                gameEvent.MarkIntroDone();
            }

            ShowLeaderboard(gameEvent, showMode);
        }
        else
        {
            if (!gameEvent.InfoAlreadyShown)
            {
                // Both marks are set here, so a player who qualifies after seeing this page does
                // not count as new to the introduction in the branch above.
                gameEvent.MarkInfoShown();
                gameEvent.MarkIntroDone();
            }

            ShowQualification(gameEvent, showMode);
        }
    }

    public void ShowInformation(CompetitionGameEvent gameEvent, Action<bool>? onClose) =>
        ShowEventModal(CompetitionEventOpeningMode.Information, gameEvent, ShowMode.Immediate, onClose);

    public void ShowLeaderboard(CompetitionGameEvent gameEvent, ShowMode showMode)
    {
        if (!gameEvent.IsReadyToQualify)
        {
            QzvDebug.LogError(
                LogCat.Leaderboards, $"Trying to show leaderboard for game event {gameEvent.Uid} but it is not ready to qualify");
            return;
        }

        // Rounds that were all won offline have no place in the leaderboard, but still a prize for taking part.
        if (gameEvent is SideMapGameEvent { IsEnded: true, CanFetchData: false, IsUpdatingDataNow: false })
        {
            // No modal opens on this path. While an update is still running the pattern does not
            // match, and the leaderboard is shown instead.
            manager.ClaimRewardsFor(gameEvent);
            gameEvent.TryProcessSpecialEvent();
            return;
        }

        ModalsType type = gameEvent switch
        {
            EndOfContentGameEvent => ModalsType.EndOfContentLeaderboardModal,
            SideMapGameEvent => ModalsType.SideMapLeaderboard,
            _ => ModalsType.EventLeaderboard,
        };
        var modal = _modalsBuilder.CreateModalView<EventLeaderboardModalController>(type);
        modal?.Setup(gameEvent, (code, isOkay) =>
        {
            if (gameEvent is SideMapGameEvent)
                return;

            // The ended code is tested before the answer, so it selects the league change even
            // when isOkay is false.
            if (code == EventLeaderboardCallbackCode.Ended)
                ShowLeagueChange(gameEvent, showMode);
            else if (isOkay)
                manager.GoToNextGameEventLevel();
        });
        modal?.ShowModal(showMode);
    }

    /// <summary>A side map has no qualification: it shows its intro, or its leaderboard once it has ended.</summary>
    private void ShowSideMap(SideMapGameEvent sideMap, ShowMode showMode)
    {
        // An ended side map still has to pass the checks in ShowLeaderboard, which may claim its
        // rewards without opening a modal.
        if (sideMap.IsEnded)
        {
            ShowLeaderboard(sideMap, showMode);
            return;
        }

        var intro = _modalsBuilder.CreateModalView<EndOfContentIntroModalController>(ModalsType.EndOfContentIntroModal);
        intro?.Setup(sideMap);
        intro?.ShowModal(showMode);
    }

    private void ShowQualification(CompetitionGameEvent gameEvent, ShowMode showMode)
    {
        GameEventModals.LogAutoPopup(gameEvent);
        ShowEventModal(CompetitionEventOpeningMode.Qualification, gameEvent, showMode, onClose: null);
    }

    private void ShowEventModal(
        CompetitionEventOpeningMode mode, CompetitionGameEvent gameEvent, ShowMode showMode, Action<bool>? onClose)
    {
        var modal = _modalsBuilder.CreateModalView<CompetitionEventGenericModalController>(ModalsType.CompetitionEventGeneric);
        modal?.Setup(mode, gameEvent, isOkay =>
        {
            // The manager moves on before onClose runs; onClose receives the answer in either
            // case.
            if (isOkay)
                manager.GoToNextGameEventLevel();

            onClose?.Invoke(isOkay);
        });
        modal?.ShowModal(showMode);
    }

    private void ShowLeagueChange(CompetitionGameEvent gameEvent, ShowMode showMode)
    {
        // The order decides when several flags are set: a player in both the restart and the
        // promotion zone gets Restart. With no flag set, no modal opens.
        LeagueChangeMessageType change =
            gameEvent.MeInRestartZone ? LeagueChangeMessageType.Restart
            : gameEvent.MeInPromotionZone ? LeagueChangeMessageType.Promotion
            : gameEvent.MeInDemotionZone ? LeagueChangeMessageType.Demotion
            : LeagueChangeMessageType.None;
        if (change == LeagueChangeMessageType.None)
            return;

        var modal = _modalsBuilder.CreateModalView<CompetitionEventPromotionDemotionModalController>(
            ModalsType.CompetitionPromotionDemotion);
        modal?.Setup(change, gameEvent, closeCallback: null);
        modal?.ShowModal(showMode);
    }
}
