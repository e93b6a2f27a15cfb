namespace Tilewind.Backend.BrainCloud.Client;

/// <summary>Reads and writes chat channels. Their changes arrive as real-time events.</summary>
public sealed class BrainCloudChat(BrainCloudClient client)
{
    private const string Service = "chat";

    /// <summary>Subscribes to a channel and fetches its history.</summary>
    public void ChannelConnect(string channelId, int maxToReturn, SuccessCallback? success, FailureCallback? failure) =>
        client.RTTService.Subscribe(Service, nameof(ChannelConnect), new { channelId, maxToReturn }, success, failure);

    public void ChannelDisconnect(string channelId) =>
        client.Send(Service, nameof(ChannelDisconnect), new { channelId }, null, null, null);

    public void PostChatMessage(
        string channelId, string jsonContent, bool recordInHistory, SuccessCallback? success, FailureCallback? failure) =>
        client.Send(Service, nameof(PostChatMessage), new { channelId, jsonContent, recordInHistory }, success, failure, null);

    /// <param name="version">-1 deletes whatever version the backend holds.</param>
    public void DeleteChatMessage(
        string? channelId, string? messageId, int version, SuccessCallback? success, FailureCallback? failure) =>
        client.Send(Service, nameof(DeleteChatMessage), new { channelId, messageId, version }, success, failure, null);
}
