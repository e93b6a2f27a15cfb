using Tilewind.App.Contexts;
using Tilewind.Meta.Races;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.TeamEvents.Buttons;

/// <summary>Opens the intro of a team event that the player has not joined, once in each run of the game.</summary>
public sealed class TeamEventIntroModalPriorityHandler(IContext context) : TeamEventModalPriorityHandler(context)
{
    public override bool ShouldShow(ScreenType currentScreen) => TeamEvents.ShouldAutoShow(EventAutoshowCondition.NonJoined);
}
