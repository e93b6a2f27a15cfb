using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Meta.Scripting.Actions;

namespace Tilewind.Services.DeepLinks.Commands;

/// <summary>Follows one link, and gives the manager one verdict on it. It has no time limit.</summary>
public abstract class DeepLinkCommand(DeepLinkData link) : CommandBase
{
    private bool _hasVerdict;

    public DeepLinkData Link => link;

    public bool WasExecuted { get; private set; }

    protected IDeepLinkManager DeepLinkManager { get; private set; } = null!;

    protected DeepLinkExecutionManager DeepLinkExecutionManager { get; private set; } = null!;

    /// <summary>The uid to consume at the backend after the execution; empty for none.</summary>
    protected virtual string ConsumeUid => "";

    /// <summary>Ends the command and drops the link for good.</summary>
    public void MarkAsInvalid()
    {
        if (TryConclude(CommandStatus.Failure))
            DeepLinkManager.MarkAsInvalid(link);
    }

    protected override void CommandExecutionStart(IContext context)
    {
        base.CommandExecutionStart(context);
        IsTimeConstraint = false;
        DeepLinkManager = context.Resolve<IDeepLinkManager>();
        DeepLinkExecutionManager = context.Resolve<DeepLinkExecutionManager>();
    }

    protected void MarkAsExecuted()
    {
        if (!TryConclude(CommandStatus.Success))
            return;

        WasExecuted = true;
        DeepLinkManager.MarkAsExecuted(link, ConsumeUid);
    }

    /// <summary>Logs why the link can't be followed, and drops it.</summary>
    protected void Reject(string error)
    {
        QzvDebug.LogError(LogCat.DeepLink, error);
        MarkAsInvalid();
    }

    /// <summary>Returns a parameter of the received link, or an empty text.</summary>
    protected string Read(string key) => link.Params.Find(key) ?? "";

    /// <summary>Returns all parameters but "action", for the action that it names.</summary>
    protected Dictionary<string, string> ReadActionParameters() =>
        link.Params.Where(static entry => entry.Key != DeepLinkKeys.Action).ToDictionary();

    private bool TryConclude(CommandStatus status)
    {
        if (_hasVerdict)
            return false;

        (_hasVerdict, CurrentStatus) = (true, status);
        return true;
    }
}
