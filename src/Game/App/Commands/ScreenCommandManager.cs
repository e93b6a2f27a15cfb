/*
 * Runs pushed commands strictly in turn, with the queue itself showing whether a routine is
 * active. PushCmd starts RunCommands when the queue was empty; the routine steps the head through
 * SafeStep, removes it once finished and ends when nothing is left. Init must supply the context
 * before the first push.
 */
using System.Collections;
using Tilewind.App.Contexts;
using Tilewind.Core.Components;
using Tilewind.Services.Analytics.Metrics;
using Tilewind.Ui.Screens;

namespace Tilewind.App.Commands;

/// <summary>Runs the commands of screen changes and restarts, one after another.</summary>
public sealed class ScreenCommandManager : QzvComponent
{
    private readonly Queue<CommandBase> _pendingCommands = [];
    private IContext _context = null!;

    public void Init(IContext context) => _context = context;

    public void PushCmd(CommandBase command)
    {
        _pendingCommands.Enqueue(command);
        // A running command stays queued until it is finished, so a count of 1 means that no
        // routine is active. A push during a run makes the count at least 2 and leaves the work to
        // the existing routine.
        if (_pendingCommands.Count == 1)
            StartRoutine(RunCommands());
    }

    private IEnumerator RunCommands()
    {
        while (_pendingCommands.TryPeek(out CommandBase? command))
        {
            while (!command.IsFinished())
            {
                LogStep(command);
                SafeStep.Execute(command, _context);
                if (!command.IsFinished())
                    yield return null;
            }

            _pendingCommands.Dequeue();
            // Waiting with an empty queue would let a push start a second routine while this one
            // is still alive, so the routine ends at once instead.
            if (_pendingCommands.Count > 0)
                yield return null;
        }
    }

    private void LogStep(CommandBase command)
    {
        // This runs before each step, so a command is logged again for as long as it stays
        // Pending.
        if (command.CurrentStatus != CommandStatus.Pending)
            return;

        var screens = _context.Resolve<IScreensManager?>(allowNull: true);
        LoadingProcessTracker.LogStep(
            command.GetTrackingName(),
            screens?.GetCurrentScreenType().ToString() ?? "",
            screens?.GetTrackingPreviousScreenType() ?? "");
    }
}
