using System.Collections.Concurrent;
using System.Numerics;
using Engine.Drawing;
using Engine.Input;
using Engine.Loop;
using Engine.Scene;
using Engine.Storage;
using Engine.Templating;
using Engine.Ui;
using Engine.Ui.Layout;
using Engine.Values;
using Engine.Web;

namespace Engine.Testing;

/// <summary>A whole game loop without window, sound or network: one step is one frame of a fixed length.</summary>
public sealed class TestStage : IDisposable
{
    private readonly SynchronizationContext? _before = SynchronizationContext.Current;
    private readonly ConcurrentQueue<LogEntry> _log = new();
    private readonly Lazy<string> _dataFolder = new(static () => Directory.CreateTempSubdirectory("game-test-").FullName);

    /// <summary>The date at which a stage's clock begins: a Wednesday, at noon.</summary>
    public static readonly DateTimeOffset FirstDate = new(2024, 5, 1, 12, 0, 0, TimeSpan.Zero);

    public TestStage(int width = 1080, int height = 1920, bool realWorkers = false)
    {
        ProcessValue.ResetAll();
        EngineLog.Written += _log.Enqueue;
        Loop = new GameLoop(new GameClock(FirstDate), inlineJobs: !realWorkers);

        RandomSeeds.Fix(1);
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

    /// <summary>The full text of every logged error.</summary>
    public IReadOnlyList<string> Errors =>
        _log.Where(entry => entry.Severity >= LogSeverity.Error).Select(entry => entry.ToString()).ToList();

    public IReadOnlyCollection<LogEntry> Log => _log;

    private static InputQueue Input => InputQueue.Current;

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

    /// <summary>
    /// Steps frames until the condition holds. Returns false if it does not within <paramref name="maxFrames"/>.
    /// </summary>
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

    /// <summary>The middle of a part of the interface, in pixels of the screen.</summary>
    public static Vector2 MiddleOf(Transform part)
    {
        var rect = (UiRect)part;
        return rect.ToScreen(rect.Rect.Center);
    }

    /// <summary>Puts a finger on the middle of the part and lifts it, as a player would: what lies above gets the tap.</summary>
    public void Tap(Component part) => Tap(MiddleOf(part.Transform));

    public void Tap(SceneObject part) => Tap(MiddleOf(part.Transform));

    public void Tap(Vector2 position) => Send(InputEvent.Press(position), InputEvent.Release(position));

    /// <summary>Moves a finger over the screen, one frame for each step, and lifts it.</summary>
    public void Drag(Vector2 from, Vector2 to, int frames = 4)
    {
        Send(InputEvent.Press(from));
        for (int i = 1; i <= frames; i++)
        {
            Send(InputEvent.Move(Vector2.Lerp(from, to, i / (float)frames)));
            Step();
        }

        Send(InputEvent.Release(to));
    }

    public void Drag(Component part, Vector2 way, int frames = 4)
    {
        Vector2 from = MiddleOf(part.Transform);
        Drag(from, from + way, frames);
    }

    /// <summary>Turns the mouse wheel above a part; up is positive.</summary>
    public void Wheel(Component part, float notches) =>
        Send(InputEvent.Roll(MiddleOf(part.Transform), new Vector2(0, notches)));

    /// <summary>Types into whatever has the focus.</summary>
    public void Type(string text) => Send(InputEvent.Type(text));

    /// <summary>Presses and lifts a key, and runs the frame that sees it.</summary>
    public void Press(Key key)
    {
        InputQueue.Push(InputEvent.KeyDown(key));
        InputQueue.Push(InputEvent.KeyUp(key));
        Step();
    }

    /// <summary>Hands over events of any kind and lets the game answer them at once.</summary>
    public void Send(params InputEvent[] events)
    {
        LayoutRunner.Current.Run();
        foreach (InputEvent input in events)
            InputQueue.Push(input);

        Input.HandleAll();
    }

    /// <summary>Copies the template onto the canvas and returns its presenter.</summary>
    public T Show<T>(string template)
        where T : class
    {
        SceneObject pattern = Templates.Get(template) ?? throw new ArgumentException($"Nobody builds a template '{template}'");
        return Templates.Copy(pattern, Canvas.Transform).GetInChildren<T>(includeInactive: true)
            ?? throw new ArgumentException($"Template '{template}' has no {typeof(T).Name}");
    }

    /// <summary>The component on a new object with every authored field filled, as a template of its own would do.</summary>
    public T Wired<T>(Action<T>? setUp = null)
        where T : Component, new()
    {
        var holder = new SceneObject(typeof(T).Name, Canvas.Transform);
        holder.SetActive(false);
        T component = holder.Add(setUp);
        Templates.Wire(component);
        holder.SetActive(true);
        return component;
    }
}
