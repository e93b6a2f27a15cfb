using Engine.Devices;
using Tilewind.App.Constants;

namespace Tilewind.Services.DeepLinks;

/// <summary>Reports the link that started the program, and those that a later start hands over.</summary>
public sealed class ApplicationDeepLinkProvider : IDeepLinkProvider
{
    /// <summary>Outlives a restart of the game, which must not follow the launch link again.</summary>
    private static readonly ProcessValue<string?> s_lastAbsoluteUrl = new(null);

    private IDeepLinkNotifier _notifier = null!;

    public void Initialize(IDeepLinkNotifier notifier)
    {
        _notifier = notifier;
        Handle(AppEvents.LaunchLink);
        AppEvents.LinkOpened.Remove(Open);
        AppEvents.LinkOpened.Add(Open);
        AppEvents.OpenWaitingLinks();
    }

    public void Release() => AppEvents.LinkOpened.Remove(Open);

    public void OnApplicationFocus(bool hasFocus)
    {
        if (hasFocus)
            Handle(AppEvents.LaunchLink);
    }

    /// <summary>Such a link is resolved by the attribution service and arrives through its provider.</summary>
    private static bool IsShortLink(string url) =>
        GameConstants.DynamicLinkDomain is { Length: > 0 } domain && url.Contains(domain, StringComparison.Ordinal);

    /// <summary>Follows a link that the player has opened just now, even if it is the same as the last one.</summary>
    private void Open(string url)
    {
        s_lastAbsoluteUrl.Value = null;
        Handle(url);
    }

    /// <summary>Follows the launch link, which is read again whenever the window gains the focus.</summary>
    private void Handle(string? url)
    {
        if (url == s_lastAbsoluteUrl.Value)
            return;

        s_lastAbsoluteUrl.Value = url;
        if (!string.IsNullOrEmpty(url) && !IsShortLink(url))
            _notifier.Notify(url, DeepLinkSource.ApplicationUrl);
    }
}
