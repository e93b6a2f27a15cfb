using System.Collections.Concurrent;
using System.Numerics;
using Engine.Drawing;
using Engine.Loop;
using Engine.Scene;
using Engine.Storage;
using Engine.Ui;
using Engine.Web;

namespace Engine.Testing;

/// <summary>A whole game loop without window, sound or network: one step is one frame of a fixed length.</summary>
public sealed partial class TestStage : IDisposable
{
    private readonly SynchronizationContext? _before = SynchronizationContext.Current;
    private readonly ConcurrentQueue<LogEntry> _log = new();
    private readonly Lazy<string> _dataFolder = new(static () => Directory.CreateTempSubdirectory("game-test-").FullName);

    public TestStage(int width = 1080, int height = 1920, bool realWorkers = false)
    {
        ProcessValue.ResetAll();
        EngineLog.Written += _log.Enqueue;
        Loop = new GameLoop(new GameClock(new DateTimeOffset(2024, 5, 1, 12, 0, 0, TimeSpan.Zero)), inlineJobs: !realWorkers);

        WebRequest.Transport = Web;
        Preferences.Store = new PreferenceStore();
        GameFolders.UseData(_dataFolder);
        GameScreen.Resize(new Vector2(width, height));
        Canvas = new SceneObject("Canvas", ui: true);
        Canvas.Add<UiCanvas>();
    }

    public GameLoop Loop { get; }

    public GameClock Clock => Loop.Clock;

    /// <summary>A canvas of the size of the screen.</summary>
    public SceneObject Canvas { get; }

    /// <summary>Answers every web request; no test reaches the network.</summary>
    public WebTwin Web { get; } = new();

    public double FrameSeconds { get; init; } = 1 / 60.0;

    /// <summary>Everything that was logged as a failure, whole.</summary>
    public IReadOnlyList<string> Errors =>
        _log.Where(entry => entry.Severity >= LogSeverity.Error).Select(entry => entry.ToString()).ToList();

    public IReadOnlyCollection<LogEntry> Log => _log;

    public void ForgetErrors() => _log.Clear();

    /// <summary>Runs exactly this many frames.</summary>
    public void Step(int frames = 1)
    {
        for (int i = 0; i < frames; i++)
        {
            Clock.Advance(TimeSpan.FromSeconds(FrameSeconds));
            Loop.Step(FrameSeconds);
        }
    }

    public void Run(double seconds) => Step((int)Math.Ceiling((seconds / FrameSeconds) - 1e-4));

    /// <summary>Steps until the condition holds; false when it does not within so many frames.</summary>
    public bool StepUntil(Func<bool> condition, int maxFrames = 600)
    {
        for (int i = 0; i < maxFrames && !condition(); i++)
            Step();

        return condition();
    }

    public void Dispose()
    {
        foreach (Transform root in Loop.Roots.ToArray())
            root.SceneObject.DestroyNow();

        // Settings may still be on their way to the disk.
        if (_dataFolder.IsValueCreated)
            SpinWait.SpinUntil(() => TryDelete(_dataFolder.Value), TimeSpan.FromSeconds(5));

        ProcessValue.ResetAll();
        SynchronizationContext.SetSynchronizationContext(_before);
    }

    private static bool TryDelete(string folder)
    {
        try
        {
            Directory.Delete(folder, recursive: true);
            return true;
        }
        catch (IOException)
        {
            return !Directory.Exists(folder);
        }
    }
}
