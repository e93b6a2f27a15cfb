using Tilewind.App.Logging;

namespace Tilewind.Meta.Scripting.Graphs.Control;

/// <summary>Logs a message as an error. Warnings and plain lines are not written.</summary>
public sealed class DebugActionNode : InstantActionNode
{
    public DebugActionNode() => AddInput(nameof(Message), ConnectionKind.Multiple);

    /// <summary>When empty, it is read from the input once and then kept.</summary>
    [Authored]
    public string? Message { get; set; }

    [Authored]
    public DebugLogType LogType { get; set; }

    protected override void Run(ActionGraphContext graphContext, CancellationToken cancellationToken)
    {
        if (string.IsNullOrEmpty(Message))
            Message = this.ReadInput(nameof(Message), "");
        if (LogType is DebugLogType.Error or DebugLogType.Assert or DebugLogType.Exception)
            QzvDebug.LogError(LogCat.Graph, Message);
    }
}
