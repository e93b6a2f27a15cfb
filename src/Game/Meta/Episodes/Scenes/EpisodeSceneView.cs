using Engine.Clips;
using Engine.Content;
using FBConfig;
using Tilewind.Core.Components;
using Tilewind.Services.Haptics;
using Tilewind.Ui.Widgets.Buttons;

namespace Tilewind.Meta.Episodes.Scenes;

/// <summary>The root of a scene's art. It offers the build buttons, and chooses what the guides say.</summary>
public sealed class EpisodeSceneView : QzvComponent
{
    [Authored]
    internal Animator? _rootAnimator;

    [Authored]
    internal List<CharacterWithBubblesHolder> _charactersHolders = [];

    private IReadOnlyList<SceneTaskConfig> _configs = [];
    private IVibrationsWrapper? _vibrations;

    /// <summary>A bubble has been shown since the last <see cref="Init"/>, so none is scheduled any more.</summary>
    private bool _holdSpeechBubbles;

    /// <summary>One for each task, in the order of the tasks.</summary>
    [Authored]
    public List<BuildButton> BuildButtons { get; internal set; } = [];

    /// <summary>The screen moves it into the HUD, so it may lie outside the scene.</summary>
    [Authored]
    public Transform? SpeechBubblesContainer { get; internal set; }

    [Authored]
    public float SnapshotDelay { get; internal set; } = 0.5f;

    /// <summary>Holds the pictures of the scene; null if the content is missing.</summary>
    [Authored]
    public Atlas? Atlas { get; internal set; }

    /// <summary>True while a batch of tasks plays. The guides have no lines then.</summary>
    public bool IsAutoTaskMode { get; set; }

    /// <summary>True while a task that the player tapped plays.</summary>
    public bool IsSingleTaskMode { get; set; }

    public void Init(EpisodeScreenViewModel viewModel)
    {
        _configs = viewModel.SceneTaskConfigs;
        _vibrations = viewModel.Vibrations;
        _holdSpeechBubbles = false;
        Unsubscribe();
        foreach (CharacterWithBubblesHolder holder in _charactersHolders)
        {
            holder.Init(viewModel);
            holder.OnCharacterClicked += CharacterClickHandler;
            holder.OnSpeechBubblesShown += SpeechBubblesShownHandler;
        }
    }

    /// <summary>
    /// Starts the guides' idle lines, unless they have spoken already or the last completed task gives them none.
    /// </summary>
    public Task ScheduleSpeechBubbles(IReadOnlyList<string>? completedTasks)
    {
        if (_holdSpeechBubbles)
            return Task.CompletedTask;

        string lines = completedTasks is [.., var last]
            ? GetZazazSpeech(last) + GetDeduriSpeech(last)
            : GetIntroZazazSpeech() + GetIntroDeduriSpeech();
        return lines.Length == 0 ? Task.CompletedTask : InTurn(static holder => holder.ScheduleSpeechBubbles());
    }

    public Task ShowIntroSpeechBubbles() => ShowLines(GetIntroZazazSpeech(), GetIntroDeduriSpeech());

    public Task ShowTaskSpeechBubbles(string taskUid) => ShowLines(GetZazazSpeech(taskUid), GetDeduriSpeech(taskUid));

    public void HoldSpeechBubblesTimer(string holderId) =>
        _charactersHolders.ForEach(holder => holder.HoldScheduledTimer(holderId));

    public void ResumeSpeechBubblesTimer(string holderId) => InTurn(async holder =>
    {
        await holder.ResumeScheduledTimer(holderId);
        holder.ResetScheduledTimer();
    }).ForgetInFlow();

    public void HideAllBubbles() => _charactersHolders.ForEach(static holder => holder.HideAllBubbles());

    /// <summary>Hides the bubbles at once, and deactivates their container.</summary>
    public void ForceHideAllBubbles()
    {
        _charactersHolders.ForEach(static holder => holder.ForceHide());
        SpeechBubblesContainer.OrNull()?.SceneObject.SetActive(false);
    }

    public void ZoomOut() => _rootAnimator?.SetTrigger(nameof(ZoomOut));

    public string GetZazazSpeech(string taskUid) => LineOf(taskUid, static task => task.ZazazSpeech);

    public string GetDeduriSpeech(string taskUid) => LineOf(taskUid, static task => task.DeduriSpeech);

    public string GetIntroZazazSpeech() => LineOf(taskUid: null, static task => task.ZazazIntroSpeech);

    public string GetIntroDeduriSpeech() => LineOf(taskUid: null, static task => task.DeduriIntroSpeech);

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Unsubscribe();
    }

    /// <summary>
    /// Returns a text id from the row of a task, or from the first row for null; empty if there is no such line.
    /// </summary>
    private string LineOf(string? taskUid, Func<SceneTaskConfig, string?> line) =>
        IsAutoTaskMode ? "" : _configs.Where(task => taskUid is null || task.Uid == taskUid).Select(line).FirstOrDefault() ?? "";

    private Task ShowLines(string zazazSpeech, string deduriSpeech) =>
        InTurn(holder => holder.ShowSpeechBubbles(zazazSpeech, deduriSpeech));

    private async Task InTurn(Func<CharacterWithBubblesHolder, Task> step)
    {
        foreach (CharacterWithBubblesHolder holder in _charactersHolders)
            await step(holder);
    }

    private void Unsubscribe()
    {
        foreach (CharacterWithBubblesHolder holder in _charactersHolders)
        {
            holder.OnCharacterClicked -= CharacterClickHandler;
            holder.OnSpeechBubblesShown -= SpeechBubblesShownHandler;
        }
    }

    private void CharacterClickHandler(CharacterWithBubblesHolder holder, CharacterWithBubble character)
    {
        if (IsSingleTaskMode || IsAutoTaskMode)
            return;

        _vibrations?.PlayHaptic(ImpactPreset.MediumImpact, allowMultiple: false);
        holder.ShowCharacterBubble(character);
    }

    private void SpeechBubblesShownHandler() => _holdSpeechBubbles = true;
}
