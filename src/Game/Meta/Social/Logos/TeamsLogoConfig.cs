namespace Tilewind.Meta.Social.Logos;

/// <summary>The catalogue of team logos. A logo's uid is stored with the team, and is also the name of its picture.</summary>
public static class TeamsLogoConfig
{
    public const string FallbackPicture = "logo_fallback";

    private const int LogoCount = 24;

    public static IReadOnlyList<string> Uids { get; } =
        [.. Enumerable.Range(1, LogoCount).Select(static number => $"logo_{number}")];

    /// <summary>An empty or unknown uid gives the fallback.</summary>
    public static string PictureOf(string? uid) => uid is not null && Uids.Contains(uid) ? uid : FallbackPicture;
}
