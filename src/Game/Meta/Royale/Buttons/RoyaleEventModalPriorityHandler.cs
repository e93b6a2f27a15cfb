using System.Collections;
using Tilewind.App.Contexts;
using Tilewind.Meta.Hud.AutoPopups;
using Tilewind.Meta.Races;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Royale.Buttons;

/// <summary>Opens the intro of a royale that can be joined, or else what has changed in the running round.</summary>
public class RoyaleEventModalPriorityHandler(IContext context) : ModalPriorityHandlerBase
{
    protected IRoyaleEventManager Royales { get; } = context.Resolve<IRoyaleEventManager>();

    public override bool ShouldShow(ScreenType currentScreen) =>
        Royales.ShouldAutoShow(EventAutoshowCondition.NonJoined) || Royales.ShouldAutoShow(EventAutoshowCondition.Normal);

    public override IEnumerator Show(Action<bool> successCallback)
    {
        successCallback(
            Royales.TryAutoShowEvent(EventAutoshowCondition.NonJoined, closeAction: null)
            || Royales.TryAutoShowEvent(EventAutoshowCondition.Normal, closeAction: null));
        yield break;
    }
}
