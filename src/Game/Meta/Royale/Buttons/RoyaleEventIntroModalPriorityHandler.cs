using Tilewind.App.Contexts;
using Tilewind.Meta.Races;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Royale.Buttons;

/// <summary>Opens the intro of a royale that can be joined, once for each contest in a run of the game.</summary>
public sealed class RoyaleEventIntroModalPriorityHandler(IContext context) : RoyaleEventModalPriorityHandler(context)
{
    public override bool ShouldShow(ScreenType currentScreen) => Royales.ShouldAutoShow(EventAutoshowCondition.NonJoined);
}
