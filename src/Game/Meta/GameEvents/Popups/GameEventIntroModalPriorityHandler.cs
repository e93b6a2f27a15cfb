/*
 * Lets the base handler open the due announcement only while the event manager reports a start
 * announcement.
 */
using Tilewind.App.Contexts;

namespace Tilewind.Meta.GameEvents.Popups;

/// <summary>Introduces an event that has begun.</summary>
public sealed class GameEventIntroModalPriorityHandler(IContext context) : GameEventModalPriorityHandler(context)
{
    protected override bool HasEventWithRequiredStage() => GameEventManager.ShouldShowStartAnnouncement();
}
