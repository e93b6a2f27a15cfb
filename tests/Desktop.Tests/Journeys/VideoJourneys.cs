/*
 * Takes the rewarded video through a running game, from its offer to the reward or the refusal. A
 * test builds one Journey and steers the video source through RewardedVideos.Current, where an
 * outcome and a pause decide how loading and showing end. Some tests tap the buttons in the lives
 * modal, before a level or on the success screen. Others call Request, which asks VideoAdManager
 * directly and gathers the names of the callbacks in the order they fire. Loading, showing and
 * confirming go on while the journey runs, so a test has to let time pass between asking and
 * checking.
 */
using Engine.Devices;
using Engine.Input;
using Engine.Loop;
using Engine.Scene;
using Engine.Testing;
using Engine.Ui.Controls;
using FBConfig;
using Tilewind.App.Audio;
using Tilewind.Config;
using Tilewind.DevTools.Boards;
using Tilewind.DevTools.Journeys;
using Tilewind.Levels.Play.MainMap;
using Tilewind.Levels.Starting;
using Tilewind.Levels.Success;
using Tilewind.LocalServer.Failures;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Lives;
using Tilewind.Player;
using Tilewind.Services.Ads;
using Tilewind.Services.Analytics.Clients;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Desktop.Tests.Journeys;

public class VideoJourneys
{
    private const string LifeVideoButton = "NO_MORE_LIVES_FREE";
    private const string PlayButton = "LevelButton";

    /// <summary>
    /// With 18 levels won the free-life placement is open, whereas 17 are refused as
    /// level_not_reached. The next free life is set 30 minutes past the first date of the stage, so
    /// a life that turns up within a short run comes from the video and not from waiting.
    /// </summary>
    private static JourneyStart WithoutLives => new()
    {
        LevelsWon = 18,
        Lives = 0,
        Save = static player => player.NextLifeTimestamp = TestStage.FirstDate.AddMinutes(30).ToUnixTimeSeconds(),
    };

    [Fact]
    public void Three_videos_a_day_give_a_life_each_and_one_closed_early_gives_none()
    {
        using var journey = new Journey(WithoutLives);
        OpenLivesModal(journey);
        journey.KeepPicture("lives-with-video");
        journey.Tap(LifeVideoButton);
        journey.Run(2);
        journey.KeepPicture("video");
        // The close button is the sole control in sight during the clip, so nothing of the modal
        // beneath can be tapped. Escape then ends the clip early, and the count of lives has to
        // stay at 0.
        Assert.Equal(["CloseButton"], Sight.Controls().Select(static control => control.Name));
        journey.Press(Key.Escape);
        journey.Run(1);
        Assert.Equal(0, Lives(journey));

        // Every round starts with no lives and the modal open, goes from 0 lives to 1 through the
        // video, and restores that state for the next one. The round after the third video finds
        // no button any more.
        for (int video = 0; video < 3; video++)
        {
            journey.Tap(LifeVideoButton);
            journey.WatchVideo();
            journey.WaitUntil(() => Lives(journey) == 1, "the life has come");
            journey.SpendAllLives();
            OpenLivesModal(journey);
        }

        Assert.False(journey.Sees(LifeVideoButton));
        // Four videos were begun but three count: the one closed early uses up nothing of the
        // day's share.
        Assert.Equal(3, journey.Player.GetAdsWatched());

        // The day's count has to outlive the end of the process, so the offer stays away after a
        // new start on the same day.
        journey.Kill();
        journey.Start();
        journey.SpendAllLives();
        OpenLivesModal(journey);
        Assert.False(journey.Sees(LifeVideoButton));

        // A day later the offer is back. Lives may have refilled while away, so they are spent
        // first; otherwise the lives modal would not open.
        journey.Restart(away: TimeSpan.FromDays(1));
        journey.SpendAllLives();
        OpenLivesModal(journey);
        Assert.True(journey.CanTap(LifeVideoButton));
    }

    [Fact]
    public void The_video_before_a_level_gives_a_booster_and_stands_still_while_the_window_is_minimised()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 18 });
        journey.ClosePopups();
        // Read before the clip as the measure for later: the music has to be quieter while the
        // clip shows and back at exactly this value afterwards.
        float volume = MusicVolume;
        journey.Tap(PlayButton);
        journey.KeepPicture("start-level-with-video");
        journey.Tap("PlayOrWatch/Video");
        journey.Run(2);

        // The time away must not count towards the clip. After a minute minimised and a loop step
        // of 60, its title still has to be in sight.
        journey.Minimise(TimeSpan.FromMinutes(1));
        journey.Stage.Loop.Step(60);
        journey.Run(2);
        Assert.True(journey.Sees("AD_CLIP_TITLE"));
        Assert.True(MusicVolume < volume);

        journey.WatchVideo();
        journey.WaitForModal(ModalsType.StartLevelAdReward);
        journey.KeepPicture("video-booster");
        Assert.Equal(volume, MusicVolume);

        // The slots show the booster, and choosing it does not take it twice.
        IInventory inventory = journey.Player.Inventory;
        string booster = inventory.BonusBooster!;
        journey.Press(Key.Escape);
        journey.Tap($"StartLevelModal/{booster}");
        Assert.True(inventory.IsEquippedAutoBooster(booster));
        journey.Tap(journey.WaitFor<StartLevelViewPresenter>()._playButton);
        journey.Swap();
        journey.WaitForBoard();
        // One booster was given and the level has used it, so none is left. A reward booked twice,
        // by the modal and again by choosing the slot, would leave one here.
        Assert.Equal(0, inventory.GetBoosterAmount(booster));

        // The server may confirm the video only when the level loads and no modal can show.
        journey.Resolve<IModalsBuilder>()
            .CreateModalView<StartLevelAdRewardController>(ModalsType.StartLevelAdReward)!
            .Setup(Stage.Good, static () => { });
        // The controller is created and set up but not shown, so Setup alone has to give the
        // booster. BonusBooster is read afresh because this second reward may be a different one.
        Assert.NotEqual(0, inventory.GetBoosterAmount(inventory.BonusBooster!));
    }

    [Fact]
    public void Videos_come_back_by_themselves_after_loads_have_failed()
    {
        // The outcome is set in Prepare so that the first load already fails. Set after the
        // journey was built, it could come too late.
        using var journey = new Journey(
            WithoutLives with { Prepare = () => RewardedVideos.Current.Outcome = VideoOutcome.Unavailable });
        var videos = journey.Resolve<VideoAdManager>();
        journey.Run(1);
        Assert.False(videos.IsAdAvailable("test", VideoAdManager.FreeLife, logAnalyticsEvent: true));
        Assert.Equal("player_not_ready", Events("no_ads_available")[^1].Values["reason"]);

        // From here loads can succeed, but nothing in the test asks for one. The two checks
        // enclose the retry: still no video after 5 seconds, a video after 5 + 6 = 11.
        RewardedVideos.Current.Outcome = VideoOutcome.Rewarded;
        journey.Run(5);
        Assert.False(videos.IsAdAvailable("test", VideoAdManager.FreeLife, logAnalyticsEvent: false));
        journey.Run(6);
        Assert.True(videos.IsAdAvailable("test", VideoAdManager.FreeLife, logAnalyticsEvent: false));
    }

    [Theory]
    [InlineData(VideoOutcome.Rewarded, "AD_MODAL_READY_LIFE", "started, paid")]
    [InlineData(VideoOutcome.Unavailable, "AD_MODAL_UNAVAILABLE_STATE_TEXT", "failed")]
    public void A_video_that_is_still_loading_is_waited_for_in_a_modal(VideoOutcome outcome, string text, string expected)
    {
        // The pause holds the load open, so the request meets a video that is neither ready nor
        // failed and has to show the loading text.
        using var journey = new Journey(WithoutLives with { Prepare = () => RewardedVideos.Current.IsPaused = true });
        journey.ClosePopups();
        List<string> calls = Request(journey);
        journey.WaitFor("AD_MODAL_LOADING_STATE_TEXT");
        journey.KeepPicture("video-loading");

        (RewardedVideos.Current.Outcome, RewardedVideos.Current.IsPaused) = (outcome, false);
        // The tuple assigns from left to right, so the outcome is in place before the pause ends
        // and the load finishes the way this case wants.
        journey.WaitFor(text);
        journey.KeepPicture($"video-{outcome}");
        // The same button serves both cases: with a video it starts the clip, without one it ends
        // the request as failed. The run covers the whole clip and 2 seconds for the answer.
        journey.Tap("WatchButton");
        journey.Run(RewardedClip.Seconds + 2);

        Assert.Equal(expected, string.Join(", ", calls));
    }

    /// <summary>
    /// The last case expects the same calls as the first: a watched video is paid even if the
    /// server never answers the check.
    /// </summary>
    [Theory]
    [InlineData(VideoOutcome.Rewarded, false, "started, paid")]
    [InlineData(VideoOutcome.Dismissed, false, "started, failed")]
    [InlineData(VideoOutcome.Failed, false, "started, failed")]
    [InlineData(VideoOutcome.Rewarded, true, "started, paid")]
    public void A_request_gets_one_answer_while_time_stands_still(VideoOutcome outcome, bool serverIsSilent, string expected)
    {
        using var journey = new Journey(WithoutLives);
        journey.Run(1);
        // Set after a second of running, in which the video can load, so that the outcome decides
        // how the showing ends rather than the load.
        RewardedVideos.Current.Outcome = outcome;
        if (serverIsSilent)
            journey.Faults.Always(Fault.NoAnswer, "checkVideoWatched");

        // With a scale of 0 scaled time stops, so clip, confirmation and timeout have to finish
        // without it. The 3 seconds after the second call would bring a surplus answer to light.
        FrameTime.Scale = 0;
        List<string> calls = Request(journey);
        journey.WaitUntil(() => calls.Count > 1, "the request has ended");
        journey.Run(3);

        Assert.Equal(expected, string.Join(", ", calls));
    }

    /// <summary>
    /// A win scores 15. The rewarded video makes it 30, and a failed one leaves the 15 untouched.
    /// </summary>
    [Theory]
    [InlineData(VideoOutcome.Rewarded, 2 * CupScores.PerWin)]
    [InlineData(VideoOutcome.Failed, CupScores.PerWin)]
    public void The_video_on_the_success_screen_doubles_the_score_once_and_time_runs_again(VideoOutcome outcome, int expected)
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 18 });
        var cup = new CupScores();
        cup.Init(new SceneObject("Services").Add<RootServices>().Found!);
        journey.OpenLevel();
        // The collection belongs to the controller of the open level, so the manager can join no
        // earlier than this, and it has to join before the win that it scores.
        journey.Game.Find<LevelController>().Companions.GameEventM3ManagerCollection.AddManager(cup);
        journey.Win();
        UiButton video = journey.WaitFor<LevelSuccessBaseViewPresenter>()._scoreVideo._adButton;
        journey.WaitUntil(() => video.SceneObject.ActiveInHierarchy, "the video is offered");
        journey.KeepPicture("success-with-video");
        RewardedVideos.Current.Outcome = outcome;

        // The second tap must not start another video or double again, so the score is 30 and not
        // more. The time scale is compared as well, because it has to be back at 1 once the map
        // shows.
        journey.Tap(video, times: 2);
        journey.WaitForScreen(ScreenType.Map);

        Assert.Equal((expected, 1f), (cup.LastCollectedScores, FrameTime.Scale));
    }

    [Fact]
    public void At_the_cap_of_failed_confirmations_a_watched_video_fails_until_the_window_ends()
    {
        using var journey = new Journey(WithoutLives);
        AdPlacementConfig row = journey.Resolve<IConfig>().GetFromDictionary<AdPlacementConfig>(VideoAdManager.FreeLife);
        // Records exactly as many failures as the row allows, which puts the placement at its cap
        // without playing a video.
        for (int failure = 0; failure < row.MaxFailedAttempts; failure++)
            journey.Resolve<AdCapManager>().RecordValidationFail(row);

        Assert.Equal(["started", "failed"], Watch());
        // No call reached the server: at the cap the clip still plays, but the confirmation is
        // refused in the game itself.
        Assert.Equal(0, journey.Faults.CountOf("checkVideoWatched"));

        // Moving the clock by the cooldown of the row ends the window, and the same steps now lead
        // to a paid video.
        journey.MoveClock(TimeSpan.FromSeconds(row.FailCooldownTime));
        Assert.Equal(["started", "paid"], Watch());

        // The half second before the request lets a video load, and the second after the clip lets
        // its confirmation arrive before the calls are compared.
        List<string> Watch()
        {
            journey.Run(0.5);
            List<string> calls = Request(journey);
            journey.WatchVideo();
            journey.Run(1);
            return calls;
        }
    }

    [Theory]
    [InlineData(17, "free_life", "level_not_reached")]
    [InlineData(18, "", "placement_null_empty")]
    [InlineData(18, "unknown", "no_placement_in_config")]
    public void A_refused_video_fails_at_once_and_reports_why(int levelsWon, string placement, string reason)
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = levelsWon });
        journey.Run(0.5);

        // No time runs between request and check, so the refusal has to come from within
        // TryToPlayVideoAd, with no start before it.
        Assert.Equal(["failed"], Request(journey, placement));
        Assert.Equal(reason, Events("no_ads_available")[^1].Values["reason"]);
    }

    private static float MusicVolume => AudioProxy.GetMixerValue(AudioConstants.MasterMixerName, AudioConstants.MusicVolumeParam);

    private static IReadOnlyList<JournalEntry> Events(string name) => LocalAnalytics.Current.Attribution.Journal.Named(name);

    private static int Lives(Journey journey) => journey.Resolve<ILivesManager>().NumberOfLives;

    /// <summary>Asks for a video and returns the list to which its callbacks add their names.</summary>
    private static List<string> Request(Journey journey, string placement = VideoAdManager.FreeLife)
    {
        List<string> calls = [];
        journey.Resolve<VideoAdManager>().TryToPlayVideoAd(
            "test", placement, () => calls.Add("paid"), () => calls.Add("failed"), () => calls.Add("started"));
        return calls;
    }

    /// <summary>
    /// Needs a player without lives. With a life left the same button leads to the start of the
    /// level, and the wait for this modal would not be met.
    /// </summary>
    private static void OpenLivesModal(Journey journey)
    {
        journey.ClosePopups();
        journey.Tap(PlayButton);
        journey.WaitForModal(ModalsType.MapNoMoreLives);
        journey.Run(1);
    }

    /// <summary>Scores in an event with every won level.</summary>
    private sealed class CupScores : CompetitionGameEventMatch3Manager, IGameEventMatch3Manager
    {
        public const int PerWin = 15;

        /// <summary>
        /// The class names the interface again in its header, so callers that go through the
        /// interface get this event, whatever the base class offers there.
        /// </summary>
        GameEventBase IGameEventMatch3Manager.ActiveGameEvent { get; } = new SampleEvent("cup");

        /// <summary>
        /// Hands in the plain score of a win. The doubling is left to the video, which is what the
        /// test measures.
        /// </summary>
        public override void ProcessOnLevelWin() => SubmitScore(PerWin, append: false);
    }
}
