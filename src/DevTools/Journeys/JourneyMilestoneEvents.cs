using Tilewind.Levels.Play.MainMap;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.Collecting;
using Tilewind.Meta.GameEvents.Sweepstakes;
using Tilewind.Ui.Modals;

namespace Tilewind.DevTools.Journeys;

/// <summary>The steps of a <see cref="Journey"/> through the collection event and the sweepstakes.</summary>
internal static class JourneyMilestoneEvents
{
    extension(Journey journey)
    {
        public CollectionGameEvent CollectionEvent =>
            (CollectionGameEvent)journey.Resolve<IGameEventManager>().FindGameEventByUid("dailycollect")!;

        public SweepstakesGameEvent Sweepstakes =>
            (SweepstakesGameEvent)journey.Resolve<IGameEventManager>().FindGameEventByUid("sweepstakes")!;

        /// <summary>
        /// Starts the game again and closes its popups, until one of them was this one. Few pop up in one visit.
        /// </summary>
        public void RestartUntilPopup(ModalsType popup)
        {
            const int mostVisits = 8;
            bool hasShown = false;
            for (int visit = 0; !hasShown; visit++)
            {
                if (visit == mostVisits)
                    throw journey.Fail($"{popup} did not pop up");

                journey.Restart();
                journey.Modals.ModalShownType += shown => hasShown |= shown == popup;
                journey.ClosePopups();
            }
        }

        /// <summary>Wins the next level with at least this many items for the collection. Ends in the won level.</summary>
        public void WinCollecting(int items)
        {
            journey.OpenLevel();
            journey.Game.Find<LevelController>().Companions.GameEventM3ManagerCollection
                .GetFirstManager(static manager => manager is DailyCollectGameEventMatch3Manager)!
                .AddGameEventScore(items);
            journey.Win();
        }

        /// <summary>Enters and confirms an address, from the open milestone modal. Ends on the thanks for it.</summary>
        public void SignUpForSweepstakes(string address)
        {
            journey.Tap("SignUpButton");
            journey.Type("EmailField", address);
            journey.Tap("SubmitButton");
            journey.Tap("SWEEPSTAKES_EMAIL_CONFIRM");
            journey.WaitForModal(ModalsType.SweepstakesSubmitModal);
        }
    }
}
