/*
 * Maps each event call to one server script: any arguments are packed into an input object, and
 * the reply reaches success as the response type named in the signature. The methods hold no state
 * and do not call each other, so the caller keeps the event ids, leaderboard ids and versions
 * between a fetch and a submission. None of them tests for a session or checks its arguments
 * itself; whatever the caller gives goes to RunScript.
 */
using Tilewind.Backend.Records.Events;
using Tilewind.Backend.Records.Teams;

namespace Tilewind.Backend.BrainCloud;

/// <summary>The backend calls of competitions, races, sweepstakes and team events.</summary>
/// <remarks>The local leaderboard id and version name the copy that the client already holds.</remarks>
public static class GameEventCalls
{
    extension(BrainCloudManager manager)
    {
        public void GetSingleEventRemoteData(string eventId, Action<BCGameEventUpdateResponse>? success, Action? failure) =>
            manager.RunScript(
                "/comp_event/GetSingleEventRemoteData", new GetSingleEventInput { EventId = eventId }, success, failure);

        // With no arguments to send, this goes through the wrapper's RunScript, which is given
        // ready JSON text instead of an input object.
        public void GetCompEventRemoteData(Action<GetCompEventRemoteDataResponse>? success, Action? failure) =>
            manager.Wrapper.RunScript("/comp_event/GetCompEventRemoteData", BrainCloudManager.EmptyJson, success, failure);

        public void GetCompEventLeaderboard(
            string eventId,
            long localLeaderboardVersion,
            string? localLeaderboardId,
            string? league,
            Action<BCCompEventLeaderboardResponse>? success,
            Action? failure)
        {
            // The league and the local leaderboard id may be null and are passed on as they are.
            // The version is a long here but an int in SubmitCompEventScore.
            var input = new GetCompLeaderboardInput
            {
                EventId = eventId,
                League = league,
                LocalLeaderboardVersion = localLeaderboardVersion,
                LocalLeaderboardId = localLeaderboardId,
            };
            manager.RunScript("/comp_event/GetCompEventLeaderboard", input, success, failure);
        }

        public void SubmitCompEventScore(
            string eventId,
            int localLeaderboardVersion,
            string? localLeaderboardId,
            string? league,
            int score,
            Action<BCCompEventSubmitResponse>? success,
            Action? failure)
        {
            // Sets the same members as the input of GetCompEventLeaderboard, plus the score; a
            // change to how the local copy is named has to be made in both.
            var input = new SubmitCompEventScoreInput
            {
                EventId = eventId,
                League = league,
                Score = score,
                LocalLeaderboardVersion = localLeaderboardVersion,
                LocalLeaderboardId = localLeaderboardId,
            };
            manager.RunScript("/comp_event/SubmitCompEventScore", input, success, failure);
        }

        /// <param name="levelSortOrder">The sort order of the highest level that the player has reached.</param>
        public void JoinRaceEvent(
            string eventUid, string? stageId, float levelSortOrder, Action<BCRaceEventResponse>? success, Action? failure) =>
            manager.RunScript("/race_event/JoinRaceEvent", new { eventUid, stageId, levelSortOrder }, success, failure);

        // The anonymous object takes its member name from the parameter, so renaming eventUid
        // would rename the input's member as well. The same holds for the other calls that build
        // their input this way.
        public void FetchRaceEvent(string eventUid, Action<BCRaceEventResponse>? success, Action? failure) =>
            manager.RunScript("/race_event/FetchRaceEvent", new { eventUid }, success, failure);

        // Sends levelSortOrder again, as joining does, while fetching and leaving send only the
        // event.
        public void SubmitRaceEventScore(
            string eventUid, int score, float levelSortOrder, Action<BCRaceEventResponse>? success, Action? failure) =>
            manager.RunScript("/race_event/SubmitRaceEventScore", new { eventUid, score, levelSortOrder }, success, failure);

        // Answers with the same response type as joining, fetching and submitting, so one handler
        // can serve all four race calls.
        public void LeaveRaceEvent(string eventUid, Action<BCRaceEventResponse>? success, Action? failure) =>
            manager.RunScript("/race_event/LeaveRaceEvent", new { eventUid }, success, failure);

        public void GetSweepstakesEventStatus(
            string eventId, bool canStartNewOne, Action<BCSweepstakesEventStatusResponse>? success, Action? failure) =>
            manager.RunScript("/sweepstakes/GetEventStatus", new { eventId, canStartNewOne }, success, failure);

        // Its response type differs from that of the status query, so the two need separate
        // handlers.
        public void SubmitSweepstakesEventScore(
            string eventId, int score, Action<BCSweepstakesEventResponse>? success, Action? failure) =>
            manager.RunScript("/sweepstakes/SubmitScore", new { eventId, score }, success, failure);

        // Sends only the version of the local copy, not its leaderboard id; FetchTeamVsTeamEvent
        // sends both.
        public void FetchTeamCoopEvent(
            string eventId, int localLeaderboardVersion, Action<BCTeamEventResponse>? success, Action? failure) =>
            manager.RunScript("/team_coop/GetLeaderboard", new { eventId, localLeaderboardVersion }, success, failure);

        public void SubmitTeamCoopEventScore(string eventId, int score, Action<BCTeamEventResponse>? success, Action? failure) =>
            manager.RunScript("/team_coop/SubmitScore", new { eventId, score }, success, failure);

        // Shares BCTeamEventResponse with the team_coop calls though the scripts differ, so a
        // change to that type touches both kinds of team event.
        public void FetchTeamVsTeamEvent(
            string eventId,
            string? localLeaderboardId,
            int localLeaderboardVersion,
            Action<BCTeamEventResponse>? success,
            Action? failure) =>
            manager.RunScript(
                "/team_vs_team/GetLeaderboard", new { eventId, localLeaderboardVersion, localLeaderboardId }, success, failure);

        public void SubmitTeamVsTeamEventScore(
            string eventId, int score, Action<BCTeamEventResponse>? success, Action? failure) =>
            manager.RunScript("/team_vs_team/SubmitScore", new { eventId, score }, success, failure);

        // Sends neither the local id nor the version, and reads a status type instead of the
        // BCTeamEventResponse that the fetch gives.
        public void FetchTeamVsTeamStatus(string eventId, Action<BCTeamEventStatusResponse>? success, Action? failure) =>
            manager.RunScript("/team_vs_team/GetEventStatus", new { eventId }, success, failure);

        // A null playerId is passed on as it is, so its meaning is up to the script.
        public void NudgeTeamMember(string eventId, string? playerId, Action<BCTeamNudgeResponse>? success, Action? failure) =>
            manager.RunScript("/team_vs_team/NudgePlayer", new { eventId, playerId }, success, failure);
    }
}
