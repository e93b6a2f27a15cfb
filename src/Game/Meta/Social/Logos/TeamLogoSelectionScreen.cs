/*
 * Lays out one button for each logo of the catalogue and passes the uid of the tapped one to the
 * callback, then hides. Build creates the views in the catalogue's order, and OnCreated relies on
 * that order to give each view its logo by index.
 */
using System.Numerics;
using Tilewind.Meta.Social.TeamScreen;

namespace Tilewind.Meta.Social.Logos;

/// <summary>Lets the player pick a team logo.</summary>
public sealed class TeamLogoSelectionScreen : TeamSheet
{
    private const int RowLength = 4;
    private const float Step = 208;

    [Authored]
    private TeamLogoView[] _logoViews = null!;

    private Action<string>? _logoSelectedCallback;

    /// <param name="logoSelectedCallback">Receives the logo's uid.</param>
    public void Setup(Action<string> logoSelectedCallback) => _logoSelectedCallback = logoSelectedCallback;

    internal static TeamLogoSelectionScreen Build(UiBuilder ui, SceneObject root) =>
        ui.Sheet<TeamLogoSelectionScreen>(root, "TEAM_CHOOSE_LOGO", new(984, 1440), (screen, panel) => screen._logoViews =
        [
            .. TeamsLogoConfig.TeamLogoConfigs.Select(
                (logo, index) => TeamLogoView.BuildButton(ui, panel, logo.Uid, 176, PlaceOf(index))),
        ]);

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach ((int index, TeamLogoView view) in _logoViews.Index())
        {
            TeamsLogoConfig.TeamLogoConfig logo = TeamsLogoConfig.GetTeamLogConfigByIndex(index);
            view.Setup(logo);
            view.SetClickCallback(() => Choose(logo.Uid));
        }
    }

    /// <summary>
    /// Counts columns from the left and rows from the top, with the columns centred on 0. Index 5
    /// is column 1 of row 1, so it lands at 208 * (-0.5, 1.4) = (-104, 291.2).
    /// </summary>
    private static Vector2 PlaceOf(int index) => Step * new Vector2((index % RowLength) - 1.5f, 2.4f - (index / RowLength));

    private void Choose(string uid)
    {
        _logoSelectedCallback?.Invoke(uid);
        Hide();
    }
}
