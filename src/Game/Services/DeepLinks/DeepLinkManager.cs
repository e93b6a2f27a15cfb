using Tilewind.App.Logging;

namespace Tilewind.Services.DeepLinks;

/// <summary>Keeps the links that came, each once, in their order.</summary>
public sealed class DeepLinkManager : IDeepLinkManager, IDeepLinkNotifier
{
    private readonly List<string> _queue = [];

    public IReadOnlyList<string> Queue => _queue;

    public void Notify(string url, DeepLinkSource source)
    {
        // A link to nothing is no link.
        if (!Uri.TryCreate(url, UriKind.Absolute, out Uri? link) || link.Host.Length == 0)
            QzvDebug.LogError(LogCat.DeepLink, $"Couldn't generate deep link data from: {url}");
        else if (_queue.Contains(url))
            QzvDebug.LogWarning(LogCat.DeepLink, $"Attempt to apply already queued deeplink: {url}");
        else
            _queue.Add(url);
    }

    public void UpdateCurrentDeepLink()
    {
        // Links wait in the queue: no place follows them.
    }
}
