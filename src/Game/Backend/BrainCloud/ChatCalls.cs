using System.Text.Json;
using Tilewind.App.Logging;
using Tilewind.Backend.BrainCloud.Client;
using Tilewind.Backend.Chat;
using Tilewind.Backend.Records;
using Tilewind.Backend.Records.Chat;
using Tilewind.Backend.Records.Players;
using Tilewind.Core.Serialization;

namespace Tilewind.Backend.BrainCloud;

/// <summary>
/// The backend calls of the team chat. Unless a call says otherwise, it fails at once when nobody is signed in.
/// </summary>
public static class ChatCalls
{
    /// <summary>The backend keeps no more than that either.</summary>
    public const int MaxChatMessagesFetchCount = 250;

    private const int AnyVersion = -1;

    extension(BrainCloudManager manager)
    {
        /// <summary>Opens the real-time channel, unless it is open.</summary>
        /// <param name="failure">Also runs after <paramref name="success"/>, when the open channel is lost.</param>
        public void EnableRTT(Action? success, Action? failure)
        {
            if (!manager.RequireSession(failure))
                return;

            BrainCloudRTT service = manager.Client.RTTService;
            if (service.IsRTTEnabled())
            {
                success?.Invoke();
                return;
            }

            service.EnableRTT((_, _) => success?.Invoke(), manager.ErrorHandlerCallback(OnFailure));
            service.RegisterRTTChatCallback(manager.RTTChatCallback);
            service.RegisterRTTPresenceCallback(manager.RTTPresenceCallback);

            void OnFailure(int status, int reasonCode, string? error, object? cbObject)
            {
                bool isClosed = reasonCode == ReasonCodes.NO_REASON_CODE
                    && status == BCResponseBase.StatusBadRequest
                    && error?.Contains(BrainCloudRTT.RttConnectionClosedErrorMessage, StringComparison.Ordinal) == true;
                if (!isClosed && reasonCode != ReasonCodes.PLAYER_SESSION_EXPIRED)
                    LogFailure("Enable RTT", error, reasonCode);

                failure?.Invoke();
            }
        }

        public bool IsRTTEnabled() => manager.Client.RTTService.IsRTTEnabled();

        public void DisableRTT() => manager.Client.RTTService.DisableRTT();

        /// <summary>Subscribes to the team's channel and fetches its history.</summary>
        public void ConnectToChat(string? teamUid, Action<BCChannelResponse>? success, Action? failure)
        {
            if (!manager.RequireSession(failure))
                return;

            manager.Client.ChatService.ChannelConnect(
                BrainCloudManager.GetChannelIdForTeam(teamUid),
                MaxChatMessagesFetchCount,
                BrainCloudExtensions.ReadingData<BCChannelResponse>(OnConnected, failure),
                manager.LoggingFailure("Connect to chat", failure));

            void OnConnected(BCChannelResponse history)
            {
                manager.Uploads.RegisterCompletions();
                success?.Invoke(history);
            }
        }

        public void DisconnectFromChat(string? teamUid)
        {
            if (manager.IsAuthenticated)
                manager.Client.ChatService.ChannelDisconnect(BrainCloudManager.GetChannelIdForTeam(teamUid));
        }

        /// <summary>Subscribes to the presence of the team's members, and shows them the player's.</summary>
        public void RegisterListenersForGroup(string? teamUid, Action<BCPresenceResponse>? success, Action? failure)
        {
            if (!manager.RequireSession(failure))
                return;

            manager.Client.PresenceService.RegisterListenersForGroup(
                teamUid,
                bidirectional: true,
                BrainCloudExtensions.ReadingData(success, failure),
                manager.LoggingFailure("Presence group", failure));
        }

        public void SendMessage(string? teamUid, ChatMessageRequest request, Action? success, Action? failure) =>
            Post(manager, teamUid, request, (_, _) => success?.Invoke(), failure);

        /// <summary>
        /// Posts a message and passes on the server's copy. An error in the success callback counts as failure.
        /// </summary>
        public void SendMessage(string? teamUid, ChatMessageRequest request, Action<BCMessageData> success, Action? failure)
        {
            Post(manager, teamUid, request, OnPosted, failure);

            void OnPosted(string reply, object? cbObject)
            {
                try
                {
                    success?.Invoke(JsonSerializer.Deserialize<BCResponse<BCMessageData>>(reply, GameJson.Options)?.Data
                        ?? throw new JsonException("The reply has no message"));
                }
                catch (Exception error)
                {
                    QzvDebug.LogError(LogCat.General, "Failed to parse SendMessage response: " + error.Message);
                    failure?.Invoke();
                }
            }
        }

        public void SendReaction(ChatMessage message, string reactionId, Action? success, Action? failure)
        {
            if (manager.RequireSession(failure))
                manager.RunScript("AddReactionToMessage", new { message, reactionId }, success, failure);
        }

        public void DeleteMessage(ChatMessage message, Action? success, Action? failure)
        {
            if (!manager.RequireSession(failure))
                return;

            manager.Client.ChatService.DeleteChatMessage(
                message.ChannelId,
                message.Id,
                AnyVersion,
                (_, _) => success?.Invoke(),
                manager.LoggingFailure("Delete message", failure));
        }

        /// <summary>Claims the gift of a purchase that a member has shared.</summary>
        public void ClaimIap(ChatMessage message, Action? success, Action? failure)
        {
            if (manager.RequireSession(failure))
                manager.RunScript("ClaimIapSharedGift", new { message }, success, failure);
        }

        /// <summary>Reports a message as offensive.</summary>
        public void FlagMessage(ChatMessage message, Action? success, Action? failure)
        {
            if (manager.RequireSession(failure))
                manager.RunScript("ReportMessage", new { message }, success, failure);
        }

        /// <summary>Tells the team what the player is doing.</summary>
        public void UpdateActivity(IReadOnlyDictionary<string, object?> activity, Action? success, Action? failure)
        {
            if (!manager.RequireSession(failure))
                return;

            manager.Client.PresenceService.UpdateActivity(
                BrainCloudExtensions.ToJson(activity),
                (_, _) => success?.Invoke(),
                manager.LoggingFailure("Update activity", failure));
        }

        /// <summary>Sends help to a message's author. It does not check whether the player is signed in.</summary>
        public void SendHelp(ChatMessage message, string helpType, int amount, Action? success, Action<BCSendHelpError>? failure)
        {
            var input = new BCSendHelpData(message.Sender?.Id, helpType, amount, message.Id, message.ChannelId);
            manager.Wrapper.RunScript("SendHelp", BrainCloudExtensions.ToJson(input), (_, _) => success?.Invoke(), OnFailure);

            void OnFailure(int status, int reasonCode, string? error, object? cbObject) =>
                failure?.Invoke(Enum.IsDefined((BCSendHelpError)reasonCode) ? (BCSendHelpError)reasonCode : default);
        }

        /// <summary>Uploads a file. It fails when the file is empty or can't be read, or chat has never been connected.</summary>
        public void UploadFileToChat(string path, Action<BCFileUploadedResponse>? success, Action? failure)
        {
            if (manager.RequireSession(failure))
                ChatUploads.Report(manager.Uploads.UploadFileAsync(path), success, failure);
        }

        /// <param name="success">Receives the cover's result, then the file's.</param>
        public void UploadFileWithCoverToChat(
            string path, RawPicture cover, Action<BCFileUploadedResponse[]>? success, Action? failure) =>
            ChatUploads.Report(manager.Uploads.UploadWithCoverAsync(path, cover), success, failure);

        /// <summary>Uploads a GIF with its first frame as the cover.</summary>
        public void UploadGifToChat(string path, Action<BCFileUploadedResponse[]>? success, Action? failure)
        {
            if (manager.RequireSession(failure))
                ChatUploads.Report(manager.Uploads.UploadGifAsync(path), success, failure);
        }

        /// <param name="success">Receives a cover's result before the file's only where a thumbnail could be made.</param>
        public void UploadVideoToChat(string path, Action<BCFileUploadedResponse[]>? success, Action? failure)
        {
            if (manager.RequireSession(failure))
                ChatUploads.Report(manager.Uploads.UploadVideoAsync(path), success, failure);
        }

        /// <summary>A failure callback that processes the error and logs what was being done.</summary>
        internal FailureCallback LoggingFailure(string action, Action? failure) =>
            manager.ErrorHandlerCallback((_, reasonCode, error, _) =>
            {
                LogFailure(action, error, reasonCode);
                failure?.Invoke();
            });
    }

    private static void LogFailure(string action, string? error, int reasonCode) =>
        QzvDebug.LogError(LogCat.General, $"{action} failed. error={error} code={reasonCode}");

    private static void Post(
        BrainCloudManager manager, string? teamUid, ChatMessageRequest request, SuccessCallback success, Action? failure)
    {
        if (!manager.RequireSession(failure))
            return;

        manager.Client.ChatService.PostChatMessage(
            BrainCloudManager.GetChannelIdForTeam(teamUid),
            request.ToBcJson(),
            recordInHistory: true,
            success,
            manager.LoggingFailure("Send message", failure));
    }
}
