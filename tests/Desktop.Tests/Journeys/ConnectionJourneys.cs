/*
 * Checks that team chat, team membership and the unread number stay right when the connection is
 * cut, a session expires or a request is refused or loses its answer. Most tests begin in a team's
 * chat through TeamStage.InChat and act on two sides: the player's through taps and typing, the
 * server's through WithTeam and Server.Run, which post as another member or end sessions. A fault
 * is armed just before the action it should hit, and the result is read from IChatManager, from
 * the notifier or from the screen. Time passes only as the journey runs or its clock is moved, so
 * waits and runs decide what had a chance to happen.
 */
using Engine.Devices;
using Engine.Input;
using Engine.Ui.Controls;
using Tilewind.Backend.BrainCloud.Client;
using Tilewind.Backend.Chat;
using Tilewind.DevTools.Journeys;
using Tilewind.LocalServer;
using Tilewind.LocalServer.Failures;
using Tilewind.LocalServer.Features;
using Tilewind.LocalServer.Features.Social;
using Tilewind.Meta.Lives;
using Tilewind.Meta.Social;
using Tilewind.Meta.Social.Browsing;
using Tilewind.Meta.Social.Chatting;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Modals;

namespace Tilewind.Desktop.Tests.Journeys;

public class ConnectionJourneys
{
    [Fact]
    public void The_chat_survives_twenty_cuts_in_an_hour_with_every_message_there_once()
    {
        const int cuts = 20;
        using Journey journey = TeamStage.InChat();
        var chat = journey.Resolve<IChatManager>();
        List<string> texts = [];
        // Twenty rounds of three minutes make the hour. The pauses vary with the round: 0 to 2
        // seconds between the player's message and the cut, and 0 to 38 seconds offline, so that
        // the cuts hit different moments of sending and reconnecting.
        for (int cut = 0; cut < cuts; cut++)
        {
            Post($"before {cut}");
            journey.Say($"mine {cut}");
            texts.Add($"mine {cut}");
            journey.Run(cut % 3);
            journey.GoOffline();
            Post($"during {cut}");
            journey.Run(cut * 2);
            journey.GoOnline();
            Post($"after {cut}");
            journey.MoveClock(TimeSpan.FromMinutes(3));
            // The text posted last, after the connection is back, is the sign that the chat is
            // live again. The next cut must not come before that.
            journey.WaitUntil(
                () => chat.Messages.Values.Any(message => message.Text == texts[^1]), $"the chat is back after cut {cut}", 10);
        }

        // Both sides are sorted, so only presence and number count: 4 texts in each of 20 rounds
        // make 80. A lost text shortens the right side and a doubled one lengthens it, while
        // messages that the test did not write are filtered out.
        Assert.Equal(texts.Order(), chat.Messages.Values.Select(static message => message.Text).Where(texts.Contains!).Order());

        void Post(string text)
        {
            texts.Add(text);
            // Posts on the server in the name of the team's first member, so it works while the
            // player is offline.
            journey.WithTeam((world, team) => world.Feature<Chat>().Post(team, team.Members[0].Id, text));
        }
    }

    [Fact]
    public void On_the_map_the_unread_number_comes_again_after_a_cut_and_after_an_expired_session()
    {
        using Journey journey = TeamStage.InChat();
        journey.ClosePopups();
        journey.Run(1);
        WaitForUnread("into the tunnel");
        journey.GoOffline();
        journey.Run(40);
        journey.GoOnline();
        WaitForUnread("back from the tunnel");

        // Ends the session on the server alone. The client is not told and has to cope when it
        // next needs the server, here on the visit to the team screen.
        journey.Server.Run(static world => world.Feature<Sessions>().EndAllOf(world.Feature<Accounts>().All.First().Id));
        journey.OpenTeamScreen();
        journey.ClosePopups();
        journey.Run(1);
        WaitForUnread("and after the night");

        void WaitForUnread(string text)
        {
            // The baseline is read anew for each text, because a visit to the chat in between may
            // have changed the number. Waiting for a rise and then comparing with CountNewMessages
            // catches both a missing message and one counted twice.
            int before = CountUnread();
            journey.WithTeam((world, team) => world.Feature<Chat>().Post(team, team.Members[0].Id, text));
            journey.WaitUntil(() => CountUnread() > before, "the number counts the message", seconds: 30);
            Assert.Equal(CountNewMessages(), CountUnread());
        }

        int CountNewMessages()
        {
            IChatManager chat = journey.Resolve<IChatManager>();
            // Recounts from the chat itself what the notifier should show: messages by others that
            // are strictly later than the last one seen. The player's own never count.
            return chat.Messages.Values.Count(message =>
                !chat.IsLocalUser(message.Sender?.Id) && message.CreatedAt > journey.Player.LastSeenMessageTimestamp);
        }

        int CountUnread() => journey.Resolve<GameNotificationManager>().GetChatNotifier().GetStatus();
    }

    [Fact]
    public void A_team_that_could_not_be_left_goes_on_chatting()
    {
        using Journey journey = TeamStage.InChat();
        var social = journey.Resolve<ISocialManager>();
        journey.Faults.Once(Fault.Refused(Reason.NotAllowed), "LeaveGroup");
        // Three states are needed: null means that no answer has come yet, which must not be taken
        // for the refusal.
        bool? hasLeft = null;

        social.LeaveTeam(social.CurrentTeam!.TeamUid, (success, _) => hasLeft = success);
        journey.WaitUntil(() => hasLeft == false, "the answer has come");

        // A message from another member still arriving shows that the refused leave has not taken
        // the player out of the chat.
        journey.Receive<BaseMessageView>(MessageType.Regular, "Good that you stay");
    }

    [Fact]
    public void What_was_posted_without_an_answer_is_there_once_and_is_not_reported_as_failed()
    {
        using Journey journey = TeamStage.InChat();
        journey.AllowError($"code={ReasonCodes.CLIENT_NETWORK_ERROR_TIMEOUT}");
        var chat = journey.Resolve<IChatManager>();
        // The picture folder lies inside the journey's own data folder and holds just the one
        // file, which is picked by name below.
        string folder = PictureFolder.Location = Directory.CreateDirectory(Path.Combine(journey.DataFolder, "pictures")).FullName;
        File.WriteAllBytes(Path.Combine(folder, "boat.png"), Seascape.Png());
        journey.Resolve<ILivesManager>().SpendLife(hidden: true);

        journey.Faults.Once(Fault.Refused(Reason.MissingRecord), "Poll");
        PostWithoutAnswer(MessageType.Regular, () => journey.Say("Ahoy"));
        PostWithoutAnswer(MessageType.AskForLives, () => journey.Tap("Actions/AskLives"));
        PostWithoutAnswer(MessageType.Attachment, () =>
        {
            journey.Tap("Actions/Picture");
            journey.Tap("boat.png");
        });

        // Since the posts did arrive, no text may return to the input field, and the request for
        // lives counts as made even though its answer was lost.
        Assert.Equal("", Draft());
        Assert.False(journey.Resolve<ISocialManager>().CanAskForLives());

        void PostWithoutAnswer(MessageType type, Action post)
        {
            // The fault must be armed before the post, which uses it up. The two seconds
            // afterwards give a repeated message or an error screen time to appear. Each kind is
            // posted once in this test, so exactly one own message of that kind may exist; a
            // second call with the same type would break the check.
            journey.Faults.Once(Fault.AnswerLost, "PostChatMessage");
            post();
            journey.WaitForMessage<MessageView>(view => view.IsOwn && view.Message.GetMessageType() == type);
            journey.Run(2);
            Assert.False(journey.Sees("ErrorScreen/Ok"));
            Assert.Single(chat.Messages.Values, message =>
                message.GetMessageType() == type && chat.IsLocalUser(message.Sender?.Id));
        }
    }

    [Fact]
    public void Texts_that_were_not_sent_come_back_in_order_and_stay_out_of_the_next_teams_chat()
    {
        using Journey journey = TeamStage.InChat();
        var social = journey.Resolve<ISocialManager>();
        journey.AllowError($"code={ReasonCodes.CLIENT_NETWORK_ERROR_TIMEOUT}");
        // Two faults for the same request, one for each message: the first gets no answer, the
        // second is refused. Both texts must return ahead of what is being typed, so "One.",
        // "Two." and "Three" become "One. Two. Three".
        journey.Faults.Once(Fault.NoAnswer, "PostChatMessage");
        journey.Faults.Once(Fault.Refused(Reason.NotAllowed), "PostChatMessage");
        journey.Say("One.");
        journey.Say("Two.");
        journey.Type("Chat/Write", "Three");
        journey.Tap("ErrorScreen/Ok");
        journey.Run(1);
        Assert.Equal("One. Two. Three", Draft());

        // The answer to leaving is lost, yet the player must be able to join another team, whose
        // chat has to open with an empty field.
        journey.Faults.Once(Fault.AnswerLost, "LeaveGroup");
        journey.Tap("Chat/TeamInfo");
        journey.Tap("TeamInfoView/Leave");
        journey.Tap("DialogScreen/Yes");
        journey.Tap("Lucky Anchors");
        journey.Tap("TeamInfoView/Join");
        journey.WaitForChat();
        Assert.Equal("", Draft());
    }

    [Fact]
    public void A_team_is_joined_at_the_first_tap_although_the_session_had_expired()
    {
        using Journey journey = TeamStage.Open();
        // The session is ended before the player has joined, so joining has to renew it without a
        // second tap.
        journey.Server.Run(static world => world.Feature<Sessions>().EndAllOf(world.Feature<Accounts>().All.First().Id));

        journey.JoinTeam();
    }

    [Fact]
    public void Half_a_message_stays_when_the_player_scrolls_and_writes_on()
    {
        using Journey journey = TeamStage.InChat();
        // The trailing space matters: the second typing is appended to this text after the scroll,
        // and the message must read "Half a message".
        journey.Type("Chat/Write", "Half a ");
        journey.Drag("Messages", new(0, 60));
        journey.Type("Chat/Write", "message");
        journey.Press(Key.Enter);

        journey.WaitForMessage<BaseMessageView>(static view => view.Message.Text == "Half a message");
    }

    [Fact]
    public void A_team_screen_that_was_opened_too_early_fills_when_the_connection_comes()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = JourneyTeams.LevelsForTeams });
        // The constructor has already started the game, so it is quit and started again for the
        // refused login to apply from the beginning.
        journey.Quit();
        journey.AllowError($"code={Reason.NotAllowed}");
        journey.Faults.Always(Fault.Refused(Reason.NotAllowed), "Authenticate");
        journey.Start();
        OpenTeams();
        journey.Run(2);
        // While nothing could be loaded, the screen must not claim that there are no teams.
        Assert.False(journey.Sees("JoinPage/Empty"));

        journey.Faults.Clear();
        // The screen is not reopened, so the teams have to fill in by themselves once the login
        // succeeds.
        journey.WaitUntil(static () => Sight.FindAll<TeamPublicInfoView>().Any(), "teams are suggested");
        journey.JoinTeam();
        journey.ClosePopups();

        journey.GoOffline();
        OpenTeams();
        journey.Run(1);
        journey.KeepPicture("teams-offline");
        journey.GoOnline();
        journey.WaitForChat();

        void OpenTeams()
        {
            journey.ClosePopups();
            journey.Tap("TeamTab");
            journey.WaitForModal(ModalsType.Social);
        }
    }

    [Fact]
    public void Nothing_of_the_former_team_stays_in_the_chat_of_a_new_one_that_cannot_be_reached()
    {
        using Journey journey = TeamStage.InChat();
        var chat = journey.Resolve<IChatManager>();
        journey.Receive<BaseMessageView>(MessageType.Regular, "Only for the Roses");
        journey.ClosePopups();
        var unread = journey.Resolve<GameNotificationManager>().GetChatNotifier();
        journey.WithTeam((world, team) => world.Feature<Chat>().Post(team, team.Members[0].Id, "Are you there?"));
        // The number has to be above zero first, otherwise the zero after the kick would prove
        // nothing.
        journey.WaitUntil(() => unread.GetStatus() > 0, "the message is counted");

        journey.WithTeam((world, team) => world.Feature<Groups>().Kick(
            team, team.Members[0].Id, world.Feature<Accounts>().All.First().Id, bans: false));
        journey.Resolve<ISocialManager>().FetchTeamData();
        journey.WaitUntil(() => journey.Resolve<ISocialManager>().CurrentTeam is null, "the player is out");
        Assert.Equal(0, unread.GetStatus());

        // With the channel refused the new chat cannot load messages of its own, so whatever stood
        // in Messages would come from the former team.
        journey.Faults.Always(Fault.Refused(Reason.NotAllowed), "ChannelConnect");
        journey.OpenTeamScreen();
        journey.Tap("Lucky Anchors");
        journey.Tap("TeamInfoView/Join");
        journey.WaitFor<TeamChatView>();
        journey.Run(2);
        Assert.Empty(chat.Messages);
    }

    /// <summary>
    /// Reads the text waiting in the chat's input field. First throws if the field is not on
    /// screen, so the chat must be open.
    /// </summary>
    private static string Draft() => Sight.Named("Chat/Write").First().SceneObject.Get<UiInputField>()!.Text;
}
