/*
 * Builds the community screen: a dimmed background and a panel with a ribbon, a picture and five
 * link buttons. The buttons are stored in the fields of CommunityViewPresenter; what a tap does is
 * not decided here.
 */
using System.Numerics;
using Tilewind.Ui.Look;
using Tilewind.Ui.Views;

namespace Tilewind.Player.Views.Community;

[Template("Community")]
internal static class CommunityTemplate
{
    /// <summary>
    /// Its width is also the width of the column, which leaves 120 on each side of the 860 wide
    /// panel.
    /// </summary>
    private static readonly Vector2 s_buttonSize = new(620, 120);

    public static SceneObject Build(UiBuilder ui) => ui.Screen<CommunityViewPresenter>((view, root) =>
    {
        ui.Dimmer(root);
        SceneObject panel = ui.Panel(root, "Panel", new(860, 1200)).SceneObject;
        SceneObject column = ui.FittedColumn(panel, s_buttonSize.X, spacing: 28, margin: 180, drop: 10);
        ui.Ribbon(panel, "COMMUNITY_TITLE", 560);
        ui.Icon(column, "Picture", "team", 220).SceneObject.KeepSize(220);
        view._fbButton = Link(ui, column, "FacebookButton", "COMMUNITY_FACEBOOK");
        view._forumButton = Link(ui, column, "ForumButton", "COMMUNITY_FORUM");
        view._twitterButton = Link(ui, column, "TwitterButton", "COMMUNITY_TWITTER");
        view._instaButton = Link(ui, column, "InstagramButton", "COMMUNITY_INSTAGRAM");
        view._youtubeButton = Link(ui, column, "YoutubeButton", "COMMUNITY_YOUTUBE");
    });

    /// <summary>
    /// Creates a button and fixes its size to the one it was built with, so that the five links
    /// stay equal in the column whatever the length of their texts.
    /// </summary>
    private static LookButton Link(UiBuilder ui, SceneObject column, string name, string textId)
    {
        LookButton button = ui.Button(column, name, textId, s_buttonSize, kind: ButtonKind.Secondary);
        button.SceneObject.KeepSize(s_buttonSize.X, s_buttonSize.Y);
        return button;
    }
}
