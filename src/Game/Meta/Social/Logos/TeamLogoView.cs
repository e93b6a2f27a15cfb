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
        UiImage logo = ui.Icon(parent, "Logo", TeamsLogoConfig.FallbackPicture, size, at);
        return logo.SceneObject.Add<TeamLogoView>(view => view._logo = logo);
    }

    public void Setup(string? uid) => _logo.Sprite = LookPictures.Find(TeamsLogoConfig.PictureOf(uid));
}
