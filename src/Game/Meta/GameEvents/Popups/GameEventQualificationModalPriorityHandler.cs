using Tilewind.App.Contexts;

namespace Tilewind.Meta.GameEvents.Popups;

/// <summary>Tells the player of having qualified.</summary>
public sealed class GameEventQualificationModalPriorityHandler(IContext context) : GameEventModalPriorityHandler(context)
{
    protected override bool HasEventWithRequiredStage() => GameEventManager.ShouldShowQualificationAnnouncement();
}
