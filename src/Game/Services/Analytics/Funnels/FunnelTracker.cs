/*
 * Keeps one text record per funnel in Preferences, where a non-empty record means the funnel is
 * still open. Start, update and replace write it, and EndFunnel removes it. Whatever is left at
 * the next start is sent by SendFunnels, which must run before new funnels are started.
 */
using Engine.Storage;
using Tilewind.App.Logging;
using Tilewind.Services.Analytics.Events;

namespace Tilewind.Services.Analytics.Funnels;

/// <summary>Notes how far something has come, so that the next start can report where the program died.</summary>
public static class FunnelTracker
{
    public static void StartFunnel(Funnel funnel, string data)
    {
        // An open record is kept, not overwritten.
        if (GetRecord(funnel).Length > 0)
            QzvDebug.LogErrorFormat(LogCat.General, "Funnel {0} has already been started", funnel);
        else
            Store(funnel, data);
    }

    public static void UpdateFunnel(Funnel funnel, string data)
    {
        // Appends to an open funnel only: "a" updated with "b" becomes "a|b".
        if (GetRecord(funnel) is { Length: > 0 } record)
            Store(funnel, $"{record}|{data}");
    }

    public static void ReplaceFunnel(Funnel funnel, string data)
    {
        if (GetRecord(funnel).Length > 0)
            Store(funnel, data);
    }

    public static void EndFunnel(Funnel funnel)
    {
        if (GetRecord(funnel).Length == 0)
            return;

        Preferences.Delete(GetFunnelKey(funnel));
        Preferences.Save();
    }

    /// <summary>Reports everything that the last run left unfinished.</summary>
    public static void SendFunnels()
    {
        foreach (Funnel funnel in Enum.GetValues<Funnel>())
            SendFunnel(funnel);

        // Saves the deletions once, after the loop.
        Preferences.Save();
    }

    public static void SendFunnel(Funnel funnel)
    {
        if (GetRecord(funnel) is not { Length: > 0 } record)
            return;

        // Logged before the deletion, so an exception here keeps the record.
        Analytics.LogEvent(new FunnelStuckEvent(funnel.ToString(), record));
        Preferences.Delete(GetFunnelKey(funnel));
    }

    public static string GetFunnelKey(Funnel funnel) => $"Funnels/{funnel}";

    private static string GetRecord(Funnel funnel) => Preferences.GetString(GetFunnelKey(funnel));

    /// <summary>
    /// Saves at once, so the record outlives a crash.
    /// </summary>
    private static void Store(Funnel funnel, string record)
    {
        Preferences.Set(GetFunnelKey(funnel), record);
        Preferences.Save();
    }
}
