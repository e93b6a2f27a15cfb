/*
 * Separates building a link from the service that shortens it.
 */
namespace Tilewind.Services.DeepLinks.Sharing;

public interface ILinkGenerator
{
    /// <summary>
    /// Callers must check the Url for null, and may find warnings beside it.
    /// </summary>
    Task<ShortDynamicLink> GetShortLinkAsync(DynamicLinkComponents components);
}
