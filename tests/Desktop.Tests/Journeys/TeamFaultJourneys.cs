/*
 * Plays team, chat and gift scenarios in the running game against a local server, while chosen
 * server calls are refused, lose their answer or come back empty, or while the game is killed
 * halfway. A test that uses a fault arms it by the name of the call before the action that makes
 * that call, then acts through taps or directly through the managers. The outcome is read from
 * coins, lives, callbacks and the views on screen. Kill and Start replace the running game but
 * keep the server and the saved data, so managers are resolved again afterwards. The two private
 * helpers at the end found a team, one of them waiting for recruits as well.
 */
using Tilewind.Backend.BrainCloud.Client;
using Tilewind.Backend.Chat;
using Tilewind.Core.Extensions;
using Tilewind.DevTools.Journeys;
using Tilewind.LocalServer;
using Tilewind.LocalServer.Failures;
using Tilewind.LocalServer.Features;
using Tilewind.LocalServer.Features.Social;
using Tilewind.Meta.Lives;
using Tilewind.Meta.Social;
using Tilewind.Meta.Social.Attachments;
using Tilewind.Meta.Social.Chatting;
using Tilewind.Meta.Social.Teams;
using Tilewind.Meta.Social.TeamScreen;

namespace Tilewind.Desktop.Tests.Journeys;

public class TeamFaultJourneys
{
    /// <summary>
    /// The second case sets the clock back a day between the kill and the next start, so the guard
    /// against counting a gift twice cannot depend on time moving forward.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(-1)]
    public void Gifts_are_saved_before_they_are_deleted_and_count_once_when_the_deletion_fails(int daysAway)
    {
        using Journey journey = TeamStage.InChat();
        string playerId = journey.WaitForSignIn();
        Send();
        // Send only puts a row on the server, so the number read here is still without the gift;
        // the 2 is the amount of that row.
        int expected = journey.Resolve<ILivesManager>().NumberOfLives + 2;
        // Only the first deletion is refused: the game has then counted the gift while its row is
        // still on the server, which is the state that could pay twice.
        journey.Faults.Once(Fault.Refused(Reason.NotAllowed), "DeleteEntity");

        FetchGifts(deletions: 1);
        journey.Kill();
        journey.MoveClock(TimeSpan.FromDays(daysAway));
        journey.Start();
        // Checked before the repeated deletion is awaited, so the lives must already be right
        // straight after the start.
        Assert.Equal(expected, journey.Resolve<ILivesManager>().NumberOfLives);

        WaitForDeletion(2);
        Assert.Equal(expected, journey.Resolve<ILivesManager>().NumberOfLives);

        // A second gift with the same type and amount must still count, which shows that the guard
        // recognises the single gift and does not block its kind.
        Send();
        FetchGifts(deletions: 3);
        Assert.Equal(expected + 2, journey.Resolve<ILivesManager>().NumberOfLives);

        void Send() => journey.Server.Run(world =>
            world.Feature<Entities>().Add(playerId, "Gift", new { gift_type = "HelpTypeLife", amount = 2 }));

        // The cast is needed to reach Gifts through the concrete manager. The number passed on is
        // a running total of deletion calls, not the number expected from this fetch.
        void FetchGifts(int deletions)
        {
            ((SocialManager)journey.Resolve<ISocialManager>()).Gifts.RefreshGifts();
            WaitForDeletion(deletions);
        }

        // The count includes refused calls and carries on across the restart: 1 is the refused
        // attempt, 2 its repetition after the start, 3 the deletion of the second gift.
        void WaitForDeletion(int count) =>
            journey.WaitUntil(() => journey.Faults.CountOf("DeleteEntity") == count, "the gift is deleted");
    }

    [Fact]
    public void A_failed_help_answers_once_and_pays_nothing()
    {
        using Journey journey = TeamStage.InChat();
        ChatMessage request = journey.Receive<AskForLivesView>(MessageType.AskForLives).Message;
        long coins = journey.Coins;
        // Collects every callback, so a second answer would make the list differ from the single
        // expected entry.
        List<(bool, string)> answers = [];
        journey.Faults.Once(Fault.Refused(Reason.NotAllowed), "SendHelp");

        journey.Resolve<ISocialManager>().SendHelp(request, (success, error) => answers.Add((success, error)));
        journey.Run(1);

        Assert.Equal([(false, "SEND_HELP_ERROR")], answers);
        Assert.Equal(coins, journey.Coins);
    }

    /// <summary>
    /// Each row gives the message, the button that claims it, the server call behind that button
    /// and the coins it pays.
    /// </summary>
    [Theory]
    [InlineData(MessageType.AskForLives, "AskForLivesView/Help", "SendHelp", 5)]
    [InlineData(MessageType.CommunityGift, "CommunityGiftMessageView/Claim", "ClaimIapSharedGift", 25)]
    public void A_claim_whose_answer_was_lost_is_paid_at_once(MessageType type, string button, string call, int coins)
    {
        using Journey journey = TeamStage.InChat();
        // The lost answer ends in this client timeout error, which the journey is told to accept.
        journey.AllowError($"code={ReasonCodes.CLIENT_NETWORK_ERROR_TIMEOUT}");
        journey.Receive<MessageView>(type);
        long before = journey.Coins;
        // With a lost answer the server has done its part and only the reply is missing, so the
        // coins are owed although the game sees a failure.
        journey.Faults.Once(Fault.AnswerLost, call);

        journey.Tap(button);
        // The five-second limit is what "at once" means here; a payment that waited for the next
        // start would fail the test.
        journey.WaitUntil(() => journey.Coins == before + coins, "the claim is paid", seconds: 5);
        Assert.False(journey.Sees("ErrorScreen/Ok"));
    }

    [Theory]
    [InlineData(MessageType.AskForLives, 5)]
    [InlineData(MessageType.CommunityGift, 25)]
    public void Killed_at_any_moment_of_a_claim_the_game_pays_it_once(MessageType type, int coins)
    {
        using Journey journey = TeamStage.InChat();
        string id = "";
        // The message is posted once on the server and its id kept, because each restarted game
        // has to find this same message again.
        journey.WithTeam((world, team) => id = world.Feature<Chat>().Post(team, team.Members[0].Id, "", $"{type}").MsgId);
        long before = journey.Coins;

        // Each pass starts the claim, lets the game run one frame longer than the pass before (0,
        // 1, 2 and so on) and kills it. The loop ends when a restarted game reports the message as
        // helped or claimed, so the kills have by then covered the frames up to that point.
        for (int frames = 0; FindOpenClaim() is { } message; frames++)
        {
            var social = journey.Resolve<ISocialManager>();
            if (type == MessageType.AskForLives)
                social.SendHelp(message, callback: null);
            else
                social.ClaimIap(message, "", new() { ["regular"] = coins }, callback: null);

            journey.Stage.Step(frames);
            journey.Kill();
            journey.Start();
        }

        // The sum covers all passes together: an interrupted attempt may pay late, but the total
        // must be one payment.
        Assert.Equal(before + coins, journey.Coins);

        // Returns null once the claim is on record, which ends the loop. The wait comes first
        // because the messages of a restarted game are there only after its chat has connected.
        ChatMessage? FindOpenClaim()
        {
            var chat = journey.Resolve<IChatManager>();
            journey.WaitUntil(() => chat.Messages.ContainsKey(id), "the chat has connected");
            ChatMessage message = chat.Messages[id];
            return chat.AlreadySentHelp(message) || chat.AlreadyClaimedChatMessage(message) ? null : message;
        }
    }

    [Fact]
    public void Killed_at_any_moment_of_a_request_for_lives_the_game_grants_its_free_life_once()
    {
        using Journey journey = TeamStage.InChat();
        // Starting from zero lives makes the result readable: the free life alone must bring the
        // number to exactly 1.
        journey.SpendAllLives();
        journey.Run(1);

        // The kill again moves one frame later with each pass, until a restarted game no longer
        // allows a request.
        for (int frames = 0; journey.Resolve<ISocialManager>().CanAskForLives(); frames++)
        {
            journey.Resolve<ISocialManager>().AskForLives(callback: null, localMessageId: null);
            journey.Stage.Step(frames);
            journey.Kill();
            journey.Start();
            // The loop condition is evaluated right after this, so the chat has to be connected
            // before the game is asked whether another request is allowed.
            journey.WaitUntil(journey.Resolve<IChatManager>().IsChatConnected, "the chat has connected");
        }

        Assert.Equal(1, journey.Resolve<ILivesManager>().NumberOfLives);
        var chat = journey.Resolve<IChatManager>();
        // Several passes may have sent a request, yet only one by this player may stand in the
        // chat.
        Assert.Single(chat.Messages.Values, message =>
            message.GetMessageType() == MessageType.AskForLives && chat.IsLocalUser(message.Sender?.Id));
    }

    [Fact]
    public void A_request_for_lives_that_is_not_posted_leaves_no_row_and_starts_no_cooldown()
    {
        using Journey journey = TeamStage.InChat();
        journey.Resolve<ILivesManager>().SpendLife(hidden: true);
        journey.Faults.Once(Fault.Refused(Reason.NotAllowed), "PostChatMessage");

        journey.Tap("Actions/AskLives");
        journey.Run(1);

        // Proves that the tap really led to a post; without it, the missing row and cooldown below
        // could simply mean that nothing was sent.
        Assert.Equal(1, journey.Faults.CountOf("PostChatMessage"));
        Assert.True(journey.Resolve<ISocialManager>().CanAskForLives());
        Assert.DoesNotContain(Sight.Find<MessageList>()!.Views, static view => view is AskForLivesView { IsOwn: true });
    }

    [Fact]
    public void A_report_is_confirmed_only_when_it_has_arrived()
    {
        using Journey journey = TeamStage.InChat();
        var view = journey.Receive<BaseMessageView>(MessageType.Regular, "Buy cheap coins!");
        journey.Faults.Once(Fault.Refused(Reason.NotAllowed), "ReportMessage");

        // The same message is reported twice. The first pass uses up the single fault and must
        // show the failure, the second reaches the server and must show the confirmation.
        foreach (string told in (string[])["That didn’t work. Please try again.", "The message has been reported."])
        {
            journey.TapBubble(view);
            journey.Tap("MessageContext/Report");
            Assert.Equal(told, journey.Read("ErrorScreen/Message"));
            journey.Tap("ErrorScreen/Ok");
        }
    }

    [Fact]
    public void A_deletion_whose_answer_was_lost_shows_no_error()
    {
        using Journey journey = TeamStage.InChat();
        journey.AllowError($"code={ReasonCodes.CLIENT_NETWORK_ERROR_TIMEOUT}");
        journey.Say("Ahoy");
        var view = journey.WaitForMessage<BaseMessageView>(static view => view.IsOwn);
        journey.Run(2);
        journey.Faults.Once(Fault.AnswerLost, "DeleteChatMessage");

        journey.TapBubble(view);
        journey.Tap("MessageContext/Delete");
        journey.WaitUntil(() => !Sight.FindAll<MessageView>().Contains(view), "the row is gone");
        // Keeps the game running after the row has gone, so that an error screen arriving late
        // would still be caught.
        journey.Run(5);

        Assert.False(journey.Sees("ErrorScreen/Ok"));
    }

    [Fact]
    public void A_founder_whose_chat_fails_to_connect_is_not_left_behind_the_loader()
    {
        using Journey journey = TeamStage.Open(new JourneyStart { Coins = 500 });
        // Refuses every connection attempt until the faults are cleared, so retries of the game
        // cannot hide the problem.
        journey.Faults.Always(Fault.Refused(Reason.NotAllowed), "ChannelConnect");

        Found(journey);
        journey.WaitFor<TeamChatView>();
        Assert.False(Sight.Find<SocialViewPresenter>()!.IsLoading);

        // From here the game has to connect without any further tap, and the message proves that
        // the chat is usable.
        journey.Faults.Clear();
        journey.WaitForChat();
        journey.Say("Anybody there?");
        journey.WaitForMessage<BaseMessageView>(static view => view.IsOwn);
    }

    [Fact]
    public void A_team_whose_answer_was_lost_is_found_again_and_costs_its_price_once()
    {
        using Journey journey = TeamStage.Open(new JourneyStart { Coins = 500 });
        journey.AllowError($"code={ReasonCodes.CLIENT_NETWORK_ERROR_TIMEOUT}");
        journey.Faults.Once(Fault.AnswerLost, "CreateGroup");
        Found(journey);
        journey.WaitForChat();
        // Founding costs 100 of the 500 coins. The second check after the restart shows that
        // finding the team again does not charge for it once more.
        Assert.Equal(400, journey.Coins);

        journey.Kill();
        journey.Start();
        journey.OpenTeamScreen();
        journey.WaitForChat();
        Assert.Equal(400, journey.Coins);
    }

    [Fact]
    public void A_player_who_was_cut_off_while_joining_is_in_the_team_when_the_connection_returns()
    {
        using Journey journey = TeamStage.Open();
        journey.AllowError($"code={ReasonCodes.CLIENT_NETWORK_ERROR_TIMEOUT}");
        journey.Faults.Once(Fault.AnswerLost, "JoinGroup");
        // The join has gone through, but its answer is lost and the lookup of the player's own
        // team fails too, so the game cannot learn at once that it is in the team.
        journey.Faults.Once(Fault.Offline, "/teams/GetOwn");

        journey.Tap("JoinTab");
        journey.Tap("Compass Roses");
        journey.Tap("TeamInfoView/Join");
        journey.Tap("ErrorScreen/Ok");
        journey.WaitForChat();
    }

    [Fact]
    public void A_player_whose_founding_was_cut_off_pays_at_the_next_start()
    {
        using Journey journey = TeamStage.Open(new JourneyStart { Coins = 500 });
        int before = journey.Faults.CountOf("CreateGroup");
        Found(journey);
        // Steps frame by frame until the call is counted, so the kill falls as soon as the request
        // is out and before the founding is completed on screen.
        while (journey.Faults.CountOf("CreateGroup") == before)
            journey.Stage.Step();

        journey.Kill();
        journey.Start();
        journey.OpenTeamScreen();
        journey.WaitForChat();
        Assert.Equal(400, journey.Coins);
    }

    [Fact]
    public void A_kick_without_a_team_in_its_answer_and_an_unlisted_heir_fetch_the_team_again()
    {
        using Journey journey = FoundedWithRecruits();
        ISocialManager social = journey.Resolve<ISocialManager>();
        // Kept from before the kick, because the uid is still needed once the member has left the
        // list.
        TeamMemberInfo kicked = TeamMemberInfo.Of(social.TeamMates[0]);
        List<bool> answers = [];
        // The kick succeeds but its answer carries no team, so only a new fetch can make the
        // member disappear.
        journey.Faults.Once(Fault.EmptyResult, "/teams/KickFromTeam");

        social.KickPlayer(social.CurrentTeam!.TeamUid, kicked, ban: false, (success, _) => answers.Add(success));
        journey.WaitUntil(() => !social.IsTeamMate(kicked.Uid), "the member is gone", seconds: 5);

        // Empties the local list down to the owner, so the heir is someone the game does not know.
        // TeamMates can contain an owner again only if the team is fetched anew.
        social.CurrentTeam.Members!.RemoveAll(static member => !member.IsOwner);
        social.ResignTeam(social.CurrentTeam.TeamUid, (success, _) => answers.Add(success));
        journey.WaitUntil(() => social.TeamMates.Exists(static mate => mate.IsOwner), "the heir is listed", seconds: 5);
        Assert.Equal([true, true], answers);
    }

    [Fact]
    public void A_resignation_without_a_new_owner_in_its_answer_is_reported_as_failed()
    {
        using Journey journey = FoundedWithRecruits();
        ISocialManager social = journey.Resolve<ISocialManager>();
        List<string> errors = [];
        // Unlike a kick, a resignation with an empty answer counts as failed, because the new
        // owner is missing from it.
        journey.Faults.Once(Fault.EmptyResult, "/teams/ResignLeadership");

        social.ResignTeam(social.CurrentTeam!.TeamUid, (_, error) => errors.Add(error));
        journey.Run(1);

        Assert.Equal(["Resign_ERROR"], errors);
    }

    [Fact]
    public void An_attachment_that_cannot_be_loaded_says_so_in_a_bubble_of_sane_size()
    {
        using Journey journey = TeamStage.InChat();
        string localFile = Path.Combine(journey.DataFolder, "private.png");
        // The file exists and is a whole picture, so it must be turned down for its local address
        // and not for its content.
        File.WriteAllBytes(localFile, Seascape.Png());
        string cutGif = "";
        journey.WithTeam((world, team) => cutGif = world.Feature<Files>().Add(team.Id, "cut.gif", Seascape.Gif()[..100_000]));
        (string Type, string Address)[] attachments =
        [
            ("gif", cutGif),
            ("image", localFile),
            ("video", "https://example.org/holiday.mp4"),
            ("video", "clip:NoSuchFigure"),
            ("video", "clip:Mate/no such clip"),
        ];

        foreach ((string type, string address) in attachments)
        {
            // A width of 0 beside a height of 9000 would give an endless or huge bubble if the
            // ratio were used unchecked; the height must stay between 100 and 800.
            var attachment = new { Type = type, AssetUrl = address, OriginalWidth = 0, OriginalHeight = 9000 };
            var view = journey.Receive<BaseMessageView>(MessageType.Attachment, attachment: attachment);
            Assert.InRange(view.Height, 100, 800);
            journey.Tap(view.SceneObject.GetInChildren<AttachmentFrame>()!);
            journey.WaitFor("AttachmentScreen/CannotShow");
            journey.Tap("AttachmentScreen/CloseButton");
        }

        journey.KeepPicture("teams-cannot-show");
    }

    /// <summary>
    /// Expects the team browser to be open and returns without waiting for the answer, so callers
    /// can step, kill or wait as they need.
    /// </summary>
    private static void Found(Journey journey)
    {
        journey.Tap("CreateTab");
        journey.Type("CreatePage/Name", "Sea Stars");
        journey.Tap("Found");
    }

    /// <summary>
    /// Hands over a journey whose player owns a team with three others in it; the caller has to
    /// dispose of it.
    /// </summary>
    private static Journey FoundedWithRecruits()
    {
        Journey journey = TeamStage.Open(new JourneyStart { Coins = 500 });
        ISocialManager social = journey.Resolve<ISocialManager>();
        Found(journey);
        journey.WaitForChat();
        // The recruits join as server time passes, so the clock is moved first and the team
        // fetched afterwards; a fetch before the jump would miss them.
        journey.MoveClock(TimeSpan.FromSeconds(130));
        social.FetchTeamData();
        journey.WaitUntil(() => social.TeamMates.Count == 3, "three have joined");
        return journey;
    }
}
