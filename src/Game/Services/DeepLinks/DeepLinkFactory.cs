using Tilewind.App.Constants;

namespace Tilewind.Services.DeepLinks;

/// <summary>Makes links into the game.</summary>
public static class DeepLinkFactory
{
    /// <param name="action">What the link opens.</param>
    /// <param name="actionParams">Already written as the query of an address.</param>
    public static string GenerateUrl(string action, string actionParams) =>
        $"{GameConstants.UrlSchema}://{action}?{actionParams}";
}
