using Tilewind.App.Languages;
using Tilewind.Ui.Views;

namespace Tilewind.Player.Views.Settings;

/// <summary>The view of the settings modal. It raises one event for each control that its controller handles.</summary>
public interface ISocialLoginViewPresenter : IViewPresenter
{
    event Action? OnPlatformLogoutClicked;

    event Action? OnResetAccount;

    event Action? OnHelpClicked;

    event Action? OnJoinNowClicked;

    event Action? OnSocialFacebookClicked;

    event Action? OnSocialInstagramClicked;

    event Action? OnNextLanguage;

    event Action? OnPrivacyPolicyClicked;

    event Action? OnSocialFacebookGroupClicked;

    event Action? OnCustomExitButton;

    event Action? RestoreIAPClicked;

    event Action? OnTermsServiceButton;

    event Action? ChangeNameButtonClicked;

    /// <summary>Call it at every showing, before <see cref="InitViews"/>.</summary>
    void Setup(Profile profile, IEnumerable<LanguageData> languages);

    /// <summary>Builds the language rows the first time, and refreshes language, avatar and name every time.</summary>
    void InitViews(Action<SystemLanguage> onSelect, SystemLanguage currentLanguage);

    void SetLanguage(SystemLanguage language);

    void UpdatePlatformInfo(bool isLoggedIn, Profile profile);

    /// <param name="message">A text id.</param>
    void DisplayFloatingText(string message);
}
