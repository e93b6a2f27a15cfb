using System.Text.Json.Nodes;
using Engine.Testing;
using Tilewind.App.Constants;
using Tilewind.Backend.BrainCloud;
using Tilewind.Backend.BrainCloud.Client;
using Tilewind.Backend.Chat;

namespace Tilewind.DevTools.Journeys;

/// <summary>
/// A second human player at the backend, who has a client but no game. Each call runs frames until it has ended.
/// </summary>
internal sealed class OtherPlayer
{
    private const int LongestCallFrames = 3600;

    private readonly TestStage _stage;

    public OtherPlayer(TestStage stage, string userId)
    {
        _stage = stage;
        UserId = userId;
        Client.Initialize(
            GameConstants.BrainCloudServerUrl, GameConstants.BrainCloudSecretKey, GameConstants.BrainCloudAppId, "1.0");
        Client.RTTService.RegisterRTTChatCallback(text => Events.Add(JsonNode.Parse(text)!));
        Client.RTTService.RegisterRTTPresenceCallback(text => Events.Add(JsonNode.Parse(text)!));
        PumpAsync().Forget();
    }

    public BrainCloudClient Client { get; } = new();

    public string UserId { get; }

    public string ProfileId { get; private set; } = "";

    /// <summary>The real-time events received so far.</summary>
    public List<JsonNode> Events { get; } = [];

    /// <summary>Returns the whole reply, as all calls do; for a failure it has "reason_code".</summary>
    /// <param name="profile">The profile map; null for one that names the player after the user id.</param>
    public JsonNode SignIn(object? profile = null, int maxLevel = 0, string password = "password")
    {
        var data = new
        {
            type = nameof(AuthenticationType.Universal),
            externalId = UserId,
            password,
            forceCreate = true,
            extraJson = new
            {
                Profile = profile ?? new { uid = UserId, name = UserId.ToUpperInvariant() },
                PlayerProgress = new { MaxLevel = maxLevel },
            },
        };
        return Await((success, failure) => Client.Authenticate(data, id => ProfileId = id, success, failure, null));
    }

    public JsonNode Call(string service, string operation, object? data = null) =>
        Await((success, failure) => Client.Send(service, operation, data, success, failure, null));

    /// <summary>Returns the script's result, or an object with "reason_code" when it failed.</summary>
    public JsonNode Script(string name, object? input = null)
    {
        JsonNode reply = Call("script", name, input);
        return reply["data"] is not { } run ? reply
            : (bool)run["success"]! ? run["response"]!
            : new JsonObject { ["reason_code"] = (int)run["reasonCode"]! };
    }

    /// <summary>Founds a team and returns its id.</summary>
    public string CreateGroup(string name, bool isOpenGroup = true) =>
        (string)Call("group", "CreateGroup", new { name, groupType = "Team", isOpenGroup })["data"]!["groupId"]!;

    /// <summary>Opens the real-time channel and subscribes to a team's chat and presence.</summary>
    public void OpenChat(string groupId)
    {
        Await(Client.RTTService.EnableRTT);
        Call("chat", "ChannelConnect", new { channelId = BrainCloudManager.GetChannelIdForTeam(groupId), maxToReturn = 1 });
        Call("presence", "RegisterListenersForGroup", new { groupId });
    }

    public JsonNode Say(string groupId, string text, MessageType type = MessageType.Regular) => Await((success, failure) =>
        Client.ChatService.PostChatMessage(
            BrainCloudManager.GetChannelIdForTeam(groupId),
            new ChatMessageRequest { Text = text, MessageType = type.ToString() }.ToBcJson(),
            recordInHistory: true,
            success,
            failure));

    private async Task PumpAsync()
    {
        while (true)
        {
            await Frames.Next(Frames.BeyondScene);
            Client.RunCallbacks();
        }
    }

    private JsonNode Await(Action<SuccessCallback, FailureCallback> call)
    {
        JsonNode? reply = null;
        call((text, _) => reply = JsonNode.Parse(text), (_, code, _, _) => reply = new JsonObject { ["reason_code"] = code });
        _stage.StepUntil(() => reply is not null, LongestCallFrames);
        return reply ?? throw new JourneyException($"A call of {UserId} never ended");
    }
}
