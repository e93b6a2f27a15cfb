/*
 * Turns each score post into one request to the "leaderboard" service and hands the caller's
 * callbacks to the client unchanged. The simple post names only the leaderboard, while the dynamic
 * one also sends the settings that describe it.
 */
namespace Tilewind.Backend.BrainCloud.Client;

/// <summary>Posts the player's scores to leaderboards.</summary>
public sealed class BrainCloudSocialLeaderboard(BrainCloudClient client)
{
    private const string Service = "leaderboard";

    public void PostScoreToLeaderboard(
        string leaderboardId, long score, string? jsonData, SuccessCallback? success, FailureCallback? failure) =>
        client.Send(Service, nameof(PostScoreToLeaderboard), new { leaderboardId, score, jsonData }, success, failure, null);

    /// <summary>Posts to a leaderboard that the call itself describes.</summary>
    public void PostScoreToDynamicLeaderboardUTC(
        string leaderboardId,
        long score,
        string? jsonData,
        SocialLeaderboardType leaderboardType,
        RotationType rotationType,
        ulong? rotationResetUtc,
        int retainedCount,
        SuccessCallback? success,
        FailureCallback? failure)
    {
        // The enums go out as their member names, so HIGH_VALUE is sent as "HIGH_VALUE"; renaming
        // a member of either enum, or of this object, changes the request data.
        var data = new
        {
            leaderboardId,
            score,
            jsonData,
            leaderboardType = leaderboardType.ToString(),
            rotationType = rotationType.ToString(),
            rotationResetUtc,
            retainedCount,
        };
        client.Send(Service, nameof(PostScoreToDynamicLeaderboardUTC), data, success, failure, null);
    }
}
