/*
 * Reads leaderboards through server scripts and posts scores through the client's leaderboard
 * service. The reads go to manager.RunScript without a session test of their own, while both posts
 * first ask RequireSession and send nothing if it refuses. The posts share Posted and NotPosted,
 * which log the outcome and then call the caller's action, so a caller learns only that a post
 * worked or failed, not why.
 */
using Tilewind.App.Logging;
using Tilewind.Backend.BrainCloud.Client;
using Tilewind.Backend.Records.Leaderboards;
using Tilewind.Backend.Records.Players;

namespace Tilewind.Backend.BrainCloud;

/// <summary>The backend calls that read leaderboards and post scores.</summary>
public static class LeaderboardCalls
{
    extension(BrainCloudManager manager)
    {
        public void GetLeaderboards(
            IReadOnlyList<string>? playerLeaderboardIds,
            IReadOnlyList<string>? groupLeaderboardIds,
            bool debugMode,
            IReadOnlyDictionary<string, RotatingLeaderboardPeriodParams>? joinedPeriodsParams,
            Action<BCLeaderboardsResponse>? success,
            Action? failure)
        {
            // Either list, and the joined periods, may be null; nothing is filled in here.
            var input = new GetLeaderboardsInput
            {
                PlayerLeaderboardIds = playerLeaderboardIds,
                GroupLeaderboardIds = groupLeaderboardIds,
                DebugMode = debugMode,
                JoinedPeriodsParams = joinedPeriodsParams,
            };
            manager.RunScript("/leaderboard/GetLeaderboardsScore", input, success, failure);
        }

        public void GetLeaderboardConfig(
            IReadOnlyList<string> leaderboardIds, Action<BCLeaderboardConfigData>? success, Action? failure) =>
            manager.RunScript("GetLeaderboardConfig", new { leaderboardIds }, success, failure);

        /// <summary>Fetches the pictures of some players of a leaderboard.</summary>
        public void FetchUserAvatars(string leaderboardId, Action<BCFetchUserAvatarsResponse>? success, Action? failure) =>
            manager.RunScript("/avatars/FetchUserAvatars", new { leaderboardIdSource = leaderboardId }, success, failure);

        /// <summary>Fails at once when nobody is signed in.</summary>
        public void PostScoreToLeaderboard(string leaderboardId, int score, string? jsonData, Action? success, Action? failure)
        {
            // Only labels the log lines; the operation name in the request comes from the client's
            // method.
            const string name = "PostScoreToLeaderboard";
            // RequireSession gets the caller's failure directly, so a refusal leaves no "Failed"
            // line from NotPosted.
            if (manager.RequireSession(failure))
            {
                manager.Client.LeaderboardService.PostScoreToLeaderboard(
                    leaderboardId, score, jsonData, Posted(name, success), NotPosted(manager, name, failure));
            }
        }

        /// <summary>Fails at once when nobody is signed in.</summary>
        public void PostScoreToDynamicLeaderboardUtc(
            string leaderboardId,
            int score,
            string? jsonData,
            SocialLeaderboardType leaderboardType,
            RotationType rotationType,
            ulong rotationResetUtc,
            int retainedCount,
            Action? success,
            Action? failure)
        {
            const string name = "PostScoreToDynamicLeaderboardDaysUTC";
            if (!manager.RequireSession(failure))
                return;

            // The int score widens to the service's long, and the reset time, which is optional
            // there, is given on every call from here.
            manager.Client.LeaderboardService.PostScoreToDynamicLeaderboardUTC(
                leaderboardId,
                score,
                jsonData,
                leaderboardType,
                rotationType,
                rotationResetUtc,
                retainedCount,
                Posted(name, success),
                NotPosted(manager, name, failure));
        }
    }

    /// <summary>
    /// The reply text goes to the log and no further. Logging comes first, so the line is written
    /// even if the caller's action throws.
    /// </summary>
    private static SuccessCallback Posted(string name, Action? success) => (reply, _) =>
    {
        QzvDebug.Log(LogCat.Leaderboards, $"{name} Success | {reply}");
        success?.Invoke();
    };

    /// <summary>
    /// Goes through ErrorHandlerCallback because the log line needs the status, reason code and
    /// error text, which the caller's bare action can't receive.
    /// </summary>
    private static FailureCallback NotPosted(BrainCloudManager manager, string name, Action? failure) =>
        manager.ErrorHandlerCallback((status, reasonCode, error, _) =>
        {
            QzvDebug.Log(LogCat.Leaderboards, $"{name} Failed | {status}  {reasonCode}  {error}");
            failure?.Invoke();
        });
}
