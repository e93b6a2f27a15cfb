/*
 * Looks up the action that a link names, tests it, and leaves it with DeepLinkExecutionManager
 * until a map executes its waiting effects. CommandExecutionStart thus ends with either a
 * scheduled delegate or a dropped link. The tests and the later run share the parameters in
 * _params, so the action runs with the values that were tested. OpenAsync gives the verdict once
 * the action has ended.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Meta.Scripting.Actions;

namespace Tilewind.Services.DeepLinks.Commands;

/// <summary>Opens the modal that a link names, as soon as a map allows it.</summary>
public sealed class DeepLinkOpenModalCommand(DeepLinkData link) : DeepLinkCommand(link)
{
    private Dictionary<string, string> _params = [];

    protected override void CommandExecutionStart(IContext context)
    {
        base.CommandExecutionStart(context);
        _params = ReadActionParameters();
        // Set after the copy, so that it replaces a value that the link itself gives for this key.
        _params[DeepLinkKeys.Immediate] = "true";
        if (Read(DeepLinkKeys.Action) is not { Length: > 0 } name)
        {
            Reject($"Deeplink names no action: {Link}");
            return;
        }

        ISimpleAction? action = SimpleActionController.GetAction(name, useFallback: true);
        // The first failed test decides. The type comes first, because CanBeExecuted needs an
        // IDeepLinkAction. An action that can't be executed now is dropped without the error that
        // Reject logs.
        if (action is not IDeepLinkAction linkAction)
            Reject($"Attempt to use action which is not IDeepLinkAction {Link}");
        else if (!LinkInput.MayRun(action, _params))
            Reject($"Action is not allowed in a deeplink: {Link}");
        else if (CanBeExecuted(linkAction, context))
            DeepLinkExecutionManager.ScheduleModalDeeplink(() => OpenAsync(action, context).Forget());
        else
            MarkAsInvalid();
    }

    private bool CanBeExecuted(IDeepLinkAction action, IContext context)
    {
        try
        {
            return action.CanBeExecuted(context, _params);
        }
        catch (Exception failure)
        {
            // An exception counts as a no. If it escaped, the command would start without
            // scheduling anything or giving a verdict.
            QzvDebug.LogErrorFormat(LogCat.DeepLink, "Failed to check for CanBeExecuted {0}, {1}", action, failure.Message);
            return false;
        }
    }

    private async Task OpenAsync(ISimpleAction action, IContext context)
    {
        try
        {
            // The screen is requested before the action but not awaited, so the action does not
            // wait for it to finish.
            if (_params.TryGetValue(DeepLinkKeys.Screen, out string? screen))
                new ShowScreenAction().ExecuteAsync(context, screen.ToLowerInvariant()).Forget();

            await action.ExecuteAsync(context, _params);
            MarkAsExecuted();
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            Reject($"Action of deeplink {Link} failed: {failure}");
        }
    }
}
