/*
 * Decides which build buttons show, in which look, and who hears their taps. Reveal walks the
 * tasks in order, skips those started or completed, and records the indexes it shows; Update later
 * refreshes just those from the view model. Buttons and task configs are matched by index, and the
 * screen's view model must be set before either is called. Show and Hide also attach and detach
 * the two tap callbacks.
 */
using FBConfig;
using Tilewind.Ui.Widgets.Buttons;

namespace Tilewind.Meta.Episodes.Screens;

/// <summary>The build buttons of one showing. The construction view reveals those of the first open tasks.</summary>
internal sealed class ConstructionButtons(
    EpisodeScreenViewPresenter screen, Action<BuildButton> onNotEnoughStars, Action<Transform> onNotReady)
{
    private readonly EpisodeScreenSettings _settings = screen._settings;

    /// <summary>The indexes of the buttons that show.</summary>
    private readonly List<int> _showingButtons = [];

    /// <summary>The buttons whose task has been started.</summary>
    private readonly HashSet<BuildButton> _currentActivatedButtons = [];

    /// <summary>
    /// The last button stands for the scene's final task: with five buttons, index 4.
    /// </summary>
    public bool IsCamera(int index) => index == screen.BuildButtons.Count - 1;

    public bool IsActivated(BuildButton button) => _currentActivatedButtons.Contains(button);

    /// <summary>Keeps a button away from now on, because its task plays.</summary>
    public void Activate(BuildButton button) => _currentActivatedButtons.Add(button);

    public async Task Reveal(bool withDelay)
    {
        float pause = _settings.PlusButtonsShowDelay;
        _showingButtons.Clear();
        // The shorter list sets the end, so an index is valid for both buttons and tasks.
        for (int index = 0; index < Math.Min(screen.BuildButtons.Count, screen.ViewModel!.SceneTaskConfigs.Count); index++)
        {
            if (IsActivated(screen.BuildButtons[index]) || IsCompleted(index))
                continue;

            Show(index);
            _showingButtons.Add(index);
            // The limit is tested after a button is added, so one open task always shows, and no
            // pause follows the button that fills the limit.
            if (_showingButtons.Count >= _settings.OnScreenButtonsCount)
                break;

            if (!withDelay)
                continue;

            await screen.Delay(pause);
            // The factor shortens or stretches each following pause: a pause of 0.4 with a factor
            // of 0.5 gives 0.4, 0.2, 0.1.
            pause *= _settings.PlusButtonsAcceleration;
        }

        await screen.Delay(_settings.DelayForInfo);
        // The click lock is lifted in this second pass, after all buttons have shown and the info
        // delay has passed.
        foreach (int index in _showingButtons)
        {
            BuildButton button = screen.BuildButtons[index];
            button.SetClickLockState(false);
            if (IsCamera(index))
                button.ShowCameraInfo();
            else
                button.ShowHammerInfo();
        }
    }

    /// <summary>Lets the buttons follow a change of the stars or the phase.</summary>
    public void Update()
    {
        // Works on the indexes from the last Reveal, so a newly opened task gets no button until
        // Reveal runs again.
        foreach (int index in _showingButtons.Where(index => !IsCompleted(index)))
            Show(index);
    }

    public void HideAll(bool immediate)
    {
        foreach (BuildButton button in screen.BuildButtons)
            Hide(button, immediate);
    }

    public void Hide(BuildButton button, bool immediate)
    {
        // The callbacks go first, so a button that is still animating out no longer reports taps.
        RemoveTapHandlers(button);
        button.Hide(immediate);
    }

    private bool IsCompleted(int index) =>
        screen.ViewModel!.CompletedTasks.Contains(screen.ViewModel.SceneTaskConfigs[index].Uid);

    private void Show(int index)
    {
        SceneTaskConfig task = screen.ViewModel!.SceneTaskConfigs[index];
        BuildButton button = screen.BuildButtons[index];
        button.StarCost = task.StarCost;
        // Having exactly the cost is enough: 3 stars pay for a task of 3.
        bool affordable = screen.ViewModel.AvailableStars >= task.StarCost;
        bool ready = screen.ViewModel.PhaseTasks.Contains(task.Uid);
        if (IsCamera(index))
            button.ShowCamera(affordable, ready);
        else
            button.ShowHammer(affordable, ready);

        // Show runs again on each update, so the callbacks are removed before they are added.
        // Otherwise one tap would call them several times. Removing one that is not attached does
        // nothing.
        RemoveTapHandlers(button);
        button.NotEnoughStarsClicked += onNotEnoughStars;
        button.NotReadyTaskClicked += onNotReady;
    }

    private void RemoveTapHandlers(BuildButton button)
    {
        button.NotEnoughStarsClicked -= onNotEnoughStars;
        button.NotReadyTaskClicked -= onNotReady;
    }
}
