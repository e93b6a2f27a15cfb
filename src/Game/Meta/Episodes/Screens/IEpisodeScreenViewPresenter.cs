using FBConfig;
using Tilewind.Meta.Flow;
using Tilewind.Ui.Widgets.Buttons;

namespace Tilewind.Meta.Episodes.Screens;

/// <summary>The view of the episode screen. It shows and sequences; the controller does all the bookkeeping.</summary>
/// <remarks>All durations are in seconds.</remarks>
public interface IEpisodeScreenViewPresenter : IFlowActionsScreenViewPresenter
{
    event Action? NotEnoughStarsClicked;

    /// <summary>A single task was tapped, and its stars are about to fly.</summary>
    event Action<string>? OnTaskStart;

    /// <summary>A single task's stars have landed.</summary>
    event Action<string>? OnTaskComplete;

    /// <summary>A batch's stars have landed, and its tasks are about to play.</summary>
    event Action<IReadOnlyList<SceneTaskConfig>>? OnBatchTasksComplete;

    /// <summary>The construction view hides. Its handlers are dropped afterwards.</summary>
    event Action? OnConstructionHide;

    /// <summary>The exit button has gone, and the construction view with it.</summary>
    event Action? OnConstructionHideComplete;

    event Action? OnExitButtonClicked;

    event Action? OnPostcardClicked;

    /// <summary>The pause after a task that has no time of its own.</summary>
    float DelayBetweenTasks { get; }

    /// <summary>The pause before the exit button shows.</summary>
    float DelayForBuildAllButton { get; }

    /// <summary>The time that the top bar gets to leave before the star counter returns alone, and the reverse.</summary>
    float EditModeTopBarDelay { get; }

    float RewardAnimationDuration { get; }

    /// <summary>How long the finished scene is seen before it is photographed.</summary>
    float CameraMomentDuration { get; }

    float StarFlyDuration { get; }

    float SnapshotDelay { get; }

    string SnapshotTaskSoundId { get; }

    UiButton PostcardButton { get; }

    bool IsBatchCancelled { get; }

    /// <summary>False holds the intro until the transition's iris has finished.</summary>
    bool IrisOutroCompleted { get; set; }

    /// <summary>False while a single task plays or the build buttons are being revealed.</summary>
    bool CanHideConstruction { get; }

    /// <summary>Shows a scene. Its view is kept unless the scene or template differs, or a reload is forced.</summary>
    void Setup(string sceneUid, EpisodeScreenViewModel viewModel, SceneObject? sceneTemplate, bool forceReload);

    /// <summary>Puts the scene into the state of its completed tasks, without effects.</summary>
    void ShowTasks();

    /// <summary>Plays all tasks of the scene from the worn state on.</summary>
    void Replay();

    /// <summary>Jumps to the state that the running batch would reach.</summary>
    Task SkipBatchTasks();

    void CancelBatch();

    void ShowBatchBuildButton(IReadOnlyList<SceneTaskConfig> tasks, BatchBuildMode mode);

    void HideBatchBuildButton();

    /// <summary>Announces the construction view, so that requests to hide it wait for its reveal.</summary>
    void StartShowConstructionView();

    /// <param name="withDelay">Reveals the build buttons one after another.</param>
    Task ShowConstructionView(bool withDelay);

    /// <summary>Hides the construction view, waiting up to three seconds for a reveal to end.</summary>
    Task HideConstruction();

    /// <summary>Lets the build buttons follow a change of the stars or the phase.</summary>
    void UpdateBuildButtons();

    void HideBuildButtons(bool immediate);

    Task ShowIntro(Action onShowHud, Action onComplete);

    void ShowExitButton();

    void HideExitButton();

    void ShowPostcard();

    void HidePostcard();

    void ImpactPostcard();

    /// <summary>Moves the scene's speech bubbles into the HUD, so that they are drawn above it.</summary>
    void SetupSpeechBubbles(Transform? container);

    void ShowSpeechBubbles(string taskUid);

    /// <summary>Lets the guides speak by themselves when the player idles.</summary>
    void ScheduleSpeechBubbles();

    void HoldSpeechBubblesTimer(string holderId);

    void ResumeSpeechBubblesTimer(string holderId);

    void HideAllBubbles();
}
