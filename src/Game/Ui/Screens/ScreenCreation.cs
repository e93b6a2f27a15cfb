/*
 * Turns a change into a sequence of commands, pushes it and polls it until it has finished, then
 * asks the create command for the controller. A missing controller leads to a second attempt,
 * while a controller from a failed sequence ends the loop at once. Whenever no attempt succeeds,
 * RestartGame follows. Events from the sequence keep the count of done commands, from which the
 * progress is worked out.
 */
using System.Collections;
using Tilewind.App.Commands;
using Tilewind.App.Crashes;
using Tilewind.Services.Analytics.Metrics;

namespace Tilewind.Ui.Screens;

/// <summary>
/// Runs the commands of a change, the last of which creates the controller of the next screen. If they fail twice, the game
/// restarts.
/// </summary>
internal sealed class ScreenCreation(
    ScreenChange change, CommandBase? transitionCommand, CreateScreenCommand createScreenCommand)
{
    private const int MostAttempts = 2;

    /// <summary>
    /// The sequence whose events are being followed, or null once it is done.
    /// </summary>
    private CommandsSequence? _cachedCommandsComposition;
    private int _doneCommandCount;
    private int _totalCmdCount;

    /// <summary>The controller of the next screen, once the commands have made it.</summary>
    public IScreensController? Controller { get; private set; }

    public IEnumerator Run()
    {
        ScreenChange.UpdateFunnel("ShowScreenRoutineCreateScreen");
        double start = FrameTime.UnscaledNow;
        for (int attempts = 1; attempts <= MostAttempts; attempts++)
        {
            CommandsSequence commands = CreateTransitionCommand();
            UpdateTransitionProgress();
            // Subscribing comes before the push, so that commands which finish during the push are
            // counted too.
            Follow(commands);
            change.Screens.Commands.PushCmd(commands);
            change.LogStep(LoadingProcessTracker.CommandNameLoadingScreensCreateScreenCmdsIsFinished);
            while (!commands.IsFinished())
            {
                UpdateTransitionProgress();
                yield return null;
            }

            change.IsSucceeded = commands.CurrentStatus == CommandStatus.Success;
            ScreenChange.UpdateFunnel($"Transition succeeded: {change.IsSucceeded}");
            CrashLoggerService.Log(
                $"Transition success='{change.IsSucceeded}' command_status='{commands.CurrentStatus}', "
                + $"message='{commands.StatusMessage}'");
            Controller = createScreenCommand.GetController() as IScreensController;
            if (Controller is null)
            {
                CrashLoggerService.Log(
                    $"Failed to load screen via transition command while attempting command restart number {attempts}");
                continue;
            }

            // Only a missing controller is worth another attempt. With a controller but a failed
            // status, the game restarts even after the first attempt.
            if (!change.IsSucceeded)
                break;

            if (attempts > 1)
            {
                CrashLoggerService.Log(
                    $"Successfully loaded screen {change.Target} after {attempts} unsuccessfull atempts "
                    + $"which took amount of seconds:{FrameTime.UnscaledNow - start}.");
            }

            change.LogStep(LoadingProcessTracker.CommandNameLoadingScreensCreateScreenOnScreenCreated);
            // ScreenChange loads the screen's resources and waits for its view only after this
            // call.
            Controller.OnScreenCreated();
            yield break;
        }

        if (Controller is null)
            change.LogStep(LoadingProcessTracker.CommandNameLoadingScreensCreateScreenTooManyLoops);

        yield return RestartGame(FrameTime.UnscaledNow - start);
    }

    /// <summary>The restart ends this routine too. If there is none, the old screen goes on.</summary>
    private IEnumerator RestartGame(double seconds)
    {
        CrashLoggerService.Log($"Couldn't load screen and game restart was triggered. Transition time elapsed = {seconds}");
        // The cleared controller makes BuildScreen stop, and FinalizeTransition then turns to the
        // old screen if the game is still running.
        Controller = null;
        change.IsSucceeded = false;
        change.Screens.ForgetOneShotListeners();
        change.LogStep(LoadingProcessTracker.CommandNameLoadingScreensCreateScreenRestartGame);
        var restart = new RestartGameCommand();
        change.Screens.Commands.PushCmd(restart);
        while (!restart.IsFinished())
            yield return null;
    }

    private CommandsSequence CreateTransitionCommand()
    {
        _doneCommandCount = 0;
        var commands = new CommandsSequence(inclusiveFailureCondition: false, track: true);
        // The player is not updated when the level screen follows directly on the loading screen.
        bool isFirstLevel = change.Target == ScreenType.LevelScreen
            && change.Screens.GetPreviousScreenType() == ScreenType.LoadingScreen;
        if (!isFirstLevel)
            commands.AddCommand(new UpdatePlayerCommand());

        // The order matters: the transition command, which may be null, comes before the one that
        // creates the screen.
        foreach (CommandBase? command in new[] { transitionCommand, createScreenCommand })
        {
            if (command is null)
                continue;

            commands.AddCommand(command);
            // A second attempt adds the same command objects again, so those already finished
            // count as done from the start. With three leaf commands and one of these finished,
            // the progress starts at 1/3.
            if (command.IsFinished())
                _doneCommandCount++;
        }

        _totalCmdCount = commands.LeafCommandsCount;
        return commands;
    }

    /// <summary>
    /// The cast keeps the fraction: 1 of 4 commands gives 0.25, where integer division would give
    /// 0.
    /// </summary>
    private void UpdateTransitionProgress() =>
        change.UpdateTransitionProgress(ShowScreenRoutineSteps.ExecuteCommands, _doneCommandCount / (float)_totalCmdCount);

    private void Follow(CommandsSequence commands)
    {
        _cachedCommandsComposition = commands;
        commands.LeafCommandDoneEvent += OnLeafCommandDone;
        commands.CommandDoneEvent += OnCommandsDone;
    }

    private void OnLeafCommandDone(CommandCode code)
    {
        _doneCommandCount++;
        UpdateTransitionProgress();
    }

    private void OnCommandsDone(CommandStatus status, CommandCode code)
    {
        if (_cachedCommandsComposition is null)
            return;

        // The count can differ from the total, for example when some leaf commands never reported.
        // Setting it to the total brings this step to its full share.
        if (_doneCommandCount != _totalCmdCount)
        {
            _doneCommandCount = _totalCmdCount;
            UpdateTransitionProgress();
        }

        // Detaching keeps late events of this sequence from changing the counts of the next
        // attempt.
        _cachedCommandsComposition.LeafCommandDoneEvent -= OnLeafCommandDone;
        _cachedCommandsComposition.CommandDoneEvent -= OnCommandsDone;
        _cachedCommandsComposition = null;
    }
}
