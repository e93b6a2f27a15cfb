using Tilewind.App.Logging;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.Social.Logos;

/// <summary>The catalogue of team logos.</summary>
/// <remarks>A logo's uid is its position and is stored with the team, so new logos go at the end.</remarks>
public static class TeamsLogoConfig
{
    private const int LogoCount = 24;
    private const int ColorCount = 6;
    private const int LogosPerShape = 12;

    public static IReadOnlyList<TeamLogoConfig> TeamLogoConfigs { get; } =
        [.. Enumerable.Range(0, LogoCount).Select(CreateLogo)];

    /// <summary>Shown for a team without a known logo. The player can't choose it.</summary>
    public static TeamLogoConfig FallbackTeamLogoConfig { get; } = new("logo_fallback", "logo_background_fallback");

    public static TeamLogoConfig GetTeamLogoConfig(string? uid) =>
        TeamLogoConfigs.FirstOrDefault(logo => logo.Uid == uid) ?? FallbackTeamLogoConfig;

    public static TeamLogoConfig GetTeamLogConfigByIndex(int index) =>
        TeamLogoConfigs.ElementAtOrDefault(index) ?? FallbackTeamLogoConfig;

    /// <summary>Logs an error for every logo without any picture.</summary>
    public static void Validate()
    {
        foreach (TeamLogoConfig logo in TeamLogoConfigs.Where(static logo => logo is { Logo: null, Background: null }))
            QzvDebug.LogError(LogCat.Social, "Team Logo Config has missing images: " + logo.Uid);
    }

    /// <summary>The backgrounds are numbered by shape, and within a shape by colour.</summary>
    private static TeamLogoConfig CreateLogo(int index)
    {
        int background = (index / LogosPerShape * ColorCount) + (index % ColorCount);
        return new TeamLogoConfig($"logo_{index + 1}", $"logo_background_{background + 1}");
    }

    /// <param name="Uid">Also the name of the emblem's picture.</param>
    /// <param name="BackgroundName">The name of the picture behind the emblem.</param>
    public sealed record TeamLogoConfig(string Uid, string BackgroundName)
    {
        public Sprite? Logo => LookPictures.Find(Uid);

        public Sprite? Background => LookPictures.Find(BackgroundName);
    }
}
