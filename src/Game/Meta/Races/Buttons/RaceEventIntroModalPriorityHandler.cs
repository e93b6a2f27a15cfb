using Tilewind.App.Contexts;

namespace Tilewind.Meta.Races.Buttons;

/// <summary>Opens the intro of a race that the player has not seen yet, once in each run of the game.</summary>
public sealed class RaceEventIntroModalPriorityHandler(IContext context) : RaceEventModalPriorityHandler(context)
{
    protected override bool IsDue(RaceEvent race) => race.ShouldAutoShowIntro;
}
