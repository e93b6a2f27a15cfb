/*
 * Holds a queue of commands and runs them one at a time in a routine that Launch starts.
 * RunCommands takes the oldest command and hands it to RunCommand, which executes it once per
 * frame until it reports that it is finished. Pausing holds back the queue and turns away new
 * commands, but a command that already runs goes on.
 */
using System.Collections;
using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.Core.Components;
using Tilewind.Ui.Screens;

namespace Tilewind.App.AsyncCommands;

public sealed class AsyncCommandManager : QzvComponent, IAsyncCommandManager
{
    /// <summary>The command types of which at most one is queued at a time.</summary>
    private static readonly HashSet<Type> s_singleCmdTypeFilter = [typeof(GetAllMessagesCommand)];

    private readonly Queue<CommandBase> _pendingCommands = [];
    private IContext _context = null!;
    private IScreensManager _screenManager = null!;
    private bool _paused;
    /// <summary>
    /// Set by the first Launch and not cleared, so later calls replace the context but don't start
    /// a second routine.
    /// </summary>
    private bool _isChecking;

    public void Launch(IContext context)
    {
        _context = context;
        _screenManager = context.Resolve<IScreensManager>();
        if (_isChecking)
            return;

        _isChecking = true;
        StartRoutine(RunCommands());
    }

    /// <summary>
    /// With ignorePauseCheck a command is queued during a pause, but it still runs only after
    /// Resume.
    /// </summary>
    public void PushCmd(CommandBase command, bool ignorePauseCheck = false)
    {
        if (_paused && !ignorePauseCheck)
            return;

        Type type = command.GetType();
        // Only waiting commands count: the running one has left the queue, so one more of its type
        // can be queued behind it.
        bool isThere = s_singleCmdTypeFilter.Contains(type) && _pendingCommands.Any(other => other.GetType() == type);
        if (!isThere)
            _pendingCommands.Enqueue(command);
    }

    public void Pause() => _paused = true;

    public void Resume() => _paused = false;

    /// <summary>Drops the queued commands. The running command continues.</summary>
    public void DropCommands() => _pendingCommands.Clear();

    private IEnumerator RunCommands()
    {
        while (true)
        {
            // Run at half the pace during a level, which needs its frames for itself.
            if ((_screenManager.GetCurrentScreenType() & ScreenType.Levels) != 0)
                yield return null;

            if (!_paused && _pendingCommands.TryDequeue(out CommandBase? command))
                yield return RunCommand(command);

            yield return null;
        }
    }

    private IEnumerator RunCommand(CommandBase command)
    {
        while (!command.IsFinished())
        {
            try
            {
                command.Execute(_context);
            }
            catch (Exception failure)
            {
                // A command that throws is given up, and the routine goes on with the next one.
                EngineLog.Error($"AsyncCommandManager exception {failure.Message} {failure.StackTrace}", this);
                yield break;
            }

            // The wait stands outside the try block because C# allows no yield return in a try
            // with a catch.
            if (!command.IsFinished())
                yield return null;
        }
    }
}
