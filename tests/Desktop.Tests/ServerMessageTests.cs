/*
 * Checks what the game makes of messages that come from outside: push notifications and the events
 * that friends send. Each test waits for the map, raises the messages by hand, and reads the
 * result from the analytics journal or from the inbox.
 */
using Engine.Devices;
using Tilewind.DevTools.Journeys;
using Tilewind.Meta.Social;
using Tilewind.Meta.Social.Events;
using Tilewind.Meta.Social.Inbox;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Clients;
using Tilewind.Ui.Screens;

namespace Tilewind.Desktop.Tests;

public class ServerMessageTests
{
    [Fact]
    public void Only_an_opened_notification_leads_somewhere()
    {
        using GameRun game = new();
        Assert.True(game.WaitForScreen(ScreenType.EpisodeScreen));
        // Only the first message is marked as opened. The two name different modals, so the single
        // journal entry tells which of them was followed.
        PushMessages.Received.Raise(MakeNotification("LeaderboardModal") with { WasOpened = true });
        PushMessages.Received.Raise(MakeNotification("SettingsModal"));

        JournalEntry received = Assert.Single(LocalAnalytics.Current.Attribution.Journal.Named(EventNames.DeepLinkReceived));
        // The link is put together from both data fields: modal becomes the host and
        // action=LeaderboardModal the query.
        Assert.Equal("tilewind://modal?action=LeaderboardModal", received.Values[CustomEventParameters.DynamicLinkUrl]);
        Assert.Empty(game.Stage.Errors);
    }

    [Fact]
    public void What_friends_send_lies_in_the_inbox_once()
    {
        using GameRun game = new();
        Assert.True(game.WaitForScreen(ScreenType.EpisodeScreen));
        var events = game.Resolve<PlayerComEventsManager>();
        // The second round repeats the same three events from the same sender. Six arrive and
        // three items may remain, in the order they first came.
        for (int i = 0; i < 2; i++)
        {
            events.Receive(new GiftReceivedEvent { FromPlayerId = "ada", GiftType = GiftType.Life });
            events.Receive(new GiftReceivedEvent { FromPlayerId = "ada", GiftType = GiftType.Gift });
            events.Receive(new FriendshipRequestedEvent { FromPlayerId = "ada" });
        }

        Assert.Equal(
            [UserActionType.AcceptLife, UserActionType.AcceptGift, UserActionType.AcceptFriendShip],
            game.Resolve<InboxManager>().GetInbox().Select(static item => item.UserAction));
        Assert.Empty(game.Stage.Errors);
    }

    private static PushMessage MakeNotification(string modal) =>
        new("1", new Dictionary<string, string> { ["action"] = "modal", ["action_params"] = "action=" + modal });
}
