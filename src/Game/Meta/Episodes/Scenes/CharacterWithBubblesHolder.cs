using System.Numerics;
using Engine.Motion;
using Tilewind.App.Logging;
using Tilewind.Core.Components;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Episodes.Scenes;

/// <summary>A group of guides: grows and shrinks their speech bubbles, and lets them speak when the player idles.</summary>
/// <remarks>
/// While the schedule runs, an idle timer counts seconds unless a tutorial speaks or somebody holds it. Every bubble places a
/// hold that only stopping the schedule lifts, so the guides speak by themselves once for each start of the schedule.
/// </remarks>
public sealed class CharacterWithBubblesHolder : QzvComponent
{
    private const float TimerTickTime = 1;

    /// <summary>Bubbles show only while this object is active.</summary>
    [Authored]
    internal SceneObject? _character;

    [Authored]
    internal List<CharacterWithBubble> _charactersWithBubbles = [];

    [Authored]
    internal Vector3 _bubbleScale = new(5, 5, 1);

    [Authored]
    internal float _bubbleShowDuration = 0.15f;

    [Authored]
    internal float _bubbleVisibleTime = 2.5f;

    /// <summary>The bubbles that are up, each with the timer that takes it down.</summary>
    private readonly Dictionary<Transform, Tween> _visibleBubbles = [];
    private readonly HashSet<string> _timerHolders = [];
    private EpisodeScreenViewModel? _viewModel;

    /// <summary>Null while the schedule does not run.</summary>
    private CancellationTokenSource? _autoShowCts;
    private float _autoShowTimer;

    public event Action<CharacterWithBubblesHolder, CharacterWithBubble>? OnCharacterClicked;

    /// <summary>Raised each time a bubble starts to show.</summary>
    public event Action? OnSpeechBubblesShown;

    private float DelayBetweenBubbles => _viewModel?.DelayBetweenSpeechBubbles ?? 0;

    private bool IsCharacterActive => _character.OrNull()?.ActiveInHierarchy == true;

    public void Init(EpisodeScreenViewModel viewModel) => _viewModel = viewModel;

    /// <summary>
    /// Starts the schedule, and ends after the pause between two bubbles so that several holders are staggered.
    /// </summary>
    public Task ScheduleSpeechBubbles()
    {
        if (_autoShowCts is not null || !IsCharacterActive)
            return Task.CompletedTask;

        _autoShowCts = new CancellationTokenSource();
        RunSchedule(_autoShowCts.Token).ForgetInFlow();
        return Pause();
    }

    public void StopSpeechBubblesScheduler()
    {
        _timerHolders.Clear();
        _autoShowCts?.Cancel();
        _autoShowCts = null;
    }

    /// <summary>Freezes the idle timer. A hold that is placed while the schedule does not run is ignored.</summary>
    public void HoldScheduledTimer(string holderId)
    {
        if (_autoShowCts is not null)
            _timerHolders.Add(holderId);
    }

    public Task ResumeScheduledTimer(string holderId) => _timerHolders.Remove(holderId) ? Pause() : Task.CompletedTask;

    public void ResetScheduledTimer() => _autoShowTimer = 0;

    public void IncrementScheduledTimer(float value) => _autoShowTimer += _timerHolders.Count == 0 ? value : 0;

    /// <summary>Lets a guide say its line of the last completed task that has one, or else its intro line.</summary>
    public void ShowCharacterBubble(CharacterWithBubble guide)
    {
        if (_viewModel is not { SceneTaskConfigs: [var first, ..] tasks })
            return;

        bool isDeduri = guide.Character == Character.Deduri;
        string? line = tasks
            .Where(task => _viewModel.CompletedTasks.Contains(task.Uid))
            .Select(task => isDeduri ? task.DeduriSpeech : task.ZazazSpeech)
            .LastOrDefault(static speech => !string.IsNullOrEmpty(speech));
        Say(guide, line ?? (isDeduri ? first.DeduriIntroSpeech : first.ZazazIntroSpeech));
    }

    /// <summary>Lets both guides speak, one after the other. Hiding the bubbles meanwhile keeps the second one quiet.</summary>
    public async Task ShowSpeechBubbles(string? zazazSpeech, string? deduriSpeech)
    {
        if (!CanSpeak())
            return;

        int hides = HideCount;
        await ShowSpeechBubble(Character.Zazaz, zazazSpeech);
        if (hides == HideCount)
            await ShowSpeechBubble(Character.Deduri, deduriSpeech);
    }

    /// <summary>Shows one line, and ends after the pause between two bubbles; at once if there is nothing to say.</summary>
    public Task ShowSpeechBubble(Character character, string? speech) =>
        _charactersWithBubbles.Find(guide => guide.Character == character) is { } speaker && Say(speaker, speech)
            ? Pause()
            : Task.CompletedTask;

    /// <summary>Grows a bubble and takes it down after its time, which restarts if it is shown again.</summary>
    public void ShowSpeechBubble(Transform bubble)
    {
        if (!CanSpeak())
            return;

        HoldScheduledTimer(Name);
        OnSpeechBubblesShown?.Invoke();
        bubble.MoveToFront();
        Scale(bubble, _bubbleScale);
        _visibleBubbles.GetValueOrDefault(bubble)?.Stop();
        _visibleBubbles[bubble] = Tweens.Delay(_bubbleVisibleTime, TakeDown, this);

        void TakeDown()
        {
            _visibleBubbles.Remove(bubble);
            Scale(bubble, Vector3.Zero);
        }
    }

    public void HideAllBubbles() => HideAll(immediate: false);

    public void ForceHide() => HideAll(immediate: true);

    protected override void OnCreated()
    {
        foreach (CharacterWithBubble guide in _charactersWithBubbles)
        {
            if (guide.Bubble is null)
            {
                QzvDebug.LogError(LogCat.Flow, $"Speech bubble is not assigned for {_character?.Name} in current scene");
                continue;
            }

            guide.Bubble.Transform.LocalScale = Vector3.Zero;
            guide.Button.ReplaceOnClick(() => OnCharacterClicked?.Invoke(this, guide));
        }
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        StopSpeechBubblesScheduler();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        StopSpeechBubblesScheduler();
        OnCharacterClicked = null;
    }

    private int HideCount { get; set; }

    private Task Pause() => Frames.Delay(DelayBetweenBubbles, LifeToken);

    private bool CanSpeak()
    {
        if (!_character.IsAlive())
            QzvDebug.LogError(LogCat.Flow, $"Character is null. Reference null: {_character is null} ");

        return IsCharacterActive;
    }

    private bool Say(CharacterWithBubble guide, string? textId)
    {
        if (string.IsNullOrEmpty(textId) || !guide.Bubble.IsAlive())
            return false;

        guide.Bubble.SetText(textId);
        ShowSpeechBubble(guide.Bubble.Transform);
        return true;
    }

    private void Scale(Transform bubble, Vector3 scale)
    {
        bubble.StopTweens();
        bubble.ScaleTo(scale, _bubbleShowDuration);
    }

    private void HideAll(bool immediate)
    {
        HideCount++;
        foreach ((Transform bubble, Tween timer) in _visibleBubbles.ToArray())
        {
            timer.Finish();
            if (immediate)
                bubble.StopTweens(finish: true);
        }

        StopSpeechBubblesScheduler();
    }

    private async Task RunSchedule(CancellationToken cancel)
    {
        while (true)
        {
            await Frames.Delay(TimerTickTime, cancel);
            if (_viewModel?.IsTutorialSpeaking() == true)
                continue;

            IncrementScheduledTimer(TimerTickTime);
            if (!(_autoShowTimer > _viewModel?.SpeechBubblesAutoShowInterval))
                continue;

            ResetScheduledTimer();
            if (!IsCharacterActive)
            {
                StopSpeechBubblesScheduler();
                return;
            }

            foreach (CharacterWithBubble guide in _charactersWithBubbles)
            {
                ShowCharacterBubble(guide);
                await Frames.Delay(DelayBetweenBubbles, cancel);
            }
        }
    }
}
