/*
 * Steps one child at a time, moves on when it has ended, and ends after the last. Execute sets the
 * status from the children and then calls the base step, which counts the time while running or
 * raises the done event once the sequence has ended. Leaf events of a nested batch are passed on
 * as the sequence's own.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Logging;

namespace Tilewind.App.Commands;

/// <summary>Runs commands one after another, up to the first failure or, if asked to, to the end in any case.</summary>
public class CommandsSequence(bool inclusiveFailureCondition, bool track) : CompositeCommand(track)
{
    private readonly bool _inclusiveFailureCondition = inclusiveFailureCondition;
    private int _currentCommandIndex;

    public void AddCommand(CommandBase? command)
    {
        if (command is null)
        {
            QzvDebug.LogError(LogCat.General, "Should not be null ");
            return;
        }

        _compositeCommands.Add(command);
        // Limits add up on top of the default 20 seconds: children of 20 and 30 give 70.
        MaxExecutionTimeInternal += command.MaxExecutionTime;
        Subscribe(command);
    }

    public override void Execute(IContext context)
    {
        if (_currentCommandIndex < _compositeCommands.Count)
        {
            CurrentStatus = CommandStatus.Running;
            ProcessCurrentCommand(context);
        }
        else
        {
            CurrentStatus = CommandStatus.Success;
            Unsubscribe();
            if (_inclusiveFailureCondition)
                TakeOverFailure();
        }

        base.Execute(context);
    }

    public override string GetTrackingName() => $"Seq[{JoinedTrackingNames}Seq]";

    /// <summary>
    /// The base calls UnsubscribeFrom first, which also removes the batch handlers, so adding the
    /// same batch twice does not double its events.
    /// </summary>
    protected override void Subscribe(CommandBase command)
    {
        base.Subscribe(command);
        if (command is not CommandsBatch batch)
            return;

        batch.LeafCommandStartedEvent += DispatchLeafCommandStarted;
        batch.LeafCommandDoneEvent += DispatchBatchLeafCommandDone;
    }

    protected override void UnsubscribeFrom(CommandBase command)
    {
        base.UnsubscribeFrom(command);
        if (command is not CommandsBatch batch)
            return;

        batch.LeafCommandStartedEvent -= DispatchLeafCommandStarted;
        batch.LeafCommandDoneEvent -= DispatchBatchLeafCommandDone;
    }

    /// <summary>Steps the current child. Its end is noticed one step later.</summary>
    private void ProcessCurrentCommand(IContext context)
    {
        CommandBase command = _compositeCommands[_currentCommandIndex];
        if (!command.IsFinished())
        {
            Step(command, context);
            return;
        }

        EndLoadingStep(command);
        // When failures are tolerated, the sequence moves on here and reports the first failed
        // child only at the end.
        if (command.CurrentStatus == CommandStatus.Failure && !_inclusiveFailureCondition)
        {
            FailBecauseOf(command);
            Unsubscribe();
        }
        else
        {
            _currentCommandIndex++;
        }
    }

    /// <summary>
    /// Bridges the two event signatures; DispatchLeafCommandDone does not read the status passed to
    /// it.
    /// </summary>
    private void DispatchBatchLeafCommandDone(CommandCode code) => DispatchLeafCommandDone(CommandStatus.Success, code);
}
