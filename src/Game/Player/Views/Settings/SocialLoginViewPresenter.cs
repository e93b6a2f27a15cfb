/*
 * Shows the settings modal and turns its button clicks into events for a controller.
 * SettingsModalTemplate fills the authored fields, OnCreated wires the clicks, and
 * OnContextInitialized resolves the services that the later calls use. After that Setup stores the
 * profile and the languages, and InitViews builds the language rows from them, so Setup has to
 * come first. SetLanguage and UpdatePlatformInfo refresh parts of the finished view. Only the
 * language list, the save-progress modal and the delete-account panel are opened here without an
 * event.
 */
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.App.Languages;
using Tilewind.App.Links;
using Tilewind.Player.Account;
using Tilewind.Player.Views.SaveProgress;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.OverlayDialogs;
using Tilewind.Ui.Widgets;
using Tilewind.Ui.Widgets.Images;
using Tilewind.Ui.Widgets.Settings;

namespace Tilewind.Player.Views.Settings;

/// <inheritdoc cref="ISocialLoginViewPresenter"/>
/// <remarks>
/// It opens the save-progress modal and the delete-account panel itself. A link without an address has no button.
/// </remarks>
public sealed class SocialLoginViewPresenter : ModalsViewPresenter, ISocialLoginViewPresenter
{
    private const double LanguageListSeconds = 0.12;

    /// <summary>
    /// Serves FlagOf as the table of flags, filled by the template. Which languages get a row is
    /// decided by the list passed to Setup.
    /// </summary>
    [Authored]
    internal List<LanguageData> _languagesData = [];

    [Authored]
    internal UiButton _bgCloseButton = null!;

    [Authored]
    internal UiButton _changeNameButton = null!;

    [Authored]
    internal UiButton _deleteAccountButton = null!;

    [Authored]
    internal UiButton _resetAccountButton = null!;

    /// <summary>The template of a language row.</summary>
    [Authored]
    internal LanguageItemView _languageGo = null!;

    /// <summary>
    /// Part of this modal's own objects, so opening it only means activating it.
    /// </summary>
    [Authored]
    internal SceneObject _deleteAccountPanel = null!;

    /// <summary>Holds the language rows.</summary>
    [Authored]
    internal Transform _contentTr = null!;

    /// <summary>Active while the list of languages is open.</summary>
    [Authored]
    internal SceneObject _languageDropDown = null!;

    [Authored]
    internal UiButton _helpButton = null!;

    [Authored]
    internal NotifierWidget _helpDeskNotifier = null!;

    [Authored]
    internal UiButton _communityJoinNowButton = null!;

    [Authored]
    internal UiButton _communityImageButton = null!;

    [Authored]
    internal UiButton _socialFacebookGroupButton = null!;

    [Authored]
    internal UiButton _socialFacebookButton = null!;

    [Authored]
    internal UiButton _socialInstagramButton = null!;

    [Authored]
    internal UiButton _privacyPolicyButton = null!;

    [Authored]
    internal UiText _playerName = null!;

    [Authored]
    internal LocalizedTextPro _currentLanguageText = null!;

    [Authored]
    internal UiImage _currentLanguageFlag = null!;

    [Authored]
    internal AsyncAvatar _asyncAvatar = null!;

    /// <summary>Restores purchases.</summary>
    [Authored]
    internal UiButton _rateUsButton = null!;

    [Authored]
    internal UiButton _termsServiceButton = null!;

    [Authored]
    internal SettingsBar _settingsBar = null!;

    /// <summary>
    /// May be missing, in which case floating texts appear at the view's own transform.
    /// </summary>
    [Authored]
    internal Transform? _floatingTextAnchor;

    [Authored]
    internal UiButton _saveProgressButton = null!;

    /// <summary>
    /// Supplies the avatar and the country in InitViews. The name shown comes from the account
    /// manager instead.
    /// </summary>
    private Profile? _cachedProfile;
    private List<LanguageData> _languages = [];
    private IAccountManager _accountManager = null!;
    private IModalsBuilder _modalsBuilder = null!;
    private AccountMessages _messages = null!;
    private IOverlayDialogManager _overlayDialogManager = null!;
    private GameNotificationManager _gameNotification = null!;

    public event Action? OnPlatformLogoutClicked;

    public event Action? OnResetAccount;

    public event Action? OnHelpClicked;

    public event Action? OnJoinNowClicked;

    public event Action? OnSocialFacebookClicked;

    public event Action? OnSocialInstagramClicked;

    public event Action? OnSocialFacebookGroupClicked;

    public event Action? OnPrivacyPolicyClicked;

    /// <summary>
    /// Raised only through RequestNextLanguage; a pick from the language list goes to the callback
    /// given to InitViews.
    /// </summary>
    public event Action? OnNextLanguage;

    /// <summary>
    /// Raised by both the close button and the dimmed background, which differ only in their sound.
    /// </summary>
    public event Action? OnCustomExitButton;

    public event Action? RestoreIAPClicked;

    public event Action? OnTermsServiceButton;

    public event Action? ChangeNameButtonClicked;

    /// <summary>
    /// Needs the context to be initialised, because the help-desk notifier comes from a resolved
    /// service. The languages are copied into a list of the view's own, so later changes to the
    /// caller's collection have no effect here.
    /// </summary>
    public void Setup(Profile profile, IEnumerable<LanguageData> languages)
    {
        _cachedProfile = profile;
        _languages = [.. languages];
        _languageDropDown.SetActive(false);
        _helpDeskNotifier.Init(_gameNotification.GetHelpDeskNotifier());
        // Both buttons carry the same address, so they appear or vanish together, and the line
        // goes with them.
        ShowLinks(
            (_communityImageButton, SocialLinks.GameCommunityPageUrl),
            (_communityJoinNowButton, SocialLinks.GameCommunityPageUrl));
        // If only the Facebook address is filled, that button and the line stay while the other
        // two buttons are hidden.
        ShowLinks(
            (_socialFacebookButton, SocialLinks.GameFacebookUrl),
            (_socialFacebookGroupButton, SocialLinks.GameFacebookGroupUrl),
            (_socialInstagramButton, SocialLinks.GameInstagramUrl));
        ShowLinks((_privacyPolicyButton, SocialLinks.PrivacyPolicyUrl), (_termsServiceButton, SocialLinks.TermsOfServiceUrl));
    }

    public void InitViews(Action<SystemLanguage> onSelect, SystemLanguage currentLanguage)
    {
        // Rows are made only while the holder is empty, so a repeated call does not duplicate
        // them. It still refreshes the current language, the avatar and the name.
        if (_contentTr.Children.Count == 0)
        {
            foreach (SystemLanguage language in _languages.Select(static data => data.Language))
                Templates.Copy(_languageGo, _contentTr, active: true).Init(FlagOf(language), language, onSelect);
        }

        // Has to follow the creation of the rows, since it marks the current one among the
        // children that exist at this moment.
        SetLanguage(currentLanguage);
        _asyncAvatar.Setup(new AvatarInfo(_cachedProfile?.Avatar, _cachedProfile?.Country));
        RefreshPlayerName();
    }

    /// <summary>
    /// Updates the language row and the marks in the list, and leaves the list open or closed as it
    /// was. The text id is built from the enum value: one that prints as French gives
    /// "French_TRANSLATED".
    /// </summary>
    public void SetLanguage(SystemLanguage language)
    {
        _currentLanguageText.SetTextId($"{language}_TRANSLATED");
        _currentLanguageFlag.Sprite = FlagOf(language);
        // Every row is told, not just the chosen one, so that the row that was current before
        // learns of the change too.
        foreach (Transform row in _contentTr.Children)
            row.SceneObject.Get<LanguageItemView>()?.MarkCurrent(language);
    }

    /// <summary>
    /// Keeps the profile for the next InitViews, which takes avatar and country from it. The name
    /// is refreshed at once from the account manager.
    /// </summary>
    public void UpdatePlatformInfo(bool isLoggedIn, Profile profile)
    {
        _cachedProfile = profile;
        RefreshPlayerName();
    }

    public void DisplayFloatingText(string message) =>
        _overlayDialogManager.ShowPlainFloatingText(_floatingTextAnchor.OrNull() ?? Transform, message);

    /// <summary>For a layout that has a sign-out button of its own.</summary>
    public void RequestPlatformLogout() => OnPlatformLogoutClicked?.Invoke();

    /// <summary>For a layout that steps through the languages.</summary>
    public void RequestNextLanguage() => OnNextLanguage?.Invoke();

    /// <summary>
    /// The language row, the list's dimmer and its close button all call this. It flips the present
    /// state, so one method both opens and closes.
    /// </summary>
    internal void ToggleLanguageList()
    {
        GameScreen.Dissolve(LanguageListSeconds);
        _languageDropDown.SetActive(!_languageDropDown.ActiveSelf);
    }

    /// <summary>
    /// The lambdas read the events at the moment of the click, so a controller may subscribe after
    /// this has run. Passing an event's delegate directly would fix the subscribers known now.
    /// </summary>
    protected override void OnCreated()
    {
        base.OnCreated();
        CloseButton.ReplaceOnClick(() => Exit("GenericButtonTap"));
        _bgCloseButton.ReplaceOnClick(() => Exit("GenericPopupAppearing"));
        _helpButton.ReplaceOnClick(() => OnHelpClicked?.Invoke());
        _communityJoinNowButton.ReplaceOnClick(() => OnJoinNowClicked?.Invoke());
        _communityImageButton.ReplaceOnClick(() => OnJoinNowClicked?.Invoke());
        _socialFacebookGroupButton.ReplaceOnClick(() => OnSocialFacebookGroupClicked?.Invoke());
        _socialFacebookButton.ReplaceOnClick(() => OnSocialFacebookClicked?.Invoke());
        _socialInstagramButton.ReplaceOnClick(() => OnSocialInstagramClicked?.Invoke());
        _privacyPolicyButton.ReplaceOnClick(() => OnPrivacyPolicyClicked?.Invoke());
        _rateUsButton.ReplaceOnClick(() => RestoreIAPClicked?.Invoke());
        _termsServiceButton.ReplaceOnClick(() => OnTermsServiceButton?.Invoke());
        _changeNameButton.ReplaceOnClick(() => ChangeNameButtonClicked?.Invoke());
        _saveProgressButton.ReplaceOnClick(OpenSaveProgress);
        _resetAccountButton.ReplaceOnClick(() => OnResetAccount?.Invoke());
        _deleteAccountButton.ReplaceOnClick(OpenDeleteAccount);
        _deleteAccountPanel.SetActive(false);
    }

    /// <summary>
    /// The services resolved here are used without null checks by Setup, RefreshPlayerName,
    /// DisplayFloatingText and the two Open methods, so none of those may run earlier.
    /// </summary>
    protected override void OnContextInitialized(IContext context)
    {
        base.OnContextInitialized(context);
        _settingsBar.Init(context);
        _accountManager = context.Resolve<IAccountManager>();
        _modalsBuilder = context.Resolve<IModalsBuilder>();
        _messages = new AccountMessages(context);
        _overlayDialogManager = context.Resolve<IOverlayDialogManager>();
        _gameNotification = context.Resolve<GameNotificationManager>();
    }

    /// <summary>The controller closes the modal, on <see cref="OnCustomExitButton"/>.</summary>
    protected override void OnCloseButtonClick()
    {
    }

    /// <summary>Shows those buttons of a row that have an address, and the row if any has one.</summary>
    private static void ShowLinks(params (UiButton Button, string Address)[] row)
    {
        // An empty address hides its button; a null one would throw here.
        foreach ((UiButton button, string address) in row)
            button.SceneObject.SetActive(address.Length > 0);

        // The line is found through the first button, so the call needs at least one link, and all
        // its buttons must have the same parent.
        row[0].Button.Transform.Parent!.SceneObject.SetActive(row.Any(static link => link.Address.Length > 0));
    }

    /// <summary>
    /// Gives null both for a language missing from the table and for one whose picture was not
    /// found.
    /// </summary>
    private Sprite? FlagOf(SystemLanguage language) => _languagesData.Find(data => data.Language == language)?.FlagSprite;

    /// <summary>
    /// An account without a name shows an empty text.
    /// </summary>
    private void RefreshPlayerName() => _playerName.Text = _accountManager.Profile.Name ?? "";

    /// <summary>
    /// Only announces the wish to leave; without a subscriber the sound plays and the modal stays.
    /// The sound comes after the handlers have returned.
    /// </summary>
    private void Exit(string sound)
    {
        OnCustomExitButton?.Invoke();
        AudioProxy.PlaySound(sound);
    }

    /// <summary>
    /// Nothing opens unless RequireConnection returns true. OpenDeleteAccount has the same
    /// condition, which also holds back its sound.
    /// </summary>
    private void OpenSaveProgress()
    {
        if (_messages.RequireConnection())
            _modalsBuilder.CreateModalView<SaveProgressModalController>(ModalsType.SaveProgress)!.ShowModal();
    }

    private void OpenDeleteAccount()
    {
        if (!_messages.RequireConnection())
            return;

        AudioProxy.PlaySound("GenericPopupAppearing");
        _deleteAccountPanel.SetActive(true);
    }
}
