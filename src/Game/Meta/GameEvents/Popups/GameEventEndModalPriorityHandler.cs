using Tilewind.App.Contexts;

namespace Tilewind.Meta.GameEvents.Popups;

/// <summary>Shows the result of an event that has ended, once no standings are on their way.</summary>
public sealed class GameEventEndModalPriorityHandler(IContext context) : GameEventModalPriorityHandler(context)
{
    protected override bool HasEventWithRequiredStage() =>
        !GameEventManager.AnyFetchingData() && GameEventManager.ShouldShowEndAnnouncement();
}
