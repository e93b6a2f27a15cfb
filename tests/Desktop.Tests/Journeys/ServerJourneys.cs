using Engine.Loop;
using Engine.Scene;
using Engine.Web;
using Tilewind.App;
using Tilewind.Backend.BrainCloud;
using Tilewind.Backend.Chat;
using Tilewind.Backend.FormPost;
using Tilewind.Backend.Records.Entities;
using Tilewind.Backend.Rpc;
using Tilewind.Core.Time;
using Tilewind.DevTools.Journeys;
using Tilewind.LocalServer.Failures;
using Tilewind.LocalServer.Features;
using Tilewind.LocalServer.Hosting;
using Tilewind.LocalServer.Players;
using Tilewind.LocalServer.Storage;
using Tilewind.Player;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Desktop.Tests.Journeys;

public class ServerJourneys
{
    /// <summary>
    /// Keyed by the text of each fault, so that the theory below can pass plain strings and look
    /// the fault up again. ToDictionary throws on a repeated key, so two faults with the same text
    /// would break the static set-up of this class.
    /// </summary>
    private static readonly Dictionary<string, Fault> s_faults = new[]
    {
        Fault.Offline, Fault.NoAnswer, Fault.AnswerLost, Fault.CutAnswer, Fault.GarbledAnswer, Fault.Http500, Fault.Refused(1234),
        Fault.ForcedSync, Fault.EndedSession,
    }.ToDictionary(static fault => fault.ToString());

    /// <summary>
    /// One theory row per key, so a fault added to the table gets its own test run without further
    /// work.
    /// </summary>
    public static TheoryData<string> FaultNames => [.. s_faults.Keys];

    /// <summary>
    /// Eleven levels won; a test that then wins one more expects twelve. Each read builds a new
    /// value, which a test may vary using "with".
    /// </summary>
    private static JourneyStart OnTheMap => new() { LevelsWon = 11 };

    [Fact]
    public void With_no_settings_the_game_signs_in_and_sets_its_clock()
    {
        using var journey = new Journey();
        string profileId = journey.WaitForSignIn();
        journey.WaitUntil(() => journey.Resolve<TimeManager>().HasLastServerTimeStamp, "the clock is set");
        // Dividing by 1000.0 keeps the fraction of a second. Whole-number division would turn 1900
        // ms into 1 instead of 1.9 and miss the tolerance of 0.1.
        Assert.Equal(journey.Now.ToUnixTimeMilliseconds() / 1000.0, journey.Resolve<TimeManager>().CurrentTimeStamp(), 0.1);

        journey.Minimise(TimeSpan.FromMinutes(2));
        journey.Run(1);
        Assert.Equal((1, 1), (journey.Faults.CountOf("LeavingAppCommand"), journey.Faults.CountOf("ResumeCommand")));
        // One sign-in from the start and a second one after the two minutes away.
        Assert.Equal(2, journey.Faults.CountOf("Authenticate"));

        journey.Restart();
        // The same profile id after a restart shows that the player was recognised and not created
        // anew.
        Assert.Equal(profileId, journey.WaitForSignIn());
        Assert.Empty(journey.Stage.Web.Requests);
    }

    [Fact]
    public void A_damaged_state_is_set_aside_and_the_game_still_starts()
    {
        using var journey = new Journey(OnTheMap);
        journey.WaitForSignIn();
        // The game is closed first, so that the running server cannot write its state over the
        // damaged file.
        journey.Quit();
        string folder = Path.Combine(journey.DataFolder, StandInHost.FolderName);
        // Keeps only the first 100 bytes, as if writing had stopped half way. The slice throws if
        // the file is shorter than that.
        byte[] half = File.ReadAllBytes(Path.Combine(folder, ServerState.FileName))[..100];
        File.WriteAllBytes(Path.Combine(folder, ServerState.FileName), half);

        journey.AllowError("was set aside");
        journey.Start();
        journey.WaitForSignIn();

        // The damaged bytes have to survive unchanged under the new name. Single also fails if no
        // such file or more than one was left.
        Assert.Equal(half, File.ReadAllBytes(Directory.GetFiles(folder, ServerState.DamagedPrefix + "*").Single()));
    }

    [Theory]
    [MemberData(nameof(FaultNames))]
    public void Over_HTTP_no_failure_leaves_a_caller_waiting_or_keeps_the_player_from_winning(string name)
    {
        Fault fault = s_faults[name];
        using var server = new LoopbackServer();
        using var journey = new Journey(OnTheMap with { Prepare = server.Connect });
        // Closed before the faults are set, so that the next start already runs into them.
        journey.Quit();
        journey.AllowError("");

        // These two make the game sign in again or restart, so for every call they would never let it rest.
        bool isDemand = fault == Fault.ForcedSync || fault == Fault.EndedSession;
        // Null stands for every call. The two demands are tied to one command only, the one sent
        // below.
        server.Faults.Always(fault, isDemand ? nameof(CheckForRestartCommand) : null);
        // Set for each fault in turn, so that the entity request below also fails when the fault
        // is a demand tied to another call.
        server.Faults.Always(fault, "GetEntitiesByType");
        server.Faults.IsOffline = fault == Fault.Offline;
        server.ExpectsSilence = fault == Fault.NoAnswer;
        journey.Start(server.Connect);

        // Counts the ends of four callbacks: entities, configs, the single request and the whole
        // batch. Success and failure both add one, because the test asks only that each caller
        // hears something.
        int ends = 0;
        var backend = journey.Resolve<BrainCloudManager>();
        backend.GetEntities(BCEntityTypes.Gift, _ => ends++, () => ends++);
        backend.LoadConfigs(_ => ends++, () => ends++);
        journey.Resolve<IRPCService>().AddRequest(RPCFactory.ValidateAdWatched(_ => ends++));
        journey.Resolve<IRPCService>().ExecuteRequests(_ => ends++);
        Task command = RpcCommands.SendAsync<CheckForRestartCommand>();
        // The command has to complete without an exception as well; a faulted task would keep this
        // wait from ending.
        journey.WaitUntil(() => ends == 4 && command.IsCompletedSuccessfully, "every caller has its answer");

        journey.WinLevels();
        // Looked at again after play has gone on: a caller answered a second time, late, would
        // have made it five.
        Assert.Equal(4, ends);
        Assert.DoesNotContain(journey.Stage.Errors, static error =>
            error.Contains("NullReference") || error.Contains("server failed"));
    }

    [Fact]
    public void A_refused_call_makes_the_game_sign_in_again_once()
    {
        using var journey = new Journey(OnTheMap);
        journey.WaitForSignIn();
        var backend = journey.Resolve<BrainCloudManager>();

        // The session is dropped before the call, so it is the following time request that gets
        // refused.
        backend.InvalidateSession();
        backend.SyncTimeManager(null, null);
        journey.WaitUntil(() => journey.Faults.CountOf("Authenticate") == 2, "the game signs in again");
        // The wait above ends as soon as the second sign-in is counted. Running on gives a third
        // one time to show itself, so that a loop of sign-ins would fail the count below.
        journey.Run(40);

        Assert.Equal((true, 2), (backend.HasSession, journey.Faults.CountOf("Authenticate")));
    }

    [Fact]
    public void Failed_sign_ins_are_repeated_with_growing_pauses()
    {
        using var journey = new Journey(OnTheMap);
        journey.Quit();
        journey.AllowError("BC Manager failed 500");
        journey.Faults.Always(Fault.Http500, "Authenticate");
        journey.Start();
        journey.Run(60);
        // The lower bound shows that the game keeps trying, the upper one that it does not hammer
        // the server. One try per unit of the run would give about 60.
        Assert.InRange(journey.Faults.CountOf("Authenticate"), 5, 9);

        journey.Faults.Clear();
        // There is no restart in between, so the sign-in has to come from the repeats that are
        // still going on.
        journey.WaitForSignIn();
    }

    [Fact]
    public void An_ended_session_shows_the_modal_and_OK_restarts_the_game_with_nothing_lost()
    {
        using var journey = new Journey(OnTheMap);
        journey.WinLevels();
        journey.ClosePopups();
        (long coins, AppController root) = (journey.Coins, journey.Game.Root);

        journey.Faults.Once(Fault.EndedSession, "checkVideoWatched");
        journey.Resolve<IRPCService>().AddRequest(RPCFactory.ValidateAdWatched(null));
        journey.Resolve<IRPCService>().ExecuteRequests(null);
        journey.WaitForModal(ModalsType.GenericModal);
        journey.KeepPicture("session-ended");
        // Game time stands still while the modal is open; it must be back at 1 after the restart.
        Assert.Equal(0, FrameTime.Scale);
        journey.Tap("OK");

        // Waits for the old root to die, because the map of the old game could otherwise satisfy
        // the wait for the map screen.
        journey.WaitUntil(() => !root.IsAlive(), "the game restarts");
        journey.WaitForScreen(ScreenType.Map);
        Assert.Equal((1, coins), (FrameTime.Scale, journey.Coins));
        // Eleven levels from the start and the one won above.
        Assert.Equal(12, journey.Player.PlayerDO.LevelStates!.Count(static level => level.Stage > 0));
    }

    [Fact]
    public void A_session_that_ends_during_a_change_of_screen_does_not_freeze_the_game()
    {
        using var journey = new Journey(OnTheMap);
        journey.ClosePopups();
        journey.Faults.Once(Fault.EndedSession, "checkVideoWatched");
        // The request leaves from inside the change of screen, so the end of the session arrives
        // while that change is under way. The handler may run again on later changes, but the
        // fault strikes only once.
        journey.Game.Screens.OnScreenChangingStarted += (_, _) =>
        {
            journey.Resolve<IRPCService>().AddRequest(RPCFactory.ValidateAdWatched(null));
            journey.Resolve<IRPCService>().ExecuteRequests(null);
        };

        journey.Resolve<IScreensBuilder>().ShowScreen(ScreenType.EpisodeScreen, null, ScreenType.None);
        journey.WaitUntil(static () => FrameTime.Scale == 0, "the game is paused");
        journey.Tap("OK");

        journey.WaitUntil(static () => FrameTime.Scale == 1, "the game goes on");
        journey.WaitForScreen(ScreenType.Map);
    }

    [Fact]
    public void Two_clients_hear_each_other_once_and_in_order_also_after_a_lost_connection()
    {
        using var server = new LoopbackServer();
        using var journey = new Journey(OnTheMap with { Prepare = server.Connect });
        var ada = new OtherPlayer(journey.Stage, "ada");
        ada.SignIn();
        string team = ada.CreateGroup("Gulls");
        ada.OpenChat(team);
        IChatManager chat = JoinChat(journey, team);

        // One answer of the real-time channel is lost on its way.
        server.Faults.Once(Fault.AnswerLost, "Poll");
        ada.Say(team, "one");
        ada.Say(team, "two");
        ada.Call("presence", "UpdateActivity", new { typing = true });
        journey.WaitUntil(() => chat.TypingUsers.ContainsKey(ada.ProfileId), "Ada types");
        // Typing was sent after both messages and serves as the marker: once it is seen, the texts
        // are compared without another wait. The exact list fails on a lost message, a doubled one
        // or a wrong order.
        Assert.Equal(["one", "two"], TextsOf(chat, ada.ProfileId));

        journey.AllowError("code=90001");
        server.Faults.IsOffline = true;
        journey.WaitUntil(() => !chat.IsChatConnected(), "the connection is lost");
        server.Faults.Clear();
        ada.OpenChat(team);
        // Said before the game is known to be connected again, so it may have to be caught up on
        // instead of being pushed.
        ada.Say(team, "three");
        journey.WaitUntil(chat.IsChatConnected, "the connection is made again");
        ada.Say(team, "four");
        journey.WaitUntil(() => TextsOf(chat, ada.ProfileId).Contains("four"), "the last message has come");
        Assert.Equal(["one", "two", "three", "four"], TextsOf(chat, ada.ProfileId));

        string file = Path.Combine(journey.DataFolder, "gull.png");
        File.WriteAllBytes(file, [1, 2, 3]);
        // The picture message can be sent only from the success callback, because the address is
        // not known before the upload ends.
        chat.UploadFileToChat(file, uploaded => chat.SendMessage(PictureMessage(uploaded.AssetUrl), null, null), null);
        journey.WaitUntil(() => PicturesOf(ada).Any(), "Ada has the picture");
        using var download = new WebRequest(PicturesOf(ada).Single());
        download.SendAndHold();
        // The address is fetched as a plain web request, and the three bytes have to come back as
        // they were written.
        Assert.Equal([1, 2, 3], download.Data);
    }

    [Fact]
    public void The_chat_confirms_placeholders_and_counts_what_is_unread()
    {
        using var journey = new Journey(OnTheMap);
        var ada = new OtherPlayer(journey.Stage, "ada");
        ada.SignIn();
        string team = ada.CreateGroup("Gulls");
        IChatManager chat = JoinChat(journey, team);
        chat.MarkAllAsRead();
        journey.Run(1);
        int unread = 0;
        // Attached after everything was marked as read, so it hears only later changes. It keeps
        // the latest count and does not add them up.
        chat.UnreadMessagesUpdated += count => unread = count;

        ChatMessage own = chat.AddLocalMessage(MessageType.Regular);
        string localId = own.Id!;
        // The id of the placeholder travels with the message, which lets the confirmed message be
        // matched to the one already shown.
        chat.SendMessage(
            new() { Text = "hello", MessageType = own.Type, AdditionalProperties = new() { ["localMessageId"] = localId } },
            null,
            null);
        journey.WaitUntil(() => own.Id != localId, "the placeholder is confirmed");
        // The very same object has to be filed under its new id, with the old key gone; a second
        // object would show the message twice. The player's own message leaves the unread count at
        // zero.
        Assert.Same(own, chat.Messages[own.Id!]);
        Assert.Equal(("hello", false, 0), (own.Text, chat.Messages.ContainsKey(localId), unread));

        string ownId = journey.WaitForSignIn();
        journey.Server.Run(world =>
        {
            Group group = world.Feature<Groups>().Require(team);
            // Posted before the message for all, so once that one has arrived this one is no
            // longer on its way. An unread count of 1 and not 2 shows that the message for leaders
            // is not counted for this player.
            world.Feature<Chat>().Post(group, ada.ProfileId, "for leaders", nameof(MessageType.LeaderOnlyMessage));
            world.Feature<Chat>().Post(group, ada.ProfileId, "for all");
        });
        journey.WaitUntil(() => TextsOf(chat, ada.ProfileId).Contains("for all"), "both messages have come");
        Assert.Equal(1, unread);

        chat.DeleteMessage(own, null, null);
        journey.WaitUntil(() => !TextsOf(chat, ownId).Contains("hello"), "the message is deleted");

        chat.MarkAllAsRead();
        double readAt = journey.Player.PlayerDO.LastSeenMessageTimestamp;
        journey.Run(0.5);
        // Killed and not quit, so the time of reading must already have been stored during the
        // short run before.
        journey.Kill();
        journey.Start();
        Assert.Equal(readAt, journey.Player.PlayerDO.LastSeenMessageTimestamp);
    }

    [Fact]
    public void A_GIF_is_uploaded_behind_its_cover_and_a_file_that_cannot_be_read_fails()
    {
        using var journey = new Journey(OnTheMap);
        var ada = new OtherPlayer(journey.Stage, "ada");
        ada.SignIn();
        string gif = Path.Combine(journey.DataFolder, "dot.gif");
        File.WriteAllBytes(gif, Convert.FromBase64String("R0lGODlhAQABAIAAAP///wAAACH5BAEAAAAALAAAAAABAAEAAAICRAEAOw=="));
        // No team has been joined yet, so the upload has to report failure.
        Assert.Null(Upload(gif));

        JoinChat(journey, ada.CreateGroup("Gulls"));
        // The cover comes first and the animation second; the order is part of the check.
        Assert.Equal([".jpg", ".gif"], Upload(gif)!.Select(static file => Path.GetExtension(file.AssetUrl)));
        Assert.Null(Upload(gif + ".missing"));
        // Fourteen bytes leave a file that exists and can be opened, but holds no whole picture.
        File.WriteAllBytes(gif + ".cut", File.ReadAllBytes(gif)[..14]);
        Assert.Null(Upload(gif + ".cut"));

        journey.AllowError("File upload failed");
        journey.Faults.Once(Fault.NoAnswer, "Upload");
        Assert.Null(Upload(gif));

        // Turns the two callbacks into one result: the files on success, null on failure. Single
        // fails if both callbacks, or one of them twice, have run by then. The long limit leaves
        // room for an upload that gets no answer.
        ChatMessageAttachementUploaded[]? Upload(string path)
        {
            List<ChatMessageAttachementUploaded[]?> ends = [];
            journey.Resolve<IChatManager>().UploadGifToChat(path, ends.Add, () => ends.Add(null));
            journey.WaitUntil(() => ends.Count > 0, "the upload has ended", seconds: 90);
            return ends.Single();
        }
    }

    /// <summary>
    /// Signs in, joins the team and hands the team data to the account, then waits for the
    /// connection and at least one user online. The team must exist already; a failed join has no
    /// callback and shows only as a wait that does not end well.
    /// </summary>
    private static IChatManager JoinChat(Journey journey, string teamUid)
    {
        journey.WaitForSignIn();
        var account = (AccountManager)journey.Resolve<IAccountManager>();
        journey.Resolve<BrainCloudManager>().JoinGroup(teamUid, team => account.SetTeamData(team.ToTeamData(), false), null);
        var chat = journey.Resolve<IChatManager>();
        journey.WaitUntil(() => chat.IsChatConnected() && chat.OnlineUsers.Count > 0, "the chat is connected");
        return chat;
    }

    /// <summary>
    /// Evaluated anew on each enumeration, so it can be used inside a wait. Messages without a
    /// sender, and those of another type, such as the ones for leaders, are left out.
    /// </summary>
    private static IEnumerable<string?> TextsOf(IChatManager chat, string senderId) => chat.Messages.Values
        .Where(message => message.Sender?.Id == senderId)
        .Where(static message => message.GetMessageType() == MessageType.Regular)
        .Select(static message => message.Text);

    private static ChatMessageRequest PictureMessage(string? address) => new()
    {
        MessageType = nameof(MessageType.Attachment),
        Attachments = [new ChatMessageAttachementRequest { AssetUrl = address, Type = "image" }],
    };

    /// <summary>
    /// Events of other kinds lack some part of this path and give null, which OfType drops.
    /// </summary>
    private static IEnumerable<string> PicturesOf(OtherPlayer player) => player.Events
        .Select(static pushed => (string?)pushed["data"]?["content"]?["rich"]?["Attachments"]?[0]?["AssetUrl"])
        .OfType<string>()
        .Where(static address => address.Contains("/files/"));
}
