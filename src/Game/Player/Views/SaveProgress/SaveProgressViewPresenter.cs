/*
 * Shows the link state of each platform and passes taps on as events, without doing any account
 * work. OnCreated must run first, because it fills the map of login buttons and gives them their
 * callbacks. Setup then works out the state shared by unlinked platforms, switches the logout
 * faces and rows, and updates each offered button. UpdatePlatformInfo can later change a single
 * button, using the shared state from the last Setup.
 */
using Tilewind.App.Constants;
using Tilewind.Player.Login;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Widgets;

namespace Tilewind.Player.Views.SaveProgress;

/// <inheritdoc cref="ISaveProgressViewPresenter"/>
public sealed class SaveProgressViewPresenter : ModalsViewPresenter, ISaveProgressViewPresenter
{
    [Authored]
    internal UiButton _bgCloseButton = null!;

    [Authored]
    internal SaveProgressButton _appleSaveProgress = null!;

    [Authored]
    internal SaveProgressButton _facebookSaveProgress = null!;

    [Authored]
    internal SaveProgressButton _googleSaveProgress = null!;

    [Authored]
    internal UiButton _logoutButton = null!;

    [Authored]
    internal SceneObject _logoutEnabledContainer = null!;

    [Authored]
    internal SceneObject _logoutDisabledContainer = null!;

    [Authored]
    internal SceneObject _appleContainer = null!;

    [Authored]
    internal SceneObject _facebookContainer = null!;

    [Authored]
    internal SceneObject _googleContainer = null!;

    [Authored]
    internal UiButton _fbLogoutButton = null!;

    [Authored]
    internal UiButton _googleLogoutButton = null!;

    [Authored]
    internal UiButton _appleLogoutButton = null!;

    /// <summary>
    /// Filled in OnCreated. UpdatePlatformInfo ignores a type that has no entry here.
    /// </summary>
    private readonly Dictionary<AccountType, SaveProgressButton> _loginButtons = [];

    /// <summary>The state of a button whose platform is not linked.</summary>
    private SaveProgressButtonState _defaultButtonState;

    public event Action<AccountType>? OnPlatformLoginClicked;

    public event Action<Transform>? OnPlatformAlreadyLoggedInClicked;

    public event Action<AccountType>? OnPlatformLogoutClicked;

    public event Action<Transform>? OnLogoutClicked;

    public event Action? OnCustomExitButton;

    public void Setup(Profile profile, IReadOnlyDictionary<AccountType, bool> isLinkedByPlatform)
    {
        bool isAnyLinked = isLinkedByPlatform.Values.Contains(true);
        // Set before the loop below, since UpdatePlatformInfo reads it. If only Google is linked,
        // Google gets LoggedIn and the others LoggedInByOther; if nothing is linked, they all get
        // NotLoggedIn.
        _defaultButtonState = isAnyLinked ? SaveProgressButtonState.LoggedInByOther : SaveProgressButtonState.NotLoggedIn;
        _logoutEnabledContainer.SetActive(isAnyLinked);
        _logoutDisabledContainer.SetActive(!isAnyLinked);

        IReadOnlyList<AccountType> offered = AccountTypeExtensions.GetAllActiveTypes();
        // The Apple row needs a real iOS build: running in the editor hides it, even with iOS as
        // the target. The other two rows depend only on the offered types.
        bool isIosDevice = AppDefinesConverter.EngineIos && !AppDefinesConverter.EngineEditor;
        _appleContainer.SetActive(isIosDevice && offered.Contains(AccountType.Apple));
        _facebookContainer.SetActive(offered.Contains(AccountType.Facebook));
        _googleContainer.SetActive(offered.Contains(AccountType.Google));
        // An offered type that is missing from the map is skipped, so its button keeps the state
        // it had.
        foreach (AccountType type in offered.Where(isLinkedByPlatform.ContainsKey))
            UpdatePlatformInfo(type, isLinkedByPlatform[type], profile);
    }

    public void UpdatePlatformInfo(AccountType accountType, bool isLinked, Profile profile) =>
        _loginButtons.GetValueOrDefault(accountType)?.SetState(isLinked ? SaveProgressButtonState.LoggedIn : _defaultButtonState);

    protected override void OnCreated()
    {
        base.OnCreated();
        CloseButton.ReplaceOnClick(Exit);
        SetupPlatform(AccountType.Apple, _appleSaveProgress, _appleLogoutButton);
        SetupPlatform(AccountType.Facebook, _facebookSaveProgress, _fbLogoutButton);
        SetupPlatform(AccountType.Google, _googleSaveProgress, _googleLogoutButton);
        _bgCloseButton.ReplaceOnClick(Exit);
        // The button's own transform goes along so that the subscriber can place a floating text
        // at it.
        _logoutButton.ReplaceOnClick(() => OnLogoutClicked?.Invoke(_logoutButton.Transform));
    }

    private void SetupPlatform(AccountType type, SaveProgressButton loginButton, UiButton logoutButton)
    {
        // The lambdas capture the type and the button, so one pair of events serves all platforms.
        // They read the events at tap time, which lets the controller subscribe and unsubscribe
        // freely.
        loginButton.Setup(
            () => OnPlatformLoginClicked?.Invoke(type), () => OnPlatformAlreadyLoggedInClicked?.Invoke(loginButton.Transform));
        _loginButtons[type] = loginButton;
        logoutButton.ReplaceOnClick(() => OnPlatformLogoutClicked?.Invoke(type));
    }

    private void Exit()
    {
        // Subscribers hear of the exit before the closing effect starts; the effect plays even
        // when nobody is subscribed.
        OnCustomExitButton?.Invoke();
        PlayCloseFX();
    }
}
