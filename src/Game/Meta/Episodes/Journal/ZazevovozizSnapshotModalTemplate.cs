/*
 * Lays out the postcard window: a tilted photograph with the place, a subtitle and a text below
 * it, and a view button. The parts are handed to the view presenter, whose Setup fills them and
 * chooses between text and button.
 */
using System.Numerics;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.Episodes.Journal;

[Template("ZazevovozizSnapshotModal")]
internal static class ZazevovozizSnapshotModalTemplate
{
    public static SceneObject Build(UiBuilder ui) =>
        ui.Modal<ZazevovozizSnapshotModalViewPresenter>("POSTCARD_TITLE", new Vector2(960, 1480), (view, panel) =>
        {
            view._snapshotImage = ui.Photograph(panel, "Snapshot", 700, at: new Vector2(0, 180));
            // Turns the photograph's parent, so whatever lies under that parent tilts along with
            // the picture.
            view._snapshotImage.Transform.Parent!.LocalAngle = 2;
            TextStyle title = TextStyle.Amount with { Color = LookColors.Name, SmallestShare = 0.6f };
            view._title = ui.Value(panel, "Place", "", title, new Vector2(820, 80), new Vector2(0, -350));
            // Gets a localizing component because the presenter receives a text id here; the place
            // above arrives as finished text.
            view._subTitle = ui.Label(panel, "SubTitle", "", TextStyle.Heading, new Vector2(820, 60), new Vector2(0, -424))
                .SceneObject.Add<LocalizedTextPro>();
            TextStyle info = TextStyle.Body with { Color = LookColors.SecondLine };
            view._info = ui.Paragraph(panel, "Info", "", info, new Vector2(800, 190), new Vector2(0, -566))
                .SceneObject.Add<LocalizedTextPro>();
            // Lies over the info text, which works because Setup shows one of the two and hides
            // the other.
            view._viewButton = ui.Button(panel, "ViewButton", "JOURNAL_VIEW", new Vector2(420, 130), new Vector2(0, -570));
            view._viewButton.SceneObject.SetActive(false);
        });
}
