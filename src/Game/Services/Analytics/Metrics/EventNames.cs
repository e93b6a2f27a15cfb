/*
 * Names the performance spans for startup, screen changes, configuration loading and parsing, and
 * offline sessions, in one place so that the code that records them shares the same texts.
 */
namespace Tilewind.Services.Analytics.Metrics;

/// <summary>The names of performance spans.</summary>
public static class EventNames
{
    public const string InitialLoading = "initial_loading";
    public const string ScreenLoading = "screen_loading";
    public const string AllConfigsLoadVital = "all_configs_load_vital";
    public const string AllConfigsLoadFromServer = "all_configs_load_from_server";
    public const string ConfigLoadSuccess = "config_load_success";
    public const string ConfigLoadFail = "config_load_fail";
    public const string ConfigParse = "config_parse";
    public const string OfflineSession = "offline_session";
}
