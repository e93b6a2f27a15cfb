using Tilewind.Core.Components;
using Tilewind.Ui.Effects;

namespace Tilewind.Meta.GameEvents.CompetitionScreens.Pages;

/// <summary>Hosts an event's own explanation layout, which fills the page and has its own ribbon.</summary>
public sealed class CompetitionEventTutorialContent : QzvComponent
{
    [Authored]
    internal GameEventReplaceableGo _replaceableGo = null!;

    /// <param name="gameEvent">The event.</param>
    /// <param name="resourceManager">Has its layout.</param>
    /// <param name="setupLayout">Gets the placed layout. It does not run for an event without one.</param>
    public void Setup(GameEventBase gameEvent, IGameEventResourceManager resourceManager, Action<SceneObject> setupLayout)
    {
        _replaceableGo.Init(resourceManager);
        _replaceableGo.Refresh(gameEvent.Uid, GameEventResKeys.InfoLayoutMain);
        _replaceableGo.InvokeOnGo(setupLayout);
    }
}
