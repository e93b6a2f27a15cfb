/*
 * Turns level and flow messages into a modal on the episode screen. The level and event handlers
 * first switch the shared FlowController, then ApplyFlowBasedOnFlowController reads the kind of
 * flow back, asks the provider for the next level and passes its uid to TryToOpenStartLevelModal.
 * CanOpenLevel guards each path that opens something, and the end-of-content entrance is tried
 * before a level is offered. Requests arrive only between Subscribe and Unsubscribe, while the
 * public methods also work without a subscription.
 */
using System.Globalization;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Formats.Messages.Save;
using Tilewind.Levels.Screens;
using Tilewind.Levels.Starting;
using Tilewind.Meta.Episodes;
using Tilewind.Meta.Lives;
using Tilewind.Player;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Flow;

/// <summary>
/// Answers requests for the next level while a map is shown, and remembers which kind of flow the player is in.
/// </summary>
/// <remarks>A level opens only on the episode screen or on the way there, and never while a scene is being built.</remarks>
internal sealed class LevelRequests(IContext context)
{
    private readonly EndOfContentEntrance _endOfContent = new(context);
    private readonly IEventDispatcher _eventDispatcher = context.Resolve<IEventDispatcher>();
    private readonly FlowController _flowController = context.Resolve<FlowController>();
    private readonly ILevelByFlowProvider _levelByFlowProvider = context.Resolve<ILevelByFlowProvider>();
    private readonly ILocationManager _locationManager = context.Resolve<ILocationManager>();
    private readonly ILivesManager _livesManager = context.Resolve<ILivesManager>();
    private readonly IEpisodicScenesManager _episodicScenesManager = context.Resolve<IEpisodicScenesManager>();
    private readonly IConfig _config = context.Resolve<IConfig>();
    private readonly IScreensManager _screensManager = context.Resolve<IScreensManager>();
    private readonly IModalsBuilder _modalsBuilder = context.Resolve<IModalsBuilder>();

    /// <summary>
    /// During a transition the target screen decides: from another screen to the episode screen
    /// gives true, from the episode screen to another gives false.
    /// </summary>
    private bool CanOpenLevel
    {
        get
        {
            ScreenType current = _screensManager.GetCurrentScreenType();
            ScreenType shown = _screensManager.IsTransitionInProgress ? _screensManager.GetTransitionTargetScreenType() : current;
            // The mode counts only while the episode screen is the current one. On the way there
            // from another screen, a mode of Construction does not block the level.
            bool isBuilding =
                current == ScreenType.EpisodeScreen && _episodicScenesManager.ScreenMode == EpisodeScreenMode.Construction;
            return shown == ScreenType.EpisodeScreen && !isBuilding;
        }
    }

    public void Subscribe()
    {
        // Clears earlier registrations first, so that a second call does not make each request run
        // its handler twice.
        Unsubscribe();
        _eventDispatcher.AddListener<LevelFlowRequestedEvent>(OnLevelRequested);
        _eventDispatcher.AddListener<FlowContinueRequestedEvent>(OnContinueRequested);
        _eventDispatcher.AddListener<EventFlowRequestedEvent>(OnEventLevelRequested);
        _eventDispatcher.AddListener<ManualFlowRequestedEvent>(OnManualFlowRequested);
    }

    public void Unsubscribe() => _eventDispatcher.Unsubscribe(this);

    /// <summary>
    /// A level counts as main if the main progression location holds a state for it, whatever that
    /// state says.
    /// </summary>
    public bool IsMainLevel(string levelUid) => _locationManager.MainProgressionLocation.GetLevelState(levelUid) is not null;

    /// <summary>Takes the kind of flow from the parameter that a map was shown with. Null leaves it as it is.</summary>
    public void UpdateFlowFromParams(FlowActionsScreenControllerFlowParam? flowParams)
    {
        // The switch only picks the method to call, so an unknown type throws before the current
        // flow has changed. Null parameters yield a null action, and nothing is started.
        Action? start = flowParams?.FlowType switch
        {
            null => null,
            FlowController.FlowType.Level => _flowController.StartLevelFlow,
            FlowController.FlowType.Manual => _flowController.StartManualFlow,
            FlowController.FlowType.Event => _flowController.StartEventFlow,
            _ => throw new ArgumentOutOfRangeException(nameof(flowParams), flowParams.FlowType, null),
        };
        start?.Invoke();
    }

    /// <summary>Opens the next level of the current kind of flow.</summary>
    public void ApplyFlowBasedOnFlowController(bool playHaptic)
    {
        FlowController.FlowType flow = _flowController.CurrentFlow;
        // An undefined value is logged but does not stop the method: it gets no next level below
        // and is then handled like a flow that has run out of levels.
        if (!Enum.IsDefined(flow))
            QzvDebug.LogError(LogCat.Flow, $"Unhandled flow: {flow}");

        LevelState? next = flow switch
        {
            FlowController.FlowType.Level => _levelByFlowProvider.GetNextLevelInLevelFlow(),
            FlowController.FlowType.Event => _levelByFlowProvider.GetNextLevelInEventFlow(),
            _ => null,
        };

        // Three outcomes without a level: the manual flow only warns, and so does any flow while
        // the main progression is incomplete. With the progression completed, the end-of-content
        // entrance is tried first, and its standings or message follow only if that returns false.
        if (next is not null)
            TryToOpenStartLevelModal(next.SourceUid, playHaptic);
        else if (!_locationManager.MainProgressionLocation.IsCompleted || flow == FlowController.FlowType.Manual)
            EngineLog.Warning($"Null level in {flow}");
        else if (CanOpenLevel && !_endOfContent.TryToOpenInPlaceOfLevel())
            _endOfContent.OpenStandingsOrMessage();
    }

    /// <summary>Opens the start-level modal, or in its place the offer of lives or the end-of-content event.</summary>
    public void TryToOpenStartLevelModal(string? levelUid, bool playHaptic)
    {
        // The order matters: the entrance may open something itself, so it must not be asked while
        // CanOpenLevel is false. If it returns true, it has taken the level's place and even the
        // uid is left unchecked.
        if (!CanOpenLevel || _endOfContent.TryToOpenInPlaceOfLevel())
            return;

        if (string.IsNullOrEmpty(levelUid))
        {
            EngineLog.Error("Trying to open empty level");
            return;
        }

        ILocation location = _locationManager.MainProgressionLocation;
        LevelState? levelState = location.GetLevelState(levelUid);
        IDictionary<string, ProgressionLevelConfig>? levels = _config.Get<ProgressionLevelConfig>();
        // Lives are checked before the level's state and config, so without lives the offer
        // appears even for a uid that would fail those checks, and levelState may be null here.
        if (!_livesManager.CanPlayLevel)
        {
            NoMoreLivesController offer = _modalsBuilder.CreateModalView<NoMoreLivesController>(ModalsType.MapNoMoreLives)!;
            // The callback runs the whole method again, so screen, end of content and lives are
            // checked afresh at that moment. It asks for haptic feedback even if the first request
            // did not.
            offer.Setup(levelUid, levelState, () => TryToOpenStartLevelModal(levelUid, playHaptic: true), onHide: null);
            offer.ShowModal(ShowMode.Delayed);
        }
        else if (levelState is null)
        {
            // The lookup covers the main progression location only, so a level from the event flow
            // needs a state there too.
            QzvDebug.LogError(LogCat.Match3, $"Level state for level '{levelUid}' not found in current location {location.Uid}.");
        }
        else if (levels?.ContainsKey(levelUid) != true)
        {
            // Tells a table that could not be had ("NULL") from one that lacks this row (a number,
            // which may be 0).
            string count = levels?.Count.ToString(CultureInfo.InvariantCulture) ?? "NULL";
            QzvDebug.LogError(LogCat.Match3, $"Level config for level '{levelUid}' not found. Configs count = {count}");
        }
        else
        {
            StartLevelController modal = _modalsBuilder.CreateModalView<StartLevelController>(ModalsType.LevelStart)!;
            modal.SetupAsStartLevel(levelUid);
            modal.ShowModal(ShowMode.Delayed, setupParams: null, playHaptic);
        }
    }

    private void OnLevelRequested(LevelFlowRequestedEvent request)
    {
        // The flow is switched before the call because ApplyFlowBasedOnFlowController chooses the
        // level by CurrentFlow.
        _flowController.StartLevelFlow();
        ApplyFlowBasedOnFlowController(request.Arg1);
    }

    private void OnEventLevelRequested(EventFlowRequestedEvent request)
    {
        _flowController.StartEventFlow();
        ApplyFlowBasedOnFlowController(playHaptic: true);
    }

    /// <summary>
    /// Leaves the kind of flow alone, so the next level comes from whichever flow is current.
    /// </summary>
    private void OnContinueRequested(FlowContinueRequestedEvent request) => ApplyFlowBasedOnFlowController(playHaptic: true);

    private void OnManualFlowRequested(ManualFlowRequestedEvent request) => _flowController.StartManualFlow();
}
