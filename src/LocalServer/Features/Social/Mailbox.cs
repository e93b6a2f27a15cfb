/*
 * Stores letters in one list for each receiver, oldest first, until that player asks for them.
 * Send appends to the lists of the receivers named in the call; Read drops what has expired, picks
 * the requested part and deletes it if told to. A letter holds just the sender's id, and the name
 * and picture are looked up at reading.
 */
using Tilewind.LocalServer.Players;
using Tilewind.LocalServer.Storage;

namespace Tilewind.LocalServer.Features.Social;

/// <summary>Keeps the events that players leave for each other, until they expire.</summary>
public sealed class Mailbox : ServerFeature
{
    private const int MostLetters = 200;
    private const string Inbox = "INBOX";

    private static readonly StateKey<List<Letter>> s_letters = new("mailbox");

    protected internal override void Register(Routes routes)
    {
        routes.FormRequest("social.sendEvents", Send);
        routes.FormRequest("social.getInbox", Read);
    }

    /// <summary>The name of the client's class for an event type, by which a part of the mailbox is asked for.</summary>
    private static string ClassOf(string type) => type switch
    {
        "Invite" => "FriendshipRequestedEvent",
        "LifeReceived" => "GiftReceivedEvent",
        _ => type + "Event",
    };

    private object? Send(ServerCall call)
    {
        foreach ((string receiverId, Content content) in call.Optional<Dictionary<string, Content>>("data") ?? [])
        {
            // An unknown receiver is skipped without an error, so the others still get their
            // letter.
            if (Feature<Accounts>().Find(receiverId) is null)
                continue;

            List<Letter> letters = State.Of(s_letters, receiverId);
            double now = World.Now;
            letters.Add(new Letter(call.Text("event_type"), call.Player.Id, (long)now, now + call.Int("time_to_live"), content));
            // The oldest letters give way: with 201 in the list, the one at the front goes.
            // Expired letters count too until the receiver next reads.
            letters.RemoveRange(0, Math.Max(0, letters.Count - MostLetters));
        }

        return null;
    }

    private object Read(ServerCall call)
    {
        string mailbox = call.Text("event_type");
        List<Letter> letters = State.Of(s_letters, call.Player.Id);
        letters.RemoveAll(letter => letter.ExpiresAt < World.Now);
        // INBOX selects every letter, while INBOX.FriendshipRequestedEvent selects those of type
        // Invite, for example. The result is a list of its own, so the deletion below does not
        // empty the answer.
        List<Letter> found = letters.FindAll(letter => mailbox == Inbox || mailbox == $"{Inbox}.{ClassOf(letter.Type)}");
        if (call.Flag("delete"))
            letters.RemoveAll(found.Contains);

        return found.ConvertAll(Describe);
    }

    private object Describe(Letter letter)
    {
        // If no sender is found, the avatar and name become empty texts and the country null.
        PublicPlayer? sender = Feature<Accounts>().Describe(letter.SenderId);
        return new
        {
            type = letter.Type,
            created_at = letter.CreatedAt,
            from_uid = letter.SenderId,
            from_avatar = sender?.Avatar ?? "",
            from_name = sender?.Name ?? "",
            from_country = sender?.Country,
            title = letter.Content?.Title,
            message = letter.Content?.Message,
            data = letter.Content?.Data,
        };
    }

    private sealed record Content(string? Data, string? Title, string? Message);

    private sealed record Letter(string Type, string SenderId, long CreatedAt, double ExpiresAt, Content? Content);
}
