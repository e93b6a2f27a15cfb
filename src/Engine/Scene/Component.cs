using System.Collections;
using Engine.Loop;

namespace Engine.Scene;

/// <summary>Behaviour of a scene object. The engine calls its hooks; all of them are optional.</summary>
public abstract class Component : EngineObject
{
    private CancellationTokenSource? _life;
    private CancellationTokenSource? _active;
    private bool _enabled = true;
    private bool _created;
    private bool _running;
    private bool _started;

    private List<Routine>? _routines;

    protected Component()
    {
        Hooks = ComponentHooks.Of(GetType());
    }

    public SceneObject SceneObject { get; internal set; } = null!;

    public Transform Transform => SceneObject.Transform;

    public string Name => SceneObject.Name;

    /// <summary>The component's own enabled flag. It runs only while its object is also active in the hierarchy.</summary>
    public bool Enabled
    {
        get => _enabled;
        set
        {
            if (_enabled == value)
                return;

            _enabled = value;
            if (_created)
                MatchActivity();
        }
    }

    public bool ActiveAndEnabled => !Destroyed && _enabled && SceneObject.ActiveInHierarchy;

    /// <summary>Cancelled when the component is destroyed.</summary>
    public CancellationToken LifeToken => Destroyed ? new CancellationToken(true) : (_life ??= new()).Token;

    /// <summary>Cancelled when the component is next disabled.</summary>
    public CancellationToken ActiveToken => _running ? (_active ??= new()).Token : new CancellationToken(true);

    internal ComponentHooks Hooks { get; }

    /// <summary>True between the enabled and the disabled hook.</summary>
    internal bool Running => _running;

    internal bool ReadyForFrames => _running && _started;

    /// <summary>Destroys the component at the end of the frame.</summary>
    public void Destroy() => GameLoop.Current.DestroyLater(this, 0);

    /// <summary>Removes the component at once.</summary>
    public void DestroyNow()
    {
        if (Destroyed)
            return;

        Kill();
        SceneObject.Drop(this);
    }

    /// <summary>Runs once, when the object is first active in the hierarchy. Authored fields are set by then.</summary>
    protected virtual void OnCreated()
    {
    }

    /// <summary>Runs when the component starts running; always paired with <see cref="OnDisabled"/>.</summary>
    protected virtual void OnEnabled()
    {
    }

    /// <summary>Runs once, before the first frame hook.</summary>
    protected virtual void OnStarted()
    {
    }

    protected virtual void OnFrame()
    {
    }

    /// <summary>Runs after all frame hooks, routines, animations and tweens.</summary>
    protected virtual void OnLateFrame()
    {
    }

    /// <summary>Runs every 0.02 s of game time, none or several times a frame.</summary>
    protected virtual void OnFixedStep()
    {
    }

    protected virtual void OnDisabled()
    {
    }

    /// <summary>Runs on destruction, only if <see cref="OnCreated"/> ran. It must be safe to run twice.</summary>
    protected virtual void OnDestroyed()
    {
    }

    /// <summary>Runs when the size of the object's rectangle has changed since the last layout.</summary>
    protected virtual void OnRectChanged()
    {
    }

    protected virtual void OnChildrenChanged()
    {
    }

    internal void CallFrame() => OnFrame();

    internal void CallLateFrame() => OnLateFrame();

    internal void CallFixedStep() => OnFixedStep();

    internal void CallRectChanged() => OnRectChanged();

    internal void CallChildrenChanged() => OnChildrenChanged();

    internal void EnsureCreated()
    {
        if (_created || Destroyed || !SceneObject.ActiveInHierarchy)
            return;

        _created = true;
        GameLoop.Current.Register(this);
        try
        {
            OnCreated();
        }
        catch (Exception failure)
        {
            EngineLog.Exception(failure, this);
        }
    }

    /// <summary>Brings the enabled state in line with the tree, so that both hooks always come in pairs.</summary>
    internal void MatchActivity()
    {
        bool wanted = _created && ActiveAndEnabled;
        if (wanted == _running)
            return;

        GameLoop.Current.TreeVersion++;
        if (!wanted)
        {
            SwitchOff();
            return;
        }

        _running = true;
        if (!_started)
            GameLoop.Current.StartSoon(this);

        try
        {
            OnEnabled();
        }
        catch (Exception failure)
        {
            EngineLog.Exception(failure, this);
        }
    }

    internal void RunStart()
    {
        if (!_running || _started)
            return;

        _started = true;
        try
        {
            OnStarted();
        }
        catch (Exception failure)
        {
            EngineLog.Exception(failure, this);
        }
    }

    /// <summary>Runs the last hooks; the object forgets the component afterwards.</summary>
    internal void Kill()
    {
        if (Destroyed)
            return;

        if (_running)
        {
            GameLoop.Current.TreeVersion++;
            SwitchOff();
        }

        if (_created)
        {
            try
            {
                OnDestroyed();
            }
            catch (Exception failure)
            {
                EngineLog.Exception(failure, this);
            }
        }

        Destroyed = true;
        _life?.Cancel();
        GameLoop.Current.NoteDestroyed(this);
    }

    private void SwitchOff()
    {
        _running = false;
        StopRoutines();
        Interlocked.Exchange(ref _active, null)?.Cancel();
        try
        {
            OnDisabled();
        }
        catch (Exception failure)
        {
            EngineLog.Exception(failure, this);
        }
    }

    /// <summary>Starts a routine; its first step runs inside this call. It ends when the component is disabled.</summary>
    public Routine StartRoutine(IEnumerator steps)
    {
        if (!_running)
        {
            EngineLog.Error($"{GetType().Name} on '{SceneObject.Name}' is not active: routine refused", this);
            return Routine.Refused;
        }

        var routine = new Routine(steps, this);
        _routines ??= [];
        _routines.RemoveAll(static known => known.Done);
        _routines.Add(routine);
        GameLoop.Current.Begin(routine);
        return routine;
    }

    public void StopRoutine(Routine? routine) => routine?.Stop();

    public void StopRoutines()
    {
        if (_routines is not { Count: > 0 } running)
            return;

        _routines = null;
        foreach (Routine routine in running)
            routine.Stop();
    }
}
