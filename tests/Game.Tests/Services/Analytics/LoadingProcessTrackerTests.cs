/*
 * Checks that loading steps are sent as timed spans until the first real screen appears, and that
 * the tracker's settings go into the preferences for a later start. The spans are read through the
 * helper in MetricsTests.
 */
using Engine.Storage;
using Engine.Testing;
using FBConfig;
using Tilewind.Services.Analytics.Metrics;
using Tilewind.Tests.Config;

namespace Tilewind.Tests.Services.Analytics;

public class LoadingProcessTrackerTests
{
    [Fact]
    public void Steps_are_timed_and_the_first_loading_ends_with_the_first_real_screen()
    {
        using TestStage stage = new();
        MetricsManagerHelper.InitializeTechKpiManagers();
        // Spans are held back until this is decided, so without it none would be there to compare.
        MetricsManagerHelper.DetailedAnalytics = true;
        stage.Run(1);
        LoadingProcessTracker.LogStep("Begin", "Main", "Splash");
        LoadingProcessTracker.StartStep("Command", "Main", "Splash");
        stage.Run(0.5);
        LoadingProcessTracker.EndStep("Command", "Main", "Splash");
        // This step was never started, so it has no length and gives no span.
        LoadingProcessTracker.EndStep("Unknown", "Main", "Splash");
        // Reaching this screen closes the first loading: 500 ms since "Begin" and 1500 ms in
        // total. The step logged after it is ignored.
        LoadingProcessTracker.EndStep("EpisodeScreen", "Splash");
        LoadingProcessTracker.LogStep("Late", "Main", "Splash");

        string[] expected = ["Begin 1000 ms", "Command 500 ms", "LoadingScreens_End 500 ms", "initial_loading 1500 ms"];
        Assert.Equal(expected, MetricsTests.Spans);
    }

    [Fact]
    public void Settings_are_kept_for_the_next_start()
    {
        using TestStage stage = new();
        // The row below does not set this limit, so the stored 7 has to survive the update.
        Preferences.Set(LoadingProcessTracker.TrackerUsersModLimitKey, 7);
        var row = new SystemConfigT { Uid = "default", FpsTrackingDisabled = true, HitchFpsThreshold = 20 };
        LoadingProcessTracker.UpdateSettings(ConfigTables.Of(ConfigTables.Table<SystemConfig, SystemConfigT>(row)));
        Assert.Equal(1, Preferences.GetInt(LoadingProcessTracker.TrackerEnabledKey));
        // The fallback of 1 shows that a 0 was really written; a missing key would read as 1.
        Assert.Equal(0, Preferences.GetInt(LoadingProcessTracker.FpsTrackerEnabledKey, 1));
        Assert.Equal(20, Preferences.GetInt(LoadingProcessTracker.FpsHitchThresholdKey));
        Assert.Equal(7, Preferences.GetInt(LoadingProcessTracker.TrackerUsersModLimitKey));
    }
}
