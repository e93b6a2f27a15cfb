using Engine.Loop;
using Engine.Motion;
using Engine.Scene;
using Engine.Ui;

namespace Engine.Clips;

/// <summary>
/// Plays clips on an object and the parts below it. A trigger plays the clip of its name and then returns to "Main";
/// a switch holds its clip until it is off again.
/// </summary>
public sealed class Animator : Component
{
    public const string MainState = "Main";

    private const float PlainSeconds = 0.2f;

    private readonly Dictionary<string, float> _values = new(StringComparer.OrdinalIgnoreCase);

    [Authored]
    private ClipSet? _clips;

    private ClipPlayer? _player;
    private AnimatedPart[] _parts = [];
    private PartPose[] _poses = [];
    private HashSet<string>? _openCalls;
    private string? _held;
    private bool _wasHidden;

    /// <summary>Raised with the name of each state that begins.</summary>
    public event Action<string>? StateEntered;

    public ClipSet? Clips
    {
        get => _clips;
        set
        {
            _clips = value;
            _player = null;
        }
    }

    public string State { get; private set; } = MainState;

    public float Speed { get; set; } = 1;

    /// <summary>If false, clips play without calling their marks. Calls that play waits for still come.</summary>
    public bool CallsMarks { get; set; } = true;

    /// <summary>The playing clip; null while the state rests.</summary>
    public ClipRun? Playing => Player.Current;

    private ClipPlayer Player
    {
        get
        {
            if (_player is null)
                Bind();

            return _player!;
        }
    }

    /// <summary>True when the name plays something.</summary>
    public bool HasState(string name) => (_clips ?? ClipSet.Empty).Find(name) is not null || AwaitedCalls(name).Count > 0;

    /// <summary>The length of the clip of that name in seconds; 0 when there is none.</summary>
    public float LengthOf(string name) => (_clips ?? ClipSet.Empty).Find(name)?.Clip.Seconds ?? 0;

    /// <summary>Starts a state, at a share of its length.</summary>
    public void Play(string state, float from = 0)
    {
        if (!ActiveAndEnabled)
            return;

        Enter(state, from);
        StateEntered?.Invoke(state);
    }

    /// <summary>Plays the clip of this name. Does nothing while the animator is inactive.</summary>
    public void SetTrigger(string name) => Play(name);

    public void SetSwitch(string name, bool on)
    {
        bool was = GetSwitch(name);
        _values[name] = on ? 1 : 0;
        if (was == on)
            return;

        if (on)
        {
            _held = name;
            Play(name);
        }
        else if (string.Equals(_held, name, StringComparison.OrdinalIgnoreCase))
        {
            _held = null;
            if (State == name)
                Play(MainState);
        }
    }

    public bool GetSwitch(string name) => GetNumber(name) != 0;

    /// <summary>Sets a number that clips can name as their condition.</summary>
    public void SetNumber(string name, float value) => _values[name] = value;

    public float GetNumber(string name) => _values.GetValueOrDefault(name);

    /// <summary>Forgets all switches and numbers; the state plays on.</summary>
    public void ResetValues()
    {
        _values.Clear();
        _held = null;
    }

    /// <summary>Back to the first state, with all parts at rest.</summary>
    public void Rebind()
    {
        ResetValues();
        _openCalls = null;
        Player.Clear();
        ShowPose();
        Enter(MainState, 0);
    }

    /// <summary>Advances the animation immediately instead of in the next frame.</summary>
    public void Advance(float seconds)
    {
        if (Player.Current is null && Array.TrueForAll(_parts, static part => part.AtRest))
            return;

        Player.Advance(seconds * Speed);
        ShowPose();
    }

    protected override void OnEnabled()
    {
        GameLoop.Current.Motion.Add(MotionOrder.Clips, StepClips);
        if (!_wasHidden && _player is not null)
            return;

        _wasHidden = false;
        Enter(MainState, 0);
    }

    protected override void OnDisabled()
    {
        GameLoop.Current.Motion.Remove(StepClips);
        _wasHidden = !SceneObject.ActiveInHierarchy;
    }

    private void StepClips(float seconds, float realSeconds) => Advance(seconds);

    private void Bind()
    {
        ClipSet clips = _clips ?? ClipSet.Empty;
        _player = new ClipPlayer(clips) { Marked = OnMarked };
        _poses = new PartPose[clips.Parts.Count];
        _parts = new AnimatedPart[clips.Parts.Count];
        for (int i = 0; i < _parts.Length; i++)
            _parts[i] = new AnimatedPart(i == 0 ? Transform : FindPart(Transform, clips.Parts[i]));
    }

    private void Enter(string state, float from)
    {
        FinishOpenCalls();
        State = state;
        List<string> awaited = AwaitedCalls(state);
        ClipRun? run = Player.Play(state, values: _values);
        if (run is null && awaited.Count > 0)
            run = Player.Play(new Clip(state, PlainSeconds));

        if (run is null)
        {
            Player.Clear();
            return;
        }

        if (awaited.Count > 0)
            _openCalls = [.. awaited];

        run.Time = from * run.Seconds;
        run.Completed = EndState;
    }

    private void EndState(ClipRun run)
    {
        FinishOpenCalls();
        bool holds = _held is not null && State == _held;
        if (!run.Loops && !holds && State != MainState && ReferenceEquals(Player.Current, run))
            Play(_held ?? MainState);
    }

    private void ShowPose()
    {
        Array.Fill(_poses, PartPose.Rest);
        Player.Pose(_poses, Transform is UiRect rect ? rect.Size.Y : 1);
        for (int i = 0; i < _parts.Length; i++)
            _parts[i].Show(_poses[i]);
    }

    private static Transform? FindPart(Transform below, string name)
    {
        foreach (Transform child in below.ChildList)
        {
            if (child.Name == name)
                return child;

            if (FindPart(child, name) is { } found)
                return found;
        }

        return null;
    }

    private void OnMarked(ClipRun run, ClipMark mark)
    {
        if (CallsMarks)
            Call(mark);
    }

    private void Call(ClipMark mark)
    {
        _openCalls?.Remove(mark.Call);
        IReadOnlyList<Component> listeners = SceneObject.Components;
        for (int i = 0; i < listeners.Count; i++)
            ClipCalls.Call(listeners[i], mark);
    }

    /// <summary>Makes the calls that play waits for and that the clip did not make itself.</summary>
    private void FinishOpenCalls()
    {
        if (_openCalls is not { Count: > 0 } open)
            return;

        _openCalls = null;
        foreach (string call in open)
            Call(new ClipMark(0, call));
    }

    private List<string> AwaitedCalls(string clip)
    {
        var awaited = new List<string>();
        foreach (Component listener in SceneObject.ComponentList)
            ClipTriggers.AddAwaited(listener, clip, awaited);

        return awaited;
    }
}
