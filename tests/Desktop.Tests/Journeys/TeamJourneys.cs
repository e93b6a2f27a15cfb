/*
 * Walks through the team features as a player would, from joining, chatting and helping to
 * founding, posting pictures and answering the daily question, with the real game running against
 * a local server. The steps of a journey build on one another: coins, lives, cooldowns and the
 * clock carry over, so adding or removing a step can shift the numbers expected later. Where the
 * game could pay too much, a test lets it run on before comparing exact sums. The last tests need
 * no journey and call the attachment decoder and the link formatter directly.
 */
using Engine.Devices;
using Engine.Input;
using Engine.Testing;
using Engine.Ui;
using Engine.Ui.Controls;
using Tilewind.Backend.Chat;
using Tilewind.Core.Extensions;
using Tilewind.DevTools.Journeys;
using Tilewind.LocalServer;
using Tilewind.LocalServer.Failures;
using Tilewind.LocalServer.Features;
using Tilewind.LocalServer.Features.Social;
using Tilewind.LocalServer.Players;
using Tilewind.Meta.Hud.TopBar;
using Tilewind.Meta.Lives;
using Tilewind.Meta.Social;
using Tilewind.Meta.Social.Attachments;
using Tilewind.Meta.Social.Browsing;
using Tilewind.Meta.Social.Chatting;
using Tilewind.Meta.Social.IceBreaking;
using Tilewind.Meta.Social.Info;

namespace Tilewind.Desktop.Tests.Journeys;

public class TeamJourneys
{
    /// <summary>One white pixel, shown twice.</summary>
    private static readonly byte[] s_gif = Convert.FromHexString(
        "47494638396101000100800000FFFFFF0000002C00000000010001000002024401002C00000000010001000002024401003B");

    [Fact]
    public void A_new_member_writes_is_answered_reacts_and_finds_the_chat_after_a_restart()
    {
        using Journey journey = TeamStage.Open();
        journey.Run(1);
        journey.KeepPicture("teams-browse");
        journey.JoinTeam();
        journey.WaitForMessage<BaseMessageView>(static view => !view.IsOwn);

        // The size tag would blow up the row if the chat obeyed it; the height limit of 260 below
        // shows that it is treated as plain text.
        journey.Say("Hello <size=900>crew</size>, see example.org");
        BaseMessageView own = journey.WaitForMessage<BaseMessageView>(static view => view.IsOwn);
        Assert.InRange(own.Height, 100, 260);
        // Picks a message newer than the player's own, so the greeting that was already in the
        // chat cannot pass for the answer.
        BaseMessageView answer = journey.WaitForMessage<BaseMessageView>(view => view.Message.CreatedAt > own.Message.CreatedAt);
        journey.Tap(answer.Body.Transform.Find("Bubble")!.SceneObject.Get<UiImage>()!);
        journey.Tap("MessageContext/laugh");
        // Waits for the reaction on the message itself, not for the dialog, so it has to have
        // reached the chat data.
        journey.WaitUntil(() => answer.Message.Reactions?.ContainsKey("laugh") == true, "the reaction arrives");
        journey.KeepPicture("teams-react");
        journey.Press(Key.Escape);
        journey.Run(6);
        journey.KeepPicture("teams-chat");
        journey.Tap("Actions/Nudge");
        journey.WaitFor("TEAMS_NUDGE_COOLDOWN_ERROR");

        journey.Restart();
        journey.OpenTeamScreen();
        journey.WaitForChat();
        // The stored text still begins with the tag as typed: it is made harmless for display, not
        // cut out of the message.
        Assert.Contains(Messages(journey), static message => message.Text?.StartsWith("Hello <size") == true);
    }

    [Fact]
    public void A_look_at_a_team_leaves_the_list_where_it_was()
    {
        using Journey journey = TeamStage.Open();
        journey.Tap("SearchTab");
        journey.Type("SearchPage/Query", "s");
        journey.Tap("Find");
        journey.WaitUntil(static () => Sight.FindAll<TeamPublicInfoView>().Any(), "teams are found");
        var list = Sight.Named("SearchPage").First().SceneObject.GetInChildren<UiScrollView>()!;
        journey.Drag("SearchPage/Teams", new(0, 400));
        journey.Run(2);
        // The offset must exceed 100 before it is compared, otherwise a list that never scrolled
        // would pass by staying at the top.
        float offset = list.Content!.AnchoredPosition.Y;
        Assert.True(offset > 100);

        // Taps whichever team lies in the middle of the scrolled list; which one it is does not
        // matter.
        journey.TapAt(TestStage.MiddleOf(list.Transform));
        journey.Tap("TeamInfoView/CloseButton");
        journey.Run(1);
        Assert.Equal(offset, list.Content.AnchoredPosition.Y);
    }

    [Fact]
    public void Teammates_send_lives_and_helping_one_pays_five_coins()
    {
        // Starts a plain journey instead of a team stage, because the way to the teams leads
        // through the lives widget and its banner. The levels won have to be enough for teams to
        // be available.
        using var journey = new Journey(new JourneyStart { LevelsWon = JourneyTeams.LevelsForTeams });
        journey.WaitForSignIn();
        journey.ClosePopups();
        ILivesManager lives = journey.Resolve<ILivesManager>();
        // The lives have to be used up so that the later sums start from zero.
        while (lives.CanPlayLevel)
            lives.SpendLife(hidden: true);

        journey.Tap(journey.WaitFor<LivesTopBarWidget>());
        journey.TapBanner("banner_ask_for_lives");
        journey.JoinTeam();
        // Read after joining and before the first help, so both payments are measured from the
        // same base.
        long coins = journey.Coins;
        AskForLivesView request = journey.WaitForMessage<AskForLivesView>(static view => !view.IsOwn);
        journey.Tap("AskForLivesView/Help");
        journey.WaitUntil(() => journey.Resolve<IChatManager>().AlreadySentHelp(request.Message), "the help counts");
        journey.Run(1);
        Assert.Equal(coins + 5, journey.Coins);
        journey.Receive<AskForLivesView>(MessageType.AskForLives);
        // The row of the first request may still be in the list, so the tap goes to the last
        // button of this name.
        journey.Tap(Sight.Named("AskForLivesView/Help").Last().SceneObject.GetInParents<UiButton>()!);
        journey.WaitUntil(() => journey.Coins > coins + 5, "the second help is paid");
        journey.Run(1);
        // The wait above only asks for more than five coins; this exact check, after running on,
        // rules out an overpaid second help: 5 + 5 = 10 coins for 2 helps.
        Assert.Equal((coins + 10, 2), (journey.Coins, journey.Profile.HelpCount));

        journey.Tap("Actions/AskLives");
        journey.Run(1);
        // Teammates answer only as server time passes, so the clock is moved instead of waiting.
        journey.MoveClock(TimeSpan.FromMinutes(2));
        journey.Run(2);
        journey.KeepPicture("teams-lives");
        journey.Restart();
        journey.WaitUntil(journey.Resolve<IChatManager>().IsChatConnected, "the chat connects");
        journey.Run(2);
        // The manager from before the restart belongs to the old game and must be replaced before
        // its number is read.
        lives = journey.Resolve<ILivesManager>();
        // One life comes from making the request and five from the teammates, on top of zero.
        Assert.Equal(1 + 5, lives.NumberOfLives);
        Assert.False(journey.Resolve<ISocialManager>().CanAskForLives());

        journey.LoseLevel();
        Assert.Equal(5, lives.NumberOfLives);

        const int sixHours = 6 * 3600;
        ISocialManager social = journey.Resolve<ISocialManager>();
        // Stops one minute short of the end of the cooldown, where a request must still be
        // refused.
        journey.MoveClock(TimeSpan.FromSeconds(social.GetRemainingTimeToAskLives() - 60));
        // Spent after the long jump, so lives that may have come back during those hours do not
        // disturb the next sum.
        journey.SpendAllLives();
        Assert.False(social.CanAskForLives());
        // 61 seconds pass the remaining 60 by one, so the request is allowed from here on.
        journey.MoveClock(TimeSpan.FromSeconds(61));
        journey.OpenTeamScreen();
        journey.WaitForChat();
        journey.Tap("Actions/AskLives");
        journey.Run(1);
        Assert.Equal(1, lives.NumberOfLives);
        // A full cooldown of 21,600 seconds has started again; the tolerance covers the time that
        // passes between the request and this line.
        Assert.Equal(sixHours, social.GetRemainingTimeToAskLives(), tolerance: 5);
        journey.MoveClock(TimeSpan.FromMinutes(2));
        journey.WaitUntil(() => lives.NumberOfLives > 1, "the teammates have answered again");
        Assert.Equal(1 + 5, lives.NumberOfLives);
    }

    [Fact]
    public void A_founder_pays_only_for_a_team_that_exists_and_then_promotes_bans_resigns_and_leaves()
    {
        using Journey journey = TeamStage.Open(new JourneyStart { Coins = 500 });
        ISocialManager social = journey.Resolve<ISocialManager>();
        journey.Tap("CreateTab");
        journey.Type("CreatePage/Name", "Sea Stars");
        journey.Tap("ChooseLogo");
        journey.Run(0.5);
        journey.KeepPicture("teams-logos");
        journey.Tap("logo_2");
        journey.KeepPicture("teams-create");
        // The first founding is refused and must leave all 500 coins. The second tap uses the form
        // as it stands, so name and logo have to survive the failure.
        journey.Faults.Once(Fault.Refused(Reason.NotAllowed), "CreateGroup");
        journey.Tap("Found");
        journey.Tap("ErrorScreen/Ok");
        Assert.Equal(500, journey.Coins);
        journey.Tap("Found");
        journey.WaitForChat();
        Assert.Equal((400, "logo_2"), (journey.Coins, social.CurrentTeam!.Icon));

        // Recruits arrive with server time; the player is not counted among the teammates, so
        // three is the number of others.
        journey.MoveClock(TimeSpan.FromSeconds(130));
        journey.Run(2);
        journey.Tap("Chat/TeamInfo");
        journey.WaitUntil(() => social.TeamMates.Count == 3, "three have joined");
        (string promoted, string banned) = (social.TeamMates[0].Uid!, social.TeamMates[1].Uid!);
        // Both uids were noted before this, because positions in the list may change once a member
        // is promoted or banned.
        Manage(journey, promoted, "Promote", confirmations: 1);
        Manage(journey, banned, "Ban", confirmations: 2);
        Assert.False(social.IsTeamMate(banned));
        journey.Tap("TeamInfoView/Resign");
        journey.Tap("DialogScreen/Yes");
        journey.Run(1);
        // Leadership must pass to the promoted member, and Single also fails if the team has two
        // owners or none.
        Assert.Equal(promoted, social.CurrentTeam.Members!.Single(static member => member.IsOwner).Uid);
        journey.KeepPicture("teams-announcements");

        journey.Tap("Chat/TeamInfo");
        journey.Tap("TeamInfoView/Leave");
        journey.Run(0.5);
        journey.KeepPicture("teams-dialog");
        journey.Tap("DialogScreen/Yes");
        journey.WaitFor<BrowseTeamView>();
        Assert.Null(social.CurrentTeam);

        journey.Tap("CreateTab");
        journey.Type("CreatePage/Name", "Sea Stars");
        journey.Tap("Found");
        journey.WaitForChat();
        // The second founding costs another 100 of the 400 coins, and the new team starts without
        // teammates although it reuses the name.
        Assert.Equal((300, 0), (journey.Coins, social.TeamMates.Count));
    }

    [Fact]
    public void The_question_of_a_day_five_years_ahead_pays_once_for_a_double_click()
    {
        using Journey journey = TeamStage.Open(new JourneyStart { Date = new JourneyStart().Date.AddYears(5) });
        // The date lies five years ahead, so the question has to be found for a day far from the
        // usual start date.
        journey.JoinTeam();
        var greeting = journey.Receive<BaseMessageView>(MessageType.Regular, "Welcome!");
        long coins = journey.Coins;
        journey.Tap("Chat/IceBreaker");
        journey.Tap("Answer2");
        journey.Run(0.5);
        journey.KeepPicture("teams-question");
        // Two taps in a row must send one answer; the payment of 20 and the single row below would
        // both show a second one.
        journey.Tap("IceBreakerScreen/Send", times: 2);
        // Taps a chat bubble right after sending: the answers screen must come up and no context
        // dialog may open from the chat.
        journey.TapBubble(greeting);
        journey.WaitFor<IceBreakerAnswersScreen>();
        Assert.Null(Sight.Find<MessageContextDialog>());
        journey.Run(2);

        Assert.Equal(coins + 20, journey.Coins);
        MessageList answers = Sight.Find<IceBreakerAnswersScreen>()!.SceneObject.GetInChildren<MessageList>()!;
        Assert.True(Assert.IsType<BaseMessageView>(Assert.Single(answers.Views)).IsOwn);
        journey.KeepPicture("teams-answers");

        journey.Press(Key.Escape);
        // A new day brings a new question that pays again, so the total rises from 20 to 40.
        journey.MoveClock(TimeSpan.FromDays(1));
        journey.Run(1);
        journey.Tap("Chat/IceBreaker");
        journey.Tap("Answer1");
        journey.Tap("IceBreakerScreen/Send");
        journey.WaitFor<IceBreakerAnswersScreen>();
        journey.Run(2);
        Assert.Equal(coins + 40, journey.Coins);
    }

    [Fact]
    public void Pictures_are_posted_and_opened_and_a_cut_off_GIF_or_a_failed_post_is_told()
    {
        using Journey journey = TeamStage.Open();
        // The location is a static setting, so it is pointed at a folder inside this journey's
        // data before the chooser is opened.
        string folder = PictureFolder.Location = Directory.CreateDirectory(Path.Combine(journey.DataFolder, "pictures")).FullName;
        File.WriteAllBytes(Path.Combine(folder, "boat.png"), Seascape.Png());
        // The capital letters in the name check that the file type is recognised regardless of
        // case.
        File.WriteAllBytes(Path.Combine(folder, "BOAT.GIF"), Seascape.Gif());
        File.WriteAllBytes(Path.Combine(folder, "cut.gif"), Seascape.Gif()[..100_000]);
        journey.JoinTeam();

        foreach (var (file, type) in new[] { ("boat.png", ChatMessageAttachmentType.Image),
            ("BOAT.GIF", ChatMessageAttachmentType.Gif) })
        {
            journey.Tap("Actions/Picture");
            journey.Run(1);
            journey.KeepPicture("teams-chooser");
            journey.Tap(file);
            // Each picture has its own attachment type, so the second wait cannot be satisfied by
            // the first picture.
            BaseMessageView view = journey.WaitForMessage<BaseMessageView>(view => view.Message.GetAttachmentType() == type);
            journey.Tap(view.SceneObject.GetInChildren<AttachmentFrame>()!);
            journey.WaitFor("AttachmentScreen/Attachment/Picture");
            journey.Run(0.5);
            journey.KeepPicture("teams-attachment");
            journey.Press(Key.Escape);
        }

        journey.KeepPicture("teams-pictures");
        journey.Tap("Actions/Picture");
        journey.Tap("cut.gif");
        journey.Tap("ErrorScreen/Ok");

        journey.Faults.Once(Fault.Refused(Reason.NotAllowed), "PostChatMessage");
        journey.Tap("Actions/Picture");
        journey.Tap("boat.png");
        journey.Tap("ErrorScreen/Ok");
        // After a refused post the button must be ready again, with no spinner left turning.
        Assert.False(journey.Sees("Actions/Picture/Spinner"));

        journey.Faults.Once(Fault.Refused(Reason.NotAllowed), "PostChatMessage");
        journey.Say("Not lost");
        journey.Tap("ErrorScreen/Ok");
        // A refused text goes back into the input field, so the player does not have to type it
        // again.
        Assert.Equal("Not lost", Sight.Find<TeamChatView>()!.SceneObject.GetInChildren<UiInputField>()!.Text);
    }

    [Fact]
    public void The_server_refuses_forged_gifts_and_a_second_claim()
    {
        using Journey journey = TeamStage.Open();
        journey.JoinTeam();
        IChatManager chat = journey.Resolve<IChatManager>();
        int refusals = 0;
        // A client may not post a gift itself. The second callback is the failure path, and this
        // refusal is the first of the two counted.
        chat.SendMessage(new ChatMessageRequest { MessageType = nameof(MessageType.CommunityGift) }, null, () => refusals++);
        // The genuine gift is posted from inside the server, in the name of a member, which the
        // refusal above does not touch.
        journey.Server.Run(static world =>
        {
            Group team = world.Feature<Groups>().FindOf(world.Feature<Accounts>().All.First().Id)!;
            world.Feature<Chat>().Post(team, team.Members[0].Id, team.Name, "CommunityGift");
        });
        long coins = journey.Coins;
        ChatMessage gift = journey.WaitForMessage<CommunityGiftMessageView>(static _ => true).Message;
        journey.KeepPicture("teams-gift");
        journey.Tap("CommunityGiftMessageView/Claim");
        journey.WaitUntil(() => journey.Coins == coins + 25, "the gift is paid");

        // Goes past the button straight to the chat manager, so the server itself has to turn down
        // the repeated claim.
        chat.ClaimIap(gift, null, () => refusals++);
        journey.WaitUntil(() => refusals == 2, "both are refused");
    }

    [Fact]
    public void A_GIF_is_decoded_only_if_it_is_whole_and_within_the_limits()
    {
        // Works on a copy, since the array is shared. Offsets 7 and 9 are the high bytes of width
        // and height in a GIF header, so 0xf0 there claims at least 61,440 pixels each way.
        byte[] huge = [.. s_gif];
        (huge[7], huge[9]) = (0xf0, 0xf0);

        Assert.Equal([0.1f, 0.1f], AttachmentDecoder.Decode(s_gif, 1024)!.Select(static frame => frame.Seconds));
        // Four missing bytes at the end are enough for null; the frames before the cut are not
        // returned.
        Assert.Null(AttachmentDecoder.Decode(s_gif[..^4], 1024));
        Assert.Null(AttachmentDecoder.Decode(huge, 1024));
    }

    [Fact]
    public void Decoding_ends_for_a_photo_cut_off_in_its_EXIF_data_and_for_a_PNG_larger_than_it_says()
    {
        // The data stops inside the EXIF block, and the decoder has to give up with null instead
        // of reading on.
        byte[] cutOff = Convert.FromHexString("FFD8FFE1FFFF457869660000");
        byte[] picture = Seascape.Png();
        byte[] lying = [.. picture];
        // A PNG stores its height after 8 bytes of signature, 8 of chunk length and type and 4 of
        // width, hence 20. The number is big-endian, so clearing it and setting the last byte
        // makes the height 1 while the pixel data stays as it was.
        const int heightAt = 20;
        lying.AsSpan(heightAt, sizeof(int)).Clear();
        lying[heightAt + 3] = 1;

        // The untouched picture must decode, so the null for its altered copy can only come from
        // the changed height.
        Assert.NotNull(AttachmentDecoder.Decode(picture, 1024));
        Assert.Null(AttachmentDecoder.Decode(cutOff, 1024));
        Assert.Null(AttachmentDecoder.Decode(lying, 1024));
    }

    /// <summary>
    /// The first case adds the missing scheme and drops the full stop that ends the sentence. The
    /// second links the address a player wrapped in a tag, and the third offers no link because ftp
    /// is not a web address.
    /// </summary>
    [Theory]
    [InlineData("see example.org/a?b=1.", "http://example.org/a?b=1")]
    [InlineData("<link=https://evil.example>", "https://evil.example/")]
    [InlineData("ftp://example.org/file", null)]
    public void A_link_opens_what_it_shows_and_only_on_the_web(string text, string? opened)
    {
        string rich = ChatTexts.ToRichText(text, out List<Uri> links);

        // SingleOrDefault gives null for no link and throws for more than one, so a text that
        // yields two links fails as well.
        Assert.Equal(opened, links.SingleOrDefault()?.AbsoluteUri);
        // A tag typed by the player would start like this with its address; it must not reach the
        // rich text as a working tag.
        Assert.DoesNotContain("<link=h", rich);
    }

    private static IEnumerable<ChatMessage> Messages(Journey journey) => journey.Resolve<IChatManager>().Messages.Values;

    /// <summary>
    /// Needs the team info to be open. Taps the member's row, chooses the action from its bubble
    /// and confirms as often as the action asks: once to promote, twice to ban.
    /// </summary>
    private static void Manage(Journey journey, string memberUid, string action, int confirmations)
    {
        journey.Run(1);
        journey.Tap(Sight.FindAll<TeamMemberView>().Single(row => row.TeamMemberInfo.Uid == memberUid));
        journey.Run(0.2);
        journey.KeepPicture("teams-info");
        journey.Tap("MemberBubble/" + action);
        for (int i = 0; i < confirmations; i++)
            journey.Tap("DialogScreen/Yes");

        // Gives the answer time to arrive, because callers check the team right after this
        // returns.
        journey.Run(1);
    }
}
