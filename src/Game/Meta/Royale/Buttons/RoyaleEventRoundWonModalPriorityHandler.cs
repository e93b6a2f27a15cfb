/*
 * Offers the modal of a won round: ShouldShow asks the royale manager whether one is due, and Show
 * has the manager open it.
 */
using System.Collections;
using Tilewind.App.Contexts;
using Tilewind.Meta.Hud.AutoPopups;
using Tilewind.Meta.Races;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Royale.Buttons;

/// <summary>Opens the main modal of a royale whose round is won.</summary>
public sealed class RoyaleEventRoundWonModalPriorityHandler(IContext context) : ModalPriorityHandlerBase
{
    private readonly IRoyaleEventManager _royales = context.Resolve<IRoyaleEventManager>();

    public override bool ShouldShow(ScreenType currentScreen) => _royales.ShouldAutoShow(EventAutoshowCondition.RoundWon);

    public override IEnumerator Show(Action<bool> successCallback)
    {
        // The callback receives the outcome of the attempt itself, which can differ from that of
        // the earlier check.
        successCallback(_royales.TryAutoShowEvent(EventAutoshowCondition.RoundWon, closeAction: null));
        yield break;
    }
}
