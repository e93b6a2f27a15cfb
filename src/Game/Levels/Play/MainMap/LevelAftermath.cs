using Tilewind.App.Contexts;
using Tilewind.Levels.Goals;
using Tilewind.Levels.Starting;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Meta.Races;
using Tilewind.Meta.Royale;
using Tilewind.Player;
using Tilewind.Services.Analytics.Metrics;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Levels.Play.MainMap;

/// <summary>Opens what follows a level that was not won: another attempt, or the map.</summary>
/// <param name="retry">Starts another attempt.</param>
public class LevelAftermath(IContext context, Action retry)
{
    private readonly LevelHolder _levelHolder = context.Resolve<LevelHolder>();
    private readonly GoalViewHelper _goalViewHelper = context.Resolve<GoalViewHelper>();
    private readonly GoalsSystem _goalsSystem = context.Resolve<GoalsSystem>();
    private readonly IModalsBuilder _modalsBuilder = context.Resolve<IModalsBuilder>();
    private readonly IScreensBuilder _screensBuilder = context.Resolve<IScreensBuilder>();
    private readonly IScreensManager _screensManager = context.Resolve<IScreensManager>();
    private readonly IRoyaleEventManager _royaleEventManager = context.Resolve<IRoyaleEventManager>();

    /// <summary>The modal that offers another attempt at a lost level.</summary>
    private StartLevelController? _startLevelController;

    /// <summary>Whether a lost level can be tried again at once.</summary>
    protected virtual bool CanRetryLevelAfterLose => true;

    /// <summary>The screen that is shown when the player leaves a level.</summary>
    protected virtual ScreenType FallbackScreen => ScreenType.EpisodeScreen;

    /// <summary>Continues after a final loss.</summary>
    public void HandlePostLevelLose()
    {
        if (CanRetryLevelAfterLose)
            OfferRetry();
        else
            ShowFallbackScreen();
    }

    public void ShowFallbackScreen()
    {
        ScreenType screen = FallbackScreen;
        string previous = _screensManager.GetTrackingPreviousScreenType();
        LoadingProcessTracker.LogShowScreen(screen.ToString(), previous, "LevelFallbackScreen");
        _screensManager.EnforceTransition();
        _screensBuilder.ShowScreen(screen, onScreenChange: null);
    }

    protected virtual void OfferRetry()
    {
        if (!_royaleEventManager.TryAutoShowEvent(EventAutoshowCondition.Match3, ShowRetryModal))
            ShowRetryModal();
    }

    /// <summary>Called when the player confirms leaving the level without another attempt.</summary>
    protected virtual void OnConfirmedLevelExitWithoutRetry()
    {
        PlayerProfileLocal.GetLastLevelPlayedData().LevelOutcome = LevelOutcome.Exit;
        ShowFallbackScreen();
    }

    /// <summary>Offers the level once more.</summary>
    protected void ShowRetryModal<TController>(ModalsType type, bool playHaptic = false)
        where TController : StartLevelController
    {
        _startLevelController = _modalsBuilder.CreateModalView<TController>(type);
        if (_startLevelController is null)
        {
            ShowFallbackScreen();
            return;
        }

        _startLevelController.SetupAsRetryLevel(
            _goalViewHelper, _goalsSystem, _levelHolder.level!, retry, OnConfirmedLevelExitWithoutRetry);
        _startLevelController.ShowModal(ShowMode.Delayed, setupParams: null, playHaptic);
    }

    private void ShowRetryModal() => ShowRetryModal<StartLevelController>(ModalsType.LevelStart);
}
