/*
 * Turns requests for a level into the start modal of that level. A request sets the flow in
 * _flowController or keeps the current one, OpenNextLevel asks the provider for that flow's next
 * level, and TryToOpenStartLevelModal checks screen, event, lives, state and config before it
 * shows the modal. A failed check ends the attempt with another offer, a log entry or nothing at
 * all.
 */
using System.Globalization;
using FBConfig;
using Tilewind.App.Logging;
using Tilewind.Formats.Messages.Save;
using Tilewind.Levels.Starting;
using Tilewind.Meta.Flow;
using Tilewind.Player;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Episodes.Screens;

// The way into the next level, whoever asks for it.
public sealed partial class EpisodeScreenController
{
    private void OnLevelRequested(LevelFlowRequestedEvent request)
    {
        _flowController.StartLevelFlow();
        OpenNextLevel(request.Arg1);
    }

    private void OnEventLevelRequested(EventFlowRequestedEvent request)
    {
        _flowController.StartEventFlow();
        OpenNextLevel(playHaptic: true);
    }

    /// <summary>
    /// Leaves the flow unchanged, so the level comes from whichever flow is current.
    /// </summary>
    private void OnContinueRequested(FlowContinueRequestedEvent request) => OpenNextLevel(playHaptic: true);

    private void OnManualFlowRequested(ManualFlowRequestedEvent request) => _flowController.StartManualFlow();

    private void OpenNextLevel(bool playHaptic)
    {
        FlowController.FlowType flow = _flowController.CurrentFlow;
        LevelState? next = flow switch
        {
            FlowController.FlowType.Level => _levelByFlowProvider.GetNextLevelInLevelFlow(),
            FlowController.FlowType.Event => _levelByFlowProvider.GetNextLevelInEventFlow(),
            _ => null,
        };
        // Without a level, a completed progression leads to the closing offer in the level flow
        // and to nothing in the event flow. The manual flow has no level here, so it only logs a
        // warning.
        if (next is not null)
            TryToOpenStartLevelModal(next.SourceUid, playHaptic);
        else if (!_locationManager.MainProgressionLocation.IsCompleted || flow == FlowController.FlowType.Manual)
            EngineLog.Warning($"Null level in {flow}");
        else if (flow == FlowController.FlowType.Level)
            OfferWhatFollowsTheLastLevel();
    }

    private void TryToOpenStartLevelModal(string? levelUid, bool playHaptic)
    {
        if (!CanOpenLevel() || TryToOpenEndOfContent())
            return;

        if (string.IsNullOrEmpty(levelUid))
        {
            EngineLog.Error("Trying to open empty level");
            return;
        }

        ILocation location = _locationManager.MainProgressionLocation;
        LevelState? levelState = location.GetLevelState(levelUid);
        // Lives come before the check of the level state, so the offer may be set up with a null
        // state.
        if (!_livesManager.CanPlayLevel)
        {
            NoMoreLivesController offer = ModalsBuilder.CreateModalView<NoMoreLivesController>(ModalsType.MapNoMoreLives)!;
            // The callback runs the whole method again, because screen, event and lives may have
            // changed while the offer was open.
            offer.Setup(levelUid, levelState, () => TryToOpenStartLevelModal(levelUid, playHaptic: true), onHide: null);
            offer.ShowModal(ShowMode.Delayed);
            return;
        }

        if (levelState is null)
        {
            QzvDebug.LogError(
                LogCat.Match3, $"Level state for level '{levelUid}' not found in current location {location.Uid}.");
            return;
        }

        IDictionary<string, ProgressionLevelConfig>? levels = _config.Get<ProgressionLevelConfig>();
        if (levels?.ContainsKey(levelUid) != true)
        {
            string count = levels?.Count.ToString(CultureInfo.InvariantCulture) ?? "NULL";
            QzvDebug.LogError(LogCat.Match3, $"Level config for level '{levelUid}' not found. Configs count = {count}");
            return;
        }

        StartLevelController modal = ModalsBuilder.CreateModalView<StartLevelController>(ModalsType.LevelStart)!;
        modal.SetupAsStartLevel(levelUid);
        modal.ShowModal(ShowMode.Delayed, setupParams: null, playHaptic);
    }

    /// <summary>Only here or on the way here, and not while a scene is built.</summary>
    private bool CanOpenLevel()
    {
        ScreenType current = ScreensManager.GetCurrentScreenType();
        // During a transition the target counts. On the way here from a level it is the episode
        // screen and a level may open; on the way out it is the next screen and none may.
        ScreenType shown = ScreensManager.IsTransitionInProgress ? ScreensManager.GetTransitionTargetScreenType() : current;
        bool isBuilding =
            current == ScreenType.EpisodeScreen && _episodicScenesManager?.ScreenMode == EpisodeScreenMode.Construction;
        return shown == ScreenType.EpisodeScreen && !isBuilding;
    }
}
