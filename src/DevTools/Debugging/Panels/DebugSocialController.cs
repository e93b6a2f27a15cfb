/*
 * Tries out the social features against the backend: friend requests, help, gift links, the
 * cooldown for asking for lives, and the inbox. Friend requests and inbox deletions go through
 * Send, which queues a request and executes the queue at once. Ids that got a friend request are
 * kept in the preferences and offered again in a dropdown together with two predefined ones. The
 * inbox is listed once, when the panel is built.
 */
using System.Text.Json;
using Engine.Storage;
using Tilewind.Backend.BrainCloud;
using Tilewind.Backend.Chat;
using Tilewind.Backend.FormPost;
using Tilewind.DevTools.Debugging.Kit;
using Tilewind.DevTools.Debugging.Screen;
using Tilewind.Meta.Social;
using Tilewind.Meta.Social.Events;
using Tilewind.Meta.Social.Inbox;
using Tilewind.Meta.Social.Teams;
using Tilewind.Player;
using Tilewind.Services.DeepLinks.Sharing;

namespace Tilewind.DevTools.Debugging.Panels;

/// <summary>Sends friend requests, gifts and help, changes the cooldown of asking for lives, and lists the inbox.</summary>
internal sealed class DebugSocialController : DebugPanelController
{
    private const string StoredUidsKey = "debug_stored_strings";
    private const string QuickSelectHeader = "Quick select stored uid";
    private const string GiftProductUid = "com.kitewren.qp.gift.premium";

    private static readonly string[] s_predefinedUids =
        ["0123456789abcdef0123456789abcdef01234567", "01234567-89ab-cdef-0123-456789abcdef"];

    private UiDropDown _quickSelectUidDropdown = null!;

    private static List<string> StoredQuickUids
    {
        get
        {
            try
            {
                // Stored JSON without a list counts as an empty list, and so does text that can't
                // be parsed, so damaged preferences don't keep the panel from opening.
                return JsonSerializer.Deserialize<UidData>(Preferences.GetString(StoredUidsKey))?.Uids ?? [];
            }
            catch (JsonException)
            {
                return [];
            }
        }
        // Replaces the whole stored list, so a caller who wants to add an id has to include the
        // old ones.
        set => Preferences.Set(StoredUidsKey, JsonSerializer.Serialize(new UidData(value)));
    }

    /// <summary>
    /// Built anew on each read, so it reflects the latest stored ids. Union drops repeats and keeps
    /// the predefined ids first; the heading takes index 0.
    /// </summary>
    private static string[] QuickSelectOptions => [QuickSelectHeader, .. s_predefinedUids.Union(StoredQuickUids)];

    private string OwnUid => Resolve<IAccountManager>().Profile.Uid;

    protected override void OnInit(DebugRows rows)
    {
        UiInputField friendUid = rows.Command("Friend's id", "Send friend request", input => SendFriendRequest(input.Text));
        _quickSelectUidDropdown = rows.Choice("Stored ids", QuickSelectOptions, option =>
        {
            // Option 0 is the heading and must not end up in the id field. The lambda uses the
            // dropdown field that this same statement assigns, which works because it runs on a
            // later selection.
            if (option > 0)
                friendUid.Text = _quickSelectUidDropdown.Options[option];
        });
        rows.Command("Player's id", "Send help", SendHelpHandler);
        rows.Button("Share a gift card", SendBuddyGiftHandler);

        // Gifts is reached through the concrete class, so the cast throws if another
        // ISocialManager is registered.
        TeamGifts gifts = ((SocialManager)Resolve<ISocialManager>()).Gifts;
        DebugRows line = rows.Line();
        line.Label("Seconds between requests for lives");
        UiInputField cooldown = line.Input("Cooldown", $"{gifts.AskForLivesCooldownPeriod}");
        // Applied on submit and not on each change, so a half-typed number doesn't become the
        // cooldown.
        cooldown.Submitted.Add(_ => AskHelpCooldownSubmit(cooldown, gifts));

        rows.Heading("Inbox");
        foreach (IInboxProfile entry in Resolve<InboxManager>().GetInbox())
            AddInboxRow(rows.Card("InboxEntry"), entry);
    }

    private static void AskHelpCooldownSubmit(UiInputField input, TeamGifts gifts)
    {
        // The cases go from no number, through numbers below 1, to the valid rest: "abc" and "0"
        // are logged and leave the cooldown alone, while "1" is accepted.
        switch (input.Number)
        {
            case null:
                EngineLog.Error("Couldn't parse to number: " + input.Text);
                break;
            case < 1 and int seconds:
                EngineLog.Error($"Cooldown should be at least 1 second, attempt to set: {seconds}");
                break;
            case int seconds:
                gifts.AskForLivesCooldownPeriod = seconds;
                EngineLog.Error($"Cooldown updated successfully to: {seconds}");
                break;
        }
    }

    private void AddInboxRow(DebugRows card, IInboxProfile entry)
    {
        PlayerComEventBase data = entry.EventData;
        card.Label(
            $"Event={entry.UserAction}\nFrom={data.FromPlayerId}\nName={data.FromName}\nTimeCreated={data.CreationTimestamp}");
        card.Button("Delete", () =>
        {
            Resolve<InboxManager>().Remove(entry);
            card.SceneObject.Destroy();
            // The event is addressed by owner, type and sender: for owner a, type T and sender b
            // the text is "a:INBOX.T.b". The local entry and its card are already gone by now, and
            // no answer is awaited.
            Send(RPCFactory.RemoveEvents([$"{OwnUid}:INBOX.{data.EventType}.{data.FromPlayerId}"], callback: null));
        });
    }

    private void SendFriendRequest(string uid)
    {
        // An empty id and the player's own are passed over without a request or an entry in the
        // stored list.
        if (uid.Length == 0 || uid == OwnUid)
            return;

        Send(RPCFactory.AddFriendRequest(uid, callback: null));
        // Union keeps an id that is already stored from appearing twice. The id is stored whatever
        // the server answers, since the request has no callback.
        StoredQuickUids = [.. StoredQuickUids.Union([uid])];
        // The dropdown holds its own options, so it needs the new list to show the id just stored.
        _quickSelectUidDropdown.SetOptions(QuickSelectOptions);
    }

    private void SendBuddyGiftHandler()
    {
        Profile profile = Resolve<IAccountManager>().Profile;
        // The current Unix time in seconds is the first argument, so links shared in different
        // seconds differ. The result of sharing is ignored.
        Resolve<ISocialLinks>().ShareBuddyGiftLink(
            $"{GameLoop.Current.Clock.GetUtcNow().ToUnixTimeSeconds()}",
            GiftProductUid,
            "Test send title",
            "Test send message",
            profile.Name,
            profile.Avatar,
            profile.Country,
            static _ => { });
    }

    /// <summary>
    /// An empty field is filled with the player's own id. The newest request for lives from that
    /// player is then answered; if there is none, MaxBy returns null and a new message that carries
    /// just the sender's id is used.
    /// </summary>
    private void SendHelpHandler(UiInputField input)
    {
        if (input.Text.Length == 0)
            input.Text = OwnUid;

        // The server counts help only for an open request in the team's chat.
        ChatMessage message = Resolve<IChatManager>().Messages.Values
            .Where(posted => posted.GetMessageType() == MessageType.AskForLives && posted.Sender?.Id == input.Text)
            .MaxBy(static posted => posted.CreatedAt) ?? new ChatMessage { Sender = new ChatUser { Id = input.Text } };
        Resolve<BrainCloudManager>().SendHelp(message, "HelpTypeLife", amount: 1, success: null, failure: null);
    }

    private void Send(RPCRequest request)
    {
        var rpcService = Resolve<IRPCService>();
        rpcService.AddRequest(request);
        rpcService.ExecuteRequests(callback: null);
    }

    /// <summary>
    /// The list can be null, because the JSON may lack it; StoredQuickUids turns that into an empty
    /// list.
    /// </summary>
    private sealed record UidData(List<string>? Uids);
}
