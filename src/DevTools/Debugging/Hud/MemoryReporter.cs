using System.Numerics;
using Tilewind.Core.Components;
using Tilewind.DevTools.Debugging.Kit;
using Tilewind.Services.Analytics.Metrics;
using Tilewind.Ui.Views;

namespace Tilewind.DevTools.Debugging.Hud;

/// <summary>Shows the memory in use above every screen, once a second.</summary>
internal sealed class MemoryReporter : QzvComponent
{
    private static readonly TimeSpan s_memoryInfoFetchInterval = TimeSpan.FromSeconds(1);

    private UiText _realRamUsageInfoText = null!;
    private UiText _engineRamUsageInfoText = null!;
    private DateTimeOffset _lastMemoryInfoFetchTime = DateTimeOffset.MinValue;

    public static MemoryReporter Create()
    {
        SceneObject canvas = DebugLayout.Canvas(parent: null, "MemoryInfo", CanvasOrder.Popups);
        canvas.Add<UiGroup>(static group => group.BlocksPointer = false);
        DebugRows rows = DebugRows.Window(canvas, "Figures", width: 600, new Vector2(0, 720));
        return canvas.Add<MemoryReporter>(reporter =>
            (reporter._realRamUsageInfoText, reporter._engineRamUsageInfoText) = (rows.Label(), rows.Label()));
    }

    protected override void OnFrame()
    {
        DateTimeOffset now = GameLoop.Current.Clock.GetUtcNow();
        if (now - _lastMemoryInfoFetchTime < s_memoryInfoFetchInterval)
            return;

        _lastMemoryInfoFetchTime = now;
        FetchAsync().Forget();
    }

    private async Task FetchAsync()
    {
        IReadOnlyDictionary<string, object> usage = await PerformanceMetricsManager.GetHardwareUsageInformation();
        if (!this.IsAlive())
            return;

        _realRamUsageInfoText.Text = usage.TryGetValue(EventParameters.RealRamUsage, out object? real)
            ? $"Real RAM Usage: {real} mb"
            : "Real RAM Usage Not Supported";
        _engineRamUsageInfoText.Text = usage.TryGetValue(EventParameters.EngineRamUsage, out object? engine)
            ? $"Engine RAM Usage: {engine} mb"
            : "Engine RAM Usage: Not Supported";
    }
}
