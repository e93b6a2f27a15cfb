namespace Tilewind.Services.Analytics.Events;

/// <summary>The words in which interactions are reported.</summary>
public static class DauInteractions
{
    /// <summary>Taps on modals that opened by themselves. Whoever opens one awaits the taps of its family.</summary>
    public static class TapOnAutoPopups
    {
        public const string Name = "tap_on_auto_popups";
        public const string GameEventClick = "game_event_clicks";
        public const string GameEventClose = "game_event_close";

        private static readonly ProcessValue<HashSet<string>> s_expectedLogs =
            ProcessValue<HashSet<string>>.MadeBy(static () => []);

        public static void AwaitLogs(params string[] families) => s_expectedLogs.Value.UnionWith(families);

        public static void ClearAwaitLogs(params string[] families) => s_expectedLogs.Value.ExceptWith(families);

        public static bool IsAwaitingLog(string family) => s_expectedLogs.Value.Contains(family);

        public static void LogIfExpected(string family, string id)
        {
            if (IsAwaitingLog(family))
                Analytics.LogEvent(new DauInteractionsEvent(Name, family, id, 0));
        }
    }
}
