/*
 * Plays the team chat in a running game, covering its media, gifts, shared purchases, scrolling,
 * unread badge, touch, keyboard and ways into the challenges. Most tests begin in
 * TeamStage.InChat. Receive lets a message arrive and hands back the view that shows it, while
 * WithTeam posts straight to the local server's chat when no view is needed. Phone hardware is
 * played by two nested classes, PhoneGallery and PhoneKeyboard, which a test has to put into the
 * static Current property before it taps the control that uses them.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Engine.Devices;
using Engine.Input;
using Engine.Testing;
using Engine.Ui;
using Tilewind.Backend.Chat;
using Tilewind.DevTools.Journeys;
using Tilewind.LocalServer.Features;
using Tilewind.LocalServer.Features.Social;
using Tilewind.Meta.Social.Attachments;
using Tilewind.Meta.Social.Chatting;
using Tilewind.Meta.Social.Teams;
using Tilewind.Meta.Social.TeamScreen;
using Tilewind.Player;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Video;

namespace Tilewind.Desktop.Tests.Journeys;

public class TeamChatJourneys
{
    /// <summary>
    /// The same product is first bought in the store and later named in a mate's message, so both
    /// halves of the purchase test concern one pack.
    /// </summary>
    private const string Pack = "com.kitewren.qp.packs.blue";

    [Fact]
    public void A_video_plays_once_is_paused_by_its_time_line_and_starts_again()
    {
        using Journey journey = TeamStage.InChat();
        var view = journey.Receive<BaseMessageView>(
            MessageType.Attachment, attachment: new { Type = "video", AssetUrl = "clip:Mate" });
        journey.KeepPicture("teams-video-message");
        journey.Tap(view.SceneObject.GetInChildren<AttachmentFrame>()!);
        ClipVideoPlayer player = journey.WaitFor<ClipVideoPlayer>();

        // The tap hits the middle of the time line, which moves the clip to half its length. The
        // narrow tolerance holds only if the clip also stops there while the picture is kept.
        journey.Tap("VideoControls/TimeLine");
        journey.KeepPicture("teams-video");
        Assert.Equal(player.DurationSeconds / 2, player.ElapsedSeconds, tolerance: 0.2);

        journey.Tap("VideoControls/Play");
        // Runs for the whole duration although only half is left, so the clip has surely reached
        // its end when the two times are compared.
        journey.Run(player.DurationSeconds);
        Assert.Equal(("00:03", "00:03"), (journey.Read("VideoControls/Elapsed"), journey.Read("VideoControls/Duration")));

        // Playing from the end has to begin again near zero, and the button has to turn into
        // Pause.
        journey.Tap("VideoControls/Play");
        Assert.True(journey.Sees("VideoControls/Pause"));
        Assert.InRange(player.ElapsedSeconds, 0, 0.5);
    }

    [Fact]
    public void A_portrait_video_is_posted_from_a_phones_gallery_once_that_is_free_and_allowed()
    {
        using Journey journey = TeamStage.InChat();
        // The gallery starts out busy, so the tap on the picture button has to wait. The loading
        // sign is checked before IsBusy is cleared and the picking can go on.
        var gallery = new PhoneGallery(Path.Combine(journey.DataFolder, "holiday.mp4")) { IsBusy = true };
        MediaPicker.Current = gallery;

        journey.Tap("Actions/Picture");
        journey.Run(1);
        Assert.True(Sight.Find<SocialViewPresenter>()!.IsLoading);
        gallery.IsBusy = false;

        ChatMessageAttachement video = journey.WaitForMessage<BaseMessageView>(static view => view.IsOwn).Message.Attachments![0];
        // The gallery reports 1920 by 1080 with a rotation of 90 degrees. The message has to carry
        // the size as seen, 1080 by 1920, and the rotation separately.
        Assert.Equal(("video", 1080, 1920), (video.Type, video.OriginalWidth ?? 0, video.OriginalHeight ?? 0));
        // Formatting the value as text makes the comparison independent of the type in which the
        // property is held.
        Assert.Equal("90", $"{video.AdditionalProperties!["orientation"]}");
        Assert.Null(video.ThumbUrl);
    }

    [Fact]
    public void A_long_message_to_the_leaders_expands_and_a_deleted_row_leaves_the_list()
    {
        using Journey journey = TeamStage.Open(new JourneyStart { Coins = 500 });
        // The player founds a team here instead of joining one, because the message below is meant
        // for leaders only.
        journey.Tap("CreateTab");
        journey.Type("CreatePage/Name", "Sea Stars");
        journey.Tap("Found");
        journey.WaitForChat();
        string question = journey.Resolve<IceBreakerManager>().GetTodayQuestion()!.Uid;
        journey.Receive<BaseMessageView>(MessageType.IceBreakerAnswer, "Tea", new { ice_breaker_question_uid = question });
        // Eight sentences of 22 characters make 176, enough for the row to start out collapsed.
        var view = journey.Receive<SystemMessageView>(
            MessageType.LeaderOnlyMessage, string.Concat(Enumerable.Repeat("Keep your crew happy. ", 8)));
        float collapsed = view.Height;
        journey.KeepPicture("teams-collapsed");

        journey.Tap("SystemMessageView/Expand");
        journey.KeepPicture("teams-expanded");
        // Expanding has to more than double the height, and the second tap has to restore the
        // collapsed height exactly.
        Assert.True(view.Height > 2 * collapsed);
        journey.Tap("SystemMessageView/Expand");
        Assert.Equal(collapsed, view.Height);

        journey.Withdraw(view);
    }

    [Fact]
    public void A_purchase_is_shared_with_the_team_and_a_mates_pays_the_reward_of_its_product()
    {
        using Journey journey = TeamStage.InChat();
        journey.ClosePopups();
        journey.OpenStore();
        journey.BuyInStore(Pack);
        journey.Tap("StoreGacha/CloseButton");
        journey.OpenTeamScreen();
        IAPSharedMessageView own = journey.WaitForMessage<IAPSharedMessageView>(static view => view.IsOwn);
        Assert.Equal(Pack, own.Message.Property(ChatProperties.ProductId));

        // Some time after sharing, the player's own purchase is shown by a plain system line. It
        // is found by message id, since the message stays the same and only its kind of view
        // changes.
        journey.MoveClock(TimeSpan.FromSeconds(25));
        journey.WaitForMessage<SystemMessageView>(line => line.Message.Id == own.Message.Id);
        journey.KeepPicture("teams-shared-own");

        // Read after the purchase, so that whatever the store did to the balance stays out of the
        // 50 coins expected for the mate's pack.
        long coins = journey.Coins;
        journey.Receive<IAPSharedMessageView>(MessageType.IAPShared, "Ada", new { product_id = Pack });
        journey.KeepPicture("teams-shared");
        journey.Tap("IAPSharedMessageView/Claim");
        journey.WaitUntil(() => journey.Coins == coins + 50, "the pack's shared reward is paid", seconds: 5);
    }

    [Fact]
    public void A_claimed_community_gift_lends_its_view_to_the_next_without_a_trace()
    {
        using Journey journey = TeamStage.InChat();
        long coins = journey.Coins;
        var first = journey.Receive<CommunityGiftMessageView>(MessageType.CommunityGift, "Ada");
        journey.Tap("CommunityGiftMessageView/Claim");
        // The next gift can only reuse this view once it is inactive. Posting earlier could bring
        // a second view and defeat the test.
        journey.WaitUntil(() => !first.SceneObject.ActiveSelf, "the view is back in its pool");

        var second = journey.Receive<CommunityGiftMessageView>(
            MessageType.CommunityGift, "Bo", new { reward_string = "regular=40" });
        // Makes sure that the view really was reused. Otherwise the payment below would say
        // nothing about leftovers of the first gift.
        Assert.Same(first, second);
        journey.Tap("CommunityGiftMessageView/Claim");

        // The first gift pays its usual 25 coins and the second the 40 named in its reward string,
        // 65 in all. A leftover claim or reward in the reused view would change that sum.
        journey.WaitUntil(() => journey.Coins == coins + 25 + 40, "both gifts are paid");
    }

    [Fact]
    public void Every_gift_in_a_chat_that_has_filled_up_can_be_claimed()
    {
        using Journey journey = TeamStage.InChat();
        // The gifts are posted on the server in one go, without waiting for a view of each, since
        // a long list doesn't show all its rows at once.
        journey.WithTeam(static (world, team) =>
        {
            for (int gift = 0; gift < 260; gift++)
                world.Feature<Chat>().Post(team, team.Members[0].Id, "", $"{MessageType.CommunityGift}");
        });
        journey.Run(5);
        long coins = journey.Coins;
        // The oldest gift stands at the top, so the claim below goes to a message that the flood
        // of later ones has pushed far up.
        journey.WaitFor<MessageList>().ScrollToTop();
        journey.Run(1);

        journey.Tap("CommunityGiftMessageView/Claim");

        journey.WaitUntil(() => journey.Coins == coins + 25, "the oldest gift is paid", seconds: 5);
    }

    [Fact]
    public void The_context_dialog_scrolls_the_last_message_up_and_the_list_returns_when_it_closes()
    {
        using Journey journey = TeamStage.InChat();
        string longText = string.Concat(Enumerable.Repeat("Ahoy, crew! ", 24));
        journey.Receive<BaseMessageView>(MessageType.Regular, longText);
        // The last message is cut to 120 of the 288 characters, so the two bubbles differ in
        // height and the dialog has to work with the height of the tapped one.
        var view = journey.Receive<BaseMessageView>(MessageType.Regular, longText[..120]);
        MessageList list = journey.WaitFor<MessageList>();

        journey.TapBubble(view);
        journey.Run(0.5);
        // Offset plus window height is the lower edge of the window within the list, and top plus
        // height is the lower edge of the message. With an offset of 300, a window of 800 and a
        // message from 820 to 900, the gap is 1100 - 900 = 200.
        Assert.Equal(200, list.ScrollOffset + list.WindowHeight - MessageList.TopOf(view) - view.Height, tolerance: 1);
        journey.KeepPicture("teams-context");
        // The list grows while the dialog is open, so returning to the old offset would not be
        // enough.
        journey.WithTeam((world, team) => world.Feature<Chat>().Post(team, team.Members[0].Id, longText, $"{MessageType.Regular}"));
        journey.Run(1);
        journey.Press(Key.Escape);
        journey.Run(2);

        // The height of the content less that of the window is the furthest offset, so the list
        // has to stand at its very end, with the new message in view.
        Assert.Equal(list.Root.Size.Y - list.WindowHeight, list.ScrollOffset, tolerance: 1);
    }

    /// <summary>
    /// Goes through two crashes. After the first, messages that were read must not count again;
    /// after the second, the one and two that came unread must still add up to three.
    /// </summary>
    [Fact]
    public void The_badge_counts_what_came_since_the_chat_was_read_also_after_a_crash()
    {
        using Journey journey = TeamStage.InChat();
        journey.MoveClock(TimeSpan.FromMinutes(2));
        journey.Run(2);
        journey.ClosePopups();
        Receive(2);
        journey.OpenTeamScreen();
        journey.WaitForChat();
        journey.ClosePopups();
        journey.Run(5);

        Crash();
        Assert.Equal(0, CountUnread());
        Receive(1);
        Receive(2);
        Crash();
        Assert.Equal(3, CountUnread());

        void Receive(int count)
        {
            int before = CountUnread();
            journey.Run(1);
            journey.WithTeam((world, team) =>
            {
                for (int i = 0; i < count; i++)
                    world.Feature<Chat>().Post(team, team.Members[0].Id, "Ahoy");
            });
            // Waits only for a rise and leaves the exact number to the check below, so that
            // counting too many shows up as a wrong number and not as a timeout.
            journey.WaitUntil(() => CountUnread() > before, "the messages have come");
            Assert.Equal(before + count, CountUnread());
        }

        void Crash()
        {
            journey.Kill();
            journey.Start();
            // The chat manager is looked up after Start, so the wait asks the one of the new run.
            // Counting before the chat connects could miss messages.
            journey.WaitUntil(journey.Resolve<IChatManager>().IsChatConnected, "the chat connects");
        }

        int CountUnread() => journey.Resolve<GameNotificationManager>().GetChatNotifier().GetStatus();
    }

    [Theory]
    [InlineData("Actions/Trivia")]
    [InlineData("Actions/Ranks")]
    public void The_quiz_buttons_lead_to_the_intro_of_challenges_and_closing_that_returns_to_the_chat(string button)
    {
        const int quizLevel = 40;
        using var journey = new Journey(new JourneyStart { LevelsWon = quizLevel });
        journey.OpenTeamScreen();
        journey.JoinTeam();

        journey.Tap(button);
        // Waits for the chat to go first, so that the close button tapped below is looked for on
        // the intro and not while the chat is still up.
        journey.WaitUntil(static () => Sight.Find<TeamChatView>() is null, "the chat makes way");
        journey.WaitFor("ActionButton");
        journey.Tap("CloseButton");

        journey.WaitForChat();
    }

    [Fact]
    public void Closing_the_list_of_challenges_returns_to_the_chat()
    {
        const int quizLevel = 40;
        using var journey = new Journey(new JourneyStart { LevelsWon = quizLevel });
        // With this state set, the Trivia button opens the list of challenges at once. Without it,
        // the same button leads to the intro, as in the test above.
        journey.Resolve<IAccountManager>().SetChallengesState(true);
        journey.OpenTeamScreen();
        journey.JoinTeam();

        journey.Tap("Actions/Trivia");
        journey.WaitForModal(ModalsType.ChallengeModal);
        journey.Tap("ChallengeModal/CloseButton");

        journey.WaitForChat();
    }

    [Fact]
    public void A_second_finger_ends_the_drag_of_the_chat_for_good()
    {
        using Journey journey = TeamStage.InChat();
        SingleTouchScrollRect list = journey.WaitFor<SingleTouchScrollRect>();
        Vector2 middle = TestStage.MiddleOf(list.Transform);

        Send(InputEvent.Press(middle), InputEvent.Move(middle + new Vector2(0, 40)));
        Assert.True(list.IsDragging);

        Send(InputEvent.Press(middle, pointer: 1));
        // The second finger is gone again and the first moves another 40 units. The drag must not
        // resume, although only one finger is left.
        Send(InputEvent.Cancel(pointer: 1), InputEvent.Move(middle + new Vector2(0, 80)));
        Assert.False(list.IsDragging);

        // Hands over all the events together and then advances the game by one step, so that
        // IsDragging is read after they have been handled.
        void Send(params InputEvent[] events)
        {
            journey.Stage.Send(events);
            journey.Stage.Step();
        }
    }

    [Fact]
    public void A_phones_keyboard_lifts_the_chat_and_sends_its_text_when_it_closes()
    {
        using Journey journey = TeamStage.InChat();
        var keyboard = new PhoneKeyboard();
        ScreenKeyboard.Current = keyboard;
        var window = (UiRect)journey.WaitFor<MessageList>().Transform;
        // Measured before the keyboard opens, as the height to which the window must return
        // exactly.
        float height = window.Size.Y;

        journey.Tap("Chat/Write");
        journey.Run(1);
        Assert.True(window.Size.Y < height);

        // This keyboard raises no event on closing. The game has to notice that IsVisible has
        // turned false and then send the text.
        keyboard.Close();
        journey.WaitForMessage<BaseMessageView>(view => view.Message.Text == keyboard.Text);
        Assert.Equal(height, window.Size.Y);
    }

    [Fact]
    public void Closing_the_chat_frees_its_pictures()
    {
        using Journey journey = TeamStage.InChat();
        // Only a weak reference comes back, so the test itself doesn't keep the picture alive
        // while it checks that closing the chat lets go of it.
        WeakReference picture = ReceivePicture(journey);

        journey.ClosePopups();
        GC.Collect();

        Assert.False(picture.IsAlive);
    }

    /// <summary>
    /// Must not be inlined: the view and the sprite handled here could otherwise live on in the
    /// caller's stack frame, and the collection would find the picture still in use.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference ReceivePicture(Journey journey)
    {
        string address = "";
        // The address is assigned inside the callback and used on the next line, so this relies on
        // WithTeam running the callback before it returns.
        journey.WithTeam((world, team) => address = world.Feature<Files>().Add(team.Id, "boat.png", Seascape.Png()));
        journey.Receive<BaseMessageView>(MessageType.Attachment, attachment: new { Type = "image", AssetUrl = address });
        journey.WaitFor("BaseMessageView/Picture");
        return new WeakReference(Sight.Named("BaseMessageView/Picture").First().SceneObject.Get<UiImage>()!.Sprite!.Page);
    }

    private sealed class PhoneKeyboard : IScreenKeyboard
    {
        public bool IsVisible { get; private set; }

        /// <summary>
        /// A fixed text, whatever is typed, by which the test recognises the message that was sent.
        /// </summary>
        public string Text => "Ahoy";

        public float HeightShare => 0.4f;

        public void Open(int characterLimit) => IsVisible = true;

        public void Close() => IsVisible = false;
    }

    /// <summary>Asks for permission, and holds one video that was recorded upright.</summary>
    private sealed class PhoneGallery(string videoPath) : IMediaPicker
    {
        public bool IsBusy { get; set; }

        /// <summary>
        /// Answers that permission must be asked for, which sends the game through
        /// RequestPermission. That grants it at once, within the call.
        /// </summary>
        public MediaPermission CheckPermission() => MediaPermission.ShouldAsk;

        public void RequestPermission(Action<MediaPermission> onAnswer) => onAnswer(MediaPermission.Granted);

        /// <summary>
        /// Settings are the way out after a refusal, which never happens here, so a call means that
        /// the game took the wrong path.
        /// </summary>
        public void OpenSettings() => Assert.Fail("The permission was not denied");

        public void Pick(Action<string> onPicked)
        {
            // Three bytes are enough, because the kind and the size of the video come from the
            // methods below and not from the file.
            File.WriteAllBytes(videoPath, [1, 2, 3]);
            onPicked(videoPath);
        }

        public MediaKind KindOf(string path) => MediaKind.Video;

        public VideoProperties ReadVideo(string path) => new(1920, 1080, Rotation: 90);
    }
}
