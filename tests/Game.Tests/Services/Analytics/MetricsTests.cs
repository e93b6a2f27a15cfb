/*
 * Checks the timing spans and hardware readings that are sent as performance metrics. Time comes
 * from the stage's clock, so lengths are exact, and time spent paused is left out. Spans are held
 * until the level of detail is decided, then sent or dropped. The tests read them from the journal
 * of the local performance client, and a fake hardware source stands in for the device.
 */
using Engine.Testing;
using Tilewind.Services.Analytics.Clients;
using Tilewind.Services.Analytics.Metrics;

namespace Tilewind.Tests.Services.Analytics;

public sealed class MetricsTests : IDisposable
{
    private readonly TestStage _stage = new();

    /// <summary>The name and length of every span that was sent.</summary>
    internal static IEnumerable<string> Spans => LocalAnalytics.Current.Performance.Journal.Entries.Select(static span =>
        $"{span.Name} {((TimeSpan)span.Values[LocalPerformanceClient.DurationKey]!).TotalMilliseconds:0} ms");

    private static DateTimeOffset Now => MetricsManagerHelper.DateTimeOffsetUtcNowBasedOnPause;

    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// The clock stands still here, hence 0 ms. Without detail just the total for the vital configs
    /// remains. With it, the download comes first though it was reported last, so the held spans do
    /// not go out in order of time.
    /// </summary>
    [Theory]
    [InlineData(true, "https://files/a 0 ms", "config_parse/Lives 0 ms", "all_configs_load_vital 0 ms")]
    [InlineData(false, "all_configs_load_vital 0 ms")]
    public void Spans_wait_for_the_first_decision_about_detailed_metrics(bool isDetailed, params string[] expected)
    {
        MetricsManagerHelper.InitializeTechKpiManagers();
        LoadingTimeMetricsManager.VitalsConfigsLoadingStart();
        LoadingTimeMetricsManager.ReportConfigParse("Lives", Now);
        LoadingTimeMetricsManager.ReportAllVitalConfigsLoad();
        NetworkMetricsManager.ReportAssetBundleDownloadRequest("https://files/a?token=secret", Now, 200, 1250);
        Assert.Empty(Spans);

        MetricsManagerHelper.DetailedAnalytics = isDetailed;
        // The first decision holds: the opposite value set here must change neither the spans nor
        // the flag.
        MetricsManagerHelper.DetailedAnalytics = !isDetailed;

        // The address is expected without its query, so the token in it does not get into the
        // metrics.
        Assert.Equal(expected, Spans);
        Assert.Equal(isDetailed, MetricsManagerHelper.DetailedAnalytics);
        // The size of 1250 reads back as 1.3 whether detail is on or off. Math.Round would by
        // default turn 1.25 into 1.2, as it rounds halves to even.
        Assert.Equal(1.3, NetworkMetricsManager.AssetsDownloadTotalSizeInSession);
    }

    [Fact]
    public void A_screen_change_leaves_out_pauses_and_marks_the_first_visit()
    {
        MetricsManagerHelper.DetailedAnalytics = true;
        for (int visit = 0; visit < 2; visit++)
        {
            LoadingTimeMetricsManager.LoadingStarted(initial: false, "Level", "Map", "Play");
            _stage.Run(1);
            MetricsManagerHelper.OnPauseChanged(true);
            // The clock moves a minute while the game is paused, yet the span must stay at 1000
            // ms.
            _stage.Clock.Advance(TimeSpan.FromSeconds(60));
            MetricsManagerHelper.OnPauseChanged(false);
            LoadingTimeMetricsManager.ReportLoading();
        }

        const string name = "screen_loading/[Map]->[Level]/[Play]";
        Assert.Equal([$"{name}-firstEnter- 1000 ms", $"{name} 1000 ms"], Spans);
    }

    /// <summary>
    /// 4 seconds are too short to report, while 8 and 10 are enough. A pause ends the time offline
    /// just as a new connection does.
    /// </summary>
    [Theory]
    [InlineData(4, false, 0)]
    [InlineData(10, false, 1)]
    [InlineData(8, true, 1)]
    public void Only_a_long_time_offline_is_reported(int seconds, bool endsWithPause, int spans)
    {
        OfflineSessionTrackingManager.Initialize();
        OfflineSessionTrackingManager.OnConnectivityChanged(isConnected: false);
        _stage.Run(seconds);
        if (endsWithPause)
            OfflineSessionTrackingManager.OnPauseChanged(true);
        else
            OfflineSessionTrackingManager.OnConnectivityChanged(isConnected: true);

        // The extra time lets a late report come in, and would also reveal one sent twice.
        _stage.Run(70);
        Assert.Equal(spans, LocalAnalytics.Current.Performance.Journal.Named("offline_session").Count);
    }

    [Fact]
    public void Usage_is_measured_at_most_every_three_seconds()
    {
        var hardware = new Hardware();
        PerformanceMetricsManager.Use(() => hardware);
        for (int second = 0; second < 5; second++)
        {
            Task usage = PerformanceMetricsManager.GetHardwareUsageInformation();
            _stage.Run(1.1);
            Assert.True(usage.IsCompletedSuccessfully);
        }

        // The calls start about 1.1 seconds apart, at 0, 1.1, 2.2, 3.3 and 4.4. Those at 0 and 3.3
        // measure; the others fall within three seconds of a measurement.
        Assert.Equal(2, hardware.Readings);
    }

    [Fact]
    public async Task Unknown_and_failing_readings_are_left_out_of_the_device_description()
    {
        PerformanceMetricsManager.Use(static () => new Hardware());
        Task<IReadOnlyDictionary<string, object>> device = PerformanceMetricsManager.GetDeviceHardwareInformation();
        _stage.Step();

        Assert.Equal(["cpu_64bit", "device_ram"], (await device).Keys);
        // The failing reading is logged under its name and does not stop the rest, while the
        // unavailable one is left out silently.
        Assert.Contains("details:NumberOfCores", Assert.Single(_stage.Errors));
    }

    private sealed class Hardware : IHardwareInformation
    {
        public int Readings { get; private set; }

        public int? NumberOfCores => throw new IOException();

        public bool? Is64Bit => true;

        public int? MinScalingFrequency => PerformanceMetricsManager.InformationNotAvailable;

        /// <summary>
        /// Counting in the getter makes the number of reads equal the number of measurements taken.
        /// </summary>
        public int? ClockSpeed => ++Readings;
    }
}
