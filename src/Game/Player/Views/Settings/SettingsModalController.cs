/*
 * Handles the events of the settings view by calling the managers resolved from the context. Each
 * showing subscribes, then gives the view the profile, the offered languages and the current one;
 * hiding unsubscribes and saves the settings. Choosing a language restarts the game, most links go
 * through a short shared pause, and logout and reset are confirmed first. Changing the name swaps
 * this modal for another, whose closing brings this one back.
 */
using System.Collections;
using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.App.Crashes;
using Tilewind.App.Languages;
using Tilewind.App.Links;
using Tilewind.Meta.Lives;
using Tilewind.Meta.Purchases;
using Tilewind.Player.Account;
using Tilewind.Player.Views.ChangeName;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events;
using Tilewind.Services.HelpDesk;
using Tilewind.Services.Settings;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;

namespace Tilewind.Player.Views.Settings;

/// <summary>Does the work behind the controls of the settings modal: language, support, links, name and account.</summary>
public sealed class SettingsModalController : BaseModalsController<ISocialLoginViewPresenter>
{
    private const float LinkPauseSeconds = 1;

    /// <summary>A player whose maximum of lives is above this is taken to own everything that can be restored.</summary>
    private const int MostLivesWithoutPurchase = 4;

    private IAccountManager _accountManager = null!;
    private ILocalizationManager _localizationManager = null!;
    private UserSettings _userSettings = null!;
    private IRestartable _restarter = null!;
    private AccountMessages _messages = null!;
    private IapManager _iapManager = null!;
    private ILivesManager _livesManager = null!;
    private IExternalLinksOpener _externalLinksOpener = null!;
    private IUrlOpener _urlOpener = null!;
    private IHelpDeskManager _helpDeskManager = null!;
    /// <summary>
    /// SelectNextLanguage moves this by list index and wraps round: with three languages, index 2
    /// leads to (2 + 1) % 3 = 0. A language outside the list has index -1 and also leads to 0.
    /// </summary>
    private SystemLanguage _currentLanguage;
    private ChangeNameModalController? _changeNameModalController;

    /// <summary>Runs for a second after a link was opened, so that a double tap does not open its page twice.</summary>
    private Routine? _delayRoutine;

    /// <summary>
    /// Built anew from the dictionary keys at each access. Their order sets both the order passed
    /// to the view and the order in which SelectNextLanguage steps.
    /// </summary>
    private static List<SystemLanguage> Languages => [.. LanguageHelper.GetQPLanguages().Keys];

    public override void DisposeContext()
    {
        base.DisposeContext();
        Unsubscribe();
        // The name modal exists only if it was opened, hence the null check. Detaching the handler
        // keeps a later close from showing this modal after its context is disposed.
        _changeNameModalController?.OnClose -= ChangeNameModalCloseHandler;
    }

    protected override void OnInitializeByContext(IContext context)
    {
        base.OnInitializeByContext(context);
        _accountManager = context.Resolve<IAccountManager>();
        _localizationManager = context.Resolve<ILocalizationManager>();
        _userSettings = context.Resolve<UserSettings>();
        _restarter = context.Resolve<IRestartable>();
        _messages = new AccountMessages(context);
        _iapManager = context.Resolve<IapManager>();
        _livesManager = context.Resolve<ILivesManager>();
        _externalLinksOpener = context.Resolve<IExternalLinksOpener>();
        _urlOpener = context.Resolve<IUrlOpener>();
        _helpDeskManager = context.Resolve<IHelpDeskManager>();
    }

    protected override void OnShow()
    {
        base.OnShow();
        Subscribe();
        // Worked out at each showing, which also drops a language that was reached by
        // SelectNextLanguage but not chosen from the list.
        _currentLanguage = Offered(_localizationManager.getCurrentLanguage());
        View!.Setup(_accountManager.Profile, Languages.Select(static language => new LanguageData { Language = language }));
        View.InitViews(OnSelect, _currentLanguage);
    }

    protected override void OnHide()
    {
        base.OnHide();
        Unsubscribe();
        _userSettings.Save();
    }

    /// <summary>For a device language that the game does not offer, returns the one whose texts are shown in its place.</summary>
    private static SystemLanguage Offered(SystemLanguage language)
    {
        // The ISO code is compared with the dictionary's values, and the first language with an
        // equal code wins. If none matches, Find returns the default value of SystemLanguage.
        string code = LanguageHelper.GetISOCodeFromSystemLanguageEx();
        return Languages.Contains(language)
            ? language
            : Languages.Find(offered => LanguageHelper.GetQPLanguages()[offered] == code);
    }

    private static void LogTap(string family) =>
        Analytics.LogEvent(new DauInteractionsEvent(DauInteractions.TapOnSettings.Name, family, "", notifierStatus: 0));

    private void Subscribe()
    {
        // Clearing the handlers first keeps one subscription per event when the modal is shown
        // again without a hide; a doubled handler would, for example, step two languages per tap.
        Unsubscribe();
        View!.OnCustomExitButton += HideModal;
        View.OnNextLanguage += SelectNextLanguage;
        View.OnHelpClicked += ShowHelp;
        View.OnJoinNowClicked += OpenCommunity;
        View.OnSocialFacebookClicked += OpenFacebook;
        View.OnSocialFacebookGroupClicked += OpenFacebookGroup;
        View.OnSocialInstagramClicked += OpenInstagram;
        View.OnPrivacyPolicyClicked += OpenPrivacyPolicy;
        View.OnTermsServiceButton += OpenTermsOfService;
        View.RestoreIAPClicked += RestorePurchases;
        View.ChangeNameButtonClicked += ShowChangeNameModal;
        View.OnPlatformLogoutClicked += ConfirmLogout;
        View.OnResetAccount += ConfirmReset;
    }

    private void Unsubscribe()
    {
        if (View is null)
            return;

        View.OnCustomExitButton -= HideModal;
        View.OnNextLanguage -= SelectNextLanguage;
        View.OnHelpClicked -= ShowHelp;
        View.OnJoinNowClicked -= OpenCommunity;
        View.OnSocialFacebookClicked -= OpenFacebook;
        View.OnSocialFacebookGroupClicked -= OpenFacebookGroup;
        View.OnSocialInstagramClicked -= OpenInstagram;
        View.OnPrivacyPolicyClicked -= OpenPrivacyPolicy;
        View.OnTermsServiceButton -= OpenTermsOfService;
        View.RestoreIAPClicked -= RestorePurchases;
        View.ChangeNameButtonClicked -= ShowChangeNameModal;
        View.OnPlatformLogoutClicked -= ConfirmLogout;
        View.OnResetAccount -= ConfirmReset;
    }

    /// <summary>The game's language stays until one is chosen from the list.</summary>
    private void SelectNextLanguage() =>
        _currentLanguage = Languages[(Languages.IndexOf(_currentLanguage) + 1) % Languages.Count];

    private void OnSelect(SystemLanguage language)
    {
        _currentLanguage = language;

        // The label comes first: the texts of the new language are loaded only by the restart.
        View!.SetLanguage(language);
        // The language has to be set before the restart, which loads its texts. Passing logout as
        // false restarts without signing the player out.
        _localizationManager.setCurrentLanguage(language);
        CrashLoggerService.Log("Restart due to language change in modal");
        _restarter.Restart(logout: false);
    }

    private void ShowHelp()
    {
        LogTap(DauInteractions.TapOnSettings.Faq);
        _helpDeskManager.ShowTicketOrHelp().Forget();
    }

    private void OpenCommunity()
    {
        LogTap(DauInteractions.TapOnSettings.Community);
        _externalLinksOpener.OpenCommunityPage();
    }

    private void OpenFacebook()
    {
        LogTap(DauInteractions.TapOnSettings.Fb);
        OpenOnce(_externalLinksOpener.OpenFacebook);
    }

    private void OpenFacebookGroup()
    {
        LogTap(DauInteractions.TapOnSettings.FbGroup);
        OpenOnce(_externalLinksOpener.OpenFacebookGroup);
    }

    private void OpenInstagram()
    {
        LogTap(DauInteractions.TapOnSettings.Insta);
        OpenOnce(() => _urlOpener.OpenUrl(SocialLinks.GameInstagramUrl));
    }

    private void OpenPrivacyPolicy()
    {
        // The tap is logged before the connection check, so taps made offline are counted too.
        LogTap(DauInteractions.TapOnSettings.Privacy);
        if (_messages.RequireConnection())
            OpenOnce(_externalLinksOpener.OpenPrivacyPolicyPage);
    }

    private void OpenTermsOfService()
    {
        LogTap(DauInteractions.TapOnSettings.Terms);
        if (_messages.RequireConnection())
            _externalLinksOpener.OpenTermsOfService();
    }

    private void OpenOnce(Action openLink)
    {
        // The pause is shared by all links opened through this method: a tap on Instagram half a
        // second after one on Facebook is dropped, not queued.
        if (_delayRoutine is not null)
            return;

        // The pause is already in force when the link opens, so it does not depend on how the
        // opening goes.
        _delayRoutine = CoroutineExecutor.StartCoroutine(DelayRoutine());
        openLink();
    }

    private IEnumerator DelayRoutine()
    {
        // Counts down by the length of each frame. With frames of 0.25 seconds it yields four
        // times: 1, 0.75, 0.5, 0.25.
        for (float secondsLeft = LinkPauseSeconds; secondsLeft > 0; secondsLeft -= FrameTime.Delta)
            yield return null;

        // Clearing the field is what lets OpenOnce accept taps again; without it, one opened link
        // would block the rest.
        _delayRoutine = null;
    }

    private void RestorePurchases() => RestorePurchasesAsync().Forget();

    private async Task RestorePurchasesAsync()
    {
        LogTap(DauInteractions.TapOnSettings.Restore);
        if (!_messages.RequireConnection())
            return;

        // Read before the restore, so lives gained by the restore itself cannot affect the
        // message. A maximum of 5 gives the already-restored text, and 4 gives the
        // nothing-restored one.
        bool hasExtraLives = _livesManager.MaxLives > MostLivesWithoutPurchase;
        // A successful restore shows no text here. The modal may have been hidden during the wait,
        // so the view is used only while visible.
        if (!await _iapManager.RestorePurchasesAsync() && IsVisible())
            View!.DisplayFloatingText(hasExtraLives ? "IAP_ALREADY_RESTORED_PRODUCTS" : "IAP_NOTHING_RESTORED_PRODUCTS");
    }

    private void ShowChangeNameModal()
    {
        if (!_messages.RequireConnection())
            return;

        _changeNameModalController = ModalsBuilder.CreateModalView<ChangeNameModalController>(ModalsType.ChangeName)!;
        // Removing the handler before adding it leaves exactly one subscription, even if the
        // builder returns a controller that was used before.
        _changeNameModalController.OnClose -= ChangeNameModalCloseHandler;
        _changeNameModalController.OnClose += ChangeNameModalCloseHandler;
        _changeNameModalController.ShowModal(ShowMode.Delayed);
        HideModal();
    }

    private void ChangeNameModalCloseHandler()
    {
        // The handler detaches itself, so one opening of the name modal brings the settings back
        // once.
        _changeNameModalController!.OnClose -= ChangeNameModalCloseHandler;
        ShowModal(ShowMode.Delayed);
    }

    /// <summary>
    /// The logout runs only as the callback of the confirmation. Its task is not awaited, so
    /// nothing here waits for the result.
    /// </summary>
    private void ConfirmLogout() => _messages.ConfirmOnline(
        "GENERIC_LOGOUT_TITLE",
        "GENERIC_LOGOUT_CONFIRMATION",
        "LOGOUT_CONFIRM",
        () => _accountManager.LogoutFromPlatforms().Forget());

    private void ConfirmReset() => _messages.ConfirmOnline(
        "RESET_ACCOUNT_TITLE", "RESET_ACCOUNT_MESSAGE", "RESET_ACCOUNT_CONFIRM", _accountManager.ResetProgression);
}
