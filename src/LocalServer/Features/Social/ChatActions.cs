/*
 * Lets players act on messages that are already in a group's chat. The script handlers find the
 * group and the message through Chat, then call the public methods, which hold the rules. Who
 * reacted, helped or claimed is kept as lists of profile ids in the message's own Rich JSON, and
 * Chat.Update follows each entry or removal. Reports are kept apart, as message ids in the state
 * of the group.
 */
using System.Text.Json.Nodes;
using Tilewind.LocalServer.Players;
using Tilewind.LocalServer.Storage;

namespace Tilewind.LocalServer.Features.Social;

/// <summary>Handles reactions, help, claims and reports on chat messages.</summary>
public sealed class ChatActions : ServerFeature
{
    public const int MostHelps = 5;

    /// <summary>
    /// The message ids reported in each group; as a set, it takes a repeated report without change.
    /// </summary>
    private static readonly StateKey<HashSet<string>> s_reports = new("chat-reports");

    /// <summary>Announcements and community gifts are the server's to post.</summary>
    private static readonly string[] s_clientTypes =
        ["Regular", "AskForLives", "Attachment", "IceBreakerAnswer", "IAPShared", "NudgeTeamEvent"];

    public static IReadOnlyList<string> Reactions { get; } = ["heart", "like", "laugh", "wow", "sad", "star"];

    private Chat Chat => Feature<Chat>();

    /// <summary>Gives the reaction, or takes it back if the player has given it.</summary>
    public void ToggleReaction(Group group, Chat.Message message, string profileId, string reaction)
    {
        // The object and the list are created on first use. The reaction becomes a JSON key, which
        // React has checked against Reactions beforehand.
        JsonArray givers = ListIn((message.Rich["reactions"] ??= new JsonObject()).AsObject(), reaction);
        // The removal is also the test: with givers a and b, a call by a leaves b, and a further
        // call by a adds a again at the end.
        if (givers.RemoveAll(giver => (string?)giver == profileId) == 0)
            givers.Add((JsonNode)profileId);

        Chat.Update(group, message);
    }

    /// <summary>Sends a life. Returns false for an own or a full request, and for a second help.</summary>
    public bool TryHelp(Group group, Chat.Message request, string profileId)
    {
        // The type is tested first, because ListIn would add an empty list to a message of another
        // kind.
        if (request.Type != "AskForLives" || request.From.Id == profileId || ListIn(request.Rich, "helps").Count >= MostHelps)
            return false;

        if (!TryEnter(group, request, "helps", profileId))
            return false;

        // The help is already entered at this point, so a sender without an account uses up one of
        // the five places and gets no gift.
        if (Feature<Accounts>().Find(request.From.Id) is not null)
            Feature<Entities>().Add(request.From.Id, "Gift", new { gift_type = "HelpTypeLife", amount = 1 });

        return true;
    }

    /// <summary>Returns false for an own purchase and for a second claim.</summary>
    public bool TryClaim(Group group, Chat.Message gift, string profileId) =>
        gift.Type is "IAPShared" or "CommunityGift" && gift.From.Id != profileId && TryEnter(group, gift, "iapClaims", profileId);

    protected internal override void Register(Routes routes)
    {
        routes.Script("AddReactionToMessage", React);
        routes.Script("SendHelp", Help);
        routes.Script("ClaimIapSharedGift", call =>
        {
            (Group group, Chat.Message gift) = FindMessage(call);
            Refusal.Unless(TryClaim(group, gift, call.Player.Id), Reason.NotAllowed, "There is nothing to claim");
            return null;
        });
        routes.Script("ReportMessage", call =>
        {
            (Group group, Chat.Message message) = FindMessage(call);
            State.Of(s_reports, group.Id).Add(message.MsgId);
            return null;
        });
        // A message without a type passes; one that names a type must name one from the list.
        Chat.PostedByClient += static (_, message) => Refusal.Unless(
            message.Type is null || s_clientTypes.Contains(message.Type), Reason.NotAllowed, "Only the server may post this");
    }

    private static JsonArray ListIn(JsonObject owner, string name) => (owner[name] ??= new JsonArray()).AsArray();

    /// <summary>
    /// Enters the player in one of the message's lists, at most once. The search before the add is
    /// what makes a second help or claim return false, and Chat.Update is called just for a new
    /// entry.
    /// </summary>
    private bool TryEnter(Group group, Chat.Message message, string listName, string profileId)
    {
        JsonArray list = ListIn(message.Rich, listName);
        if (list.Any(entry => (string?)entry == profileId))
            return false;

        list.Add((JsonNode)profileId);
        Chat.Update(group, message);
        return true;
    }

    private object? React(ServerCall call)
    {
        (Group group, Chat.Message message) = FindMessage(call);
        string reaction = call.Text("reactionId");
        Refusal.Unless(Reactions.Contains(reaction), Reason.BadInput, "There is no such reaction");
        ToggleReaction(group, message, call.Player.Id, reaction);
        return null;
    }

    /// <summary>One life goes to the sender of the request, whatever user and amount the call names.</summary>
    private object? Help(ServerCall call)
    {
        Group group = Chat.RequireChannel(call.Text("channelId"), call.Player.Id);
        Chat.Message request = Chat.RequireMessage(group, call.Text("messageId"));
        Refusal.Unless(TryHelp(group, request, call.Player.Id), Reason.NotAllowed, "This request takes no more help");
        return null;
    }

    private (Group Group, Chat.Message Message) FindMessage(ServerCall call)
    {
        MessageName? name = call.Optional<MessageName>("message");
        Group group = Chat.RequireChannel(name?.ChannelId, call.Player.Id);
        return (group, Chat.RequireMessage(group, name?.Id));
    }

    private sealed record MessageName(string? Id, string? ChannelId);
}
