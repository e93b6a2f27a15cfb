/*
 * Gets the next screen's controller by running a sequence of commands: usually a player update,
 * then the caller's transition command, if any, and the creating command. CreateScreen pushes the
 * sequence and checks it every frame, while event handlers count the finished commands for the
 * progress. On success the controller is in _ctrl and _isTransitionSucceeded is true. Otherwise
 * RestartGame resets both and asks for a restart, so that the rest of the change sees a failure.
 */
using System.Collections;
using Tilewind.App.Commands;
using Tilewind.App.Crashes;
using Tilewind.Services.Analytics.Metrics;

namespace Tilewind.Ui.Screens;

// Runs the commands of a change. The last one creates the controller of the next screen.
public sealed partial class ScreensManager
{
    /// <summary>
    /// One try and one repeat. Only a missing controller is worth the repeat.
    /// </summary>
    private const int MostAttempts = 2;

    private CommandBase? _transitionCommand;
    private CreateScreenCommand _createScreenCommand = null!;
    private CommandsSequence? _cachedCommandsComposition;
    /// <summary>
    /// Starts with the commands that were finished beforehand and should reach _totalCmdCount when
    /// the sequence ends.
    /// </summary>
    private int _doneCommandCount;
    private int _totalCmdCount;

    /// <summary>The controller of the next screen, once the commands have made it.</summary>
    private IScreensController? _ctrl;

    private IEnumerator CreateScreen(ScreenType target)
    {
        UpdateFunnel("ShowScreenRoutineCreateScreen");
        // Otherwise the controller of the last change could pass for a new one.
        _ctrl = null;
        double start = FrameTime.UnscaledNow;
        for (int attempts = 1; attempts <= MostAttempts; attempts++)
        {
            // Each attempt gets a new sequence around the same two stored commands.
            CommandsSequence commands = CreateTransitionCommand(target);
            UpdateTransitionProgress(ShowScreenRoutineSteps.ExecuteCommands);
            // Subscribed before the push, so that commands finishing during it are counted.
            Follow(commands);
            _screenCommandManager.PushCmd(commands);
            LogStep(LoadingProcessTracker.CommandNameLoadingScreensCreateScreenCmdsIsFinished, target);
            while (!commands.IsFinished())
            {
                UpdateTransitionProgress(ShowScreenRoutineSteps.ExecuteCommands);
                yield return null;
            }

            _isTransitionSucceeded = commands.CurrentStatus == CommandStatus.Success;
            UpdateFunnel($"Transition succeeded: {_isTransitionSucceeded}");
            CrashLoggerService.Log(
                $"Transition success='{_isTransitionSucceeded}' command_status='{commands.CurrentStatus}', "
                + $"message='{commands.StatusMessage}'");
            // The result is null both without a controller and with one that isn't an
            // IScreensController.
            _ctrl = _createScreenCommand.GetController() as IScreensController;
            if (_ctrl is null)
            {
                CrashLoggerService.Log(
                    $"Failed to load screen via transition command while attempting command restart number {attempts}");
                // On the second attempt this ends the loop, and the restart below follows.
                continue;
            }

            // A controller exists but the commands failed, so the sequence isn't repeated.
            if (!_isTransitionSucceeded)
                break;

            if (attempts > 1)
            {
                CrashLoggerService.Log(
                    $"Successfully loaded screen {target} after {attempts} unsuccessfull atempts "
                    + $"which took amount of seconds:{FrameTime.UnscaledNow - start}.");
            }

            LogStep(LoadingProcessTracker.CommandNameLoadingScreensCreateScreenOnScreenCreated, target);
            _ctrl.OnScreenCreated();
            yield break;
        }

        if (_ctrl is null)
            LogStep(LoadingProcessTracker.CommandNameLoadingScreensCreateScreenTooManyLoops, target);

        yield return RestartGame(target, FrameTime.UnscaledNow - start);
    }

    /// <summary>The restart ends this routine too. If there is none, the old screen goes on.</summary>
    private IEnumerator RestartGame(ScreenType target, double seconds)
    {
        CrashLoggerService.Log($"Couldn't load screen and game restart was triggered. Transition time elapsed = {seconds}");
        _ctrl = null;
        _isTransitionSucceeded = false;
        // The listeners waited for a success that won't come. The failure listeners remain, and
        // EndShowScreen calls them if this routine goes on.
        ForgetOneShotListeners();
        LogStep(LoadingProcessTracker.CommandNameLoadingScreensCreateScreenRestartGame, target);
        var restart = new RestartGameCommand();
        _screenCommandManager.PushCmd(restart);
        // Holds back the closing steps of the change while the restart is under way.
        while (!restart.IsFinished())
            yield return null;
    }

    private CommandsSequence CreateTransitionCommand(ScreenType target)
    {
        _doneCommandCount = 0;
        var commands = new CommandsSequence(inclusiveFailureCondition: false, track: true);
        // Only the step from the loading screen straight into LevelScreen goes without the player
        // update. Entering the same level screen from a map includes it.
        bool isFirstLevel = target == ScreenType.LevelScreen && _previousScreenType == ScreenType.LoadingScreen;
        if (!isFirstLevel)
            commands.AddCommand(new UpdatePlayerCommand());

        // The order matters: the transition command goes before the creation of the controller.
        foreach (CommandBase? command in new[] { _transitionCommand, _createScreenCommand })
        {
            if (command is null)
                continue;

            commands.AddCommand(command);
            // A command finished in an earlier attempt counts as done from the start.
            if (command.IsFinished())
                _doneCommandCount++;
        }

        // Read after the last command is added, so that the total covers them all.
        _totalCmdCount = commands.LeafCommandsCount;
        return commands;
    }

    private void Follow(CommandsSequence commands)
    {
        _cachedCommandsComposition = commands;
        commands.LeafCommandDoneEvent += OnLeafCommandDone;
        commands.CommandDoneEvent += OnCommandsDone;
    }

    private void OnLeafCommandDone(CommandCode code)
    {
        _doneCommandCount++;
        UpdateTransitionProgress(ShowScreenRoutineSteps.ExecuteCommands);
    }

    private void OnCommandsDone(CommandStatus status, CommandCode code)
    {
        // Null means that the sequence has already been let go, so there is nothing to
        // unsubscribe.
        if (_cachedCommandsComposition is null)
            return;

        // Commands that never reported would leave the progress short: with 2 of 3 counted, the
        // count jumps to 3 and the progress is updated once more.
        if (_doneCommandCount != _totalCmdCount)
        {
            _doneCommandCount = _totalCmdCount;
            UpdateTransitionProgress(ShowScreenRoutineSteps.ExecuteCommands);
        }

        _cachedCommandsComposition.LeafCommandDoneEvent -= OnLeafCommandDone;
        _cachedCommandsComposition.CommandDoneEvent -= OnCommandsDone;
        _cachedCommandsComposition = null;
    }
}
