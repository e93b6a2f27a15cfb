using Tilewind.App.Contexts;

namespace Tilewind.Services.DeepLinks;

/// <summary>Is offered the current link, possibly more than once.</summary>
public interface IDeepLinkListener : IContextReleasable
{
    void OnDeepLinkData(DeepLinkData link);
}
