/*
 * Looks up the text ids for a failed gift action, translates them and shows them in a modal with
 * an OK button and a close button. The localization manager and the modal factory are resolved
 * from the context at each call, so the class keeps no state between calls.
 */
using Tilewind.App.Contexts;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Social.Inbox;

/// <summary>Tells the outcome of a gift action in a plain modal.</summary>
public sealed class InfoModalFactory(IContext context)
{
    /// <summary>
    /// The lookup by indexer throws for a missing key, so an outcome needs its entry here before a
    /// method can show it.
    /// </summary>
    private static readonly Dictionary<InfoModalType, InfoModalData> s_modalConfig = new()
    {
        [InfoModalType.AskActionSuccess] = new("GIFT_ASK_MODAL_TITLE", "GIFT_ASK_MODAL_MESSAGE"),
        [InfoModalType.SendActionSuccess] = new("GIFT_SEND_MODAL_TITLE", "GIFT_SEND_MODAL_MESSAGE"),
        [InfoModalType.AcceptActionSuccess] = new("GIFT_ACCEPT_MODAL_TITLE", "GIFT_ACCEPT_MODAL_MESSAGE"),
        [InfoModalType.GiftActionFail] = new("GIFT_LIMIT_REACHED_MODAL_TITLE", "GIFT_LIMIT_REACHED_MODAL_MESSAGE"),
    };

    /// <param name="callback">Receives the id of the button that was pressed.</param>
    public void ShowFailActionModal(Action<int>? callback)
    {
        (string title, string message) = s_modalConfig[InfoModalType.GiftActionFail];
        var localization = context.Resolve<ILocalizationManager>();
        context.Resolve<GenericModalFactory>().ShowWithOkCloseButton(
            localization.getLocalizedText(title), localization.getLocalizedText(message), callback, autocloseOnOk: true);
    }
}
