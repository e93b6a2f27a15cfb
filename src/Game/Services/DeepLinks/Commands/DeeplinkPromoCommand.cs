/*
 * Runs a link's action directly, without waiting for a map through DeepLinkExecutionManager. The
 * link is rejected if it names no action or one that is not allowed; otherwise the end of the
 * action or the time limit decides, whichever comes first. The base class keeps only the first
 * verdict.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Meta.Scripting.Actions;

namespace Tilewind.Services.DeepLinks.Commands;

/// <summary>Runs the named action of a promotion link at once. An unknown name does nothing.</summary>
public sealed class DeeplinkPromoCommand(DeepLinkData link) : DeepLinkCommand(link)
{
    protected override void CommandExecutionStart(IContext context)
    {
        base.CommandExecutionStart(context);
        // Must follow the base call, which switches the time limit off.
        IsTimeConstraint = true;
        string action = Read(DeepLinkKeys.Action);
        Dictionary<string, string> parameters = ReadActionParameters();
        if (action.Length == 0)
            Reject($"Deeplink names no action: {Link}");
        else if (!LinkInput.MayRun(SimpleActionController.GetAction(action, useFallback: false), parameters))
            Reject($"Action is not allowed in a deeplink: {Link}");
        else
            RunAsync(context, action, parameters).Forget();
    }

    /// <summary>The action goes on, but no longer holds up the queue.</summary>
    protected override void OnCommandExpired() => MarkAsInvalid();

    private async Task RunAsync(IContext context, string action, Dictionary<string, string> parameters)
    {
        try
        {
            await context.Resolve<SimpleActionController>().ExecuteActionAsync(action, parameters);
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            // A failure is only logged, and the link still counts as executed below.
            QzvDebug.LogErrorFormat(LogCat.DeepLink, "DeeplinkPromoCommand execution failed. Exception: {0}", failure);
        }

        // After the time limit has passed this changes nothing, since the link already has its
        // verdict.
        MarkAsExecuted();
    }
}
