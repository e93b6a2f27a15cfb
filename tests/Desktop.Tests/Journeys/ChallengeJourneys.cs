/*
 * Plays trivia challenges from earning one on the globe to its reward, with computer players as
 * rivals on the local server. A test sends challenges, restarts with time away so that the rivals
 * can act, and compares what the game shows with the server's own record, read through OnServer.
 * The round number tells whose turn it is: a rival's answer makes it odd, the player's correct
 * answer makes it even. Other tests break the network, kill the game or open the globe, to check
 * that nothing is paid twice and no window gets stuck.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Input;
using Engine.Loop;
using Engine.Storage;
using Tilewind.DevTools.Journeys;
using Tilewind.LocalServer.Failures;
using Tilewind.LocalServer.Features.Trivia;
using Tilewind.LocalServer.Players;
using Tilewind.Meta.GameEvents.Schedules;
using Tilewind.Meta.Trivia;
using Tilewind.Meta.Trivia.Challenges;
using Tilewind.Meta.Trivia.Globe;
using Tilewind.Meta.Trivia.Lists;
using Tilewind.Meta.Trivia.Questions;
using Tilewind.Player;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Modals;

namespace Tilewind.Desktop.Tests.Journeys;

public sealed class ChallengeJourneys
{
    /// <summary>
    /// Time away in which an Expert rival gives its next answer. Tests pass it to Restart before
    /// they expect the play button.
    /// </summary>
    private static readonly TimeSpan s_thinkingTime = TimeSpan.FromHours(6);

    /// <summary>
    /// Builds a new value at each use, so a test can vary it using "with" and leave the others
    /// unaffected.
    /// </summary>
    private static JourneyStart Start => new() { LevelsWon = JourneyTrivia.LevelsForChallenges };

    /// <summary>
    /// Runs the whole way once: the globe, the choice of a rival, five rounds for each side, the
    /// reward and the empty list afterwards.
    /// </summary>
    [Fact]
    public void Five_wins_lead_to_the_globe_and_the_challenge_is_played_to_its_end()
    {
        using var journey = new Journey(Start with { HasSeenChallengeIntro = false });
        journey.ClosePopups();
        journey.KeepPicture("challenge-hud");
        GlobeViewPresenter globe = journey.WinUpToGlobe();
        journey.Run(2);
        journey.KeepPicture("globe");
        Assert.Contains(globe.SelectedChallenge!.GroupUid, (string[])["EU", "AF"]);
        Assert.Equal(6, Sight.FindAll<ChallengeLocationMarker>().Count());

        // Dragging to the right brings the west into view.
        var rig = journey.WaitFor<GlobeRotationController>();
        float yaw = rig.Yaw;
        journey.Drag("Sky", new Vector2(40, 0));
        Assert.True(rig.Yaw > yaw);
        journey.Drag("Sky", new Vector2(400, 0));
        journey.Run(8);
        journey.KeepPicture("globe-dragged");
        ChallengeLocationMarker marker = TurnToAnotherPin(journey, globe);
        journey.Tap(marker._markerButton);
        journey.KeepPicture("globe-picked");
        Assert.Equal(marker.LocationUid, globe.SelectedChallenge.LocationUid);

        // The choice is kept in a local, because the rival is still needed after the globe has
        // closed. The temper is set before sending, so that the rival plays as an expert from the
        // first round.
        ChallengeInfo rival = globe.SelectedChallenge;
        journey.SetTemper(rival.PlayerUid, QuizTemper.Expert);
        journey.SendChallenge();
        journey.OpenChallenges();
        journey.WaitFor(rival.PlayerName);

        // Declared outside the loop but read anew in each turn, so after it the value is the
        // balance just before the fifth answer.
        long coins = 0;
        HashSet<string> questions = [];
        for (int turn = 1; turn <= 5; turn++)
        {
            journey.Restart(s_thinkingTime);
            journey.OpenChallenges();
            coins = journey.Coins;
            journey.Tap("Challenge/PlayButton");
            journey.KeepPicture($"challenge-question-{turn}");
            // Add returns false for a text that is already in the set, so a question that repeats
            // within the challenge fails here.
            Assert.True(questions.Add(journey.WaitFor<DailyTriviaQuestionCard>()._questionText.TextId));
            journey.AnswerQuestion(isCorrect: true, taps: 2);
            journey.KeepPicture($"challenge-answer-{turn}");
            journey.LeaveAnswer();
            // Each turn holds two answers, the rival's during the time away and the player's now:
            // 2 after the first turn, 10 after the fifth.
            Assert.Equal(2 * turn, OnServer(journey, rival.PlayerUid).RoundNumber);
        }

        Assert.Equal(questions.Count, journey.Player.ChallengeTriviaSeenTimes.Values.Sum());
        journey.WaitForModal(ModalsType.CurrenciesRewardModal);
        string id = OnServer(journey, rival.PlayerUid).Id;
        // The reward window is already up, so a second claim for round 10 must give nothing. The
        // difference of 200 coins below confirms a single payment.
        Assert.Null(journey.ChallengeTrivia.Challenges.ClaimChallenge(id, 10, showRewards: false, ShowMode.Delayed));
        journey.Restart();
        journey.OpenChallenges();
        journey.KeepPicture("challenges-empty");
        Assert.Equal(200, journey.Coins - coins);
        Assert.False(journey.Sees(rival.PlayerName));
    }

    /// <summary>
    /// The restart comes after win 7, when two wins count towards the next challenge. Had they been
    /// lost, the second challenge would come at win 12 instead of 10. After 12 wins two are left
    /// over again.
    /// </summary>
    [Fact]
    public void Every_fifth_win_earns_a_challenge_and_the_count_outlasts_a_restart()
    {
        using var journey = new Journey(Start);
        List<int> earned = [];
        for (int win = 1; win <= 12; win++)
        {
            journey.ChallengeTrivia.ProcessOnLevelWin();
            if (journey.ChallengeTrivia.IsChallengeEarned)
                earned.Add(win);

            if (win == 7)
                journey.Restart();
        }

        Assert.Equal([5, 10], earned);
        Assert.Equal(2, journey.ChallengeTrivia.CurrentWinCount);
    }

    /// <summary>
    /// The rows cover a correct answer that the server never took, a correct one of which only the
    /// reply was lost, and a wrong one that failed to arrive. Sent again later, it must count once.
    /// </summary>
    [Theory]
    [InlineData(false, true)]
    [InlineData(true, true)]
    [InlineData(false, false)]
    public void An_answer_given_while_the_server_fails_arrives_once(bool isOnlyReplyLost, bool isCorrect)
    {
        using var journey = new Journey(Start);
        string rival = journey.SendChallengesTo(QuizTemper.Expert)[0];
        journey.Restart(s_thinkingTime);
        journey.OpenChallenges();
        long coins = journey.Coins;

        journey.AllowError("code=");
        // The fault stays in force through the restart below and ends only with Clear.
        journey.Faults.Always(isOnlyReplyLost ? Fault.AnswerLost : Fault.Http500, "trivia_challenge/AnswerChallenge");
        journey.Tap("Challenge/PlayButton");
        journey.AnswerQuestion(isCorrect);
        journey.LeaveAnswer();
        journey.Restart();
        journey.WaitUntil(() => journey.ChallengeTrivia.ChallengesInitialized, "the challenges have arrived");
        // Round 1 would mean that it is still the player's turn. The game must remember its own
        // answer, even where the server has not recorded it.
        Assert.DoesNotContain(
            journey.ChallengeTrivia.Challenges.ChallengeEntities.Values, static challenge => challenge.RoundNumber == 1);

        journey.Faults.Clear();
        journey.Restart();
        ChallengeTriviaStateProxy state = journey.Player.ChallengeTriviaStateProxy;
        // Answers and claims wait in separate queues, and a wrong answer leads to a claim as well,
        // so both must be empty before the server is asked.
        journey.WaitUntil(() => state.AnsweredChallengesToSync.Count + state.ClaimedChallengesToSync.Count == 0, "all is sent");

        Challenge stored = OnServer(journey, rival);
        // A correct answer moves the round from 1 to 2 and the challenge goes on. A wrong one
        // leaves it at 1, ends the challenge and pays 10 coins.
        Assert.Equal(isCorrect ? (2, Challenge.InProgress) : (1, Challenge.Failed), (stored.RoundNumber, stored.Status));
        Assert.Equal(isCorrect ? 0 : 10, journey.Coins - coins);
    }

    [Fact]
    public void Killed_at_any_moment_after_the_last_answer_the_game_pays_the_challenge_once()
    {
        using var journey = new Journey(Start);
        journey.SendChallengesTo(QuizTemper.Expert);
        journey.Restart(s_thinkingTime);
        long coins = journey.Coins;

        // Each pass gives the game one frame more between the answer and the kill: none, then one,
        // then two. While the end of the challenge has not been kept, it comes back after the
        // start and is answered again; once it is gone the loop stops. However many passes that
        // takes, only 10 coins may arrive.
        for (int frames = 0; FindChallenge() is { } id; frames++)
        {
            journey.ChallengeTrivia.Challenges.AnswerChallenge(id, result: 0);
            journey.Stage.Step(frames);
            journey.Kill();
            journey.Start();
        }

        Assert.Equal(10, journey.Coins - coins);

        string? FindChallenge()
        {
            // Before the challenges have arrived the list could look empty, which would end the
            // loop too early. SingleOrDefault gives null for an empty list and throws if there is
            // more than one.
            journey.WaitUntil(() => journey.ChallengeTrivia.ChallengesInitialized, "the challenges have arrived");
            return journey.ChallengeTrivia.Challenges.ChallengeEntities.Keys.SingleOrDefault();
        }
    }

    [Fact]
    public void A_favourite_who_never_answers_is_challenged_nudged_and_dismissed()
    {
        using var journey = new Journey(Start);
        journey.SendChallengesTo();
        journey.OpenChallenges();
        journey.Tap("FavoritesTab");
        journey.Tap("AddButton");
        journey.KeepPicture("challenge-favourites");
        // The favourite is removed and added again, with the window reopened before each tap. The
        // last action is an addition, so exactly one favourite must be left after the restart.
        foreach (string button in (string[])["RemoveButton", "AddButton"])
        {
            journey.ClosePopups();
            journey.OpenChallenges();
            journey.Tap("FavoritesTab");
            journey.Tap(button);
        }

        journey.ClosePopups();
        // An empty queue means that the additions have been handed on, so the list after the
        // restart does not depend on unsent changes.
        Assert.Empty(journey.Player.ChallengeTriviaStateProxy.AddedFavoritesToSync);
        journey.Restart();
        journey.OpenChallenges();
        string rival = Assert.Single(journey.ChallengeTrivia.Favorites.FavoritesEntities).Key;
        // An absent rival never answers, which leaves the nudge and later the dismissal as the
        // only ways on.
        journey.SetTemper(rival, QuizTemper.Absent);

        // The markers are still appearing when the other player takes a place among them.
        GlobeViewPresenter globe = journey.WinUpToGlobe();
        journey.Tap("OtherPlayersButton");
        journey.Tap("Player/ChallengeButton");
        journey.Run(1);
        Assert.Equal(rival, globe.SelectedChallenge!.PlayerUid);
        Assert.False(Gestures.YieldsToUi);
        journey.SendChallenge();

        journey.Restart(TimeSpan.FromHours(13));
        journey.OpenChallenges();
        journey.Tap("NudgeButton");
        // After the nudge the button goes by another name. Tapping it shows that it is there, and
        // the server must still hold the same rival as nudged.
        journey.Tap("NudgedButton");
        Assert.Equal(rival, OnServer(journey, rival).Nudged);

        // With the 13 hours before, the rival has now been silent for 73 hours, and the challenge
        // can be dismissed. That records one claim on the server but pays no coins.
        journey.Restart(TimeSpan.FromHours(60));
        journey.OpenChallenges();
        long coins = journey.Coins;
        journey.Tap("DismissButton");
        journey.Run(1);
        Assert.Single(OnServer(journey, rival).Claims);
        Assert.Equal(coins, journey.Coins);
        Assert.DoesNotContain(rival, journey.ChallengeTrivia.Challenges.GetAlreadyPlayingOpponentIds());
    }

    /// <summary>
    /// The window is open on the favourites tab when both rivals react, so their news has arrived
    /// but was not shown. Two new entries must remain until the challenges themselves are opened.
    /// </summary>
    [Fact]
    public void An_open_window_learns_of_a_rivals_answer_and_takes_it_for_seen_only_once_it_was_shown()
    {
        const string playButton = "Challenge/PlayButton";
        using var journey = new Journey(Start);
        string[] rivals = journey.SendChallengesTo(QuizTemper.Expert, QuizTemper.Declining);
        string rival = rivals[0];
        journey.OpenChallenges();
        journey.Tap("FavoritesTab");
        WaitForAnswer(round: 1);
        journey.ClosePopups();
        Assert.Equal(2, CountNew());

        journey.OpenChallenges();
        Assert.Equal(0, CountNew());
        Assert.Equal("Declined", journey.Read("CHALLENGE_STATUS_DECLINED"));
        journey.Tap(playButton);
        journey.AnswerQuestion(isCorrect: true);
        journey.LeaveAnswer();
        // The round is now 2 and the rival is to move, so the button is gone. It must return in
        // the open window, without a restart, once round 3 is reached.
        Assert.False(journey.Sees(playButton));
        WaitForAnswer(round: 3);
        Assert.True(journey.Sees(playButton));

        // The server keeps the session while the game speaks to it now and then.
        void WaitForAnswer(int round)
        {
            // Waits for both rivals: the first must reach the round and the second must have left
            // the running state by declining.
            while (OnServer(journey, rival).RoundNumber < round || OnServer(journey, rivals[1]).Status == Challenge.InProgress)
            {
                journey.MoveClock(TimeSpan.FromMinutes(4));
                journey.Run(1);
            }

            // The server knows the answer now, but the window learns of it only at its next silent
            // fetch. One whole interval, turned from milliseconds into seconds, and five seconds
            // more cover that.
            journey.Run(PeriodicFetch.SilentFetchIntervalInMillis / 1000 + 5);
        }

        int CountNew() => journey.Resolve<GameNotificationManager>().GetTriviaChallengeNotifier().GetStatus();
    }

    [Fact]
    public void Computer_players_answer_decline_wake_up_and_invite()
    {
        using var journey = new Journey(Start);
        string[] rivals = journey.SendChallengesTo(QuizTemper.Declining, QuizTemper.Sleepy);
        journey.Restart(TimeSpan.FromHours(13));
        journey.OpenChallenges();
        Assert.Equal("Declined", journey.Read("CHALLENGE_STATUS_DECLINED"));
        journey.Tap("NudgeButton");
        journey.Run(1);

        // The sleepy rival reacts only after the nudge above, so its first answer, round 1, is
        // expected after this second absence.
        journey.Restart(TimeSpan.FromHours(50));
        journey.OpenChallenges();
        journey.KeepPicture("challenges");
        Assert.Equal(1, OnServer(journey, rivals[1]).RoundNumber);
        Assert.Equal([rivals[1]], journey.ChallengeTrivia.Suggestions.ActiveSuggestions.Keys);
        journey.Tap("InfoButton");
        journey.KeepPicture("challenge-tutorial");
        // Escape closes the tutorial alone; the list beneath it must still be there.
        journey.Press(Key.Escape);
        journey.WaitFor<ActiveChallengesPanel>();
        journey.ClosePopups();
        // The rival's own claim is left out by the condition, so the one that remains shows that
        // the player's side has closed the declined challenge too.
        Assert.Single(OnServer(journey, rivals[0]).Claims, claim => claim != rivals[0]);

        journey.Restart(TimeSpan.FromDays(2));
        journey.OpenChallenges();
        journey.KeepPicture("challenges-invited");
        journey.Tap("DeclineButton");
        journey.Restart();
        journey.OpenChallenges();
        Assert.False(journey.Sees("CHALLENGE_STATUS_NEW"));
    }

    /// <summary>
    /// Twelve absences of four days make 48 days, time enough for computer players to send a number
    /// of invitations.
    /// </summary>
    [Fact]
    public void Every_computer_player_who_invites_or_can_be_invited_comes_from_a_place_on_the_globe()
    {
        using var journey = new Journey(Start);
        journey.WaitForSignIn();
        journey.Resolve<IAccountManager>().SetChallengesState(true);
        journey.Run(1);
        for (int invitation = 0; invitation < 12; invitation++)
        {
            journey.Minimise(TimeSpan.FromDays(4));
            journey.Run(1);
        }

        // The query ends in ToArray so that it runs inside the server's turn. A lazy one would
        // read the world only later, outside it.
        string?[] countries = journey.Server.Run(static world =>
            world.Feature<Challenges>().All.Select(challenge => world.Population.Find(challenge.OwnerId)?.Country).ToArray());
        // Assert.All passes on an empty list, so this makes sure that there are invitations to
        // look at.
        Assert.True(countries.Length > 5);
        Assert.All(
            [.. countries, .. journey.ChallengeTrivia.BotEntities.Select(static bot => bot.Country)],
            country => Assert.NotNull(journey.ChallengeTrivia.Locations.Find(country)));
    }

    [Fact]
    public void A_rival_from_a_country_without_a_place_on_the_globe_is_introduced_too()
    {
        using var journey = new Journey(Start);
        string id = journey.WaitForSignIn();
        journey.Resolve<IAccountManager>().SetChallengesState(true);
        string name = "";
        journey.Server.Run(world =>
        {
            // Searches a sample of 1000 for a player from Poland, which has no place on the globe.
            // First throws if the sample holds none.
            ComputerPlayer rival = world.Population.Pick("rival", 1000).First(static player => player.Country == "PL");
            world.Feature<Challenges>().Start(rival.Id, id, (long)world.Now);
            name = rival.Name;
        });
        // The challenge was put straight into the server's world, so the game gets to see it
        // through a new start.
        journey.Restart();
        journey.OpenChallenges();
        journey.Tap("Challenge/PlayButton");

        journey.WaitFor($"{name} is from: Poland");
        journey.KeepPicture("challenge-without-place");
    }

    [Fact]
    public void The_list_can_be_closed_while_it_waits_for_the_first_snapshot()
    {
        using var journey = new Journey(Start);
        // Starting without a network keeps the first snapshot from arriving, so the window stays
        // in its loading state.
        journey.GoOffline();
        journey.Restart();
        journey.ClosePopups();
        journey.ChallengeTrivia.Modals.ShowChallengesModal(ShowMode.Immediate);
        journey.WaitFor("ChallengeModal/Loading");

        journey.Tap("ChallengeModal/CloseButton");

        Assert.False(journey.Modals.IsShowingAModal(includingQueue: true));
    }

    /// <summary>
    /// Covers the length of the intro, the swipe hint, the direction of turning and the zoom, then
    /// opens the globe a second time to see what has been reset.
    /// </summary>
    [Fact]
    public void The_globe_takes_the_short_way_and_starts_afresh_at_each_opening()
    {
        // The text "soon" is no time that could be read. The hint must still show at the first
        // opening, and no longer at the second.
        using var journey = new Journey(Start with { Prepare = static () => Preferences.Set("LastArrowPromptTime", "soon") });
        journey.WaitForSignIn();
        journey.ClosePopups();
        double hurried = OpenGlobe(journey, hurries: true);
        Assert.True(journey.Sees("SwipeHint"));

        var rig = journey.WaitFor<GlobeRotationController>();
        string? arrived = null;
        rig.RotateToCoords(5, 0, null);
        journey.Run(4);
        rig.RotationFinished += uid => arrived = uid;
        // The target 350 is the same direction as -10, so the short way from 5 is 15 degrees back
        // and not 345 forwards. The pitch of -40 is asked for, but the globe stops at -15.
        rig.RotateToCoords(350, -40, "far");
        journey.Run(3);
        Assert.Equal(("far", -10, -15), (arrived, MathF.Round(rig.Yaw), MathF.Round(rig.Pitch)));

        float zoom = rig.Zoom;
        journey.Stage.Send(InputEvent.Roll(GameScreen.Size / 2, new Vector2(0, 2)));
        journey.Stage.Step(5);
        Assert.True(rig.Zoom < zoom - 20);

        journey.ClosePopups();
        // The hurried first opening must have saved more than half a second. The second one plays
        // the intro in full, so having seen it once does not shorten it.
        Assert.True(OpenGlobe(journey, hurries: false) > hurried + 0.5);
        Assert.False(journey.Sees("SwipeHint"));
    }

    /// <summary>
    /// With the locations emptied after the start, no candidate can be placed. The player must get
    /// a message in place of a globe that never becomes ready.
    /// </summary>
    [Fact]
    public void A_globe_without_locations_ends_like_one_without_candidates()
    {
        using var journey = new Journey(Start);
        journey.WaitForSignIn();
        journey.ClosePopups();
        journey.AllowError("Couldn't find location config with groupUid");
        journey.ChallengeTrivia.Locations.Setup([]);

        journey.ChallengeTrivia.Modals.ShowGlobeModal(onHide: null);

        // Neither no window nor the globe itself will do; another window has to be the active one.
        journey.WaitUntil(() => journey.Modals.CurrentActiveModal is not (null or GlobeModalController), "a message shows");
        journey.ClosePopups();
    }

    /// <summary>
    /// Reads the server's record and not the game's copy. Single throws unless exactly one
    /// challenge includes the rival, so it suits only tests with one challenge per rival.
    /// </summary>
    private static Challenge OnServer(Journey journey, string rival) =>
        journey.Server.Run(world => world.Feature<Challenges>().All.Single(challenge => challenge.Includes(rival)));

    /// <summary>Returns how many seconds the intro took.</summary>
    private static double OpenGlobe(Journey journey, bool hurries)
    {
        journey.ChallengeTrivia.Modals.ShowGlobeModal(onHide: null);
        journey.WaitUntil(static () => Sight.Find<GlobeViewPresenter>()?.SelectedChallenge is not null, "the intro plays");
        journey.Run(0.1);
        // The time is taken once a challenge is selected and the intro runs, so loading does not
        // count. It ends when the send button appears.
        double start = FrameTime.Now;
        if (hurries)
            journey.TapAt(GameScreen.Size / 2);
        else
            journey.KeepPicture("globe-intro");

        journey.WaitFor("SendButton");
        return FrameTime.Now - start;
    }

    /// <summary>
    /// Picks the first location other than the selected one and turns the globe to it, so that its
    /// marker faces the viewer and can be tapped. The two seconds let the turn finish.
    /// </summary>
    private static ChallengeLocationMarker TurnToAnotherPin(Journey journey, GlobeViewPresenter view)
    {
        var globe = journey.WaitFor<GlobeController>();
        GlobeLocationData other = globe.LocationByUid.First(entry => entry.Key != view.SelectedChallenge!.LocationUid).Value;
        globe._globeRotationController.RotateToCoords(other.Yaw, other.Pitch, null);
        journey.Run(2);
        return other.Marker!;
    }
}
