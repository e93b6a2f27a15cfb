/*
 * Runs one measurement from start to exit. Start creates a component that survives scene changes,
 * and RunAsync waits for the first usable screen, then plays one round or many as the measurement
 * asks. During play, a hook at input reading stores the frame's starting cost and EndFrame
 * compares against it. Frames are judged by whether the player sees the game or a loading screen
 * or transition covers it.
 */
using System.Diagnostics;
using System.Runtime;
using Engine.Devices;
using Tilewind.DevTools.Journeys;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.DevTools.Measuring;

/// <summary>
/// Measures the real program from inside, prints lines of the form "name: number" for the benchmarks, and quits.
/// </summary>
/// <remarks>Each frame that is too slow is also described on the error stream.</remarks>
internal sealed class ProcessMeter : Component
{
    /// <summary>
    /// About 16.7 ms, the length of one frame at 60 frames per second.
    /// </summary>
    private const double SlowFrameMilliseconds = 1000 / 60.0;
    private const double SlowCoveredFrameMilliseconds = 50;

    private static readonly TimeSpan s_hour = TimeSpan.FromHours(1);

    /// <summary>
    /// Stays at its default until input is first read after the hooks are added.
    /// </summary>
    private FrameCost _frameStart;
    private int _slowFrames;
    private double _slowestSeen;
    private double _slowestCovered;
    private ScreensManager? _screens;
    /// <summary>
    /// Set before EndFrame is registered, which reads it for its report.
    /// </summary>
    private RoundBot _bot = null!;

    private static long ResidentMegabytes => Environment.WorkingSet >> 20;

    /// <summary>
    /// Also counts as covered while no screens manager or no current controller exists, as during
    /// startup.
    /// </summary>
    private bool IsCovered => _screens.OrNull() is not { IsTransitionInProgress: false } screens
        || screens.GetCurrentController() is null
        || screens.GetCurrentScreenType() == ScreenType.LoadingScreen;

    public static void Start(Measurement measurement) =>
        new SceneObject("Meter") { KeepAcrossScenes = true }.Add<ProcessMeter>().RunAsync(measurement).Forget();

    /// <summary>
    /// Looks the manager up again only while none is known or the known one is gone.
    /// </summary>
    protected override void OnFrame() => _screens = _screens.OrNull() ?? Sight.Find<ScreensManager>();

    private static void Print(string name, double number) =>
        Console.WriteLine(FormattableString.Invariant($"{name}: {number:0.#}"));

    /// <summary>
    /// The managed figures describe the latest garbage collection, not this very moment, whereas
    /// resident memory is read now. The suffix keeps the names of later rounds apart.
    /// </summary>
    private static void PrintMemory(string moment)
    {
        GCMemoryInfo managed = GC.GetGCMemoryInfo();
        Print("resident-mb" + moment, ResidentMegabytes);
        Print("managed-mb" + moment, managed.TotalCommittedBytes >> 20);
        Print("managed-gaps-mb" + moment, managed.FragmentedBytes >> 20);
        Print("compiled-methods" + moment, JitInfo.GetCompiledMethodCount());
    }

    private async Task RunAsync(Measurement measurement)
    {
        try
        {
            await Frames.Until(() => !IsCovered && Sight.Controls().Any(), LifeToken);
            // Taken before the process is queried, so that the query does not add to the result.
            DateTimeOffset firstTap = GameLoop.Current.Clock.GetUtcNow();
            using Process process = Process.GetCurrentProcess();
            Print("first-tap-ms", (firstTap - process.StartTime).TotalMilliseconds);
            if (measurement != Measurement.FirstTap)
                await MeasureRoundAsync();

            if (measurement == Measurement.Hour)
                await MeasureHourAsync();
        }
        catch (JourneyException failure)
        {
            // A failed journey is logged and still reaches the quit below, but the figures not yet
            // printed are missing.
            EngineLog.Exception(failure);
        }

        AppEvents.QuitWanted.Raise();
    }

    /// <summary>
    /// Must run once only: its hooks are never removed, and a second set would count each slow
    /// frame twice. They keep describing slow frames during the hour, after the totals have been
    /// printed.
    /// </summary>
    private async Task MeasureRoundAsync()
    {
        // The game's own time runs from reading the input to the start of drawing.
        _bot = SceneObject.Add<RoundBot>();
        GameLoop.Current.ReadingInput += () => _frameStart = FrameCost.Now;
        GameLoop.Current.Presentation.Add(int.MinValue, (_, _) => EndFrame());
        await _bot.PlayAsync();
        Print("slow-frames", _slowFrames);
        Print("slowest-seen-frame-ms", _slowestSeen);
        Print("slowest-covered-frame-ms", _slowestCovered);
        PrintMemory("");
    }

    private async Task MeasureHourAsync()
    {
        // Starts at 2 because MeasureRoundAsync has played the first round. The time is checked
        // between rounds only, so the last one may run past the hour.
        for (int round = 2; FrameTime.UnscaledNow < s_hour.TotalSeconds; round++)
        {
            await _bot.PlayAsync();
            PrintMemory($"-round-{round}");
        }
    }

    private void EndFrame()
    {
        // The hooks may be added in the middle of a frame, whose start was then never recorded.
        if (_frameStart == default)
            return;

        FrameCost cost = FrameCost.Now.Since(_frameStart);
        double milliseconds = cost.Elapsed.TotalMilliseconds;
        bool isCovered = IsCovered;
        if (isCovered)
            _slowestCovered = Math.Max(_slowestCovered, milliseconds);
        else
            _slowestSeen = Math.Max(_slowestSeen, milliseconds);

        // A frame of 30 ms is slow when seen but passes when covered. A covered one of 60 ms is
        // described below, yet not added to the slow frames.
        if (milliseconds <= (isCovered ? SlowCoveredFrameMilliseconds : SlowFrameMilliseconds))
            return;

        if (!isCovered)
            _slowFrames++;

        // An open modal names the place better than the screen beneath it, so it goes first.
        string place = Sight.Find<ModalsManager>()?.CurrentActiveModal?.GetType().Name ?? $"{_screens?.GetCurrentScreenType()}";
        Console.Error.WriteLine($"A {(isCovered ? "covered" : "seen")} frame took {cost} in {place}, after {_bot.Doing}");
    }
}
