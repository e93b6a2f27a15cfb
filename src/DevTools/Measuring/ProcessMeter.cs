using System.Diagnostics;
using Engine.Devices;
using Tilewind.DevTools.Bots;
using Tilewind.DevTools.Journeys;
using Tilewind.Ui.Screens;

namespace Tilewind.DevTools.Measuring;

/// <summary>
/// Measures the real program from inside, prints lines of the form "name: number" for the benchmarks, and quits.
/// </summary>
internal sealed class ProcessMeter : Component
{
    private const double SlowFrameMilliseconds = 1000 / 60.0;
    private const int RoundLevels = 3;

    private long _frameStart;
    private int _slowFrames;
    private double _slowestSeen;
    private double _slowestCovered;
    private ScreensManager? _screens;

    private bool IsCovered => _screens.OrNull() is not { IsTransitionInProgress: false } screens
        || screens.GetCurrentController() is null
        || screens.GetCurrentScreenType() == ScreenType.LoadingScreen;

    public static void Start(Measurement measurement) =>
        new SceneObject("Meter") { KeepAcrossScenes = true }.Add<ProcessMeter>().RunAsync(measurement).Forget();

    protected override void OnFrame() => _screens = _screens.OrNull() ?? Sight.Find<ScreensManager>();

    private static void Print(string name, double number) =>
        Console.WriteLine(FormattableString.Invariant($"{name}: {number:0.#}"));

    private async Task RunAsync(Measurement measurement)
    {
        await Frames.Until(() => !IsCovered && Sight.Controls().Any(), LifeToken);
        using Process process = Process.GetCurrentProcess();
        Print("first-tap-ms", (GameLoop.Current.Clock.GetUtcNow() - process.StartTime).TotalMilliseconds);
        if (measurement == Measurement.Round)
        {
            await PlayRoundAsync();
            process.Refresh();
            Print("slow-frames", _slowFrames);
            Print("slowest-seen-frame-ms", _slowestSeen);
            Print("slowest-covered-frame-ms", _slowestCovered);
            Print("resident-mb", process.WorkingSet64 >> 20);
        }

        AppEvents.QuitWanted.Raise();
    }

    private async Task PlayRoundAsync()
    {
        // The game's own time runs from reading the input to the start of drawing.
        GameLoop.Current.ReadingInput += () => _frameStart = Stopwatch.GetTimestamp();
        GameLoop.Current.Presentation.Add(int.MinValue, (_, _) => EndFrame());
        await SceneObject.Add<PlayerBot>().PlayAsync(RoundLevels);
    }

    private void EndFrame()
    {
        double milliseconds = _frameStart == 0 ? 0 : Stopwatch.GetElapsedTime(_frameStart).TotalMilliseconds;
        if (IsCovered)
        {
            _slowestCovered = Math.Max(_slowestCovered, milliseconds);
            return;
        }

        _slowestSeen = Math.Max(_slowestSeen, milliseconds);
        if (milliseconds > SlowFrameMilliseconds)
            _slowFrames++;
    }
}
