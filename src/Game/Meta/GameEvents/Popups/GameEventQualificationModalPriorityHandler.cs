using Tilewind.App.Contexts;

namespace Tilewind.Meta.GameEvents.Popups;

/// <summary>Opens the modal that tells the player that they have qualified.</summary>
public sealed class GameEventQualificationModalPriorityHandler(IContext context) : GameEventModalPriorityHandler(context)
{
    protected override bool HasEventWithRequiredStage() => GameEventManager.ShouldShowQualificationAnnouncement();
}
