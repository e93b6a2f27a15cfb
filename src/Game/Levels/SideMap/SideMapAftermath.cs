using Tilewind.App.Contexts;
using Tilewind.Core.Connectivity;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Levels.Play.MainMap;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.SideMaps;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Levels.SideMap;

/// <summary>Returns from a round to the event's map as long as the player can continue there.</summary>
public sealed class SideMapAftermath(IContext context, Action retry) : LevelAftermath(context, retry)
{
    private readonly IGameEventManager _gameEventManager = context.Resolve<IGameEventManager>();

    /// <summary>A lost round can be retried only while the event is active.</summary>
    protected override bool CanRetryLevelAfterLose => CurrentEvent is { TakesRounds: true };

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

    protected override void OfferRetry() =>
        ShowRetryModal<SideMapStartLevelController>(ModalsType.RoundStart, playHaptic: true);

    protected override void OnConfirmedLevelExitWithoutRetry() => ShowFallbackScreen();
}
