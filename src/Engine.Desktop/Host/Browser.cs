/*
 * Hands the page's absolute address to the system shell, which picks the program, and turns a
 * failure to start one into a warning in the log.
 */
using System.ComponentModel;
using System.Diagnostics;
using Engine.Loop;

namespace Engine.Desktop.Host;

/// <summary>Opens web pages outside the game.</summary>
internal static class Browser
{
    public static void Open(Uri page)
    {
        try
        {
            using Process? browser = Process.Start(new ProcessStartInfo(page.AbsoluteUri) { UseShellExecute = true });
        }
        catch (Win32Exception failure)
        {
            EngineLog.Warning($"No program opens {page}: {failure.Message}");
        }
    }
}
