/*
 * Steps every unfinished child once per Execute and takes its result from them. The call after the
 * last child has ended finds nothing to step and ends the batch, so children that end on calls 3
 * and 5 end it on call 6. An empty batch ends on its first call.
 */
using Tilewind.App.Contexts;

namespace Tilewind.App.Commands;

/// <summary>Runs commands in parallel. It ends when all have ended, and fails if any of them failed.</summary>
public class CommandsBatch(bool track) : CompositeCommand(track)
{
    public CommandsBatch()
        : this(track: true)
    {
    }

    public void AddCommand(CommandBase command)
    {
        _compositeCommands.Add(command);
        // The children run side by side, so the longest limit counts, not the sum.
        MaxExecutionTimeInternal = Math.Max(MaxExecutionTimeInternal, command.MaxExecutionTime);
        Subscribe(command);
    }

    public override void Execute(IContext context)
    {
        bool anyStepped = false;
        foreach (CommandBase command in _compositeCommands)
        {
            if (command.IsFinished())
                continue;

            anyStepped = true;
            Step(command, context);
            if (command.IsFinished())
                EndLoadingStep(command);
        }

        if (anyStepped)
        {
            CurrentStatus = CommandStatus.Running;
            return;
        }

        Unsubscribe();
        // Set first, because TakeOverFailure changes the status only if a child failed.
        CurrentStatus = CommandStatus.Success;
        TakeOverFailure();
    }

    public override string GetTrackingName() => $"Batch[{JoinedTrackingNames}]";
}
