using System.Globalization;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Core.Connectivity;

namespace Tilewind.App.Commands;

/// <summary>A piece of work that a runner steps once a frame until it reports success or failure.</summary>
public class CommandBase
{
    protected const int DefaultCommandCount = 1;

    private const float DefaultMaxExecutionSeconds = 20;

    private float _executionTime;
    private string? _trackingName;

    public event Action<CommandCode>? CommandStartedEvent;

    /// <summary>Raised once after the command ends, provided that it is stepped again. The listeners are then removed.</summary>
    public event Action<CommandStatus, CommandCode>? CommandDoneEvent;

    /// <summary>The time-out, in seconds of game time.</summary>
    public float MaxExecutionTime => MaxExecutionTimeInternal;

    public CommandStatus CurrentStatus { get; set; }

    /// <summary>Why the command failed.</summary>
    public string? StatusMessage { get; set; }

    public CommandCode CommandCode { get; protected set; }

    /// <summary>Whether the command has a time-out.</summary>
    public bool IsTimeConstraint { get; protected set; } = true;

    public virtual float Progress => IsFinished() ? 1 : 0;

    /// <summary>How many commands this one stands for.</summary>
    public virtual int LeafCommandsCount => DefaultCommandCount;

    protected float MaxExecutionTimeInternal { get; set; } = DefaultMaxExecutionSeconds;

    public bool IsFinished() => CurrentStatus is CommandStatus.Success or CommandStatus.Failure;

    /// <summary>Makes the command ready to run again, without its listeners.</summary>
    public virtual void Reset()
    {
        CommandStartedEvent = null;
        CommandDoneEvent = null;
        StatusMessage = null;
        MaxExecutionTimeInternal = DefaultMaxExecutionSeconds;
        CurrentStatus = CommandStatus.Pending;
        _executionTime = 0;
        CommandCode = CommandCode.None;
        IsTimeConstraint = true;
    }

    /// <summary>Runs one step. The first step starts the command.</summary>
    public virtual void Execute(IContext context)
    {
        switch (CurrentStatus)
        {
            case CommandStatus.Pending:
                ExecuteInitialSteps(context);
                break;
            case CommandStatus.Running:
                AdvanceExecutionTime(context);
                break;
            case CommandStatus.Success or CommandStatus.Failure:
                RaiseDone();
                break;
            default:
                EngineLog.Error("Should not reach to default case.", this);
                break;
        }
    }

    /// <summary>Reads the command's settings from the parameters of a link.</summary>
    public virtual void Deserialize(IDictionary<string, object> data)
    {
    }

    /// <summary>The name under which loading times are noted.</summary>
    public virtual string GetTrackingName() => _trackingName ??= GetType().ToString().Split('.')[^1];

    /// <summary>Called on the first step, to do the work or start it.</summary>
    protected virtual void CommandExecutionStart(IContext context)
    {
    }

    protected virtual void OnCommandExpired()
    {
    }

    private void ExecuteInitialSteps(IContext context)
    {
        CurrentStatus = CommandStatus.Running;
        CommandStartedEvent?.Invoke(CommandCode);
        CommandExecutionStart(context);
    }

    private void AdvanceExecutionTime(IContext context)
    {
        _executionTime += FrameTime.Delta;
        if (!IsTimeConstraint || _executionTime <= MaxExecutionTime)
            return;

        CurrentStatus = CommandStatus.Failure;
        StatusMessage = string.Create(
            CultureInfo.InvariantCulture, $"Command timeout. Elapsed={_executionTime}, Limit={MaxExecutionTime}");
        OnCommandExpired();
        RaiseDone();
        if (ConnectivityStatusManager.ConnectivityReachable)
            QzvDebug.LogErrorFormat(LogCat.AsyncCommand, "Command {0} failed to execute by timer", GetType().Name);
    }

    private void RaiseDone()
    {
        Action<CommandStatus, CommandCode>? listeners = CommandDoneEvent;
        CommandDoneEvent = null;
        listeners?.Invoke(CurrentStatus, CommandCode);
    }
}
