/*
 * Works through a queue of commands in a single routine and turns their state into one overall
 * fraction. Init and AddCommand come first; Start, called directly or through OnStarted, fixes the
 * total and launches RunCommands. RunCommand steps the command at the head until it is finished,
 * while GetProgress derives the fraction from the total, the queue length and that command's own
 * progress.
 */
using System.Collections;
using Tilewind.App.Contexts;
using Tilewind.Core.Components;

namespace Tilewind.App.Commands;

/// <summary>Runs the start-up commands in order and reports their progress.</summary>
public sealed class ProgressCommandsManager : QzvComponent
{
    private readonly Queue<CommandBase> _pendingCommands = [];
    private IncrementalContext _context = null!;
    private Routine? _routine;
    private int _totalCommandsToExecute;
    private bool _pause;

    /// <summary>Raised with the progress from 0 to 1.</summary>
    public event Action<float>? OnProgressEvent;

    public void Init(IncrementalContext context)
    {
        _context = context;
        _totalCommandsToExecute = 0;
    }

    public void AddCommand(CommandBase command) => _pendingCommands.Enqueue(command);

    /// <summary>Starts running the queued commands. Only the first call has an effect.</summary>
    public void Start()
    {
        if (_routine is not null)
            return;

        // The total is taken once, so commands belong in the queue before this point; one added
        // later would run but lower the fraction. With an empty queue no routine is made, and a
        // later call can still start one.
        _totalCommandsToExecute = _pendingCommands.Count;
        if (_totalCommandsToExecute > 0)
            _routine = StartRoutine(RunCommands());
    }

    public float GetProgress()
    {
        if (_totalCommandsToExecute == 0)
            return 0;

        // The running command stays at the head of the queue, so its partial progress is added to
        // the count of those already removed. With 4 commands, 3 still queued and the head at 0.5,
        // the result is (0.5 + 4 - 3) / 4 = 0.375.
        float running = _pendingCommands.TryPeek(out CommandBase? command) ? command.Progress : 0;
        return (running + _totalCommandsToExecute - _pendingCommands.Count) / _totalCommandsToExecute;
    }

    /// <summary>Holds the queue after the running command.</summary>
    public void Pause() => _pause = true;

    public void Resume() => _pause = false;

    protected override void OnStarted() => Start();

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        OnProgressEvent = null;
    }

    private IEnumerator RunCommands()
    {
        while (_pendingCommands.TryPeek(out CommandBase? command))
        {
            yield return RunCommand(command);
            // The finished command is still at the head during a pause, so the progress event and
            // the next command both wait for Resume.
            while (_pause)
                yield return null;

            OnProgressEvent?.Invoke(GetProgress());
            _pendingCommands.Dequeue();
            yield return null;
        }

        // The queue is empty here, so this reports exactly 1, whatever progress the last command
        // itself showed.
        OnProgressEvent?.Invoke(GetProgress());
    }

    private IEnumerator RunCommand(CommandBase command)
    {
        float progress = 0;
        var step = LoadingStep.Of(command, _context);
        bool started = false;
        while (!command.IsFinished())
        {
            // Tracking starts before the first step of a Pending command. One that is already
            // finished skips the loop and is not tracked at all.
            if (command.CurrentStatus == CommandStatus.Pending && !started)
            {
                started = true;
                step.Start();
            }

            SafeStep.Execute(command, _context);
            // Leaves without a progress event, because RunCommands raises one after the command
            // ends.
            if (command.IsFinished())
                break;

            if (command.Progress != progress)
            {
                progress = command.Progress;
                OnProgressEvent?.Invoke(GetProgress());
            }

            yield return null;
        }

        if (started)
            step.End();
    }
}
