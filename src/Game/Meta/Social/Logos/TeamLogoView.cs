using System.Numerics;
using Tilewind.Core.Components;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.Social.Logos;

/// <summary>Shows a team's logo.</summary>
public sealed class TeamLogoView : QzvComponent
{
    [Authored]
    private UiImage _logo = null!;

    public static TeamLogoView Build(UiBuilder ui, SceneObject parent, float size, Vector2? at = null)
    {
        UiImage logo = ui.Icon(parent, "Logo", TeamsLogoConfig.FallbackTeamLogoConfig.Uid, size, at);
        return logo.SceneObject.Add<TeamLogoView>(view => view._logo = logo);
    }

    /// <summary>An empty or unknown uid shows the fallback.</summary>
    public void Setup(string? uid) => _logo.Sprite = TeamsLogoConfig.GetTeamLogoConfig(uid).Logo;
}
