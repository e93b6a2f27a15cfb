using Engine.Devices;
using Tilewind.App.Contexts;
using Tilewind.Core.Connectivity;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals.Messages;

namespace Tilewind.Ui.Modals;

/// <summary>Shows a message with one or two buttons. The callback receives 1 for OK and 0 for close.</summary>
public class GenericModalFactory : IContextInitializable
{
    public const int CloseButton = 0;
    public const int OkButton = 1;

    private IModalsBuilder _modalsBuilder = null!;

    public virtual void InitializeByContext(IContext context) => _modalsBuilder = context.Resolve<IModalsBuilder>();

    public void ShowWithCloseButton(string title, string description, Action<int>? callback) =>
        ShowGeneric(modal => modal.SetupWithClose(title, description, callback));

    public virtual void ShowWithOkCloseButton(string title, string description, Action<int>? callback, bool autocloseOnOk) =>
        ShowGeneric(modal => modal.SetupWithOkAndClose(title, description, callback, autocloseOnOk));

    /// <summary>Asks before the player leaves or loses something. The OK button is red and names the action.</summary>
    public void ShowLossWarning(string title, string description, string actionTextId, Action<int> callback) =>
        ShowGeneric(modal =>
        {
            modal.SetupWithOkAndClose(title, description, callback, autocloseOnOk: true);
            modal.WarnOfLoss(actionTextId);
        });

    /// <summary>Stays open after OK, unless it closes itself.</summary>
    public virtual void ShowWithOkButton(string title, string description, Action<int>? callback, bool autocloseOnOk) =>
        ShowGeneric(modal => modal.SetupWithOkButton(title, description, callback, autocloseOnOk));

    /// <summary>Shows a message that only its OK button closes, or nothing at all if that button does not.</summary>
    public virtual void ShowWithOkButtonOnly(
        string title, string description, Action<int>? callback, bool autocloseOnOk = true) =>
        ShowGeneric(modal => modal.SetupWithOkButtonOnly(title, description, callback, autocloseOnOk));

    /// <summary>Shows the no-connection modal, with the default texts unless others are given.</summary>
    public virtual void ShowNoConnectionModal(Action<int>? callback = null, string? title = null, string? description = null)
    {
        var modal = _modalsBuilder.CreateModalView<NoConnectionModalController>(ModalsType.NoConnectionModal)!;
        modal.SetupWithOkButton(title, description, callback);
        modal.ShowModal();
    }

    /// <summary>Says that something could not be loaded. Its only button tries again.</summary>
    public void ShowRetry(ILocalizationManager localization, Action retry)
    {
        bool isOnline = ConnectivityStatusManager.ConnectivityReachable;
        ShowGeneric(modal => modal.SetupWithRetry(
            localization.getLocalizedText(isOnline ? "LOADING_FAILED_TITLE" : "OFFLINE_POPUP_NETWORK_OFF_TITLE"),
            localization.getLocalizedText(isOnline ? "LOADING_FAILED_DESC" : "OFFLINE_POPUP_NETWORK_OFF_DESC"),
            retry));
    }

    /// <summary>Takes the place of what belonged to an event that has ended.</summary>
    /// <param name="eventName">The event's name in the player's language.</param>
    public void ShowEventOver(ILocalizationManager localization, string eventName) => ShowWithOkButton(
        eventName, localization.getLocalizedText("START_LEVEL_EVENT_OVER"), callback: null, autocloseOnOk: true);

    /// <summary>Takes the place of an offer that has ended.</summary>
    public void ShowOfferOver(ILocalizationManager localization) => ShowWithOkButton(
        localization.getLocalizedText("STORE_TAB_OFFERS"),
        localization.getLocalizedText("PROMO_OVER"),
        callback: null,
        autocloseOnOk: true);

    /// <summary>Tells a player who asks for more levels or their stars that there are none yet.</summary>
    public void ShowAllLevelsWon(ILocalizationManager localization) => ShowWithOkButton(
        localization.getLocalizedText("ALL_LEVELS_WON_TITLE"),
        localization.getLocalizedText("ALL_LEVELS_WON_MESSAGE"),
        callback: null,
        autocloseOnOk: true);

    /// <summary>Asks whether the player really wants to leave.</summary>
    public void ShowExitAppPrompt(ILocalizationManager localizationManager) => ShowWithOkCloseButton(
        localizationManager.getLocalizedText("APP_QUIT_TITLE"),
        localizationManager.getLocalizedText("MM_EXIT_TITLE"),
        static button =>
        {
            if (button == OkButton)
                AppEvents.QuitWanted.Raise();
        },
        autocloseOnOk: true);

    private void ShowGeneric(Action<GenericModalController> setup)
    {
        var modal = _modalsBuilder.CreateModalView<GenericModalController>(ModalsType.GenericModal)!;
        setup(modal);
        modal.ShowModal();
    }
}
