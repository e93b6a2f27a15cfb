namespace Tilewind.Meta.Episodes.Screens;

/// <summary>The pace, sounds and texts of the episode screen. Durations are in seconds.</summary>
/// <seealso cref="IEpisodeScreenViewPresenter"/>
public sealed record EpisodeScreenSettings
{
    public float CtaDelay { get; init; } = 0.4f;

    public float DelayBetweenTasks { get; init; } = 1.3f;

    public float DelayBeforeReplay { get; init; } = 1.2f;

    public float DelayForBuildAllButton { get; init; } = 0.3f;

    public float RewardAnimationDuration { get; init; } = 2;

    public float CameraMomentDuration { get; init; } = 1.2f;

    public float EditModeTopBarDelay { get; init; } = 0.25f;

    public float SpeechBubblesAutoShowInterval { get; init; } = 6;

    public float DelayBetweenSpeechBubbles { get; init; } = 2.6f;

    /// <summary>The seconds from a task's last star to the report that it has landed.</summary>
    public float CompleteTaskDelay { get; init; } = 0.1f;

    /// <summary>The seconds from that report to the change of the scene.</summary>
    public float TaskDelay { get; init; } = 0.1f;

    public float BatchDelay { get; init; } = 0.2f;

    /// <summary>The seconds from a tap to skip until the scene jumps to its end.</summary>
    public float SkipStartDelay { get; init; } = 0.25f;

    /// <summary>The pause after the first build button of a reveal.</summary>
    public float PlusButtonsShowDelay { get; init; } = 0.1f;

    /// <summary>The factor from one such pause to the next.</summary>
    public float PlusButtonsAcceleration { get; init; } = 0.8f;

    /// <summary>The seconds from the last build button of a reveal until they all accept taps.</summary>
    public float DelayForInfo { get; init; } = 0.1f;

    /// <summary>The most build buttons that are shown at once.</summary>
    public int OnScreenButtonsCount { get; init; } = 4;

    public string NotReadyTextId { get; init; } = "EPISODE_TASK_NOT_READY";

    /// <summary>The same with the names of the tasks that come first.</summary>
    public string WaitsForTextId { get; init; } = "EPISODE_TASK_WAITS_FOR";

    public string SceneTaskCompleteSoundId { get; init; } = "SceneTaskComplete";

    public string SnapshotTaskSoundId { get; init; } = "SnapshotTask";
}
