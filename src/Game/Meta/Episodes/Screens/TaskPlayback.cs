using FBConfig;
using Tilewind.App.Audio;
using Tilewind.App.Messages;
using Tilewind.Meta.Scripting.Scenes;
using Tilewind.Services.Haptics;
using Tilewind.Ui.Widgets.Buttons;

namespace Tilewind.Meta.Episodes.Screens;

/// <summary>Plays tasks of the shown scene: one that was tapped, a batch, or all of them again.</summary>
/// <remarks>The end of the showing cancels whatever plays.</remarks>
internal sealed class TaskPlayback(
    EpisodeScreenViewPresenter screen, IVibrationsWrapper vibrations, IEventDispatcher eventDispatcher)
{
    private readonly EpisodeScreenSettings _settings = screen._settings;
    private readonly HashSet<string> _batchDoneTasks = [];

    /// <summary>Changes the scene for one task when its last star has landed.</summary>
    public async Task PlayTask(int index)
    {
        BuildButton button = screen.BuildButtons[index];
        await screen._starFlight.StartStarFlyAnimation(button, onStarLanded: null, screen.SequenceToken);
        screen.Buttons.Hide(button, immediate: false);
        AudioProxy.PlaySound(_settings.SceneTaskCompleteSoundId);
        await screen.Delay(_settings.CompleteTaskDelay);
        screen.RaiseTaskComplete(screen.ViewModel!.SceneTaskConfigs[index].Uid);
        await screen.Delay(_settings.TaskDelay);
        button.InvokeClick();
        PlayMediumHaptic();

        // No exit button follows the last task to end the mode.
        if (screen.ViewModel!.CompletedTasks.Count == screen.ViewModel.SceneTaskConfigs.Count)
            screen.SceneView!.IsSingleTaskMode = false;
    }

    /// <summary>Changes the scene for one task after another when the last star has landed.</summary>
    public async Task PlayBatch(IReadOnlyList<SceneTaskConfig> tasks)
    {
        BuildButton button = screen._batchBuildButton;
        await screen._starFlight.StartStarFlyAnimation(button, button.AnimateBatchImpact, screen.SequenceToken);
        screen.HideExitButton();
        screen.IsBatchCancelled = false;
        await button.SetBatchNormalState().WaitAsync(screen.SequenceToken);
        screen.HideBatchBuildButton();
        await screen.Delay(_settings.CompleteTaskDelay + _settings.BatchDelay);

        _batchDoneTasks.Clear();
        screen.RaiseBatchTasksComplete(tasks);
        foreach (SceneTaskConfig task in tasks)
        {
            screen.BuildButtons[screen.ViewModel!.IndexOf(task.Uid)].InvokeClick();
            _batchDoneTasks.Add(task.Uid);
            AudioProxy.PlaySound(_settings.SceneTaskCompleteSoundId);
            PlayMediumHaptic();
            await screen.Delay(PauseAfter(task));
            if (screen.IsBatchCancelled)
                return;
        }

        screen.SceneView!.IsAutoTaskMode = false;
        if (screen.ViewModel!.CompletedTasks.Count < screen.ViewModel.SceneTaskConfigs.Count)
            screen.ShowExitButton();
    }

    /// <summary>Jumps to the state that the running batch would reach.</summary>
    public async Task SkipBatch()
    {
        screen._skipStoryFx.Play();
        await screen.Delay(_settings.SkipStartDelay);
        screen.IsBatchCancelled = true;
        screen.SceneView!.IsAutoTaskMode = false;
        ShowCompletedTasks(screen.ViewModel!.CompletedTasks.Except(_batchDoneTasks));
    }

    public async Task ReplayScene()
    {
        ShowWornScene();
        await screen.Delay(_settings.DelayBeforeReplay);
        foreach ((BuildButton button, SceneTaskConfig task) in screen.BuildButtons.Zip(screen.ViewModel!.SceneTaskConfigs))
        {
            button.InvokeClick();
            await screen.Delay(PauseAfter(task));
        }
    }

    public void ShowWornScene() => SendTaskCompleted(StandardSceneGraph.StartingState);

    /// <summary>Puts the scene into the state of the tasks. A saved task that the scene no longer has is passed over.</summary>
    public void ShowCompletedTasks(IEnumerable<string> taskUids)
    {
        IReadOnlyList<BuildButton> buttons = screen.BuildButtons;
        foreach (int index in taskUids.Select(screen.ViewModel!.IndexOf).Where(index => index >= 0 && index < buttons.Count))
            SendTaskCompleted(buttons[index].Name);
    }

    private void PlayMediumHaptic() => vibrations.PlayHaptic(ImpactPreset.MediumImpact, allowMultiple: false);

    private float PauseAfter(SceneTaskConfig task) =>
        task.TaskTimeOverride > 0 ? task.TaskTimeOverride : _settings.DelayBetweenTasks;

    private void SendTaskCompleted(string buttonName)
    {
        EpisodeTaskCompletedEvent message = eventDispatcher.GetMessage<EpisodeTaskCompletedEvent>();
        message.TaskUid = buttonName;
        eventDispatcher.TriggerEvent(message);
    }
}
