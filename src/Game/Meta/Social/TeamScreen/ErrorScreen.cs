/*
 * One dialog serves both errors and confirmations, which differ in their title and in what is
 * logged when the text is empty. The three setup methods go through TryShow, which sets the title
 * and decides whether the dialog opens, and they fill in the body only if it did. Unlike
 * DialogScreen, a setup here also shows the dialog, so callers need no separate call.
 */
using System.Diagnostics.CodeAnalysis;
using Tilewind.App.Logging;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals.Messages;

namespace Tilewind.Meta.Social.TeamScreen;

/// <summary>Shows an error or a confirmation.</summary>
public sealed class ErrorScreen : TeamSheet
{
    public const string TeamInfoTitle = "TEAM_INFO_SCREEN_TITLE";
    public const string TeamErrorTitle = "TEAM_ERROR_TITLE";

    private const string EmptyError = "Attempt to show error screen with empty error, force hiding";
    private const string EmptyInfo = "Attempt to show info screen with empty error, force hiding";

    [Authored]
    private LocalizedTextPro _titleText = null!;

    [Authored]
    private LocalizedTextPro _errorText = null!;

    public void SetupError(string? textId)
    {
        if (TryShow(TeamErrorTitle, textId, EmptyError))
            _errorText.SetTextId(textId);
    }

    /// <summary>Shows a text that the caller has composed.</summary>
    public void SetupErrorRaw(string? text)
    {
        if (TryShow(TeamErrorTitle, text, EmptyError))
            _errorText.SetRawText(text);
    }

    public void SetupInfoMessage(string titleId, string? textId)
    {
        if (TryShow(titleId, textId, EmptyInfo))
            _errorText.SetTextId(textId);
    }

    internal static ErrorScreen Build(UiBuilder ui, SceneObject root) =>
        ui.Sheet<ErrorScreen>(root, TeamErrorTitle, MessageTemplate.PanelSize, (screen, panel) =>
        {
            screen._titleText = LookModals.TitleOf(panel);
            MessageTemplate.AddPicture(ui, panel, "chat");
            screen._errorText = ui.Paragraph(panel, "Message", "", TextStyle.Lead, new(800, 190), new(0, -98)).Localized();
            ui.Button(panel, "Ok", "GENERIC_OK", new(480, 140), new(0, -296)).Calling(screen, static shown => shown.Hide());
        });

    /// <summary>
    /// An empty message hides the dialog, even one already open, so an old body never stays under a
    /// new title. The attribute tells the compiler that the message is not null after a true
    /// result.
    /// </summary>
    private bool TryShow(string titleId, [NotNullWhen(true)] string? message, string errorIfEmpty)
    {
        _titleText.SetTextId(titleId);
        if (string.IsNullOrEmpty(message))
        {
            QzvDebug.LogError(LogCat.Social, errorIfEmpty);
            Hide();
            return false;
        }

        Show();
        return true;
    }
}
