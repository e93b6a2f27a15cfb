/*
 * Plays journeys in which art or the map fails to load, and checks that the game still moves on.
 * ArtServer decides the fate of each request and has to be connected at every start, first through
 * Prepare and later through the argument of Start. MissingContent instead joins the game's own
 * screens as a resource manager, fails a set number of times and taps the retry button. Delays are
 * measured in the game's frame time.
 */
using Engine.Loop;
using Tilewind.Content;
using Tilewind.DevTools.Journeys;
using Tilewind.Ui.Screens;

namespace Tilewind.Desktop.Tests.Journeys;

public class ArtServerJourneys
{
    [Fact]
    public void A_week_with_art_from_a_server_that_fails_half_of_the_time_holds_up_nothing()
    {
        const int days = 7;
        const double longestChangeSeconds = 25;
        // The fixed seed repeats the same troubles as long as the requests come in the same order.
        var dice = new Random(7);
        var server = new ArtServer();
        using var journey = new Journey(new JourneyStart { LevelsWon = 47, Prepare = server.Connect });
        AllowTroubles(journey);
        // Set only after the first start, whose requests are therefore all answered well. Next(1,
        // 5) leaves out 5, so it picks from Slow (1) to Missing (4).
        server.Order = _ => dice.Next(2) == 0 ? ArtServer.Trouble.None : (ArtServer.Trouble)dice.Next(1, 5);
        double slowest = 0;
        for (int day = 0; day < days; day++)
        {
            journey.WinLevels();
            // True on days 1 and 4 of 0 to 6.
            if (day % 3 == 1)
                journey.GoOffline();

            journey.ClosePopups();
            Time(() => journey.Resolve<IScreensBuilder>().ShowScreen(ScreenType.EpisodeScreen, null, ScreenType.None));
            journey.WinLevels();
            journey.GoOnline();
            journey.Quit();
            journey.MoveClock(TimeSpan.FromDays(1));
            journey.Start(server.Connect);
        }

        // Two levels are won a day, so seven days lead from 47 to 61.
        Assert.Equal(47 + (2 * days), journey.Player.PlayerDO.LevelStates!.Count(static level => level.Stage > 0));
        Assert.True(server.RequestCount > 0);
        Assert.InRange(slowest, 0, longestChangeSeconds);

        void Time(Action change)
        {
            // The short run lets the change begin; otherwise the wait could be met by a map that
            // is still showing.
            double start = FrameTime.UnscaledNow;
            change();
            journey.Run(0.1);
            journey.WaitForScreen(ScreenType.Map);
            slowest = Math.Max(slowest, FrameTime.UnscaledNow - start);
        }
    }

    [Fact]
    public void A_map_that_cannot_be_loaded_is_tried_again_after_a_level_and_at_the_start()
    {
        var missing = new MissingContent();
        using var journey = new Journey(new JourneyStart { LevelsWon = 11, Watcher = missing });
        journey.AllowError("failure handled, canceling transition");
        journey.OpenLevel();
        // Set once the level is open, so that the failures hit the way back to the map. Zero
        // afterwards proves that both were used up and the map was asked for again.
        missing.FailuresLeft = 2;
        journey.WinLevels();
        Assert.Equal(0, missing.FailuresLeft);

        journey.Quit();
        missing.FailuresLeft = 3;
        journey.Start();
        Assert.Equal(0, missing.FailuresLeft);
        journey.WinLevels();
    }

    [Fact]
    public void A_server_that_never_answers_holds_up_only_the_first_start()
    {
        const double usualStartSeconds = 5;
        // The order is in place before the journey begins, so even the first start gets no answer.
        var server = new ArtServer { Order = static _ => ArtServer.Trouble.Slow };
        using var journey = new Journey(new JourneyStart { LevelsWon = 47, Prepare = server.Connect });
        Assert.True(server.RequestCount > 0);

        journey.Quit();
        journey.Start(server.Connect);
        // No earlier time is subtracted, so this relies on the clock beginning anew with the
        // start.
        Assert.InRange(FrameTime.UnscaledNow, 0, usualStartSeconds);
    }

    /// <summary>
    /// The first two texts come from the answers for Gone and Missing.
    /// </summary>
    private static void AllowTroubles(Journey journey)
    {
        journey.AllowError("Nobody there");
        journey.AllowError("404");
        journey.AllowError("Error LoadFromMemory");
        journey.AllowError("has the hash");
    }

    /// <summary>Something that the map needs and that fails to load a few times. It taps what the game then offers.</summary>
    private sealed class MissingContent : IJourneyWatcher, ISpecializedResourceManager
    {
        /// <summary>
        /// The manager already joined. Comparing with it prevents joining twice, yet lets a new one
        /// after a restart be joined.
        /// </summary>
        private ScreensManager? _screens;
        private bool _hasFailed;
        private bool _isTapping;

        public int FailuresLeft { get; set; }

        public bool IsRequired => true;

        public void Watch(Journey journey)
        {
            if (Sight.Find<ScreensManager>() is { } screens && screens != _screens && screens.GetCurrentController() is not null)
            {
                _screens = screens;
                screens.AddResourceManager(this);
            }

            // After a level, the steps that lead out of it tap the button.
            if (_isTapping || !journey.IsOn(ScreenType.LoadingScreen) || !journey.CanTap("Try again"))
                return;

            Assert.True(journey.Sees("Not loaded"));
            // Guards against tapping again if the tap itself leads back into Watch.
            _isTapping = true;
            journey.Tap("Try again");
            _isTapping = false;
        }

        public void KeepPicture(Journey journey, string name)
        {
        }

        public Task TryReloadAsync(string screenBeingLoaded, ScreenType screenType)
        {
            // Each try overwrites the flag, so a success clears an earlier failure. With two
            // failures left, three tries give true, true, false. The task completes normally
            // either way; only HasFailed tells of the failure.
            _hasFailed = screenType == ScreenType.EpisodeScreen && FailuresLeft > 0;
            FailuresLeft -= _hasFailed ? 1 : 0;
            return Task.CompletedTask;
        }

        public bool IsLoading(string screenName, string prevScreenName) => false;

        public bool HasFailed() => _hasFailed;

        public void ResetFailure() => _hasFailed = false;

        public float Progress() => 1;

        public void DisposeForScreen(ScreenType screenType, ScreenType currentScreenType)
        {
        }

        public void Reset()
        {
        }
    }
}
