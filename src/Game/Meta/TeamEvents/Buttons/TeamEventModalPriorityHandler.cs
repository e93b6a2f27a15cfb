using System.Collections;
using Tilewind.App.Contexts;
using Tilewind.Meta.Hud.AutoPopups;
using Tilewind.Meta.Races;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.TeamEvents.Buttons;

/// <summary>Opens the intro of a team event, or its screen when there is a new milestone or a result.</summary>
public class TeamEventModalPriorityHandler(IContext context) : ModalPriorityHandlerBase
{
    protected ITeamEventManager TeamEvents { get; } = context.Resolve<ITeamEventManager>();

    public override bool ShouldShow(ScreenType currentScreen) =>
        TeamEvents.ShouldAutoShow(EventAutoshowCondition.NonJoined) || TeamEvents.ShouldAutoShow(EventAutoshowCondition.Normal);

    public override IEnumerator Show(Action<bool> successCallback)
    {
        successCallback(TeamEvents.TryAutoShowEvent(EventAutoshowCondition.NonJoined)
            || TeamEvents.TryAutoShowEvent(EventAutoshowCondition.Normal));
        yield break;
    }
}
