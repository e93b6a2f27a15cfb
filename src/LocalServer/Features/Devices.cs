using Tilewind.Formats.Messages.Rpc;
using Tilewind.Formats.Messages.Rpc.Accounts;
using Tilewind.LocalServer.Players;
using Tilewind.LocalServer.Storage;

namespace Tilewind.LocalServer.Features;

/// <summary>Records what a running game reports: starts and exits, its push token, videos and errors.</summary>
/// <remarks>These calls can come before the first sign-in, so their state is kept under the user key.</remarks>
public sealed class Devices : ServerFeature
{
    private const int MostIssuesKept = 20;

    private static readonly StateKey<Device> s_device = new("device");

    public Device Of(string userKey) => State.Of(s_device, userKey);

    protected internal override void Register(Routes routes)
    {
        routes.Command<Login>(LogIn);
        routes.Command<Logout>((call, _) => Of(call.UserKey).IsAway = true);
        routes.Command<LeavingApp>((call, _) => Of(call.UserKey).IsAway = true);
        routes.Command<Resume>((call, message) =>
        {
            Of(call.UserKey).ComeBack();
            message.Error = call.HasPlayer ? ResumeError.ResumeErrorNoError : ResumeError.ResumeErrorUserDoesNotExist;
        });
        routes.Command<CheckForRestart>(static (_, message) => message.ForceRestart = false);
        routes.Command<ScheduleNotifications>((call, message) =>
        {
            Device device = Of(call.UserKey);
            (device.Notifications, device.NotificationsSentAt) = (message.Notifications ?? [], World.Now);
        });
        routes.Command<ClientIssue>((call, message) =>
        {
            Device device = Of(call.UserKey);
            device.Issues = [.. device.Issues.TakeLast(MostIssuesKept - 1), message.Message ?? ""];
        });
        routes.FormRequest("saveNotificationToken", call =>
        {
            // Nothing here sends real push messages, so the token itself is not kept.
            Of(call.UserKey).HasPushToken = $"{call.Optional<string>("token")}{call.Optional<string>("fcm_token")}".Length > 0;
            return new { success = true };
        });

        // No advertising network reports to this server, so the client's word is taken.
        routes.FormRequest("checkVideoWatched", call => new { success = true, count = ++Of(call.UserKey).VideosWatched });
    }

    protected internal override void AddToSignIn(Account player, IDictionary<string, object?> answer) =>
        Of(player.UserKey).ComeBack();

    private void LogIn(ServerCall call, Login message)
    {
        Account player = call.Player;
        Refusal.Unless(Accounts.KeyOf(message.Uid ?? "") == player.UserKey, Reason.NoSession, "The user id is not the sender's");
        Of(call.UserKey).ComeBack();
        message.CurrentUid = message.Uid;
        message.InstallDate = player.CreatedAt / 1000.0;
        message.SleptTime = (long)World.Now - player.LastActivity;
        message.ProfileData = player.Profile
            .Where(static entry => entry.Value is not null)
            .ToDictionary(static entry => entry.Key, static entry => entry.Value!.ToString());
    }

    /// <summary>The server's record of one player's game.</summary>
    public sealed class Device
    {
        public bool IsAway { get; set; }

        public bool HasPushToken { get; set; }

        public int VideosWatched { get; set; }

        /// <summary>The entries of the list that the client sent last, as far as they are not delivered yet.</summary>
        public List<NotificationData> Notifications { get; set; } = [];

        /// <summary>The Unix time from which the delays of <see cref="Notifications"/> count.</summary>
        public double NotificationsSentAt { get; set; }

        /// <summary>The client's latest reports of its own troubles.</summary>
        public List<string> Issues { get; set; } = [];

        /// <summary>A player who is back needs none of the reminders that wait.</summary>
        internal void ComeBack() => (IsAway, Notifications) = (false, []);
    }
}
