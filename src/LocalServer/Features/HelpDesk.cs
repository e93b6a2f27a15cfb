using System.Security.Cryptography;
using System.Text.Json.Serialization;
using Tilewind.LocalServer.Storage;

namespace Tilewind.LocalServer.Features;

/// <summary>Keeps each player's conversation with support. Nobody reads it, and an automatic reply says so.</summary>
public sealed class HelpDesk : ServerFeature
{
    private const int TokenSeconds = 24 * 60 * 60;
    private const int TokenBytes = 32;
    private const double ReplySeconds = 5;
    private const int LongestMessage = 500;
    private const int MostMessages = 100;

    private static readonly StateKey<Ticket> s_ticket = new("helpDesk");

    protected internal override void Register(Routes routes)
    {
        routes.Script("ZendeskAuthenticate", IssueToken);
        routes.Script("/helpdesk/Conversation", Converse);
    }

    private object IssueToken(ServerCall call)
    {
        string token = Convert.ToHexString(RandomNumberGenerator.GetBytes(TokenBytes));
        Ticket ticket = State.Of(s_ticket, call.Player.Id);
        (ticket.TokenHash, ticket.TokenExpiresAt) = (Accounts.KeyOf(token), World.Now + TokenSeconds);
        return new { token, tokenExpiresAfter = TokenSeconds };
    }

    /// <summary>Adds "text" if there is one, marks the replies as read if "read" is set, and returns the conversation.</summary>
    private object Converse(ServerCall call)
    {
        Ticket ticket = State.Of(s_ticket, call.Player.Id);
        if (Accounts.KeyOf(call.Text("token")) != ticket.TokenHash || World.Now > ticket.TokenExpiresAt)
            return new { isSignedIn = false };

        if (World.Now >= ticket.ReplyAt)
        {
            ticket.Messages.Add(new Message(IsReply: true, Text: ""));
            ticket.ReplyAt = null;
            ticket.UnreadCount++;
        }

        // The client sends a message again if the answer to it was lost.
        int number = call.Optional<int>("number");
        if (call.Optional<string>("text")?.Trim() is { Length: > 0 } text && (number == 0 || number != ticket.LastNumber))
        {
            Refusal.Unless(text.Length <= LongestMessage, Reason.BadInput, "The message is too long");
            ticket.Messages = [.. ticket.Messages.TakeLast(MostMessages), new Message(IsReply: false, text)];
            ticket.ReplyAt ??= World.Now + ReplySeconds;
            ticket.LastNumber = number;
        }

        if (call.Flag("read"))
            ticket.UnreadCount = 0;

        return new
        {
            isSignedIn = true,
            messages = ticket.Messages,
            unreadCount = ticket.UnreadCount,
            awaitsReply = ticket.ReplyAt is not null,
        };
    }

    /// <summary>A reply has no text: the client shows the automatic one in the player's language.</summary>
    private sealed record Message(
        [property: JsonPropertyName("isReply")] bool IsReply,
        [property: JsonPropertyName("text")] string Text);

    /// <summary>Times are Unix seconds.</summary>
    private sealed class Ticket
    {
        public string? TokenHash { get; set; }

        public double TokenExpiresAt { get; set; }

        public List<Message> Messages { get; set; } = [];

        /// <summary>The number that the client gave to its last message.</summary>
        public int LastNumber { get; set; }

        public int UnreadCount { get; set; }

        /// <summary>Null while no reply is due.</summary>
        public double? ReplyAt { get; set; }
    }
}
