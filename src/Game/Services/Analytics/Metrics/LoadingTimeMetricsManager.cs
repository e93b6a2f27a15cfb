using Tilewind.App.Logging;

namespace Tilewind.Services.Analytics.Metrics;

/// <summary>Notes how long loading took, in the local log.</summary>
public static partial class LoadingTimeMetricsManager
{
    private static readonly ProcessValue<DateTimeOffset> s_vitalsStart = new(default);
    private static readonly ProcessValue<DateTimeOffset> s_serverStart = new(default);

    public static void VitalsConfigsLoadingStart() => s_vitalsStart.Value = MetricsManagerHelper.DateTimeOffsetUtcNowBasedOnPause;

    public static void ReportAllVitalConfigsLoad() => Report("all_configs_load_vital", s_vitalsStart.Value);

    public static void ServerConfigsLoadingStart() => s_serverStart.Value = MetricsManagerHelper.DateTimeOffsetUtcNowBasedOnPause;

    public static void ReportAllServerConfigsLoad() => Report("all_configs_load_from_server", s_serverStart.Value);

    public static void ReportConfigLoadSuccess(string configName, DateTimeOffset startTime, bool fromServer) =>
        Report($"config_load_success/{configName}", startTime);

    public static void ReportConfigLoadFail(string configName, string reason, DateTimeOffset startTime, bool fromServer) =>
        Report($"config_load_fail/{configName}/{reason}", startTime);

    public static void ReportConfigParse(string configName, DateTimeOffset startTime) =>
        Report($"config_parse/{configName}", startTime);

    private static void Report(string name, DateTimeOffset startTime)
    {
        TimeSpan time = MetricsManagerHelper.DateTimeOffsetUtcNowBasedOnPause - startTime;
        QzvDebug.Log(LogCat.Analytics, $"{name} {time.TotalMilliseconds:0} ms");
    }
}
