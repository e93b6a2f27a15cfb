using System.Collections.Concurrent;
using System.Numerics;
using Engine.Drawing;
using Engine.Scene;
using Engine.Ui;

namespace Engine.Loop;

/// <summary>Runs the frames: every step in one fixed order, in the game and in tests alike.</summary>
public sealed class GameLoop : SynchronizationContext
{
    public const float FixedDelta = 0.02f;

    /// <summary>The most seconds that one frame counts for, so that the game does not jump ahead after a stall.</summary>
    public const double LongestFrame = 1 / 3.0;

    private static readonly ProcessValue<GameLoop?> s_current = new(null);

    private readonly HookList _frame = new();
    private readonly HookList _lateFrame = new();
    private readonly HookList _fixedStep = new();
    private readonly HookList _rectWatchers = new();
    private readonly List<Component> _toStart = [];
    private readonly List<Routine> _routines = [];
    private double _fixedTime;

    private readonly List<(EngineObject Thing, double Due)> _marked = [];
    private CancellationTokenSource _scene = new();
    private Action? _nextScene;
    private readonly List<(UiRect Rect, Vector2 Size)> _resized = [];

    private readonly ConcurrentQueue<(SendOrPostCallback Call, object? State)> _posted = new();
    private readonly ConcurrentQueue<(SendOrPostCallback Call, object? State)> _postedToEndOfFrame = new();
    private readonly int _mainThread = Environment.CurrentManagedThreadId;
    private readonly bool _inlineJobs;
    private readonly Lock _waitsLock = new();
    private List<PendingWait> _waits = [];
    private List<PendingWait> _asked = [];
    private readonly List<PendingWait> _due = [];

    public GameLoop(GameClock clock, bool inlineJobs = false)
    {
        Clock = clock;
        _inlineJobs = inlineJobs;
        s_current.Value = this;
        SetSynchronizationContext(this);
    }

    public static new GameLoop Current =>
        s_current.Value ?? throw new InvalidOperationException("No game loop runs: create one first, in tests a TestStage");

    public GameClock Clock { get; }

    public int Frame { get; private set; }

    public float Delta { get; private set; }

    public float UnscaledDelta { get; private set; }

    public double Now { get; private set; }

    public double UnscaledNow { get; private set; }

    /// <summary>Objects without a parent, in drawing order.</summary>
    public IReadOnlyList<Transform> Roots => RootTransforms;

    /// <summary>Changes whenever objects are created, destroyed, reparented, activated or deactivated.</summary>
    public int TreeVersion { get; internal set; }

    /// <summary>Raised at the start of a frame. Input devices hand over their events here.</summary>
    public event Action? ReadingInput;

    /// <summary>Runs after the frame hooks, waits and routines: animators, tweens and particles, in the order of their
    /// numbers.</summary>
    public FrameSteps Motion { get; } = new();

    /// <summary>Runs after the late hooks: tweens that follow what those moved.</summary>
    public FrameSteps LateMotion { get; } = new();

    /// <summary>Positions the rectangles before drawing. Runs once more when a component answers a change of its size.</summary>
    public FrameSteps Layout { get; } = new();

    /// <summary>Runs after the layout: drawing and sound. Absent in tests.</summary>
    public FrameSteps Presentation { get; } = new();

    /// <summary>The visible drawables in drawing order. It also serves hit tests.</summary>
    public DrawList DrawList { get; } = new();

    internal List<Transform> RootTransforms { get; } = [];

    /// <summary>Raised after the old scene's objects are destroyed and before the new scene is built.</summary>
    public event Action? SceneUnloaded;

    /// <summary>Cancelled when the scene is replaced.</summary>
    public CancellationToken SceneToken => _scene.Token;

    public bool OnMainThread => Environment.CurrentManagedThreadId == _mainThread;

    /// <summary>Runs one frame that takes this many seconds.</summary>
    public void Step(double seconds)
    {
        BeginFrame(seconds);

        Guard(static loop => loop.ReadingInput?.Invoke(), this);
        RunPosted(_posted);
        StartNewComponents();
        RunFixedSteps();
        RunFrameHooks();
        ResumeWaits();
        ResumeRoutines(RoutinePhase.Frame);
        Motion.Run(Delta, UnscaledDelta);
        RunLateFrameHooks();
        LateMotion.Run(Delta, UnscaledDelta);
        DestroyMarked();
        ChangeScene();
        Layout.Run(Delta, UnscaledDelta);
        if (NotifyRectChanges())
            Layout.Run(Delta, UnscaledDelta);

        Presentation.Run(Delta, UnscaledDelta);
        RunPosted(_postedToEndOfFrame);
        ResumeRoutines(RoutinePhase.EndOfFrame);
        _routines.RemoveAll(static routine => routine.Done);
    }

    internal static void Guard(Action hook, object? source)
    {
        try
        {
            hook();
        }
        catch (Exception failure)
        {
            EngineLog.Exception(failure, source);
        }
    }

    internal static void Guard<T>(Action<T> call, T argument)
    {
        try
        {
            call(argument);
        }
        catch (Exception failure)
        {
            EngineLog.Exception(failure, argument);
        }
    }

    internal void Register(Component component)
    {
        ComponentHooks hooks = component.Hooks;
        if (hooks.Frame)
            _frame.Add(component);

        if (hooks.LateFrame)
            _lateFrame.Add(component);

        if (hooks.FixedStep)
            _fixedStep.Add(component);

        if (hooks.RectChanged)
            _rectWatchers.Add(component);
    }

    internal void NoteDestroyed(Component component)
    {
        ComponentHooks hooks = component.Hooks;
        if (hooks.Frame)
            _frame.NoteDestroyed();

        if (hooks.LateFrame)
            _lateFrame.NoteDestroyed();

        if (hooks.FixedStep)
            _fixedStep.NoteDestroyed();

        if (hooks.RectChanged)
            _rectWatchers.NoteDestroyed();
    }

    internal void StartSoon(Component component) => _toStart.Add(component);

    internal void Begin(Routine routine)
    {
        routine.Advance();
        if (!routine.Done)
            _routines.Add(routine);
    }

    private void BeginFrame(double seconds)
    {
        Frame++;
        double scaled = Math.Min(seconds, LongestFrame) * FrameTime.Scale;
        UnscaledDelta = (float)seconds;
        UnscaledNow += seconds;
        Delta = (float)scaled;
        Now += scaled;
        _fixedTime += scaled;
    }

    private void StartNewComponents()
    {
        // Grows while it runs: what a start hook creates starts in the same frame.
        for (int i = 0; i < _toStart.Count; i++)
            _toStart[i].RunStart();

        _toStart.Clear();
    }

    private void RunFixedSteps()
    {
        const double slack = 1e-5;
        for (; _fixedTime >= FixedDelta - slack; _fixedTime -= FixedDelta)
        {
            List<Component> components = _fixedStep.Current();
            foreach (Component component in components)
            {
                try
                {
                    if (component.ReadyForFrames)
                        component.CallFixedStep();
                }
                catch (Exception failure)
                {
                    EngineLog.Exception(failure, component);
                }
            }

            ResumeRoutines(RoutinePhase.FixedStep);
        }
    }

    private void RunFrameHooks()
    {
        foreach (Component component in _frame.Current())
        {
            try
            {
                if (component.ReadyForFrames)
                    component.CallFrame();
            }
            catch (Exception failure)
            {
                EngineLog.Exception(failure, component);
            }
        }
    }

    private void RunLateFrameHooks()
    {
        foreach (Component component in _lateFrame.Current())
        {
            try
            {
                if (component.ReadyForFrames)
                    component.CallLateFrame();
            }
            catch (Exception failure)
            {
                EngineLog.Exception(failure, component);
            }
        }
    }

    private void ResumeRoutines(RoutinePhase phase)
    {
        // Routines that start meanwhile have had their first step and wait for the next frame.
        int count = _routines.Count;
        for (int i = 0; i < count; i++)
            _routines[i].Step(phase);
    }

    /// <summary>Replaces the scene at the end of the frame. Objects marked to be kept stay.</summary>
    public void LoadScene(Action build) => _nextScene = build;

    internal void DestroyLater(EngineObject thing, float delaySeconds) =>
        _marked.Add((thing, delaySeconds <= 0 ? double.MinValue : Now + delaySeconds));

    private void DestroyMarked()
    {
        if (_marked.Count == 0)
            return;

        // Objects that a destroy hook marks are destroyed in the same frame.
        for (int i = 0; i < _marked.Count; i++)
        {
            (EngineObject thing, double due) = _marked[i];
            if (due > Now)
                continue;

            if (thing is SceneObject sceneObject)
                sceneObject.DestroyNow();
            else if (thing is Component component)
                component.DestroyNow();
        }

        _marked.RemoveAll(static mark => mark.Thing.Destroyed);
    }

    private void ChangeScene()
    {
        if (_nextScene is not { } build)
            return;

        _nextScene = null;
        foreach (Transform root in RootTransforms.ToArray())
        {
            if (!root.SceneObject.KeepAcrossScenes)
                root.SceneObject.DestroyNow();
        }

        CancellationTokenSource old = _scene;
        _scene = new CancellationTokenSource();
        old.Cancel();
        Guard(static loop => loop.SceneUnloaded?.Invoke(), this);
        Guard(build, this);
    }

    /// <summary>Tells components that the size of their rectangle changed; true when there were any.</summary>
    private bool NotifyRectChanges()
    {
        bool any = false;
        foreach (Component component in _rectWatchers.Current())
        {
            if (component.Transform is not UiRect rect)
                continue;

            Vector2 before = rect.SizeAtLayout;
            _resized.Add((rect, rect.Size));
            if (!component.Running || float.IsNaN(before.X) || before == rect.Size)
                continue;

            any = true;
            Guard(static watcher => watcher.CallRectChanged(), component);
        }

        foreach ((UiRect rect, Vector2 size) in _resized)
            rect.SizeAtLayout = size;

        _resized.Clear();
        return any;
    }

    public override SynchronizationContext CreateCopy() => this;

    /// <summary>Runs the call at the start of the next frame, after the input.</summary>
    public override void Post(SendOrPostCallback d, object? state) => _posted.Enqueue((d, state));

    public void Post(Action call) => Post(static work => ((Action)work!)(), call);

    /// <summary>Runs the call on the main thread after the current frame is drawn. It may be posted from any thread.</summary>
    public void PostToEndOfFrame(Action call) => _postedToEndOfFrame.Enqueue((static work => ((Action)work!)(), call));

    public override void Send(SendOrPostCallback d, object? state)
    {
        if (!OnMainThread)
            throw new NotSupportedException("A worker never waits for the main thread: use Post or Frames.ToMainThread");

        d(state);
    }

    internal Task Await(Func<bool> ready, CancellationToken cancel)
    {
        var wait = new PendingWait(ready, cancel.CanBeCanceled ? cancel : SceneToken, Frame);
        lock (_waitsLock)
            _waits.Add(wait);

        return wait.Task;
    }

    internal Task<T> RunJob<T>(Func<T> job)
    {
        if (!_inlineJobs)
            return Task.Run(job);

        var done = new TaskCompletionSource<T>();
        Post(() =>
        {
            try
            {
                done.SetResult(job());
            }
            catch (OperationCanceledException)
            {
                done.SetCanceled();
            }
            catch (Exception failure)
            {
                done.SetException(failure);
            }
        });
        return done.Task;
    }

    private static void RunPosted(ConcurrentQueue<(SendOrPostCallback Call, object? State)> posted)
    {
        // Only what is there now: work that posts more work must not hold the frame.
        for (int left = posted.Count; left > 0 && posted.TryDequeue(out var post); left--)
        {
            try
            {
                post.Call(post.State);
            }
            catch (Exception failure)
            {
                EngineLog.Exception(failure);
            }
        }
    }

    private void ResumeWaits()
    {
        lock (_waitsLock)
        {
            if (_waits.Count == 0)
                return;

            (_waits, _asked) = (_asked, _waits);
        }

        // Conditions run outside the lock: they are game code and may begin waits of their own.
        int kept = 0;
        for (int i = 0; i < _asked.Count; i++)
        {
            PendingWait wait = _asked[i];
            if (wait.IsOver(Frame))
                _due.Add(wait);
            else
                _asked[kept++] = wait;
        }

        _asked.RemoveRange(kept, _asked.Count - kept);
        lock (_waitsLock)
            _waits.InsertRange(0, _asked);

        _asked.Clear();
        foreach (PendingWait wait in _due)
            wait.Resume();

        _due.Clear();
    }
}
