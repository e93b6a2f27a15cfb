using Tilewind.App.Logging;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.Social.Logos;

/// <summary>The catalogue of team logos.</summary>
/// <remarks>A logo's uid is its position and is stored with the team, so new logos go at the end.</remarks>
public static class TeamsLogoConfig
{
    private const int LogoCount = 24;

    public static IReadOnlyList<TeamLogoConfig> TeamLogoConfigs { get; } =
        [.. Enumerable.Range(1, LogoCount).Select(static number => new TeamLogoConfig($"logo_{number}"))];

    /// <summary>Shown for a team without a known logo. The player can't choose it.</summary>
    public static TeamLogoConfig FallbackTeamLogoConfig { get; } = new("logo_fallback");

    public static TeamLogoConfig GetTeamLogoConfig(string? uid) =>
        TeamLogoConfigs.FirstOrDefault(logo => logo.Uid == uid) ?? FallbackTeamLogoConfig;

    public static TeamLogoConfig GetTeamLogConfigByIndex(int index) =>
        TeamLogoConfigs.ElementAtOrDefault(index) ?? FallbackTeamLogoConfig;

    /// <summary>Logs an error for every logo without a picture.</summary>
    public static void Validate()
    {
        foreach (TeamLogoConfig logo in TeamLogoConfigs.Where(static logo => logo.Logo is null))
            QzvDebug.LogError(LogCat.Social, "Team Logo Config has missing images: " + logo.Uid);
    }

    /// <param name="Uid">Also the name of the logo's picture.</param>
    public sealed record TeamLogoConfig(string Uid)
    {
        public Sprite? Logo => LookPictures.Find(Uid);
    }
}
