namespace Tilewind.Services.DeepLinks;

/// <summary>A source of deep links.</summary>
public interface IDeepLinkProvider
{
    /// <summary>Hands the links that came so far to the notifier, and all later ones as they come.</summary>
    void Initialize(IDeepLinkNotifier notifier);

    void Release();

    void OnApplicationFocus(bool hasFocus);
}
