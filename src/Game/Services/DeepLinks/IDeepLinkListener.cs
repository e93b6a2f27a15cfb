using Tilewind.App.Contexts;

namespace Tilewind.Services.DeepLinks;

/// <summary>Handles the current link, which may be offered more than once.</summary>
public interface IDeepLinkListener : IContextReleasable
{
    void OnDeepLinkData(DeepLinkData link);
}
