using Tilewind.Levels.Starting;
using Tilewind.Meta.GameEvents.SideMaps;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.DevTools.Journeys;

/// <summary>The steps of a <see cref="Journey"/> on the map of an event.</summary>
internal static class JourneySideMaps
{
    extension(Journey journey)
    {
        public SideMapGameEvent SideMap(string uid) => (SideMapGameEvent)journey.Competition(uid);

        /// <summary>Goes on from an open intro to its map, past the explanation before the first visit.</summary>
        public void EnterSideMap(bool closesPopups = true)
        {
            journey.Tap("EndOfContentIntroModal/Play");
            journey.WaitUntil(
                () =>
                {
                    JourneyLevels.Dismiss(journey, prefersPrimary: true);
                    return journey.IsOn(ScreenType.SideMapScreen);
                },
                "the side map shows");
            if (closesPopups)
                journey.ClosePopups();
        }

        /// <summary>Starts the current round from the side map, wins it, and comes back.</summary>
        public void WinRound(bool closesPopups = true)
        {
            journey.Tap("RoundButton");
            journey.WaitForModal(ModalsType.RoundStart);
            journey.Tap(journey.WaitFor<StartLevelViewPresenter>()._playButton);
            journey.Win();
            journey.LeaveLevel();
            if (closesPopups)
                journey.ClosePopups();
        }
    }
}
