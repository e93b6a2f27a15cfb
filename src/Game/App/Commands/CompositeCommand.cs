/*
 * Holds child commands and the work its subclasses share: forwarding child events, stepping,
 * noting loading times and taking over a failure. Subclasses add children and subscribe to them,
 * call Step to run a child and EndLoadingStep once it has ended, and call Unsubscribe when all
 * children are done or a failure ends the run.
 */
using Tilewind.App.Contexts;

namespace Tilewind.App.Commands;

/// <summary>A command that consists of others.</summary>
public abstract class CompositeCommand(bool track) : CommandBase
{
    protected readonly List<CommandBase> _compositeCommands = [];

    private readonly bool _track = track;
    /// <summary>
    /// Open loading steps, found by the identity of the command, so two commands that compare equal
    /// stay separate.
    /// </summary>
    private readonly Dictionary<CommandBase, LoadingStep> _commandTrackingInfo = new(ReferenceEqualityComparer.Instance);

    public event Action<CommandCode>? LeafCommandStartedEvent;

    public event Action<CommandCode>? LeafCommandDoneEvent;

    /// <summary>
    /// Average throws on an empty list, hence the 0. Each direct child weighs the same: one
    /// finished and one at 0 give 0.5.
    /// </summary>
    public override float Progress =>
        _compositeCommands.Count == 0 ? 0 : _compositeCommands.Average(static command => command.Progress);

    /// <summary>
    /// Counts through nested composites: a batch of 3 plain commands next to a single one gives 4.
    /// </summary>
    public override int LeafCommandsCount => _compositeCommands.Sum(static command => command.LeafCommandsCount);

    protected string JoinedTrackingNames =>
        string.Join('-', _compositeCommands.Select(static command => command.GetTrackingName()));

    protected virtual void Subscribe(CommandBase command)
    {
        UnsubscribeFrom(command);
        command.CommandStartedEvent += DispatchLeafCommandStarted;
        command.CommandDoneEvent += DispatchLeafCommandDone;
    }

    protected virtual void UnsubscribeFrom(CommandBase command)
    {
        command.CommandStartedEvent -= DispatchLeafCommandStarted;
        command.CommandDoneEvent -= DispatchLeafCommandDone;
    }

    protected void Unsubscribe()
    {
        _compositeCommands.ForEach(UnsubscribeFrom);
        _commandTrackingInfo.Clear();
    }

    /// <summary>Runs a child for one frame.</summary>
    protected void Step(CommandBase command, IContext context)
    {
        // Pending means that the child has not begun, so timing starts just before its first step,
        // and only once.
        if (_track && command.CurrentStatus == CommandStatus.Pending && !_commandTrackingInfo.ContainsKey(command))
        {
            var step = LoadingStep.Of(command, context);
            _commandTrackingInfo.Add(command, step);
            step.Start();
        }

        command.Execute(context);
    }

    protected void EndLoadingStep(CommandBase command)
    {
        // The entry is removed as it is read, so a second call does nothing, and neither does a
        // call for an untracked child.
        if (_commandTrackingInfo.Remove(command, out LoadingStep step))
            step.End();
    }

    protected void FailBecauseOf(CommandBase command)
    {
        CurrentStatus = CommandStatus.Failure;
        StatusMessage = $"Composite command status: {command.StatusMessage}";
    }

    /// <summary>Takes the result from the first child that failed, if any.</summary>
    protected void TakeOverFailure()
    {
        // The first in the order of adding, not of failing.
        if (_compositeCommands.Find(static command => command.CurrentStatus == CommandStatus.Failure) is { } failed)
            FailBecauseOf(failed);
    }

    protected void DispatchLeafCommandStarted(CommandCode code) => LeafCommandStartedEvent?.Invoke(code);

    protected void DispatchLeafCommandDone(CommandStatus status, CommandCode code) => LeafCommandDoneEvent?.Invoke(code);
}
