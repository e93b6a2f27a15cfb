/*
 * Fills a sheet with one row for each of the newest picture files and hands the path of the tapped
 * one to the caller. Open shows the sheet and starts Fill, which lists the files in the
 * background, adds their rows at once and then loads the thumbnails one after another. Hide clears
 * the rows and raises _showing, the counter that tells a Fill still waiting for its list that it
 * is out of date.
 */
using Engine.Devices;
using Tilewind.Meta.Social.TeamScreen;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Social.Attachments;

/// <summary>Lets the player choose one of the newest pictures and GIFs in the picture folder.</summary>
public sealed class PictureChooser : TeamSheet
{
    private const int MostPictures = 90;
    private const int ThumbnailSide = 400;

    [Authored]
    private UiScrollView _list = null!;

    [Authored]
    private UiButton _tileTemplate = null!;

    [Authored]
    private SceneObject _emptyNote = null!;

    [Authored]
    private UiText _emptyText = null!;

    /// <summary>
    /// Open and Hide both raise this number. A Fill that was started with 4 finds 5 after the sheet
    /// was hidden, and gives up before it adds rows to a later showing.
    /// </summary>
    private int _showing;

    public override void Hide()
    {
        _showing++;
        _list.ClearRows();
        base.Hide();
    }

    /// <param name="onChosen">Receives the file's path; it does not run if the player cancels.</param>
    public void Open(Action<string> onChosen)
    {
        Show();
        Fill(++_showing, onChosen).Forget();
    }

    internal static PictureChooser Build(UiBuilder ui, SceneObject root) =>
        ui.Sheet<PictureChooser>(root, "ATTACHMENT_CHOOSE", TeamLook.PanelSize, (chooser, panel) =>
        {
            chooser._list = ui.RecessedList(panel, "Pictures", 1360, -28);
            chooser._emptyNote = ui.GuideNote(panel, "Empty", "", out chooser._emptyText);
            SceneObject row = ui.RowTemplate(panel, "File", 220);
            chooser._tileTemplate = row.Get<UiButton>()!;
            ui.Icon(row, "Thumbnail", "photo", 176, new(-310, 4));
            ui.PlayerText(row, "Name", TextStyle.Body, 590, new(106, 4));
        });

    private static Sprite? ReadThumbnail(string path) =>
        GalleryFlow.TryRead(
            path) is { } file ? AttachmentDecoder.Decode(file, ThumbnailSide, isAnimated: false)?[0].Sprite : null;

    private async Task Fill(int showing, Action<string> onChosen)
    {
        string folder = PictureFolder.Location;
        _emptyNote.SetActive(false);
        List<string> paths = await Background.Run(() => PictureFolder.ListNewest(folder, MostPictures));
        if (!this.IsAlive() || showing != _showing)
            return;

        _emptyNote.SetActive(paths.Count == 0);
        _emptyText.Localized().SetTextId("ATTACHMENT_FOLDER_EMPTY", [RichText.Escape(folder)]);
        // ConvertAll runs AddRow for the whole list before the first thumbnail is read, so a file
        // can be chosen by its name while the pictures are still loading.
        foreach ((string path, UiImage thumbnail) in paths.Zip(paths.ConvertAll(AddRow)))
        {
            Sprite? picture = await Background.Run(() => ReadThumbnail(path));
            if (!thumbnail.IsAlive())
                return;

            // A file without a readable thumbnail keeps the icon of the row template.
            thumbnail.Sprite = picture ?? thumbnail.Sprite;
        }

        UiImage AddRow(string path)
        {
            UiButton row = Templates.Copy(_tileTemplate, _list.Content, active: true);
            row.SceneObject.GetInChildren<UiText>()!.Text = row.SceneObject.Name = Path.GetFileName(path);
            row.ReplaceOnClick(() =>
            {
                // The sheet is hidden before the path is handed on, so whatever onChosen opens
                // doesn't compete with it.
                Hide();
                onChosen(path);
            });
            return row.Transform.Find("Thumbnail")!.SceneObject.Get<UiImage>()!;
        }
    }
}
