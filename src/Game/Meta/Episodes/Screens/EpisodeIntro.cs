using Engine.Clips;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Core.Components;
using Tilewind.Meta.Episodes.Scenes;
using Tilewind.Meta.Scripting.Scenes;
using Tilewind.Meta.Tutorials;
using Tilewind.Services.Haptics;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Episodes.Screens;

/// <summary>
/// Opens a new scene through an iris, lets the scene's graph bring the guides in, and starts their first lines.
/// </summary>
public sealed class EpisodeIntro : QzvComponent
{
    private const string IntroHolder = "Intro";

    /// <summary>Seconds after which the intro goes on without the transition, and ends without the scene's graph.</summary>
    private const double LongestWait = 10;

    [Authored]
    internal SceneObject _irisHolder = null!;

    [Authored]
    internal SkeletonView _irisTransition = null!;

    [Authored]
    internal string _irisAnimationName = "open";

    [Authored]
    internal string _irisClosedAnimationName = "idle";

    /// <summary>Seconds from the opening of the iris to the entrance of the guides.</summary>
    [Authored]
    internal float _introDelay = 0.4f;

    [Authored]
    internal float _introSpeechBubblesDelay = 0.4f;

    private IEventDispatcher? _eventDispatcher;
    private IVibrationsWrapper _vibrations = null!;
    private IGenericModalsBlocker _modalsBlocker = null!;
    private ITutorialPlaybackController _tutorials = null!;
    private Action? _onShowHud;
    private bool _isComplete;

    public bool IrisOutroCompleted { get; set; } = true;

    public void Init(IContext context)
    {
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _vibrations = context.Resolve<IVibrationsWrapper>();
        _modalsBlocker = context.Resolve<IGenericModalsBlocker>();
        _tutorials = context.Resolve<ITutorialPlaybackController>();
    }

    /// <summary>Plays the intro to its end. The first scene has no iris.</summary>
    public async Task PlayAsync(
        EpisodeSceneView? scene, EpisodeScreenViewModel viewModel, Action onShowHud, Action onComplete, CancellationToken cancel)
    {
        Stop();
        (_onShowHud, _isComplete) = (onShowHud, scene is null);
        _eventDispatcher!.AddListener<EpisodeShowHudEvent>(OnShowHudHandler);
        _eventDispatcher.AddListener<EpisodeIntroCompleteEvent>(OnIntroCompleteHandler);
        if (viewModel.SceneUid != EpisodicScenesManager.DefaultEpisodicScene)
            await OpenIrisWithoutGuides(scene, cancel);

        scene?.Init(viewModel);
        _eventDispatcher.Send<EpisodeIntroEvent>();
        scene?.HoldSpeechBubblesTimer(IntroHolder);
        await WaitAtMost(() => _isComplete, cancel);

        onComplete();
        _vibrations.PlayHaptic(ImpactPreset.MediumImpact, allowMultiple: false);
        scene?.ResumeSpeechBubblesTimer(IntroHolder);
        _onShowHud = null;
        if (scene is not null)
            await ScheduleIntroSpeechBubbles(scene, cancel);
    }

    /// <summary>Takes the iris away and stops listening. The caller cancels a running intro with its token.</summary>
    public void Stop()
    {
        _onShowHud = null;
        _irisHolder.OrNull()?.SetActive(false);
        _eventDispatcher?.Unsubscribe(this);
    }

    private static Task WaitAtMost(Func<bool> condition, CancellationToken cancel)
    {
        double latest = FrameTime.Now + LongestWait;
        return Frames.Until(() => condition() || FrameTime.Now >= latest, cancel);
    }

    /// <summary>The guides must not be seen at their places before they come in.</summary>
    private async Task OpenIrisWithoutGuides(EpisodeSceneView? scene, CancellationToken cancel)
    {
        SceneObject? guides = scene?.SceneObject.GetInChildren<SceneIntroMarker>(includeInactive: true)?.SceneObject;
        guides?.SetActive(false);
        try
        {
            await OpenIrisAsync(scene, cancel);
        }
        finally
        {
            guides.OrNull()?.SetActive(true);
        }
    }

    private async Task OpenIrisAsync(EpisodeSceneView? scene, CancellationToken cancel)
    {
        _irisHolder.SetActive(true);
        _irisTransition.Play(_irisClosedAnimationName, loops: true);
        await WaitAtMost(() => IrisOutroCompleted, cancel);

        scene?.ZoomOut();
        if (_irisTransition.Play(_irisAnimationName) is { } opening)
            opening.Completed = _ => _irisHolder.SetActive(false);
        else
            _irisHolder.SetActive(false);

        await Frames.Delay(_introDelay, cancel);
    }

    /// <summary>
    /// The guides wait for the last level's rewards, whose icons and amounts start where the bubbles show. They stay silent
    /// during a tutorial, whose scrim and speech would cover their bubbles.
    /// </summary>
    private async Task ScheduleIntroSpeechBubbles(EpisodeSceneView scene, CancellationToken cancel)
    {
        await WaitAtMost(() => !_modalsBlocker.IsBlockedBy(GenericModalsBlocker.BlockingReason.LevelFX), cancel);
        await Frames.Delay(_introSpeechBubblesDelay, cancel);
        if (!_tutorials.IsTutorialShouldBlockNonImmediatePopupsDisplay)
            await scene.ShowIntroSpeechBubbles();
    }

    private void OnShowHudHandler(EpisodeShowHudEvent message)
    {
        Action? showHud = _onShowHud;
        _onShowHud = null;
        showHud?.Invoke();
    }

    private void OnIntroCompleteHandler(EpisodeIntroCompleteEvent message) => _isComplete = true;
}
