namespace Tilewind.Services.DeepLinks;

/// <summary>Receives incoming deep links.</summary>
public interface IDeepLinkNotifier
{
    void Notify(string url, DeepLinkSource source);
}
