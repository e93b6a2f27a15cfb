using Engine.Drawing;
using Engine.Scene;

namespace Engine.Loop;

/// <summary>Runs the frames: every step in one fixed order, in the game and in tests alike.</summary>
public sealed partial class GameLoop : SynchronizationContext
{
    public const float FixedDelta = 0.02f;

    /// <summary>After a stall the game goes on from where it was instead of jumping.</summary>
    public const double LongestFrame = 1 / 3.0;

    private static readonly ProcessValue<GameLoop?> s_current = new(null);

    private readonly HookList _frame = new();
    private readonly HookList _lateFrame = new();
    private readonly HookList _fixedStep = new();
    private readonly HookList _rectWatchers = new();
    private readonly List<Component> _toStart = [];
    private readonly List<Routine> _routines = [];
    private double _fixedTime;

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

    /// <summary>Another number means that objects came, went, moved in the tree or were switched.</summary>
    public int TreeVersion { get; internal set; }

    /// <summary>Step 1: input devices hand over their events here.</summary>
    public event Action? ReadingInput;

    /// <summary>Step 6: animators first, then tweens, then particles, in the order of their numbers.</summary>
    public FrameSteps Motion { get; } = new();

    /// <summary>Step 7, after the late hooks: tweens that follow what those moved.</summary>
    public FrameSteps LateMotion { get; } = new();

    /// <summary>Step 9: gives rectangles their places. Runs once more when a component answers a change of its size.</summary>
    public FrameSteps Layout { get; } = new();

    /// <summary>Step 9, after the layout: drawing and sound. Absent in tests.</summary>
    public FrameSteps Presentation { get; } = new();

    /// <summary>Everything that shows, in drawing order; also answers what lies under a point.</summary>
    public DrawList DrawList { get; } = new();

    internal List<Transform> RootTransforms { get; } = [];

    /// <summary>Runs one frame that takes this many seconds.</summary>
    public void Step(double seconds)
    {
        BeginFrame(seconds);

        Guard(static loop => loop.ReadingInput?.Invoke(), this);
        RunPosted();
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
}
