/*
 * Builds the help centre modal in code and fills the authored fields of HelpCenterViewPresenter.
 * The panel holds two pages in the same place, the list with the write button and a single article
 * page that is reused for all articles. The presenter switches between them and sets the article's
 * content, so what is built here must match what it expects.
 */
using System.Numerics;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals.Generic;
using Tilewind.Ui.Widgets.Buttons;

namespace Tilewind.Services.HelpDesk.Views;

[Template("HelpCenterModal")]
internal static class HelpCenterTemplate
{
    private const float Width = 832;
    private const float RowHeight = 104;

    private static readonly Vector2 s_buttonSize = new(660, 128);
    /// <summary>
    /// Shared by the write and back buttons, which therefore sit in the same spot on their pages.
    /// Only one page is active at a time.
    /// </summary>
    private static readonly Vector2 s_buttonPlace = new(0, -640);

    public static SceneObject Build(UiBuilder ui) =>
        ui.Modal<HelpCenterViewPresenter>("HELP_TITLE", new(960, 1540), (view, panel) =>
        {
            BuildListPage(ui, view, view._listPage = ui.Object(panel, "Articles"));
            BuildArticlePage(ui, view, view._articlePage = ui.Object(panel, "Article"));
            // Both pages overlap, so one has to start hidden. The presenter sets this again at
            // each show.
            view._articlePage.SetActive(false);
        });

    private static void BuildListPage(UiBuilder ui, HelpCenterViewPresenter view, SceneObject page)
    {
        var size = new Vector2(Width, 1204);
        SceneObject recess = ui.Recess(page, "Recess", size, new(0, 58)).SceneObject;
        // The list is 1192 high. Ten rows of 104, nine gaps of 12 and the padding of 40 make 1188,
        // so the present articles just fit; an eleventh adds 116 and makes the list scroll.
        view._list = ui.ScrollList(recess, "List", size - new Vector2(0, 12), spacing: 12);
        SceneObject rows = view._list.Content!.SceneObject;
        rows.Get<UiColumn>()!.Padding = new Edges(20, 20, 20, 20);
        // Keep the order of HelpArticle.All, because the presenter pairs buttons and articles by
        // position.
        view._articleButtons = [.. HelpArticle.All.Select(article => BuildRow(ui, rows, article))];

        LookButton write = ui.Button(page, "WriteButton", "HELP_WRITE", s_buttonSize, s_buttonPlace, icon: "mail");
        view._unreadBadge = ui.Notifier(write.SceneObject, "Unread", at: new(312, 50));
        view._writeButton = write;
    }

    private static UiButton BuildRow(UiBuilder ui, SceneObject rows, HelpArticle article)
    {
        // The 40 is the list's left and right padding of 20 each, which leaves rows of 792. Change
        // both together.
        var size = new Vector2(Width - 40, RowHeight);
        SceneObject row = ui.Piece(rows, article.Name, "row", size).SceneObject;
        // Fixes the size, so that the column's layout doesn't stretch or shrink the row.
        row.KeepSize(size.X, size.Y);
        ui.Icon(row, "Icon", article.Picture, 80, new(-330, 4));
        ui.Label(row, "Title", article.TitleId, TextStyle.Heading, new(590, 80), new(25, 4), TextAlignment.MiddleLeft);
        // The picture points down, so a quarter turn makes it point sideways.
        ui.Icon(row, "Arrow", "arrow-down", 44, new(348, 4)).Transform.LocalAngle = 90;
        row.Add<UiPressLook>();
        row.Add<ButtonSound>();
        // The click action is not set here; the presenter adds it once the context is there.
        return row.Add<UiButton>();
    }

    private static void BuildArticlePage(UiBuilder ui, HelpCenterViewPresenter view, SceneObject page)
    {
        // The first article only gives the widgets something to be built with. ShowArticle
        // replaces picture, title and text before the page is shown.
        HelpArticle sample = HelpArticle.All[0];
        SceneObject sky = ui.SunnyWindow(page, new(Width, 440), new(0, 430));
        view._articlePicture = ui.Floating(sky, "Picture", sample.Picture, 280, Vector2.Zero);

        TextStyle heading = TextStyle.Name with { Size = 58, IsHeading = true };
        // The presenter needs the localising component rather than the label, as it changes the
        // text by id.
        view._articleTitle =
            ui.Label(page, "Heading", sample.TitleId, heading, new(Width, 90), new(0, 136)).SceneObject.Get<LocalizedTextPro>()!;
        TextStyle body = TextStyle.Lead with { Size = 44 };
        view._articleText = ui
            .Paragraph(page, "Text", sample.TextId, body, new(780, 600), new(0, -236), TextAlignment.TopCenter)
            .SceneObject.Get<LocalizedTextPro>()!;
        view._backButton = ui.Button(page, "BackButton", "HELP_BACK", s_buttonSize, s_buttonPlace, ButtonKind.Secondary);
    }
}
