using System.Numerics;
using Tilewind.Meta.Social.TeamScreen;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Social.Logos;

/// <summary>Lets the player pick a team logo.</summary>
public sealed class TeamLogoSelectionScreen : TeamSheet
{
    private const int RowLength = 4;
    private const float Step = 208;

    [Authored]
    private UiButton[] _logoButtons = null!;

    /// <param name="onSelected">Receives the logo's uid.</param>
    public void Open(Action<string> onSelected)
    {
        Show();
        foreach ((UiButton button, string uid) in _logoButtons.Zip(TeamsLogoConfig.Uids))
        {
            button.ReplaceOnClick(() =>
            {
                onSelected(uid);
                Hide();
            });
        }
    }

    internal static TeamLogoSelectionScreen Build(UiBuilder ui, SceneObject root) =>
        ui.Sheet<TeamLogoSelectionScreen>(root, "TEAM_CHOOSE_LOGO", new(984, 1440), (screen, panel) => screen._logoButtons =
        [
            .. TeamsLogoConfig.Uids.Select((uid, index) =>
                ui.IconButton(panel, uid, uid, 176, Step * new Vector2((index % RowLength) - 1.5f, 2.4f - (index / RowLength)))),
        ]);
}
