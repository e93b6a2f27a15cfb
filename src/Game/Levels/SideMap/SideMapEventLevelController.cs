using Tilewind.App.Contexts;
using Tilewind.Core.Connectivity;
using Tilewind.Formats.Messages.Save;
using Tilewind.Levels.Play;
using Tilewind.Levels.Screens;
using Tilewind.Meta.GameEvents;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Levels.SideMap;

/// <summary>Plays the rounds of an event with a map of its own.</summary>
public sealed partial class SideMapEventLevelController : LevelController
{
    private IGameEventResourceManager _gameEventResourceManager = null!;

    /// <summary>Only while the event runs.</summary>
    protected override bool CanRetryLevelAfterLose => CurrentEvent is { Status: GameEventStatus.Active };

    /// <summary>The event's map, as long as the player can go on there.</summary>
    protected override ScreenType FallbackScreen
    {
        get
        {
            if (!ConnectivityStatusManager.ConnectivityReachable || CurrentEvent is not { } gameEvent)
                return base.FallbackScreen;

            gameEvent.TryCompleteRelativeEvent();
            gameEvent.TryProcessSpecialEvent();
            return gameEvent.Status == GameEventStatus.Active ? gameEvent.HomeScreen : base.FallbackScreen;
        }
    }

    private SideMapGameEvent? CurrentEvent => _gameEventManager.GetCurrentSideMapEvent() as SideMapGameEvent;

    public override void OnShow()
    {
        base.OnShow();
        PaletteApplier.Apply(_gameEventResourceManager.GetSettings(CurrentEvent?.Uid)?.Palette);
    }

    public override void RunGame(bool skipLevelStartNarrative)
    {
        base.RunGame(skipLevelStartNarrative);
        if (Destroyed)
            return;

        LevelTitle.SceneObject.SetActive(false);
        EventTitle.Enabled = true;
    }

    protected override void OnContextInitialized(IContext previousContext, IContext context)
    {
        base.OnContextInitialized(previousContext, context);
        _gameEventManager = previousContext.Resolve<IGameEventManager>();
        EventTitle.Text = CurrentEvent?.NameText ?? "";
        _gameEventResourceManager = previousContext.Resolve<IGameEventResourceManager>();
    }

    protected override Type GetBackgroundGetterType(IContext previousContext) => typeof(EventBasedBackgroundImageGetter);

    protected override void HandlePostLevelLose()
    {
        if (CanRetryLevelAfterLose)
            ShowRetryModal<SideMapStartLevelController>(ModalsType.RoundStart, playHaptic: true);
        else
            ShowFallbackScreen();
    }

    protected override void OnConfirmedLevelExitWithoutRetry() => ShowFallbackScreen();
}
