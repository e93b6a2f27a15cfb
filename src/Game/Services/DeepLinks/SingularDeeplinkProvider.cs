using System.Text.Json;
using Tilewind.Meta.Scripting.Actions;
using Tilewind.Services.DeepLinks.Sharing;

namespace Tilewind.Services.DeepLinks;

/// <summary>Reports the long links behind the short links that the attribution service resolves.</summary>
public sealed class SingularDeeplinkProvider(IAttributionLinks attribution) : IDeepLinkProvider
{
    /// <summary>The links that were resolved before there was a notifier.</summary>
    private readonly List<string> _receivedDeepLinks = [];

    private IDeepLinkNotifier? _notifier;

    public void Initialize(IDeepLinkNotifier notifier)
    {
        _notifier = notifier;
        _receivedDeepLinks.ForEach(url => notifier.Notify(url, DeepLinkSource.Singular));
        _receivedDeepLinks.Clear();
        attribution.LinkHandler = OnLinkResolved;
    }

    public void Release() => attribution.LinkHandler = null;

    public void OnApplicationFocus(bool hasFocus)
    {
    }

    /// <param name="passthrough">The short link's parameters, as a JSON object of texts.</param>
    public void OnLinkResolved(string? passthrough)
    {
        if (passthrough is null || ReadUrl(passthrough) is not { Length: > 0 } url)
            return;

        if (_notifier is not null)
            _notifier.Notify(url, DeepLinkSource.Singular);
        else if (!_receivedDeepLinks.Contains(url))
            _receivedDeepLinks.Add(url);
    }

    private static string? ReadUrl(string passthrough)
    {
        try
        {
            var parameters = JsonSerializer.Deserialize<Dictionary<string, string>>(passthrough);
            return Uri.UnescapeDataString(parameters.Find(ParameterKeys.Url) ?? "");
        }
        catch (JsonException failure)
        {
            EngineLog.Exception(failure);
            return null;
        }
    }
}
