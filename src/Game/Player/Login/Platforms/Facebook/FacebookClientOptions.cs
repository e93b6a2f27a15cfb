/*
 * Groups the settings passed to the client's Init; only the app id and client token lack defaults.
 */
namespace Tilewind.Player.Login.Platforms.Facebook;

public readonly record struct FacebookClientOptions(
    string AppId,
    string ClientToken,
    bool Cookie = true,
    bool Logging = true,
    bool Status = true,
    bool Xfbml = false,
    bool FrictionlessRequests = true,
    string JavascriptSdkLocale = "en_US");
