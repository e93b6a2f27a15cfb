using System.Collections;
using Tilewind.App.Contexts;
using Tilewind.Meta.Hud.AutoPopups;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.GameEvents.Popups;

/// <summary>Opens the announcement of a timed event, when the one that is due is of the handler's stage.</summary>
public abstract class GameEventModalPriorityHandler(IContext context) : ModalPriorityHandlerBase
{
    protected IGameEventManager GameEventManager { get; } = context.Resolve<IGameEventManager>();

    public override bool ShouldShow(ScreenType currentScreen) => HasEventWithRequiredStage();

    public override IEnumerator Show(Action<bool> successCallback)
    {
        successCallback(GameEventManager.TryAutoShowGameEvent());
        yield break;
    }

    protected abstract bool HasEventWithRequiredStage();
}
