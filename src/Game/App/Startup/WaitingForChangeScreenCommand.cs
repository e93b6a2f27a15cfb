/*
 * Waits for the first completed screen transition, whichever screen it leads to. The start of the
 * command subscribes to the screens manager, and the handler unsubscribes and reports success.
 */
using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.Ui.Screens;

namespace Tilewind.App.Startup;

/// <summary>Ends the start when the first screen of the game is there.</summary>
public sealed class WaitingForChangeScreenCommand : CommandBase
{
    private const float LongestWaitSeconds = 120;

    private IScreensManager? _screensManager;

    /// <summary>
    /// Reads 0 before the command has started, then follows the transition, and stays at 1 once
    /// finished.
    /// </summary>
    public override float Progress => IsFinished() ? 1 : _screensManager?.TransitionProgress ?? 0;

    protected override void CommandExecutionStart(IContext context)
    {
        MaxExecutionTimeInternal = LongestWaitSeconds;
        _screensManager = context.Resolve<IScreensManager>();
        // Removing the handler first keeps it from being attached twice if the command starts
        // again.
        _screensManager.OnScreenTransitionComplete -= OnTransitionComplete;
        _screensManager.OnScreenTransitionComplete += OnTransitionComplete;
    }

    private void OnTransitionComplete(ScreenType screenType)
    {
        _screensManager!.OnScreenTransitionComplete -= OnTransitionComplete;
        CurrentStatus = CommandStatus.Success;
    }
}
