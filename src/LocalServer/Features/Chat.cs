using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using Tilewind.LocalServer.Players;
using Tilewind.LocalServer.Storage;

namespace Tilewind.LocalServer.Features;

/// <summary>The chat service: one channel for each group, which only its members can read and write.</summary>
/// <remarks>Events reach those who are members at that moment, so announce a removal before the member is removed.</remarks>
public sealed class Chat : ServerFeature
{
    private const string Service = "chat";
    private const string ChannelMark = ":gr:";
    private const int MostMessagesKept = 250;
    private const int LongestContent = 16 << 10;

    private static readonly StateKey<Channel> s_channel = new("chat");

    /// <summary>Raised after a client has posted a message. A listener can still refuse it.</summary>
    public event Action<Group, Message>? PostedByClient;

    /// <summary>The history, oldest first.</summary>
    public IReadOnlyList<Message> MessagesOf(Group group) => State.Of(s_channel, group.Id).Messages;

    /// <summary>The group behind a channel id.</summary>
    /// <exception cref="Refusal">There is no such group, or the player is not in it.</exception>
    public Group RequireChannel(string? channelId, string profileId) =>
        Feature<Groups>().Require(channelId?.Split(ChannelMark)[^1], profileId);

    /// <exception cref="Refusal">There is no such message.</exception>
    public Message RequireMessage(Group group, string? messageId) =>
        MessagesOf(group).FirstOrDefault(message => message.MsgId == messageId)
            ?? throw new Refusal(Reason.MissingRecord, "There is no such message");

    /// <summary>Posts a message for any player.</summary>
    /// <param name="messageType">The name of one of the client's message types, such as "Regular".</param>
    /// <param name="properties">Written as the message's "AdditionalProperties".</param>
    /// <param name="time">Unix seconds, for what was said while the game was closed; null for now.</param>
    public Message Post(
        Group group,
        string senderId,
        string? text,
        string messageType = "Regular",
        object? properties = null,
        object? attachments = null,
        double? time = null)
    {
        var content = new
        {
            text,
            rich = new { MessageType = messageType, Attachments = attachments, AdditionalProperties = properties },
        };
        return Add(group, senderId, (JsonObject)ServerJson.Parse(ServerJson.Write(content))!, time ?? World.Now, isKept: true);
    }

    /// <summary>Tells the members about a change that was made to a message's content.</summary>
    public void Update(Group group, Message message) => Feature<RealTime>().Push(group, Service, "UPDATE", message);

    public void Delete(Group group, Message message)
    {
        State.Of(s_channel, group.Id).Messages.Remove(message);
        Feature<RealTime>().Push(group, Service, "DELETE", message);
    }

    internal Sender DescribeSender(string profileId)
    {
        PublicPlayer? player = Feature<Accounts>().Describe(profileId);
        return new Sender(profileId, player?.Name, player?.Avatar);
    }

    protected internal override void Register(Routes routes)
    {
        routes.Operation(Service, "ChannelConnect", call =>
        {
            Group group = RequireChannel(call.Text("channelId"), call.Player.Id);
            Feature<RealTime>().FindOf(call)?.Subscriptions.Add((Service, group.Id));
            BringBack(State.Of(s_channel, group.Id));
            return new { messages = MessagesOf(group).TakeLast(call.Int("maxToReturn")) };
        });
        routes.Operation(Service, "ChannelDisconnect", call =>
        {
            Feature<RealTime>().FindOf(call)?.Subscriptions.Remove((Service, call.Text("channelId").Split(ChannelMark)[^1]));
            return null;
        });
        routes.Operation(Service, "PostChatMessage", PostChatMessage);
        routes.Operation(Service, "DeleteChatMessage", DeleteChatMessage);
    }

    /// <summary>Gives the present time to messages that were posted while the clock was ahead.</summary>
    private void BringBack(Channel channel) => channel.Messages = channel.Messages.ConvertAll(
        message => message.Date > World.NowMilliseconds ? message with { Date = World.NowMilliseconds } : message);

    private Message PostChatMessage(ServerCall call)
    {
        Group group = RequireChannel(call.Text("channelId"), call.Player.Id);
        Refusal.Unless(call.Text("jsonContent").Length <= LongestContent, Reason.BadInput, "The message is too long");

        // Rebuild the stored content, so that no client can leave a message that the others fail to read.
        PostedContent posted = call.Embedded<PostedContent>("jsonContent") ?? new PostedContent(null, null);
        var content = new { text = posted.Text, rich = posted.Rich ?? new PostedRich(null, null, null) };
        var json = (JsonObject)ServerJson.Parse(ServerJson.Write(content))!;
        Message message = Add(group, call.Player.Id, json, World.Now, call.Flag("recordInHistory"));
        PostedByClient?.Invoke(group, message);
        return message;
    }

    private object? DeleteChatMessage(ServerCall call)
    {
        Group group = RequireChannel(call.Text("channelId"), call.Player.Id);
        Message message = RequireMessage(group, call.Text("messageId"));
        if (message.From.Id != call.Player.Id)
            Feature<Groups>().Require(group.Id, call.Player.Id, GroupRole.Admin);

        Delete(group, message);
        return null;
    }

    private Message Add(Group group, string senderId, JsonObject content, double time, bool isKept)
    {
        Channel channel = State.Of(s_channel, group.Id);
        string channelId = World.Options.AppId + ChannelMark + group.Id;
        var message = new Message($"{++channel.LastId}", channelId, (long)(time * 1000), DescribeSender(senderId), content);
        if (isKept)
            channel.Messages = [.. channel.Messages.TakeLast(MostMessagesKept - 1), message];

        Feature<RealTime>().Push(group, Service, "INCOMING", message);
        return message;
    }

    /// <summary>A message in the form that is both stored and sent.</summary>
    /// <param name="Date">Unix milliseconds.</param>
    /// <param name="Content">An object of "text" and "rich".</param>
    public sealed record Message(
        [property: JsonPropertyName("msgId")] string MsgId,
        [property: JsonPropertyName("chId")] string ChId,
        [property: JsonPropertyName("date")] long Date,
        [property: JsonPropertyName("from")] Sender From,
        [property: JsonPropertyName("content")] JsonObject Content)
    {
        /// <summary>Holds "MessageType" and the rest. Add "reactions", "helps" and "iapClaims" here, then call Update.</summary>
        [JsonIgnore]
        public JsonObject Rich => (JsonObject)Content["rich"]!;

        [JsonIgnore]
        public string? Type => (string?)Rich["MessageType"];

        [JsonIgnore]
        public string? Text => (string?)Content["text"];
    }

    public sealed record Sender(
        [property: JsonPropertyName("id")] string Id,
        [property: JsonPropertyName("name")] string? Name,
        [property: JsonPropertyName("pic")] string? Pic);

    private sealed class Channel
    {
        public long LastId { get; set; }

        public List<Message> Messages { get; set; } = [];
    }

    private sealed record PostedContent(string? Text, PostedRich? Rich);

    /// <summary>It lacks reactions, helps and claims, which only the server may write.</summary>
    private sealed record PostedRich(string? MessageType, List<PostedAttachment>? Attachments, JsonObject? AdditionalProperties);

    private sealed record PostedAttachment(
        string? AssetUrl,
        string? ThumbUrl,
        string? Type,
        JsonObject? AdditionalProperties,
        int? OriginalHeight,
        int? OriginalWidth);
}
