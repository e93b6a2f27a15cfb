using Tilewind.Backend.BrainCloud;
using Tilewind.LocalServer.Features;
using Tilewind.Meta.Leaderboards;
using Tilewind.Ui.Modals;

namespace Tilewind.DevTools.Journeys;

/// <summary>The steps of a player on the leaderboards.</summary>
internal static class JourneyRanks
{
    /// <summary>A progress at which the leaderboards and the weekly tournament are open.</summary>
    public const int LevelsForTournament = 43;

    extension(Journey journey)
    {
        /// <summary>Waits until the server has answered and no leaderboard is loading.</summary>
        public ILeaderboardManager WaitForRanks()
        {
            var leaderboards = journey.Resolve<ILeaderboardManager>();
            journey.WaitUntil(
                () => leaderboards.GotAtLeastOneResponse
                    && !LeaderboardFilterTypes.ValidaTabNames.Any(name => leaderboards.GetFilteredScoresData(name).Loading),
                "the leaderboards have loaded");
            return leaderboards;
        }

        public void OpenRanks()
        {
            journey.WaitForRanks();
            journey.ClosePopups();
            journey.Tap("RanksTab");
            journey.WaitForModal(ModalsType.LeaderboardModal);
        }

        /// <summary>Returns the trophies that the server has been told of, over all weeks.</summary>
        public long PostedTrophies()
        {
            string profileId = journey.Resolve<BrainCloudManager>().ProfileId;
            return journey.Server.Run(world => world.Feature<PostedScores>()
                .Of(profileId, WeeklyLeaderboardManager.WeeklyLeaderboardUid)
                .Sum(static post => post.Score));
        }

        /// <summary>Adds trophies to the week and posts them, as the same number of wins would.</summary>
        public void AddWeeklyTrophies(int count)
        {
            var weekly = journey.Resolve<WeeklyLeaderboardManager>();
            weekly.TryAddWeeklyTrophy(count);
            weekly.TrySubmitToWeeklyLeaderboard();
            journey.Run(1);
        }
    }
}
