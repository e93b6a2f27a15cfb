using Tilewind.Player.Login;
using Tilewind.Ui.Views;

namespace Tilewind.Player.Views.SaveProgress;

/// <summary>
/// Shows which platforms are linked. Events that carry a transform name the control at which to show a floating text.
/// </summary>
public interface ISaveProgressViewPresenter : IViewPresenter
{
    event Action<AccountType>? OnPlatformLoginClicked;

    event Action<Transform>? OnPlatformAlreadyLoggedInClicked;

    event Action<AccountType>? OnPlatformLogoutClicked;

    event Action<Transform>? OnLogoutClicked;

    event Action? OnCustomExitButton;

    void Setup(Profile profile, IReadOnlyDictionary<AccountType, bool> isLinkedByPlatform);

    void UpdatePlatformInfo(AccountType accountType, bool isLinked, Profile profile);
}
