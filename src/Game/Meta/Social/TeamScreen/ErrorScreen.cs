using Tilewind.App.Logging;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.Social.TeamScreen;

/// <summary>Tells that something failed, or was done.</summary>
public sealed class ErrorScreen : TeamSheet
{
    public const string TeamInfoTitle = "TEAM_INFO_SCREEN_TITLE";
    public const string TeamErrorTitle = "TEAM_ERROR_TITLE";

    [Authored]
    private LocalizedTextPro _titleText = null!;

    [Authored]
    private LocalizedTextPro _errorText = null!;

    public void SetupError(string? textId, params object[] args) => Setup("error", TeamErrorTitle, textId, args);

    public void SetupInfoMessage(string titleId, string? textId) => Setup("info", titleId, textId, []);

    internal static ErrorScreen Build(UiBuilder ui, SceneObject root) =>
        ui.Sheet<ErrorScreen>(root, TeamErrorTitle, new(900, 580), (screen, panel) =>
        {
            screen._titleText = LookModals.TitleOf(panel);
            screen._errorText = ui.Paragraph(panel, "Message", "", TextStyle.Lead, new(740, 230), new(0, 50)).Localized();
            ui.Button(panel, "Ok", "GENERIC_OK", new(350, 116), new(0, -160)).Calling(screen, static shown => shown.Hide());
        });

    private void Setup(string kind, string titleId, string? textId, object[] args)
    {
        if (string.IsNullOrEmpty(textId))
        {
            QzvDebug.LogError(LogCat.Social, $"Attempt to show {kind} screen with empty error, force hiding");
            Hide();
            return;
        }

        Show();
        _titleText.SetTextId(titleId);
        _errorText.SetTextId(textId, args);
    }
}
