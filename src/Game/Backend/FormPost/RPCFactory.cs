/*
 * Pairs each server method's name and parameter keys with typed arguments, and passes them through
 * Build into an RPCRequest. Nothing is sent here: the caller hands the request to
 * IRPCService.AddRequest and later calls ExecuteRequests. The name does double duty, as the method
 * to call and as the key by which the service matches the answer to the request. The callback
 * should read Status, since RPCService sets Success to true for offline answers as well.
 */
using ResponseCallback = Tilewind.Backend.FormPost.RPCRequest.ResponseCallback;

namespace Tilewind.Backend.FormPost;

/// <summary>Builds the requests of the form-post channel.</summary>
public static class RPCFactory
{
    /// <summary>
    /// The names and parameter keys are read by the server, so they must stay as they are even
    /// where their styles differ, as deviceModel here and fcm_token in SaveNotificationToken.
    /// </summary>
    public static RPCRequest SendFeedback(
        string email, string feedback, string udid, string os, string deviceModel, ResponseCallback? callback) =>
        Build(
            "user.sendFeedback",
            new() { ["email"] = email, ["feedback"] = feedback, ["udid"] = udid, ["os"] = os, ["deviceModel"] = deviceModel },
            callback);

    public static RPCRequest GetStrangers(int amount, ResponseCallback? callback) =>
        Build("user.getStrangers", new() { ["amount"] = amount }, callback);

    /// <summary>Asks for configuration files, by their names with the hashes that the client has.</summary>
    public static RPCRequest Config(IDictionary<string, object> clientConfigs, ResponseCallback? callback) =>
        Build("config", new() { ["client_configs"] = clientConfigs, ["only_requested"] = true }, callback);

    public static RPCRequest SaveNotificationToken(string token, string fcmToken, ResponseCallback? callback) =>
        Build("saveNotificationToken", new() { ["token"] = token, ["fcm_token"] = fcmToken }, callback);

    /// <summary>
    /// An empty dictionary is sent as an empty JSON object, whereas the null that GetFriends and
    /// some leaderboard requests pass is sent as JSON null. Keep the form that each method has.
    /// </summary>
    public static RPCRequest ValidateAdWatched(ResponseCallback? callback) => Build("checkVideoWatched", [], callback);

    public static RPCRequest SaveScore(int trophies, int rank, ResponseCallback? callback) =>
        Build("leaderboard.saveScore", new() { ["trophies"] = trophies, ["rank"] = rank }, callback);

    public static RPCRequest GetScores(int maxResults, ResponseCallback? callback) =>
        Build("leaderboard.getScores", new() { ["max_results"] = maxResults }, callback);

    public static RPCRequest GetUserRankScores(ResponseCallback? callback) =>
        Build("leaderboard.getUserRankScores", null, callback);

    public static RPCRequest GetUserCountryScores(ResponseCallback? callback) =>
        Build("leaderboard.getUserCountryScores", null, callback);

    public static RPCRequest GetUserFriendsScores(ResponseCallback? callback) =>
        Build("leaderboard.getUserFriendsScores", null, callback);

    public static RPCRequest GetUserScore(ResponseCallback? callback) => Build("leaderboard.getUserScore", null, callback);

    /// <summary>Replaces an update that has not been sent yet.</summary>
    public static RPCRequest UpdateProfile(IDictionary<string, object?> profile, ResponseCallback? callback)
    {
        // The profile is held by reference and serialized only when its batch is posted, so
        // changes that the caller makes until then are sent too.
        RPCRequest request = Build("user.updateProfile", new() { ["profile"] = profile }, callback);
        // With this set, AddRequest drops a waiting update from the newest batch, and the callback
        // of the dropped one never runs. The new profile must therefore hold all that the earlier
        // one was meant to save.
        request.Override = true;
        return request;
    }

    public static RPCRequest LoadCurrentSessionUserProfile(ResponseCallback? callback) =>
        Build("user.loadCurrentSessionProfile", [], callback);

    public static RPCRequest GetFriends(ResponseCallback? callback) => Build("social.getFriends", null, callback);

    public static RPCRequest UpdateFacebookFriends(IReadOnlyList<string> friendList, ResponseCallback? callback) =>
        Build("social.updateFacebookFriends", new() { ["friend_list"] = friendList }, callback);

    /// <summary>
    /// The list is kept, not copied, as in the other methods that take one. It must not be cleared
    /// or reused before the batch has been posted.
    /// </summary>
    public static RPCRequest AddFriends(IReadOnlyList<string> friendIds, ResponseCallback? callback) =>
        Build("social.addFriends", new() { ["friend_ids"] = friendIds }, callback);

    public static RPCRequest DeleteFriends(IReadOnlyList<string> friendIds, ResponseCallback? callback) =>
        Build("social.deleteFriends", new() { ["friend_ids"] = friendIds }, callback);

    /// <param name="data">The content of the event for each recipient, by the recipient's uid.</param>
    public static RPCRequest SendEvents(
        string eventType,
        IReadOnlyDictionary<string, Dictionary<string, string>> data,
        int timeToLiveSeconds,
        string mailbox,
        ResponseCallback? callback) =>
        Build(
            "social.sendEvents",
            new() { ["event_type"] = eventType, ["data"] = data, ["time_to_live"] = timeToLiveSeconds, ["mailbox"] = mailbox },
            callback);

    public static RPCRequest RemoveEvents(IReadOnlyList<string> messageUids, ResponseCallback? callback) =>
        Build("social.removeEvents", new() { ["message_uids"] = messageUids }, callback);

    public static RPCRequest GetRecentlyActiveFriends(int amount, ResponseCallback? callback) =>
        Build("social.getRecentlyActiveFriends", new() { ["amount"] = amount }, callback);

    public static RPCRequest AddFriendRequest(string friendId, ResponseCallback? callback) =>
        Build("social.addFriendRequest", new() { ["friend_id"] = friendId }, callback);

    public static RPCRequest RejectFriendRequest(string friendId, ResponseCallback? callback) =>
        Build("social.rejectFriendRequest", new() { ["friend_id"] = friendId }, callback);

    /// <summary>
    /// Two calls for different event types still share one name, so AddRequest puts them into
    /// separate batches. Each callback gets its own answer, but the dictionary given to the
    /// callback of ExecuteRequests keeps only the first.
    /// </summary>
    public static RPCRequest GetInbox(string eventType, bool delete, ResponseCallback? callback) =>
        Build("social.getInbox", new() { ["event_type"] = eventType, ["delete"] = delete }, callback);

    public static RPCRequest StoreLikeState(
        IReadOnlyList<string> newLikes, IReadOnlyList<string> newDislikes, ResponseCallback? callback) =>
        Build("poi.storeLikeState", new() { ["new_likes"] = newLikes, ["new_dislikes"] = newDislikes }, callback);

    public static RPCRequest GetAllLikeInfo(IReadOnlyList<string> contentUids, ResponseCallback? callback) =>
        Build("poi.getAllLikeInfo", new() { ["content_uids"] = contentUids }, callback);

    /// <summary>
    /// Override stays false unless the caller sets it, so a repeated request is normally sent as
    /// well instead of replacing the first.
    /// </summary>
    private static RPCRequest Build(string name, Dictionary<string, object>? parameters, ResponseCallback? callback) =>
        new() { Name = name, Params = parameters, Callback = callback };
}
