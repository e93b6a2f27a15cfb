/*
 * Keeps one shared list of account types, which Initialize refills in place from the
 * configuration.
 */
using FBConfig;
using Tilewind.App.Constants;
using Tilewind.Config;

namespace Tilewind.Player.Login;

/// <summary>Determines which sign-in platforms the configuration offers.</summary>
public static class AccountTypeExtensions
{
    private static readonly ProcessValue<List<AccountType>> s_activeTypesCache =
        ProcessValue<List<AccountType>>.MadeBy(static () => []);

    /// <summary>The list follows later calls of <see cref="Initialize"/>.</summary>
    public static IReadOnlyList<AccountType> GetAllActiveTypes() => s_activeTypesCache.Value;

    public static void Initialize(SystemConfig config)
    {
        List<AccountType> types = s_activeTypesCache.Value;
        // Cleared before the null check, so a missing configuration leaves no platform on offer
        // instead of the former ones.
        types.Clear();
        if (config.IsNull())
            return;

        if (config.FacebookSignInEnabled)
            types.Add(AccountType.Facebook);

        if (config.GoogleSignInEnabled)
            types.Add(AccountType.Google);

        // With all three flags set, iOS yields Facebook, Google and Apple; elsewhere the Apple
        // flag has no effect.
        if (AppDefinesConverter.EngineIos && config.AppleSignInEnabled)
            types.Add(AccountType.Apple);
    }
}
