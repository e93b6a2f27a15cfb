namespace Tilewind.Services.DeepLinks;

/// <summary>Is told of links into the game.</summary>
public interface IDeepLinkNotifier
{
    void Notify(string url, DeepLinkSource source);
}
